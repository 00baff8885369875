namespace Clankdown.Rules;

/// <content>The robots' experience and levels.</content>
public sealed partial class FightResult
{
    public void UpadateParams(PlayerRobotCardInfo? robot, DisplayParam? shown)
    {
        if (robot == null || shown == null)
            return;

        int level = robot.CurrentLevel;
        eSpecialPowerType special = robot.m_objSpecialPower.MaxSPUnlockLevel;
        shown.m_XpGained = Wages.Experience(Terms, level, IsWon);
        shown.m_BoostedXP = shown.m_XpGained * SupportCardInfo.Instance.BonusOf(eSupportCardType.XP);
        shown.isMaxLevelReached = robot.isMaxLevelReach();
        robot.UpdateSpecialPowerLevel();
        (shown.m_CurrentXP, shown.m_CurrentLevel) = (robot.CurrentXP, level);
        (shown.CurrentArmor, shown.CurrentPower) = StrengthOf(robot);

        float gain = shown.m_XpGained + shown.m_BoostedXP;
        robot.CurrentXP += gain;
        shown.m_XPAnimSpeed = Math.Min(gain, Needed(robot));
        while (!robot.isMaxLevelReach() && Needed(robot) <= robot.CurrentXP)
            LevelUp(robot, shown);

        shown.m_FinalLevel = robot.CurrentLevel;
        shown.showMaxLevelReached = shown.ShowLevelUp && robot.isMaxLevelReach();
        (shown.FinalArmor, shown.FinalPower) = StrengthOf(robot);
        StatsData.Instance.m_RobotLevel = Math.Max(StatsData.Instance.m_RobotLevel, robot.CurrentLevel);
        robot.SaveToPrefs();
        if (robot.CurrentLevel != level)
            QuestTarget.OnRobotLevelUpEvent?.Invoke(robot.m_eRobotName, robot.CurrentLevel);
        while (special < robot.m_objSpecialPower.MaxSPUnlockLevel)
            shown.NewSpecials.Add(++special);
        if (shown.NewSpecials.Count > 0)
            Workbench.Opened?.Invoke(robot.m_eRobotName, special);
    }

    void LevelUp(PlayerRobotCardInfo robot, DisplayParam shown)
    {
        robot.CurrentXP -= Needed(robot);
        robot.CurrentLevel++;
        APS gain = GameCalculation.Instance.GainOfLevel(robot.BaseAPS.Armor, robot.BaseAPS.Power, robot.RobotCardType, robot.CurrentLevel, robot.RobotRank);
        robot.UpdateRobotHealth(gain.Armor * robot.HelpFor(eSupportCardType.Health));
        robot.UpdateRobotDamage(gain.Power * robot.HelpFor(eSupportCardType.Damage));
        robot.UpdateSpecialPowerLevel();
        shown.ShowLevelUp = true;
        Course.Count("Robot_Level_Up", $"{Terms.Place};{robot.m_eRobotName};{robot.CurrentLevel}");
    }

    static float Needed(PlayerRobotCardInfo robot) => GameCalculation.Instance.GetXpRequiredForLevelUp(robot.CurrentLevel + 1);

    static (int Armor, int Power) StrengthOf(PlayerRobotCardInfo robot) => ((int)robot.CurrentAPS.Armor, (int)robot.CurrentAPS.Power);
}
