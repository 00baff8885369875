namespace Clankdown.Compatibility;

/// <summary>Presses of buttons that neither page offers: from a team or a robot to all of its synergies.</summary>
public static class SynergyButtons
{
    extension(EditTeamScreen)
    {
        public static void SynergyButtonPressed()
        {
            Open(MenuScreenNames.SYNERGY_SCREEN);
            QNPluginsManager.SendAnalyticsEvent("Edit_Team", "Synergy");
        }
    }

    extension(UpgradeCardScreen page)
    {
        public void SynergyPressed()
        {
            if (page.GetParam() is eRobotCardName and not eRobotCardName.none and var robot)
                Open(MenuScreenNames.OWN_ROBOT_SYNERGY_SCREEN, robot);
        }
    }

    static void Open(string page, object? robot = null)
    {
        Globals.PlayMenuSound(eSoundName.X5_sfx_synergy_active);
        MainMenuContoller.Instance?.PushScreen(page, robot);
    }
}
