/*
 * Holds the game's shared values in one Data object, which App.State supplies, and opens each of
 * its fields to all callers as a static property. The properties return references, so reading and
 * assigning both act on the field itself, without a check or a notice to anyone. The initial
 * values stand in Data and apply until some caller assigns others. Nothing in this part is saved;
 * values that must outlive the game go through the properties over Prefs and CustomPlayerPref.
 */
using System.Globalization;
using System.Numerics;

namespace Clankdown.Game;

/// <summary>What the whole game knows: sizes, switches, and the values that it carries from one scene to the next.</summary>
public static partial class Globals
{
    /// <summary>
    /// These are counts, not last indices. Where tiers and ladders count from 0, as in
    /// MaxProgressionAttain, the highest are 8 and 7.
    /// </summary>
    public const int MAX_TIERS = 9;
    public const int MAX_LADDERS_PER_TIER = 8;
    public const int MAX_PLAYERS_IN_EACH_TEAM = 3;

    /// <summary>Dates are read and written with it: month, day, year.</summary>
    public static readonly CultureInfo ci = CultureInfo.InvariantCulture;

    /// <summary>
    /// A reference into Data, as are the properties below: an assignment changes the field, and it
    /// can also be passed as a ref argument. Fetch it anew instead of keeping it in a ref local,
    /// which would stay tied to the Data object that was there at the time of the call.
    /// </summary>
    public static ref bool b_TagTeamMode => ref Now.b_TagTeamMode;
    public static ref bool bIsForceGameUpdateEnable => ref Now.bIsForceGameUpdateEnable;
    public static ref float m_fWinLooseThreshold => ref Now.m_fWinLooseThreshold;
    public static ref float MaxAngleAllowed => ref Now.MaxAngleAllowed;
    /// <summary>
    /// Crowd volume. Like the two volumes below it is a plain number that nothing here keeps within
    /// a range, so whoever assigns it has to do so.
    /// </summary>
    public static ref float gCrowdVol => ref Now.gCrowdVol;
    /// <summary>Music volume.</summary>
    public static ref float TheamSound => ref Now.TheamSound;
    /// <summary>Effects volume.</summary>
    public static ref float EventSound => ref Now.EventSound;
    public static ref eMusicStates m_MusicSoundCurrentState => ref Now.m_MusicSoundCurrentState;
    /// <summary>Floating damage numbers are shown.</summary>
    public static ref bool bIsDamageButtonTick => ref Now.bIsDamageButtonTick;
    /// <summary>A won fight can be shared.</summary>
    public static ref bool bIsEnableVideoButtonTick => ref Now.bIsEnableVideoButtonTick;
    public static ref bool showTierSelectScreenAnimtion => ref Now.showTierSelectScreenAnimtion;
    /// <summary>Tiers from the coming-soon tier on are locked.</summary>
    public static ref bool bContentLock => ref Now.bContentLock;
    /// <summary>
    /// Matters together with bContentLock. With the starting values the lock is on and this is
    /// Tier6, so Tier6 and the tiers after it are closed.
    /// </summary>
    public static ref eTiers m_ComingSoonTierId => ref Now.m_ComingSoonTierId;
    public static ref bool bDailyLocalPush => ref Now.bDailyLocalPush;
    public static ref bool bEnergyFullPush => ref Now.bEnergyFullPush;
    public static ref bool bExhibitionLocalPush => ref Now.bExhibitionLocalPush;
    public static ref int ExhibitionOfferProbability => ref Now.ExhibitionOfferProbability;
    public static ref int ExhibitionFightDelay => ref Now.ExhibitionFightDelay;
    public static ref bool bShowPendingAnimation => ref Now.bShowPendingAnimation;
    public static ref int m_iQualityLevel => ref Now.m_iQualityLevel;
    public static ref bool gIsLDBuild => ref Now.gIsLDBuild;
    public static ref bool usingLDAsset => ref Now.usingLDAsset;
    public static ref bool bRecreateSupportCards => ref Now.bRecreateSupportCards;
    public static ref bool gQNAEnable => ref Now.gQNAEnable;
    public static ref bool bIsDailyRewardButtonClickMM => ref Now.bIsDailyRewardButtonClickMM;
    /// <summary>A free exhibition fight waits to be used.</summary>
    public static ref bool bIsFreeToPlay => ref Now.bIsFreeToPlay;
    public static ref bool bIsInAppProcessStart => ref Now.bIsInAppProcessStart;
    public static ref bool bIsCustomPopUpActive => ref Now.bIsCustomPopUpActive;
    public static ref bool b_GameCameraSwitch => ref Now.b_GameCameraSwitch;
    public static ref bool gIsEqualizeFromWarningPopup => ref Now.gIsEqualizeFromWarningPopup;
    public static ref bool bIsSwipeInput => ref Now.bIsSwipeInput;
    public static ref int m_animationType => ref Now.m_animationType;
    public static ref float arenaGroundY => ref Now.arenaGroundY;
    public static ref float m_fSceneSaturation => ref Now.m_fSceneSaturation;
    public static ref float m_fSceneGamma => ref Now.m_fSceneGamma;
    public static ref Vector4 m_cSceneColor => ref Now.m_cSceneColor;
    public static ref bool m_HalloweenActive => ref Now.m_HalloweenActive;
    public static ref bool m_ChristmasActive => ref Now.m_ChristmasActive;

