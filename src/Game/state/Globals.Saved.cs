/*
 * Gives names to single saved values, so that callers need not know the key or which of two stores
 * holds it. Most properties pass straight through to CustomPlayerPref or Prefs and keep no copy.
 * The two tutorial switches differ: they are read from memory and written to both places, so
 * InitFtueVariable and InitInboxFtueVariable have to run before their saved values count.
 * PrevGameVersion is not saved at all; it is worked out when PrefsGameVersion is assigned.
 */
namespace Clankdown.Game;

/// <content>Flags that outlive the game. Each is read from its store and written to it at once.</content>
public static partial class Globals
{
    // enciphered
    public static int LegalInfoShown { get => CustomPlayerPref.GetInt("LegalInfo"); set => CustomPlayerPref.SetInt("LegalInfo", value); }
    public static int WatchCounter { get => CustomPlayerPref.GetInt("Watch_Counter"); set => CustomPlayerPref.SetInt("Watch_Counter", value); }
    /// <summary>
    /// The key is spelled differently from the property, as with several others here. The key is
    /// what finds the saved value, so changing its spelling would cut players off from what they
    /// have already stored.
    /// </summary>
    public static int GooglePlayServiceInitialised { get => CustomPlayerPref.GetInt("GooglePlayServicesInitilised"); set => CustomPlayerPref.SetInt("GooglePlayServicesInitilised", value); }
    public static int ChallengePushNotifcationCount { get => CustomPlayerPref.GetInt("ChallengePushNotiCount"); set => CustomPlayerPref.SetInt("ChallengePushNotiCount", value); }
    public static int FreeRobotTipBubbleShown { get => CustomPlayerPref.GetInt("FreeRobotTipShown"); set => CustomPlayerPref.SetInt("FreeRobotTipShown", value); }
    public static int FacebookRewardGiven { get => CustomPlayerPref.GetInt("Facebook_Reward"); set => CustomPlayerPref.SetInt("Facebook_Reward", value); }
    public static int FacebookLikeCoinGiven { get => CustomPlayerPref.GetInt("FacebookLikeCoinCollected"); set => CustomPlayerPref.SetInt("FacebookLikeCoinCollected", value); }
    public static int YoutubeLikeCoinGiven { get => CustomPlayerPref.GetInt("YoutubeLikeCoinCollected"); set => CustomPlayerPref.SetInt("YoutubeLikeCoinCollected", value); }
    public static int TweeterLikeCoinGiven { get => CustomPlayerPref.GetInt("TweeterLikeCoinCollected"); set => CustomPlayerPref.SetInt("TweeterLikeCoinCollected", value); }
    public static int DailyBattleRewardScreenShown { get => CustomPlayerPref.GetInt("DailyBattleRewardScreenShown"); set => CustomPlayerPref.SetInt("DailyBattleRewardScreenShown", value); }
    public static int FreeBatteryRechargeGiven { get => CustomPlayerPref.GetInt("USER_FREE_BATTERY_RECHARGE"); set => CustomPlayerPref.SetInt("USER_FREE_BATTERY_RECHARGE", value); }
    public static int ShowOfferInApp { get => CustomPlayerPref.GetInt("Show_Offer_Inapp"); set => CustomPlayerPref.SetInt("Show_Offer_Inapp", value); }
    public static int ShowFreeEnergyBubbleTip { get => CustomPlayerPref.GetInt("Show_Free_Energy_Bubble"); set => CustomPlayerPref.SetInt("Show_Free_Energy_Bubble", value); }
    public static int LoadingTipsCnt { get => CustomPlayerPref.GetInt("Loading_tips"); set => CustomPlayerPref.SetInt("Loading_tips", value); }
    public static int IsChristmasCalenderExpired { get => CustomPlayerPref.GetInt("ChristmasCalenderExpired"); set => CustomPlayerPref.SetInt("ChristmasCalenderExpired", value); }
    public static int IsGlobalMultiPlayerActive { get => CustomPlayerPref.GetInt("Global Multiplayer_Active"); set => CustomPlayerPref.SetInt("Global Multiplayer_Active", value); }
    public static int KeyTipBubbleShown { get => CustomPlayerPref.GetInt("BubbleTipForKeyShown"); set => CustomPlayerPref.SetInt("BubbleTipForKeyShown", value); }
    /// <summary>
    /// Stored as a number, because the value goes through GetInt and SetInt: 1 for true, 0 for
    /// false. On reading, anything other than 0 counts as true.
    /// </summary>
    public static bool gIsPremiumUser { get => CustomPlayerPref.GetInt("premium_user") != 0; set => CustomPlayerPref.SetInt("premium_user", value ? 1 : 0); }

