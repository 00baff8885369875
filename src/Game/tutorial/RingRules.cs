namespace Clankdown.Game;

/// <summary>What the display of a fight leaves out in the first one.</summary>
public static class RingRules
{
    extension(ChosenFight fight)
    {
        /// <summary>Whether blows are commented on, and a rival that can be hit is marked. In the first fight, only the lessons have words.</summary>
        public bool HasComments => !fight.IsFirstLesson;
    }
}
