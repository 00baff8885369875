namespace Clankdown.Rules;

/// <summary>What a new player has learned. A flag is 1 once its lesson has been given.</summary>
public static class Lessons
{
    static readonly StoredNumbers Stored = new();

    extension(Globals)
    {
        public static ref bool m_IsFTUEActive => ref App.State<Data>().AreActive;
        public static ref bool m_IsFirstFight => ref App.State<Data>().IsFirstFight;
        public static ref bool m_IsInboxFTUEActive => ref App.State<Data>().IsInboxNew;
        public static ref bool isInboxFtueShowPanel => ref App.State<Data>().IsInboxDue;

        /// <summary>Whether this is the first launch.</summary>
        public static ref bool IsFreshGameInstall => ref App.State<Data>().IsFirstStart;

        public static int FTUEFirstFightOver { get => Stored.GetOrCreate("FTUEFirstFightOver"); set => Stored["FTUEFirstFightOver"] = value; }
        public static int FTUESecondFightOver { get => Stored.GetOrCreate("FTUESecondFightOver"); set => Stored["FTUESecondFightOver"] = value; }
        public static int FTUEThirdFightOver { get => Stored.GetOrCreate("FTUEThirdFightOver"); set => Stored["FTUEThirdFightOver"] = value; }
        public static int DailyExhibitionFtueShown { get => Stored["DailyExhibitionFtueShown"]; set => Stored["DailyExhibitionFtueShown"] = value; }

        /// <summary>Whether the player has seen the first page of the menu, with all game modes.</summary>
        public static int HomeShown { get => Stored["HomeShown"]; set => Stored["HomeShown"] = value; }
        public static int SecretToSynergyShown { get => Stored["SecretToSynergyShown"]; set => Stored["SecretToSynergyShown"] = value; }
        public static int SecretToSupportCardShown { get => Stored["SecretToSupportCardShown"]; set => Stored["SecretToSupportCardShown"] = value; }
        public static int SecretToBoostShown { get => Stored["SecretToBoostShown"]; set => Stored["SecretToBoostShown"] = value; }
        public static int SynergyAlertShown { get => Stored["SynergyAlertShown"]; set => Stored["SynergyAlertShown"] = value; }
        public static int SynergyAlertShown1 { get => Stored["SynergyAlertShown1"]; set => Stored["SynergyAlertShown1"] = value; }
        public static int SynergyOPP_Player_AlertShown { get => Stored["SynergyOPP_Player_AlertShown"]; set => Stored["SynergyOPP_Player_AlertShown"] = value; }
        public static int SupportAlertShown { get => Stored["SupportAlertShown"]; set => Stored["SupportAlertShown"] = value; }
        public static int BoostAlertShown { get => Stored["BoostAlertShown"]; set => Stored["BoostAlertShown"] = value; }

        public static bool IsFTUEActive
        {
            get => Globals.m_IsFTUEActive;
            set
            {
                Globals.m_IsFTUEActive = value;
                Prefs.Set("FTUEActive", value ? 1 : 0);
            }
        }

        public static bool IsInboxFTUEActive
        {
            get => Globals.m_IsInboxFTUEActive;
            set
            {
                Globals.m_IsInboxFTUEActive = value;
                Prefs.Set("InboxFTUEActive", value ? 1 : 0);
            }
        }

        /// <summary>Decides whether the tutorial runs: at the first launch it begins, later it goes on where it was.</summary>
        public static void InitFtueVariable()
        {
            if (Prefs.Has("FTUEActive"))
            {
                Globals.m_IsFTUEActive = Prefs.GetInt("FTUEActive") != 0;
                Course.Now.LoadOnLaunch();
                return;
            }

            Prefs.Set("FTUEActive", Globals.m_IsFTUEActive ? 1 : 0);
            Globals.m_IsFTUEActive = true;
            Course.Now.Lesson = MenuLesson.FirstFight;
        }

        public static void InitInboxFtueVariable()
        {
            if (Prefs.Has("InboxFTUEActive"))
            {
                Globals.m_IsInboxFTUEActive = Prefs.GetInt("InboxFTUEActive") != 0;
                return;
            }

            Prefs.Set("InboxFTUEActive", Globals.m_IsInboxFTUEActive ? 1 : 0);
            Globals.m_IsInboxFTUEActive = true;
        }
    }

    sealed class Data
    {
        public bool AreActive = true;
        public bool IsFirstFight;
        public bool IsInboxNew = true;
        public bool IsInboxDue;
        public bool IsFirstStart;
    }
}