    // plain
    public static int DailyExhibitionFtueShown { get => Prefs.GetInt("DailyExhibitionFtueShown"); set => Prefs.Set("DailyExhibitionFtueShown", value); }
    public static int ChallengeModeUnlock { get => Prefs.GetInt("ChallengeModeUnlock"); set => Prefs.Set("ChallengeModeUnlock", value); }
    public static int FreeInboxRewardGiven { get => Prefs.GetInt("FreeInboxRewardGiven"); set => Prefs.Set("FreeInboxRewardGiven", value); }
    public static int SecretToSynergyShown { get => Prefs.GetInt("SecretToSynergyShown"); set => Prefs.Set("SecretToSynergyShown", value); }
    public static int SecretToSupportCardShown { get => Prefs.GetInt("SecretToSupportCardShown"); set => Prefs.Set("SecretToSupportCardShown", value); }
    public static int SecretToBoostShown { get => Prefs.GetInt("SecretToBoostShown"); set => Prefs.Set("SecretToBoostShown", value); }
    public static int SynergyAlertShown { get => Prefs.GetInt("SynergyAlertShown"); set => Prefs.Set("SynergyAlertShown", value); }
    public static int SynergyAlertShown1 { get => Prefs.GetInt("SynergyAlertShown1"); set => Prefs.Set("SynergyAlertShown1", value); }
    public static int SynergyOPP_Player_AlertShown { get => Prefs.GetInt("SynergyOPP_Player_AlertShown"); set => Prefs.Set("SynergyOPP_Player_AlertShown", value); }
    public static int SupportAlertShown { get => Prefs.GetInt("SupportAlertShown"); set => Prefs.Set("SupportAlertShown", value); }
    public static int BoostAlertShown { get => Prefs.GetInt("BoostAlertShown"); set => Prefs.Set("BoostAlertShown", value); }
    public static int ScheduleExhibitionPushNotification { get => Prefs.GetInt("ScheduleExhibitionPushNotification"); set => Prefs.Set("ScheduleExhibitionPushNotification", value); }
    public static int GPSInitialised { get => Prefs.GetInt("GPSInitialised"); set => Prefs.Set("GPSInitialised", value); }
    public static int NoOfAttemptsForSameFight { get => Prefs.GetInt("NoOfAttemptsForSameFight"); set => Prefs.Set("NoOfAttemptsForSameFight", value); }

    /// <summary>Real money spent; above 0 the player counts as paying.</summary>
    public static float UserSpentValue { get => Prefs.GetFloat("UserSpentValue"); set => Prefs.Set("UserSpentValue", value); }

    /// <summary>The furthest fight reached: tier, ladder and fight from 0, joined by "_".</summary>
    public static string MaxProgressionAttain { get => Prefs.GetText("MaxProgressionAttain"); set => Prefs.Set("MaxProgressionAttain", value); }

    // plain, and there from the first look on
    public static int FTUEFirstFightOver { get => GetOrCreate("FTUEFirstFightOver"); set => Prefs.Set("FTUEFirstFightOver", value); }
    public static int FTUESecondFightOver { get => GetOrCreate("FTUESecondFightOver"); set => Prefs.Set("FTUESecondFightOver", value); }
    public static int FTUEThirdFightOver { get => GetOrCreate("FTUEThirdFightOver"); set => Prefs.Set("FTUEThirdFightOver", value); }
    public static int RemotePushNotiRewardGiven { get => GetOrCreate("RemotePushNotiRewardGiven"); set => Prefs.Set("RemotePushNotiRewardGiven", value); }
    public static int RemotePushNotiRewardPopupShown { get => GetOrCreate("RemotePushNotiRewardPopupShown"); set => Prefs.Set("RemotePushNotiRewardPopupShown", value); }

    /// <summary>Rewards for coming back after a while; a slot that has been paid holds -1.</summary>
    public static int[] LocalPushRewardArray
    {
        // Without a saved text the three slots are 0, 1 and 2, in a new array on each call.
        // Changing a slot of that array saves nothing; the changed array has to be assigned to the
        // property, which writes all slots as one text.
        get => Prefs.Has("LocalPushRewardArray") ? Utility.Obscured_StringCommaSeparatedToIntArray(Prefs.GetText("LocalPushRewardArray")) : [0, 1, 2];
        set => Prefs.Set("LocalPushRewardArray", Utility.Obscured_IntArrayToStringCommaSeparated(value));
    }

