namespace Clankdown.Rules;

/// <summary>Upgrades of a robot: promotions, specials unlocked early, and stronger specials.</summary>
public static class Workbench
{
    /// <summary>Raised with the robot and its new rank.</summary>
    public static readonly Signal<eRobotCardName, eRobotRanks> Promoted = new();

    /// <summary>Raised with the robot, its special, and the new level.</summary>
    public static readonly Signal<eRobotCardName, eSpecialPowerType, int> Strengthened = new();

    /// <summary>Raised with the robot and its highest special.</summary>
    public static readonly Signal<eRobotCardName, eSpecialPowerType> Opened = new();

    extension(PlayerRobotCardInfo robot)
    {
        /// <summary>Spends a spare copy on the next rank.</summary>
        public void Promote()
        {
            robot.RobotRank++;
            robot.SaveToPrefs();
            Saved.Game.DecreaseRobotCardByValue(robot.m_eRobotName, 1);
            Promoted.Send(robot.m_eRobotName, robot.RobotRank);
        }

        /// <summary>By one level, or to the last at once. A locked special stays as it is.</summary>
        public void Strengthen(eSpecialPowerType special, bool toTheLast)
        {
            if (special > robot.m_objSpecialPower.MaxSPUnlockLevel)
                return;

            SpecialPowerData data = robot.m_objSpecialPower.SpecialPowerInfoList[(int)special];
            data.DamageLevel = toTheLast ? SpecialPowerData.MaxDamageLevel : data.DamageLevel + 1;
            robot.SaveToPrefs();
            Strengthened.Send(robot.m_eRobotName, special, data.DamageLevel);
        }

        /// <summary>The first one is always unlocked.</summary>
        public void Open(eSpecialPowerType special)
        {
            if (special != eSpecialPowerType.SP_1)
            {
                robot.m_objSpecialPower.MaxSPUnlockLevel = special;
                robot.m_objSpecialPower.SaveToPrefs();
            }
            Opened.Send(robot.m_eRobotName, robot.m_objSpecialPower.MaxSPUnlockLevel);
        }
    }
}