    /// <summary>The scene that the loading scene opens next.</summary>
    public static ref string NextLeveltoLoad => ref Now.NextLeveltoLoad;
    public static ref eGameModes CurrentGameMode => ref Now.CurrentGameMode;
    /// <summary>The screen that the menu opens with after a fight.</summary>
    public static ref string MenuScreenToShow => ref Now.MenuScreenToShow;
    public static ref eFightEndStatus m_eFightEndStatus => ref Now.m_eFightEndStatus;
    /// <summary>
    /// Null until a caller sets it, so readers have to allow for that.
    /// </summary>
    public static ref string? m_strScreenBeforeIngame => ref Now.m_strScreenBeforeIngame;
    public static ref int m_LastTierCompleted => ref Now.m_LastTierCompleted;
    public static ref int m_LastLadderCompleted => ref Now.m_LastLadderCompleted;
    public static ref int m_LastFightCompleted => ref Now.m_LastFightCompleted;
    /// <summary>
    /// Null until a robot is assigned, as is opponentRobot. What is held is the card object itself,
    /// so a change to the card is seen by everyone who shares it.
    /// </summary>
    public static ref RobotCardInfo? playerRobot => ref Now.playerRobot;
    public static ref RobotCardInfo? opponentRobot => ref Now.opponentRobot;
    public static ref eController m_ActiveController => ref Now.m_ActiveController;
    /// <summary>The part of the shop that a fight has opened.</summary>
    public static ref int gInAppScreen => ref Now.gInAppScreen;
    /// <summary>
    /// Starts as an empty list, not null. A caller can change the list or put another in its place;
    /// after a replacement, anyone who kept the old list no longer sees the changes.
    /// </summary>
    public static ref List<Quest> CurrentQuestListInfo => ref Now.CurrentQuestListInfo;
    public static ref string? gGameId => ref Now.gGameId;
    public static ref string? PNToken => ref Now.PNToken;
    /// <summary>The tutorial is not over.</summary>
    public static ref bool m_IsFTUEActive => ref Now.m_IsFTUEActive;
    /// <summary>
    /// Keeps IsTutorial true on its own, even when m_IsFTUEActive is already false. Code that ends
    /// the tutorial has to think of both.
    /// </summary>
    public static ref bool m_IsFirstFight => ref Now.m_IsFirstFight;
    /// <summary>
    /// Assigning this changes memory only; IsInboxFTUEActive also saves it.
    /// </summary>
    public static ref bool m_IsInboxFTUEActive => ref Now.m_IsInboxFTUEActive;
    public static ref bool isInboxFtueShowPanel => ref Now.isInboxFtueShowPanel;
    public static ref int consecutive_loss_count => ref Now.consecutive_loss_count;
    public static ref eSecondaryFtue m_eSecondaryFtue => ref Now.m_eSecondaryFtue;
    public static ref bool IsFreshGameInstall => ref Now.IsFreshGameInstall;
    public static ref bool m_DailyExhibitionFightAvailNotificationShown => ref Now.m_DailyExhibitionFightAvailNotificationShown;
    /// <summary>The way back through the menu, newest last.</summary>
    public static ref List<ScreenBackInfo> m_ScreenBackInfo => ref Now.m_ScreenBackInfo;
    /// <summary>
    /// One entry for each screen name, made by SetCurrentScreenInfo when the name first appears.
    /// Names are compared exactly, including upper and lower case.
    /// </summary>
    public static ref Dictionary<string, CurrentScreenInfo> currentScreenInfo => ref Now.currentScreenInfo;

