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

    /// <summary>The result of the last fight; null if that has none: an exhibition pays in the menu, and a fight that was left pays nothing.</summary>
    public static FightResult? OfLastFight() => ChosenFight.Now.Mode switch
    {
        _ when LastFight.End == FightEnd.Left => null,
        eGameModes.LADDER => ChosenFight.Now.IsFirst ? OfFirstFight() : OfCareer(),
        eGameModes.CHALLENGES => OfChallenge(),
        _ => null,
    };

    /// <summary>A fight of the career: it pays, the robots gain experience and, if it was won, the career goes on.</summary>
    public static FightResult OfCareer()
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new();
        result.PayDigiPoints(withAdvert: true);
        if (IsWon)
            Handicap.Tries = 0;
        if (IsWon || LostFight.HasTried)       // giving up does not make the next fight easier
            Handicap.Remember(IsWon);
        result.AddExperience(result.UpadateParams);
        result.RegisterQNA();
        AdvanceCareer();
        return result;
    }

    /// <summary>The first fight of the tutorial: the robots gain no experience yet, and few analytics events are sent.</summary>
    public static FightResult OfFirstFight()
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new();
        result.PayDigiPoints(withAdvert: false);
        result.RegisterLessonQNA();
        AdvanceCareer();
        StatsData.Instance.SaveToPrefs();
        return result;
    }

    /// <summary>A fight of a challenge: it pays and the robots gain experience; the career stays where it is.</summary>
    public static FightResult OfChallenge()
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new();
        result.PayChallenge();
        if (Categories.Instance.GetChallengeCurrentFightData() is { IsRuleBroken: false })
        {
            CRewardConditions.Instance.checkRewardConditions();
            CRewardConditions.Instance.Pay();
        }
        result.AddExperience(result.UpadateParamsForChallenges);
        return result;
    }

    static void AdvanceCareer()
    {
        if (IsWon)
            CareerAdvance.AfterWin();
        StatsData.Instance.AchievementFightCompleted(IsWon, FightAnalysisData.Instance.m_fFightTime);
    }

    void AddExperience(Action<PlayerRobotCardInfo, DisplayParam> update)
    {
        foreach ((int place, PlayerRobotCardInfo robot) in Garage.Instance.Team.Take(Robots.Length).Index())
            update(robot, Robots[place]);
    }
}
