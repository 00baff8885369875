namespace Clankdown.Rules;

/// <summary>The fight that has just ended, for the menu that follows it.</summary>
public static class LastFight
{
    public static ref eFightEndStatus End => ref App.State<Data>().End;

    /// <summary>The place of the last fight that was won in the career: works, ladder and fight, each from 0.</summary>
    public static ref int Tier => ref App.State<Data>().Tier;
    public static ref int Ladder => ref App.State<Data>().Ladder;
    public static ref int Number => ref App.State<Data>().Number;

    public static bool IsWon => End == eFightEndStatus.FIGHT_COMPLETED || CompletesLadder;

    /// <summary>Whether it has completed a ladder, including the last one of a works.</summary>
    public static bool CompletesLadder => End is eFightEndStatus.LADDER_COMPLETED or eFightEndStatus.TIER_COMPLETED;

    sealed class Data
    {
        public eFightEndStatus End;
        public int Tier, Ladder, Number;
    }
}
