namespace Clankdown.Compatibility;

/// <summary>Older operations on the saved game.</summary>
public static class SavedOperations
{
    extension(RobotBattery battery)
    {
        public void FillBatteryLevelByValue(int levels, bool showAnimation)
        {
            if (battery.Level >= RobotBattery.m_maxBatteryLevel)
            {
                Globals.PlayMenuSound(eSoundName.X5_sfx_tap_negative);
                return;
            }

            battery.m_iStartBatteryIndex = battery.Level;
            battery.IncrementBatteryLevelByValue(levels);
            battery.m_iEndBatteryIndex = battery.Level;
            battery.m_bBatteryMadeFull = true;
        }
    }
}
