namespace Clankdown.Rules;

/// <summary>The fight that has just ended, for the menu that follows it.</summary>
public static class LastFight
{
    public static ref eFightEndStatus End => ref App.State<Data>().End;

    /// <summary>The last fight of the career that was won. Its rewards are collected in the menu (<see cref="FightRewardSystem"/>).</summary>
    public static ref CareerPlace Won => ref App.State<Data>().Won;

    public static bool IsWon => End == eFightEndStatus.FIGHT_COMPLETED || CompletesLadder;

    /// <summary>Whether it has completed a ladder, including the last one of a works.</summary>
    public static bool CompletesLadder => End is eFightEndStatus.LADDER_COMPLETED or eFightEndStatus.TIER_COMPLETED;

    sealed class Data
    {
        public eFightEndStatus End;
        public CareerPlace Won;
    }
}

/// <summary>How the last fight ended, and what it completed.</summary>
public enum eFightEndStatus
{
    NONE,
    FIGHT_LOSE,
    FIGHT_COMPLETED,
    LADDER_COMPLETED,
    TIER_COMPLETED,
    GAME_COMPLETED,
    FIGHT_QUIT,
    CHALLENGE_FIGHT_OVER,
}
