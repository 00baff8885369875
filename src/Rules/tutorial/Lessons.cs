namespace Clankdown.Game;

/// <content>What a new player has been taught. A flag is 1 once its lesson has been given.</content>
public static partial class Globals
{
    public static ref bool m_IsFTUEActive => ref App.State<Lessons>().AreActive;
    public static ref bool m_IsFirstFight => ref App.State<Lessons>().IsFirstFight;
    public static ref bool m_IsInboxFTUEActive => ref App.State<Lessons>().IsInboxNew;
    public static ref bool isInboxFtueShowPanel => ref App.State<Lessons>().IsInboxDue;

    /// <summary>What the screen before a fight explains at present.</summary>
    public static ref eSecondaryFtue m_eSecondaryFtue => ref App.State<Lessons>().Alert;

    /// <summary>The game runs for the first time.</summary>
    public static ref bool IsFreshGameInstall => ref App.State<Lessons>().IsFirstStart;

    public static int FTUEFirstFightOver { get => GetOrCreate("FTUEFirstFightOver"); set => Stored["FTUEFirstFightOver"] = value; }
    public static int FTUESecondFightOver { get => GetOrCreate("FTUESecondFightOver"); set => Stored["FTUESecondFightOver"] = value; }
    public static int FTUEThirdFightOver { get => GetOrCreate("FTUEThirdFightOver"); set => Stored["FTUEThirdFightOver"] = value; }
    public static int DailyExhibitionFtueShown { get => Stored["DailyExhibitionFtueShown"]; set => Stored["DailyExhibitionFtueShown"] = value; }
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
        if (Prefs.Has("FTUEActive"))
        {
            m_IsFTUEActive = Prefs.GetInt("FTUEActive") != 0;
            Course.Now.LoadOnLaunch();
            return;
        }

        Prefs.Set("FTUEActive", m_IsFTUEActive ? 1 : 0);
        m_IsFTUEActive = true;
        Course.Now.Lesson = MenuLesson.FirstFight;
    }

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

    sealed class Lessons
    {
        public bool AreActive = true;
        public bool IsFirstFight;
        public bool IsInboxNew = true;
        public bool IsInboxDue;
        public eSecondaryFtue Alert;
        public bool IsFirstStart;
    }
}
