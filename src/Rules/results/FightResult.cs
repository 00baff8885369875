namespace Clankdown.Rules;

/// <summary>
/// What a fight brings. Everything is calculated and saved at once when the last robot of a side lies still, so a game that is closed afterwards
/// loses nothing and pays nothing twice; the result screen only plays it back. Extra rewards (<see cref="FightRewardSystem"/>) are collected in the menu.
/// </summary>
public sealed partial class FightResult
{
    /// <summary>What each robot has gained, by its place in the team.</summary>
    public readonly DisplayParam[] Robots = [new(), new(), new()];

    readonly FightAnalysisData _fight;

    FightResult(FightAnalysisData fight) => _fight = fight;

    ChosenFight Terms => _fight.Terms;
    bool IsWon => _fight.IsWon;

    /// <summary>
    /// Pays for a fight that has ended, and moves the career on if it belongs there.
    /// Null if there is nothing to pay: an exhibition pays in the menu, and a fight that was left pays nothing.
    /// </summary>
    public static FightResult? Pay(FightAnalysisData fight)
    {
        if (fight.IsWon)
            GameProfile.Score(GameProfile.FightTime, (int)fight.m_fFightTime);
        if (fight.End == FightEnd.Left || fight.Terms.Mode is not (eGameModes.LADDER or eGameModes.CHALLENGES))
            return null;

        using IDisposable one = Prefs.Together();
        FightResult result = new(fight);
        result.PayDigiPoints();
        new CRewardConditions(fight).Judge();
        if (!fight.Terms.IsFirst)
            result.AddExperience();
        if (fight.Place != null)
            result.AdvanceCareer();
        return result;
    }

    void AdvanceCareer()
    {
        RegisterQNA();
        if (IsWon || new LostFight(_fight).HasTried)       // giving up does not make the next fight easier
            Handicap.Remember(Terms, IsWon);
        if (IsWon)
            CareerAdvance.AfterWin(_fight);
        StatsData.Instance.AchievementFightCompleted(_fight);
    }

    void AddExperience()
    {
        foreach ((int place, PlayerRobotCardInfo robot) in Terms.Players.OfType<PlayerRobotCardInfo>().Index())
            UpadateParams(robot, Robots[place]);
    }
}
