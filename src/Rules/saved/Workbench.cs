namespace Clankdown.Game;

/// <summary>What the player makes of a robot's specials: opened before the robot's level does it, and stronger step by step.</summary>
public static class Workbench
{
    /// <summary>The robot, its special, and the level that it has now.</summary>
    public static ref Action<eRobotCardName, eSpecialPowerType, int>? Strengthened => ref App.State<Events>().Strengthened;

    /// <summary>The robot, and its highest special.</summary>
    public static ref Action<eRobotCardName, eSpecialPowerType>? Opened => ref App.State<Events>().Opened;

    extension(PlayerRobotCardInfo robot)
    {
        /// <summary>By one level, or to the last at once. A special that is still closed stays as it is.</summary>
        public void Strengthen(eSpecialPowerType special, bool toTheLast)
        {
            if (special > robot.m_objSpecialPower.MaxSPUnlockLevel)
                return;

            using IDisposable one = Prefs.Together();
            SpecialPowerData data = robot.m_objSpecialPower.SpecialPowerInfoList[(int)special];
            data.DamageLevel = toTheLast ? SpecialPowerData.MaxDamageLevel : data.DamageLevel + 1;
            robot.SaveToPrefs();
            if (data.DamageLevel > StatsData.Instance.m_MaxSPLevel)
            {
                StatsData.Instance.m_MaxSPLevel = data.DamageLevel;
                StatsData.Instance.AchievementSPUpgrade();
            }
            Strengthened?.Invoke(robot.m_eRobotName, special, data.DamageLevel);
        }

        /// <summary>The first is open from the start.</summary>
        public void Open(eSpecialPowerType special)
        {
            if (special != eSpecialPowerType.SP_1)
            {
                robot.m_objSpecialPower.MaxSPUnlockLevel = special;
                robot.m_objSpecialPower.SaveToPrefs();
            }
            Opened?.Invoke(robot.m_eRobotName, robot.m_objSpecialPower.MaxSPUnlockLevel);
        }
    }

    sealed class Events
    {
        public Action<eRobotCardName, eSpecialPowerType, int>? Strengthened;
        public Action<eRobotCardName, eSpecialPowerType>? Opened;
    }
}
