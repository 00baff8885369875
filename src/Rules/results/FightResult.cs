namespace Clankdown.Rules;

/// <summary>
/// The result of a fight. Everything is calculated and saved at once when the last robot of a side lies still, so a game that is closed afterwards
/// loses nothing and pays nothing twice; the result screen only plays it back. Extra rewards (<see cref="FightRewardSystem"/>) are collected in the menu.
/// </summary>
public sealed partial class FightResult
{
    /// <summary>What each robot has gained, by its place in the team.</summary>
    public readonly DisplayParam[] Robots = [new(), new(), new()];

    FightResult() { }

    static bool IsWon => LastFight.IsWon;

    /// <summary>
    /// The result of the last fight, which pays now, and moves the career on if it belongs there.
    /// Null if there is none: an exhibition pays in the menu, and a fight that was left pays nothing.
    /// </summary>
    public static FightResult? OfLastFight()
    {
        if (LastFight.End == FightEnd.Left || ChosenFight.Now.Mode is not (eGameModes.LADDER or eGameModes.CHALLENGES))
            return null;

        using IDisposable one = Prefs.Together();
        FightResult result = new();
        result.PayDigiPoints();
        if (CFight.Chosen is { } challenge)
            CRewardConditions.Instance.Judge(challenge);
        if (!ChosenFight.Now.IsFirst)
            result.AddExperience();
        if (LastFight.Place != null)
            result.AdvanceCareer();
        return result;
    }

    void AdvanceCareer()
    {
        RegisterQNA();
        if (IsWon || LostFight.HasTried)       // giving up does not make the next fight easier
            Handicap.Remember(IsWon);
        if (IsWon)
            CareerAdvance.AfterWin();
        StatsData.Instance.AchievementFightCompleted(IsWon, FightAnalysisData.Instance.m_fFightTime);
    }

    void AddExperience()
    {
        foreach ((int place, PlayerRobotCardInfo robot) in Garage.Instance.Team.Take(Robots.Length).Index())
            UpadateParams(robot, Robots[place]);
    }
}
