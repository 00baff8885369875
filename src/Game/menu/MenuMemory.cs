namespace Clankdown.Game;

/// <summary>State that the menu's screens share.</summary>
public static class MenuMemory
{
    extension(Globals)
    {
        /// <summary>The history of the menu, newest last.</summary>
        public static ref List<ScreenBackInfo> m_ScreenBackInfo => ref App.State<Data>().WayBack;
        /// <summary>The screen that the menu opens with after a fight.</summary>
        public static ref string MenuScreenToShow => ref App.State<Data>().ScreenAfterFight;
        public static ref string? m_strScreenBeforeIngame => ref App.State<Data>().ScreenBeforeFight;
        /// <summary>Whether the menu or a fight is running.</summary>
        public static ref eController m_ActiveController => ref App.State<Data>().Controller;
        /// <summary>The alert that the prefight screen is showing.</summary>
        public static ref eSecondaryFtue m_eSecondaryFtue => ref App.State<Data>().Alert;
        /// <summary>The tasks on the current list.</summary>
        public static ref List<Quest> CurrentQuestListInfo => ref App.State<Data>().Quests;
        /// <summary>Whether all works from the "coming soon" one on are locked.</summary>
        public static ref bool bContentLock => ref App.State<Data>().AreLaterTiersLocked;
        public static ref eTiers m_ComingSoonTierId => ref App.State<Data>().FirstLaterTier;
        /// <summary>Whether the cards of the works still have to slide in.</summary>
        public static ref bool showTierSelectScreenAnimtion => ref App.State<Data>().IsEntranceDue;
        /// <summary>Whether the shop has to create its support cards again.</summary>
        public static ref bool bRecreateSupportCards => ref PlayerGameData.Instance.HasNewRobot;
        public static ref bool m_DailyExhibitionFightAvailNotificationShown => ref App.State<Data>().IsExhibitionAnnounced;
        public static ref bool gIsEqualizeFromWarningPopup => ref App.State<Data>().IsEqualizedFromWarning;
        public static ref bool bIsCustomPopUpActive => ref App.State<Data>().IsPopUpOpen;

        /// <summary>The screen to return to after an exhibition.</summary>
        internal static string ScreenAfterExhibition =>
            Globals.m_strScreenBeforeIngame == MenuScreenNames.PREFIGHT_SCREEN ? MenuScreenNames.PREFIGHT_SCREEN : MenuScreenNames.LANDING_SCREEN;
    }

    sealed class Data
    {
        public List<ScreenBackInfo> WayBack = [];
        public string ScreenAfterFight = "";
        public string? ScreenBeforeFight;
        public eController Controller;
        public eSecondaryFtue Alert;
        public List<Quest> Quests = [];
        public bool AreLaterTiersLocked = true;
        public eTiers FirstLaterTier = eTiers.Tier6;
        public bool IsEntranceDue = true;
        public bool IsExhibitionAnnounced;
        public bool IsEqualizedFromWarning;
        public bool IsPopUpOpen;
    }
}
