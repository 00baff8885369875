namespace Clankdown.Rules;

/// <summary>What the end of a fight means for the career.</summary>
static class FightEnds
{
    public static bool IsWon(this eFightEndStatus end) => end == eFightEndStatus.FIGHT_COMPLETED || end.CompletesLadder();

    /// <summary>Whether the fight has completed a ladder, including the last one of a works.</summary>
    public static bool CompletesLadder(this eFightEndStatus end) => end is eFightEndStatus.LADDER_COMPLETED or eFightEndStatus.TIER_COMPLETED;
}