    /// <summary>Remembers from where a screen was opened.</summary>
    public static void SetCurrentScreenInfo(string currentScreen, string previousScreen, int index)
    {
        Log.Info("Current Screen " + currentScreen);
        Log.Info("previous_screen  " + previousScreen);
        // An entry that exists is used again, so only the previous screen is replaced and whatever
        // else it holds stays. If the shop is opened from the menu and later from a fight, there
        // is still one entry for the shop, and it names the fight. A null name for the current
        // screen makes the lookup throw.
        if (!currentScreenInfo.TryGetValue(currentScreen, out CurrentScreenInfo? info))
            currentScreenInfo[currentScreen] = info = new CurrentScreenInfo();
        info.m_PreviousScreen = previousScreen;
    }

    /// <summary>Seasonal decoration of the fight's display; there is none.</summary>
    public static void EnableDisable2DChristmaxDecoration(Node parent) { }

    /// <summary>
    /// Asked for on every access and not kept in a static field, so the properties follow whatever
    /// object App.State currently holds.
    /// </summary>
    static Data Now => App.State<Data>();

    /// <summary>
    /// The storage behind the properties. A new shared value needs a field here and a property
    /// above; it must be a field, because C# cannot return a reference to an ordinary property. A
    /// field without a value of its own starts as 0, false or null.
    /// </summary>
    sealed class Data
    {
        public bool b_TagTeamMode = true;
        public bool bIsForceGameUpdateEnable;
        public float m_fWinLooseThreshold = 20;
        public float MaxAngleAllowed = 40;
        public float gCrowdVol = 0.5f;
        public float TheamSound = 0.7f;
        public float EventSound = 0.95f;
        public eMusicStates m_MusicSoundCurrentState = eMusicStates.NONE;
        public bool bIsDamageButtonTick = true;
        public bool bIsEnableVideoButtonTick = true;
        public bool showTierSelectScreenAnimtion = true;
        public bool bContentLock = true;
        public eTiers m_ComingSoonTierId = eTiers.Tier6;
        public bool bDailyLocalPush = true;
        public bool bEnergyFullPush = true;
        public bool bExhibitionLocalPush = true;
        public int ExhibitionOfferProbability = 50;
        public int ExhibitionFightDelay = 2;
        public bool bShowPendingAnimation;
        public int m_iQualityLevel;
        public bool gIsLDBuild;
        public bool usingLDAsset;
        public bool bRecreateSupportCards;
        public bool gQNAEnable = true;
        public bool bIsDailyRewardButtonClickMM;
        public bool bIsFreeToPlay;
        public bool bIsInAppProcessStart;
        public bool bIsCustomPopUpActive;
        public bool b_GameCameraSwitch;
        public bool gIsEqualizeFromWarningPopup;
        public bool bIsSwipeInput = true;
        public int m_animationType;
        public float arenaGroundY;
        public float m_fSceneSaturation;
        public float m_fSceneGamma;
        public Vector4 m_cSceneColor;
        public bool m_HalloweenActive;
        public bool m_ChristmasActive;

        /// <summary>
        /// The scene that VideoPlayer controls, so a loading scene that runs before anyone has
        /// chosen a target leads to the terms and the opening.
        /// </summary>
        public string NextLeveltoLoad = "Trailer";
        /// <summary>
        /// Starts as the member of eGameModes with the value 0, like the other enums here without a
        /// value. Reordering such an enum can therefore change the state in which the game starts.
        /// </summary>
        public eGameModes CurrentGameMode;
        public string MenuScreenToShow = "";
        public eFightEndStatus m_eFightEndStatus;
        public string? m_strScreenBeforeIngame;
        public int m_LastTierCompleted;
        public int m_LastLadderCompleted;
        public int m_LastFightCompleted;
        public RobotCardInfo? playerRobot;
        public RobotCardInfo? opponentRobot;
        public eController m_ActiveController;
        public int gInAppScreen;
        public List<Quest> CurrentQuestListInfo = [];
        public string? gGameId;
        public string? PNToken;
        /// <summary>
        /// True from the start, so IsTutorial also holds until InitFtueVariable has read the saved
        /// value. Code that runs earlier sees an active tutorial, even for a player who has
        /// finished it.
        /// </summary>
        public bool m_IsFTUEActive = true;
        public bool m_IsFirstFight;
        public bool m_IsInboxFTUEActive = true;
        public bool isInboxFtueShowPanel;
        public int consecutive_loss_count;
        public eSecondaryFtue m_eSecondaryFtue;
        public bool IsFreshGameInstall;
        public bool m_DailyExhibitionFightAvailNotificationShown;
        /// <summary>
        /// Grows at the end, so the way back is taken from the last entry.
        /// </summary>
        public List<ScreenBackInfo> m_ScreenBackInfo = [];
        public Dictionary<string, CurrentScreenInfo> currentScreenInfo = [];
    }
}
