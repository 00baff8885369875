namespace Clankdown.Rules;

/// <summary>How the last fight has ended. <see cref="TagTeamController.Settle"/> decides it; result pages, challenges, advice and the menu ask here.</summary>
public static class LastFight
{
    /// <summary>None while a fight is running.</summary>
    public static ref FightEnd End => ref App.State<Data>().End;

    /// <summary>Its place in the career; null if it was none of the career.</summary>
    public static ref CareerPlace? Place => ref App.State<Data>().Place;

    public static bool IsWon => End == FightEnd.Won;

    /// <summary>The fight of the career that has just been won; null after any other.</summary>
    public static CareerPlace? Won => IsWon ? Place : null;

    /// <summary>The fight of the career that has just been lost; null after any other.</summary>
    public static CareerPlace? Lost => End is FightEnd.Lost or FightEnd.TimeUp ? Place : null;

    /// <summary>The chosen fight has ended.</summary>
    public static void Settle(FightEnd end) => (End, Place) = (end, ChosenFight.Now.Mode == eGameModes.LADDER ? ChosenFight.Now.Place : null);

    sealed class Data
    {
        public FightEnd End;
        public CareerPlace? Place;
    }
}

public enum FightEnd
{
    None,
    Won,
    Lost,

    /// <summary>The time limit has run out, which loses the fight, too.</summary>
    TimeUp,

    /// <summary>The player has left it: nothing is paid.</summary>
    Left,
}
