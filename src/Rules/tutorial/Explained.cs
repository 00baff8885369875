namespace Clankdown.Rules;

/// <summary>What has been explained to the player, apart from the tutorial.</summary>
public static class Explained
{
    /// <summary>Whether the inbox is still to be explained.</summary>
    public static bool IsInboxNew { get => Prefs.GetInt("InboxFTUEActive", 1) != 0; set => Prefs.Set("InboxFTUEActive", value ? 1 : 0); }

    /// <summary>Whether that should happen now.</summary>
    public static bool IsInboxDue { get => App.State<Data>().IsInboxDue; set => App.State<Data>().IsInboxDue = value; }

    /// <summary>The first page of the menu, with all game modes.</summary>
    public static bool Home { get => Is("HomeShown"); set => Mark("HomeShown", value); }

    /// <summary>What an exhibition is: the player has fought in one.</summary>
    public static bool Exhibitions { get => Is("ScheduleExhibitionPushNotification"); set => Mark("ScheduleExhibitionPushNotification", value); }

    /// <summary>How buffs are given to robots before a fight.</summary>
    public static bool Buffs { get => Prefs.GetInt("ShowBuffInfo", 1) != 1; set => Prefs.Set("ShowBuffInfo", value ? 0 : 1); }

    /// <summary>Where the tasks are. Only those need it who have played a version without them.</summary>
    public static bool Tasks { get => !Is("ShowQuestInfo"); set => Mark("ShowQuestInfo", !value); }

    public static bool TeamEditor { get => Is("SynergyAlertShown1"); set => Mark("SynergyAlertShown1", value); }

    // what rivals can have
    public static bool RivalsSynergy { get => Is("SynergyAlertShown"); set => Mark("SynergyAlertShown", value); }
    public static bool BothSynergies { get => Is("SynergyOPP_Player_AlertShown"); set => Mark("SynergyOPP_Player_AlertShown", value); }
    public static bool RivalsSupport { get => Is("SupportAlertShown"); set => Mark("SupportAlertShown", value); }

    /// <summary>After that, the player can overclock cards, too.</summary>
    public static bool RivalsOverclocking { get => Is("BoostAlertShown"); set => Mark("BoostAlertShown", value); }

    static bool Is(string key) => Prefs.GetInt(key) != 0;
    static void Mark(string key, bool isExplained) => Prefs.Set(key, isExplained ? 1 : 0);

    sealed class Data
    {
        public bool IsInboxDue;
    }
}
