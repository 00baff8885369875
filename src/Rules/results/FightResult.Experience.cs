namespace Clankdown.Game;

/// <content>What the robots have learned.</content>
public sealed partial class FightResult
{
    public void UpadateParams(PlayerRobotCardInfo? robot, DisplayParam? shown) =>
        Learn(robot, shown, level => GameCalculation.Instance.GetXpGainedForFight(level, bGameWon));

    public void UpadateParamsForChallenges(PlayerRobotCardInfo? robot, DisplayParam? shown) =>
        Learn(robot, shown, level => GameCalculation.Instance.GetXpGainedForChallengedFight(level, bGameWon));

    static void Learn(PlayerRobotCardInfo? robot, DisplayParam? shown, Func<int, float> gainAt)
    {
        if (robot == null || shown == null)
            return;

        int level = robot.m_iCurrentLevel;
        eSpecialPowerType special = robot.m_objSpecialPower.m_eMaxSPUnlockLevel;
        shown.m_XpGained = gainAt(level);
        shown.m_BoostedXP = shown.m_XpGained * Career.GetGainPercenrtage(eSupportCardType.XP);
        shown.isMaxLevelReached = robot.isMaxLevelReach();
        robot.UpdateSpecialPowerLevel();
        (shown.m_CurrentXP, shown.m_CurrentLevel) = (robot.xp, level);
        (shown.CurrentArmor, shown.CurrentPower) = StrengthOf(robot);

        float gain = shown.m_XpGained + shown.m_BoostedXP;
        robot.xp += gain;
        shown.m_XPAnimSpeed = Math.Min(gain, Needed(robot));
        while (!robot.isMaxLevelReach() && Needed(robot) <= robot.xp)
            LevelUp(robot, shown);

        shown.m_FinalLevel = robot.m_iCurrentLevel;
        shown.showMaxLevelReached = shown.ShowLevelUp && robot.isMaxLevelReach();
        (shown.FinalArmor, shown.FinalPower) = StrengthOf(robot);
        StatsData.Instance.m_RobotLevel = Math.Max(StatsData.Instance.m_RobotLevel, robot.m_iCurrentLevel);
        robot.SaveToPrefs();
        if (robot.m_iCurrentLevel != level)
            QuestTarget.FireOnRobotLevelUpEvent(robot.m_eRobotName, robot.m_iCurrentLevel);
        if (robot.m_objSpecialPower.m_eMaxSPUnlockLevel is var newest && newest != special)
        {
            shown.NewSpecial = newest;
            QuestTarget.FireOnUnlockSPEvent(robot.m_eRobotName, newest);
        }
    }

    static void LevelUp(PlayerRobotCardInfo robot, DisplayParam shown)
    {
        robot.xp -= Needed(robot);
        robot.m_iCurrentLevel++;
        float factor = GameCalculation.Instance.GetLevelUpMulFac(robot.m_eRobotRank, robot.m_eRobotCardType);
        robot.UpdateRobotDamage(factor * robot.m_objBaseAPS.Power
            * GameCalculation.Instance.GetLevelUpDamageMulFac(robot.m_iCurrentLevel) * robot.HelpFor(eSupportCardType.Damage));
        robot.UpdateRobotHealth(factor * robot.m_objBaseAPS.Armor * robot.HelpFor(eSupportCardType.Health));
        robot.UpdateSpecialPowerLevel();
        shown.ShowLevelUp = true;
        if (!Globals.IsFTUEActive)
            QNPluginsManager.SendAnalyticsEvent("Robot_Level_Up", $"{Career.Place};{robot.m_eRobotName};{robot.m_iCurrentLevel}");
    }

    static float Needed(PlayerRobotCardInfo robot) => GameCalculation.Instance.GetXpRequiredForLevelUp(robot.m_iCurrentLevel + 1);

    static (int Armor, int Power) StrengthOf(PlayerRobotCardInfo robot) => ((int)robot.CurrentAPS.Armor, (int)robot.CurrentAPS.Power);
}
