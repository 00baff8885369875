namespace Clankdown.Game;

/// <content>What the screens of the menu tell each other.</content>
public static partial class Globals
{
    /// <summary>The way back through the menu, newest last.</summary>
    public static ref List<ScreenBackInfo> m_ScreenBackInfo => ref App.State<Menu>().WayBack;
    public static ref Dictionary<string, CurrentScreenInfo> currentScreenInfo => ref App.State<Menu>().OpenedFrom;
    /// <summary>The tasks on the list at present.</summary>
    public static ref List<Quest> CurrentQuestListInfo => ref App.State<Menu>().Quests;
    /// <summary>The cards of the works have not yet moved in.</summary>
    public static ref bool showTierSelectScreenAnimtion => ref App.State<Menu>().IsEntranceDue;
    /// <summary>The shop makes its support cards anew.</summary>
    public static ref bool bRecreateSupportCards => ref App.State<Menu>().HasNewSupportCards;
    /// <summary>The player has asked for the daily reward; it has not come by itself.</summary>
    public static ref bool bIsDailyRewardButtonClickMM => ref App.State<Menu>().IsRewardAskedFor;
    /// <summary>A reel has paid for the next exhibition.</summary>
    public static ref bool bIsFreeToPlay => ref App.State<Menu>().IsExhibitionFree;
    public static ref bool m_DailyExhibitionFightAvailNotificationShown => ref App.State<Menu>().IsExhibitionAnnounced;
    public static ref bool gIsEqualizeFromWarningPopup => ref App.State<Menu>().IsEqualizedFromWarning;
    public static ref bool bIsCustomPopUpActive => ref App.State<Menu>().IsPopUpOpen;
    public static ref bool bIsInAppProcessStart => ref App.State<Menu>().IsPaying;

    /// <summary>Remembers from where a screen was opened.</summary>
    public static void SetCurrentScreenInfo(string currentScreen, string previousScreen, int index)
    {
        Log.Info("Current Screen " + currentScreen);
        Log.Info("previous_screen  " + previousScreen);
        if (!currentScreenInfo.TryGetValue(currentScreen, out CurrentScreenInfo? info))
            currentScreenInfo[currentScreen] = info = new CurrentScreenInfo();
        info.m_PreviousScreen = previousScreen;
    }

    sealed class Menu
    {
        public List<ScreenBackInfo> WayBack = [];
        public Dictionary<string, CurrentScreenInfo> OpenedFrom = [];
        public List<Quest> Quests = [];
        public bool IsEntranceDue = true;
        public bool HasNewSupportCards;
        public bool IsRewardAskedFor;
        public bool IsExhibitionFree;
        public bool IsExhibitionAnnounced;
        public bool IsEqualizedFromWarning;
        public bool IsPopUpOpen;
        public bool IsPaying;
    }
}
