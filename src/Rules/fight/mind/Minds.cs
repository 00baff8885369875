namespace Clankdown.Rules;

/// <summary>The robots of the opponent's team have a mind beside their body; the player's have none.</summary>
public static class Minds
{
    extension(AnimationController robot)
    {
        public NewAIController? m_objAIComponent => robot.Node.Get<NewAIController>();
    }
}