    /// <summary>The version that ran last.</summary>
    public static string PrefsGameVersion
    {
        get => Prefs.GetText("PrefsGameVersion");
        set
        {
            // Has to come before the new version is saved, because it reads the old one from the
            // same key. If A is saved and B is assigned, PrevGameVersion becomes A; with no key
            // yet it becomes B itself, so a first start looks like no change of version. A second
            // assignment in the same run leaves it alone, since it is no longer null.
            PrevGameVersion ??= IsGameVersionKeyPresent ? PrefsGameVersion : value;
            Prefs.Set("PrefsGameVersion", value);
        }
    }

    /// <summary>The version that ran before this one; null until this one has been noted down.</summary>
    public static string? PrevGameVersion { get => Saved.PrevGameVersion; private set => Saved.PrevGameVersion = value; }

    public static bool IsGameVersionKeyPresent => Prefs.Has("PrefsGameVersion");

    /// <summary>
    /// Assign this property, not m_IsFTUEActive, when the change should last: the field behind the
    /// latter lives only in memory, and the next launch would bring back the saved value.
    /// </summary>
    public static bool IsFTUEActive
    {
        get => m_IsFTUEActive;
        set => Prefs.Set("FTUEActive", (m_IsFTUEActive = value) ? 1 : 0);
    }

    /// <summary>The tutorial runs, or at least its first fight.</summary>
    public static bool IsTutorial => m_IsFTUEActive || m_IsFirstFight;

    public static bool IsInboxFTUEActive
    {
        get => m_IsInboxFTUEActive;
        set => Prefs.Set("InboxFTUEActive", (m_IsInboxFTUEActive = value) ? 1 : 0);
    }

    /// <summary>Decides whether the tutorial runs: on a first start it begins, later it goes on where it stood.</summary>
    public static void InitFtueVariable()
    {
        // The key's presence, not its value, marks a later start. A finished tutorial is saved as
        // 0 and still takes this branch, so it does not begin again.
        if (Prefs.Has("FTUEActive"))
        {
            m_IsFTUEActive = Prefs.GetInt("FTUEActive") != 0;
            // Called after the switch has been loaded, so the controller finds the saved state of
            // the tutorial and not the starting value.
            FtueController.Instance.LoadOnLaunch();
            return;
        }

        // Creates the key, so that the next launch takes the branch above. The switch starts as
        // true in Data, which makes the saved value 1 on an untouched first start.
        Prefs.Set("FTUEActive", m_IsFTUEActive ? 1 : 0);
        m_IsFTUEActive = true;
        // Puts the controller at the very beginning, as there is no saved progress for
        // LoadOnLaunch to take up.
        FtueController.Instance.m_FtueCheckPoint = FTUE_CHECKPOINT.CHECKPOINT_0;
        FtueController.Instance.m_FtueCheckPointStates = FTUE_CHECKPOINT_STATES.CHECKPOINT_STATES_1;
    }

    /// <summary>
    /// Works like InitFtueVariable, with a key of its own, but has no controller to set up. The two
    /// tutorials are therefore switched on and off independently.
    /// </summary>
    public static void InitInboxFtueVariable()
    {
        if (Prefs.Has("InboxFTUEActive"))
        {
            m_IsInboxFTUEActive = Prefs.GetInt("InboxFTUEActive") != 0;
            return;
        }

        Prefs.Set("InboxFTUEActive", m_IsInboxFTUEActive ? 1 : 0);
        m_IsInboxFTUEActive = true;
    }

    /// <summary>
    /// Reads a number and first writes 0 if the key is missing. Reading thus changes the store:
    /// after one look at FTUEFirstFightOver, Prefs.Has finds its key, even though no fight is over.
    /// Test the value of such a flag, not whether its key is there.
    /// </summary>
    static int GetOrCreate(string key)
    {
        if (!Prefs.Has(key))
            Prefs.Set(key, 0);
        return Prefs.GetInt(key);
    }

    /// <summary>
    /// Looked up on each use. PrevGameVersion lasts only as long as App.State hands out the same
    /// object.
    /// </summary>
    static SavedData Saved => App.State<SavedData>();

    sealed class SavedData
    {
        public string? PrevGameVersion;
    }
}
