namespace Clankdown.Rules;

/// <summary>Saved numbers and texts. Each is read from its store and written to it at once.</summary>
public static class SavedNumbers
{
    static readonly EncipheredNumbers Enciphered = new();
    static readonly StoredNumbers Stored = new();

    extension(Globals)
    {
        public static int LegalInfoShown { get => Enciphered["LegalInfo"]; set => Enciphered["LegalInfo"] = value; }
        public static int WatchCounter { get => Enciphered["Watch_Counter"]; set => Enciphered["Watch_Counter"] = value; }
        public static int GooglePlayServiceInitialised { get => Enciphered["GooglePlayServicesInitilised"]; set => Enciphered["GooglePlayServicesInitilised"] = value; }
        public static int ChallengePushNotifcationCount { get => Enciphered["ChallengePushNotiCount"]; set => Enciphered["ChallengePushNotiCount"] = value; }
        public static int ChallengeModeUnlock { get => Stored["ChallengeModeUnlock"]; set => Stored["ChallengeModeUnlock"] = value; }
        public static int FreeInboxRewardGiven { get => Stored["FreeInboxRewardGiven"]; set => Stored["FreeInboxRewardGiven"] = value; }
        public static int ScheduleExhibitionPushNotification { get => Stored["ScheduleExhibitionPushNotification"]; set => Stored["ScheduleExhibitionPushNotification"] = value; }
        public static int GPSInitialised { get => Stored["GPSInitialised"]; set => Stored["GPSInitialised"] = value; }
        public static int NoOfAttemptsForSameFight { get => Stored["NoOfAttemptsForSameFight"]; set => Stored["NoOfAttemptsForSameFight"] = value; }
        public static int HandicapPercent { get => Stored["Handicap"]; set => Stored["Handicap"] = value; }
        public static int RemotePushNotiRewardGiven { get => Stored.GetOrCreate("RemotePushNotiRewardGiven"); set => Stored["RemotePushNotiRewardGiven"] = value; }
        public static int RemotePushNotiRewardPopupShown { get => Stored.GetOrCreate("RemotePushNotiRewardPopupShown"); set => Stored["RemotePushNotiRewardPopupShown"] = value; }
        public static int LoadingTipsCnt { get => Enciphered["Loading_tips"]; set => Enciphered["Loading_tips"] = value; }

        /// <summary>Real money spent; above 0 the player counts as paying.</summary>
        public static float UserSpentValue { get => Prefs.GetFloat("UserSpentValue"); set => Prefs.Set("UserSpentValue", value); }

        /// <summary>The furthest fight after the last win: tier, ladder and fight from 0, joined by "_". Saved for older versions; this one asks PlayerGameData.</summary>
        public static string MaxProgressionAttain { get => Prefs.GetText("MaxProgressionAttain"); set => Prefs.Set("MaxProgressionAttain", value); }

        /// <summary>Rewards for returning after a while; a slot that has been paid holds -1.</summary>
        public static int[] LocalPushRewardArray
        {
            get => Prefs.Has("LocalPushRewardArray") ? Utility.Obscured_StringCommaSeparatedToIntArray(Prefs.GetText("LocalPushRewardArray")) : [0, 1, 2];
            set => Prefs.Set("LocalPushRewardArray", Utility.Obscured_IntArrayToStringCommaSeparated(value));
        }

        /// <summary>The game's version at the last launch.</summary>
        public static string PrefsGameVersion
        {
            get => Prefs.GetText("PrefsGameVersion");
            set
            {
                Globals.PrevGameVersion ??= Globals.IsGameVersionKeyPresent ? Globals.PrefsGameVersion : value;
                Prefs.Set("PrefsGameVersion", value);
            }
        }

        /// <summary>The version before this one; null until this one has been saved.</summary>
        public static string? PrevGameVersion { get => App.State<Versions>().Previous; private set => App.State<Versions>().Previous = value; }

        public static bool IsGameVersionKeyPresent => Prefs.Has("PrefsGameVersion");
    }

    sealed class EncipheredNumbers
    {
        public int this[string key] { get => CustomPlayerPref.GetInt(key); set => CustomPlayerPref.SetInt(key, value); }
    }

    sealed class Versions
    {
        public string? Previous;
    }
}
