namespace Clankdown.Rules;

/// <summary>Attaches the AI: the robots of the opponent's team have a mind, the player's have none. There is no multiplayer.</summary>
public static class Minds
{
    extension(AnimationController robot)
    {
        public NewAIController? m_objAIComponent => robot.Node.Get<NewAIController>();
    }
}
