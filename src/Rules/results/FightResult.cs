namespace Clankdown.Rules;

/// <summary>
/// The result of a fight. Everything is calculated and saved at once when the last robot of a side lies still, so a game that is closed afterwards
/// loses nothing and pays nothing twice; the result screen only plays it back. Extra rewards (<see cref="FightRewardSystem"/>) are collected in the menu.
/// </summary>
public sealed partial class FightResult
{
    public readonly bool bGameWon;

    /// <summary>What each robot has gained, by its place in the team.</summary>
    public readonly DisplayParam[] Robots = [new(), new(), new()];

    FightResult(bool isWon) => bGameWon = isWon;

    /// <summary>The result of the fight that has just ended; null for an exhibition, which has none.</summary>
    public static FightResult? Of(bool isWon) => ChosenFight.Now.Mode switch
    {
        eGameModes.LADDER => ChosenFight.Now.IsFirst ? OfFirstFight(isWon) : OfCareer(isWon),
        eGameModes.CHALLENGES => OfChallenge(isWon),
        eGameModes.EXHIBITION => OfExhibition(isWon),
        _ => null,
    };

    /// <summary>A fight of the career: it pays, the robots gain experience and, if it was won, the career goes on.</summary>
    public static FightResult OfCareer(bool isWon)
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new(isWon);
        result.PayDigiPoints(withAdvert: true);
        if (result.bGameWon)
            Handicap.Tries = 0;
        if (result.bGameWon || LostFight.HasTried)       // giving up does not make the next fight easier
            Handicap.Remember(result.bGameWon);
        result.AddExperience(result.UpadateParams);
        result.RegisterQNA();
        result.AdvanceCareer();
        return result;
    }

    /// <summary>The first fight of the tutorial: the robots gain no experience yet, and few analytics events are sent.</summary>
    public static FightResult OfFirstFight(bool isWon)
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new(isWon);
        result.PayDigiPoints(withAdvert: false);
        result.RegisterLessonQNA();
        result.AdvanceCareer();
        StatsData.Instance.SaveToPrefs();
        return result;
    }

    /// <summary>A fight of a challenge: it pays and the robots gain experience; the career stays where it is.</summary>
    public static FightResult OfChallenge(bool isWon)
    {
        using IDisposable one = Prefs.Together();
        FightResult result = new(isWon);
        FightAnalysisData fight = FightAnalysisData.Instance;
        fight.m_GameModifierFailed |= Categories.Instance.GetChallengeCurrentFightData()?.IsRuleBroken(fight) == true;
        result.PayChallenge();
        if (!fight.m_GameModifierFailed)
        {
            CRewardConditions.Instance.checkRewardConditions();
            CRewardConditions.Instance.Pay();
        }
        result.AddExperience(result.UpadateParamsForChallenges);
        LastFight.End = eFightEndStatus.CHALLENGE_FIGHT_OVER;
        return result;
    }

    /// <summary>An exhibition pays nothing here: its reward is collected in the menu.</summary>
    public static FightResult? OfExhibition(bool isWon)
    {
        LastFight.End = isWon ? eFightEndStatus.FIGHT_COMPLETED : eFightEndStatus.FIGHT_LOSE;
        return null;
    }

    void AdvanceCareer()
    {
        if (bGameWon)
            CareerAdvance.AfterWin();
        else
            LastFight.End = eFightEndStatus.FIGHT_LOSE;
        StatsData.Instance.AchievementFightCompleted(bGameWon, FightAnalysisData.Instance.m_fFightTime);
    }

    void AddExperience(Action<PlayerRobotCardInfo, DisplayParam> update)
    {
        foreach ((int place, PlayerRobotCardInfo robot) in Garage.Instance.Team.Take(Robots.Length).Index())
            update(robot, Robots[place]);
    }
}
