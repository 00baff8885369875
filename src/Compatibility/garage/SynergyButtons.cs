namespace Clankdown.Compatibility;

/// <summary>The press of a button that the page does not offer: from the team to all synergies.</summary>
public static class SynergyButtons
{
    extension(EditTeamScreen)
    {
        public static void SynergyButtonPressed()
        {
            Globals.PlayMenuSound(eSoundName.X5_sfx_synergy_active);
            MainMenuContoller.Instance?.PushScreen(MenuScreenNames.SYNERGY_SCREEN);
            QNPluginsManager.SendAnalyticsEvent("Edit_Team", "Synergy");
        }
    }
}
