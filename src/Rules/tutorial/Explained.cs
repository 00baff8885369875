namespace Clankdown.Rules;

/// <summary>What has been explained to the player, apart from the tutorial.</summary>
public static class Explained
{
    /// <summary>Whether the inbox is still to be explained.</summary>
    public static bool IsInboxNew { get => Prefs.GetBool("InboxFTUEActive", true); set => Prefs.Set("InboxFTUEActive", value); }

    /// <summary>Whether that should happen now.</summary>
    public static bool IsInboxDue { get => App.State<Data>().IsInboxDue; set => App.State<Data>().IsInboxDue = value; }

    /// <summary>The first page of the menu, with all game modes.</summary>
    public static bool Home { get => Prefs.GetBool("HomeShown"); set => Prefs.Set("HomeShown", value); }

    /// <summary>What an exhibition is: the player has fought in one.</summary>
    public static bool Exhibitions { get => Prefs.GetBool("ScheduleExhibitionPushNotification"); set => Prefs.Set("ScheduleExhibitionPushNotification", value); }

    /// <summary>How buffs are given to robots before a fight.</summary>
    public static bool Buffs { get => !Prefs.GetBool("ShowBuffInfo", true); set => Prefs.Set("ShowBuffInfo", !value); }

    /// <summary>Where the tasks are. Only those need it who have played a version without them.</summary>
    public static bool Tasks { get => !Prefs.GetBool("ShowQuestInfo"); set => Prefs.Set("ShowQuestInfo", !value); }

    public static bool TeamEditor { get => Prefs.GetBool("SynergyAlertShown1"); set => Prefs.Set("SynergyAlertShown1", value); }

    // what rivals can have
    public static bool RivalsSynergy { get => Prefs.GetBool("SynergyAlertShown"); set => Prefs.Set("SynergyAlertShown", value); }
    public static bool BothSynergies { get => Prefs.GetBool("SynergyOPP_Player_AlertShown"); set => Prefs.Set("SynergyOPP_Player_AlertShown", value); }
    public static bool RivalsSupport { get => Prefs.GetBool("SupportAlertShown"); set => Prefs.Set("SupportAlertShown", value); }

    /// <summary>After that, the player can overclock cards, too.</summary>
    public static bool RivalsOverclocking { get => Prefs.GetBool("BoostAlertShown"); set => Prefs.Set("BoostAlertShown", value); }

    sealed class Data
    {
        public bool IsInboxDue;
    }
}
