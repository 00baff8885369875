/*
 * Sets the menu up in OnStart and takes back its hold on shared state in OnDisable and OnDestroy.
 * OnStart first publishes the controller through Globals and Instance, then collects the screens
 * and reads the live switches, and lastly queues the hiding of the screens, the first screen and
 * the two delayed notifications. The achievement handler is attached in OnEnable and detached in
 * OnDisable, so it can run before the screens are collected and has to allow for that.
 */
namespace Clankdown.Game;

/// <content>The menu's start: all that it needs is made ready, then the first screen is chosen (see FirstScreen).</content>
public sealed partial class MainMenuContoller
{
    const string Music = "MENU_MUSIC", Silence = "DUMMY_MUSIC";
    const float RemindersAfter = 1.4f, ChallengesAfter = 1.5f;

    protected override void OnEnable() => Achievement.missionAccomplished += MissionAccomplished;

    protected override void OnStart()
    {
        Globals.m_ActiveController = eController.MENU_CONTROLLER;
        Instance = this;
        Herald.Listen();
        App.Current.Input.MovesFocus = true;
        GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
        UserInAppInfo.Instance.Init();
        // Deals are left alone while the first-time tutorial is active.
        if (!Globals.IsFTUEActive)
            PromotionalDeals.Instance.RefreshDeals();
        GetAllScreens();
        PopUpController.Init();
        ReadSwitches();
        DropDownNotificationConroller.Instance.SetController(this);
        QuestNotificationConroller.Instance.SetController();
        WayBack.Clear();
        // Queued before InitScreen with the same delay: hiding afterwards would also hide the
        // screen just chosen.
        After(0, HideALLScreen);
        After(0, InitScreen);
        Sounds.Music.Play(Music);
        Globals.bIsDailyRewardButtonClickMM = false;
        After(RemindersAfter, ScheduleNotification);
        After(ChallengesAfter, ScheduleChallengeNotification);
        GameProgressionController.Instance.IsEqualizeActive = false;
        NativeIndicator.Instance.Hide();
    }

    protected override void OnDisable() => Achievement.missionAccomplished -= MissionAccomplished;

    protected override void OnDestroy()
    {
        App.Current.Input.MovesFocus = false;
        // Clears the reference only if it is still this menu's own, so that a successor that has
        // already registered stays reachable.
        if (Instance == this)
            Instance = null;
    }

    public void HideALLScreen()
    {
        foreach (Node screen in screens.Values)
            screen.Get<IScreen>()!.HideScreen();
    }

    /// <summary>What the live services switch on and off.</summary>
    static void ReadSwitches()
    {
        Globals.m_ChristmasActive = PluginsManager.GetVariableValue("ACTIVATE_CHRISTMAS") == "1";
        // Christmas wins: if both variables are "1", Halloween stays off. This reads the flag set
        // just above, so the order matters.
        Globals.m_HalloweenActive = !Globals.m_ChristmasActive && PluginsManager.GetVariableValue("ACTIVATE_HALLOWEEN") == "1";
        Globals.bContentLock = PluginsManager.IsOn("content_lock");
        // The tier is only read while the lock is on; otherwise it keeps its present value.
        if (Globals.bContentLock)
            Globals.m_ComingSoonTierId = Strings.ParseEnum(Globals.m_ComingSoonTierId, PluginsManager.GetVariableValue("comingsoontier_id") ?? "");
        Globals.bEnergyFullPush = PluginsManager.IsOn("energy_full_push");
        Globals.bExhibitionLocalPush = PluginsManager.IsOn("exhi_local_push");
        Read("exhi_offer_probability", ref Globals.ExhibitionOfferProbability);
        Read("exhi_offer_fight_delay", ref Globals.ExhibitionFightDelay);
    }

    /// <summary>
    /// Takes the setting by reference, so a missing or empty variable leaves the number it already
    /// holds. That number is also handed to the conversion along with the text.
    /// </summary>
    static void Read(string variable, ref int number)
    {
        if (PluginsManager.GetVariableValue(variable) is { Length: > 0 } text)
            number = Util.ConvertStringToInt(text, number);
    }

    /// <summary>An achievement reached a new level.</summary>
    void MissionAccomplished(ACHIEVEMENTS achievement)
    {
        // The drop-down is only for players who are not logged in to the game centre; the badge
        // below is updated either way.
        if (!GameCenter.IsUserLoggedIn())
            DropDownNotificationConroller.Instance.Play(Texts.Of("achievement_unlocked_text"), 1, 1, bHigherPriority: false);
        if (screens.Count > 0)               // before its start the menu knows no bar, and the bar will count for itself
            obj_UserDataScreen.UpdateAchievementBadge();
    }
}
