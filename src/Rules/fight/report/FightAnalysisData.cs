namespace Clankdown.Rules;

/// <summary>
/// The record of one fight: what was chosen, what has happened, and how it has ended. Pay, challenges, achievements and advice are worked out from it:
/// <c>fight.Done(RingMoment.Landed).Count(blow => blow.Move.IsHeavy())</c> is how many heavy blows the player has landed.
/// </summary>
public sealed class FightAnalysisData(ChosenFight chosen)
{
    const int MostRewards = 3;
    const int BlowsOfATry = 10;

    public ChosenFight Chosen = chosen;

    public FightEnd End;

    /// <summary>The robots that take part, in their places.</summary>
    public readonly List<RobotFightAnalysis> Players = [.. chosen.Players.Select((card, place) => new RobotFightAnalysis(card, RobotType.PLAYER, place))];
    public readonly List<RobotFightAnalysis> Opponents = [.. chosen.Rivals.Select((card, place) => new RobotFightAnalysis(card, RobotType.OPPONENT, place))];

    /// <summary>How long the fight took.</summary>
    public float m_fFightTime;

    /// <summary>All that has happened, in its order.</summary>
    public readonly List<RingEvent> Events = [];

    /// <summary>The skills of the player's robots, each time that one was triggered, and those that had a part in knocking out a rival.</summary>
    public readonly List<ePassiveSkills> Skills = [], KnockOutSkills = [];

    public readonly Wounds Wounds = new();

    /// <summary>The rewards of a challenge that it has newly won, by their index, and the big prize that came with them.</summary>
    public readonly bool[] RewardsWon = new bool[MostRewards];
    public eRobotCardName BigPrize = eRobotCardName.none;

    /// <summary>The achievements that it has brought, which are shown after it.</summary>
    public readonly List<ACHIEVEMENTS> Medals = [];

    public bool IsWon => End == FightEnd.Won;

    /// <summary>Whether the player has struck often enough to say that they wanted to win.</summary>
    public bool HasTried => Done(RingMoment.Landed).Count(hit => hit.Move.IsBlow()) >= BlowsOfATry;

    /// <summary>Its place in the career; null for other fights.</summary>
    public CareerPlace? Place => (Chosen as CareerFight)?.Place;

    /// <summary>The place of a won fight of the career; null after any other.</summary>
    public CareerPlace? WonPlace => IsWon ? Place : null;

    /// <summary>The place of a lost fight of the career; null after any other.</summary>
    public CareerPlace? LostPlace => End is FightEnd.Lost or FightEnd.TimeUp ? Place : null;

    /// <summary>How many specials the player has used.</summary>
    public int Specials => Done(RingMoment.Landed).Count(hit => hit.Move.IsSpecial());

    /// <summary>All that the player's robots have done of this kind.</summary>
    public IEnumerable<RingEvent> Done(RingMoment what) => Events.Where(news => news.At == what && news.IsPlayers);

    /// <summary>All that the rivals have done to them.</summary>
    public IEnumerable<RingEvent> Suffered(RingMoment what) => Events.Where(news => news.At == what && !news.IsPlayers);
}

public enum FightEnd
{
    /// <summary>The fight is still running.</summary>
    None,
    Won,
    Lost,

    /// <summary>The time limit has run out, which loses the fight, too.</summary>
    TimeUp,

    /// <summary>The player has left it: nothing is paid.</summary>
    Left,
}
