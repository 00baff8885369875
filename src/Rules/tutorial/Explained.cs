namespace Clankdown.Rules;

/// <summary>What has been explained to the player, apart from the tutorial: 1 once it was.</summary>
public static class Explained
{
    /// <summary>Whether this is the first launch.</summary>
    public static ref bool IsFirstLaunch => ref App.State<Data>().IsFirstLaunch;

    /// <summary>Whether the inbox is still to be explained.</summary>
    public static bool IsInboxNew { get => Prefs.GetInt("InboxFTUEActive", 1) != 0; set => Prefs.Set("InboxFTUEActive", value ? 1 : 0); }

    /// <summary>Whether that should happen now.</summary>
    public static ref bool IsInboxDue => ref App.State<Data>().IsInboxDue;

    /// <summary>Whether the player has seen the first page of the menu, with all game modes.</summary>
    public static int HomeShown { get => Prefs.GetInt("HomeShown"); set => Prefs.Set("HomeShown", value); }
    public static int DailyExhibitionFtueShown { get => Prefs.GetInt("DailyExhibitionFtueShown"); set => Prefs.Set("DailyExhibitionFtueShown", value); }
    public static int SecretToSynergyShown { get => Prefs.GetInt("SecretToSynergyShown"); set => Prefs.Set("SecretToSynergyShown", value); }
    public static int SecretToSupportCardShown { get => Prefs.GetInt("SecretToSupportCardShown"); set => Prefs.Set("SecretToSupportCardShown", value); }
    public static int SecretToBoostShown { get => Prefs.GetInt("SecretToBoostShown"); set => Prefs.Set("SecretToBoostShown", value); }
    public static int SynergyAlertShown { get => Prefs.GetInt("SynergyAlertShown"); set => Prefs.Set("SynergyAlertShown", value); }
    public static int SynergyAlertShown1 { get => Prefs.GetInt("SynergyAlertShown1"); set => Prefs.Set("SynergyAlertShown1", value); }
    public static int SynergyOPP_Player_AlertShown { get => Prefs.GetInt("SynergyOPP_Player_AlertShown"); set => Prefs.Set("SynergyOPP_Player_AlertShown", value); }
    public static int SupportAlertShown { get => Prefs.GetInt("SupportAlertShown"); set => Prefs.Set("SupportAlertShown", value); }
    public static int BoostAlertShown { get => Prefs.GetInt("BoostAlertShown"); set => Prefs.Set("BoostAlertShown", value); }

    sealed class Data
    {
        public bool IsFirstLaunch;
        public bool IsInboxDue;
    }
}
