namespace Clankdown.Compatibility;

/// <summary>Older names for single pages and their parts.</summary>
public static class PageNames
{
    extension(GameMenu)
    {
        /// <summary>The whole numbers from the first to the last in a random order.</summary>
        public static List<int> GetRandomSequence(int min, int max) => [.. Enumerable.Range(min, max - min + 1).OrderBy(_ => App.Current.Random.Next())];
    }

    extension(MainMenuContoller menu)
    {
        /// <summary>Whether the page of the batteries has a fight button.</summary>
        public bool bShowFightBtnOnRechargeScreen
        {
            get => menu.Node.Get<FightAfterRecharge>() != null;
            set
            {
                if (value)
                    menu.Node.GetOrAdd<FightAfterRecharge>();
                else
                    menu.Node.Get<FightAfterRecharge>()?.Remove();
            }
        }

        public void NavigateToEditBuffScreen() => EditBuffScreen.Open(CurrentFight.Now);
        public void NavigateToIngame() => menu.Node.Own<WayToFight>().Begin(CurrentFight.Now);
    }

    public static void TauntClose(this LadderScreen page) => page.Node.Enclosing<MainMenuContoller>().obj_TierTauntScreen.CloseTaunt();

    extension(PopUpController)
    {
        public static void NoteNoNetwork() => PopUpController.Note("error_text", Texts.Of("no_network_msg"));
    }

    /// <summary>The game needs no connection.</summary>
    extension(Utility) { public static bool CheckInternetConnection() => true; }

    extension(GameInitializer it)
    {
        public static GameInitializer Instance => App.State<GameInitializer>();

        /// <summary>Asks a server for news, and shows them if there are any.</summary>
        public void GetNewsFeeds() => NewsFeedManager.GetUpdatedNewsFeedList(news =>
        {
            if (news is { Count: > 0 })
                NewsFeedScreen.SetNewsFeeds(news);
        });
        public static void RefreshOnlineLocalizationData() => LocalizationOnlineRefresh.Import("LocalizationData/Localization.csv");
        public static void SetChallengePushNotifications() { }
        public static void CancelChallengePushNotifications() { }

        /// <summary>Width and height of the window in the measure of the interface.</summary>
        public static Vector4 RelativeSize => new(MathF.Round(Screen.Size.X), MathF.Round(Screen.Size.Y), 0, 0);
        /// <summary>One typeface knows all languages, and pictures are loaded as they are needed.</summary>
        public static void SwitchFont(eLangauges language) { }
        public static void HandleAtlas(eArena place) { }
        public static string? GetGameID() => PluginsManager.GetGameId();
        public static void ReleaseNewsFeedsImages() { }

        /// <summary>Asks for the live variables again, and for what depends on them.</summary>
        public static void LoadGamevariable() => GameBalancingPlugin.Initialize(DeviceInfoManager.SystemLanguage, () =>
        {
            QNAdMediationManager.Initialize(-1);
            ShopData.Init();
        });
    }

    extension(IScreen screen)
    {
        /// <summary>Does nothing: each page prepares itself.</summary>
        public void GetAllHandler() { }
        public void ShowScreen(object? obj) => ((BaseScreen)screen).ShowScreen(obj);
        public void HideScreen() => ((BaseScreen)screen).HideScreen();
        public void HidePanel() => (screen as LadderScreen)?.QuestInfoClicked();
        public void BackButtonPressed() => ((BaseScreen)screen).BackButtonPressed();
        public void DeviceBackKeyPressed() => ((BaseScreen)screen).DeviceBackKeyPressed();
        public void InitScreen() { }
        public void UpdateScreen() { }
        public void ShowPanel(string strPanelName) { }
        public string GetBackScreenName() => "";
    }

    extension(Loading it)
    {
        public void LoadNextLevelForIOS() => App.Current.Load(SceneChange.Scene);

        public static void QualitySetting()
        {
            QualityLevel.Choose(Quality.Low);
            Log.Debug($"{DeviceInfoManager.GetDeviceModel()}: {Globals.m_iQualityLevel}");
        }
    }

    extension(TierSelectScreen)
    {
        /// <summary>The answer to an invitation to be told of news.</summary>
        public static void PushNotificationRewardPopUp(PopUpController.ButtonType pressed, int type)
        {
            Globals.RemotePushNotiRewardPopupShown = 1;
            QNPluginsManager.RegisterQNPushNotification();
        }
    }

    // both stores have a button for further games, which no layout shows
    extension(CoinsBuyScreen shop)
    {
        public void MoreGamesBtnPressed()
        {
            MenuSounds.Play(eSoundName.X5_sfx_button_tap);
            if (Utility.CheckInternetConnection())
                QNOfferwall.Instance.ShowOfferwall("Free_Gold_Offerwall", null);
            else
                PopUpController.NoteNoNetwork();
        }
    }

    public static void MoreGamesBtnPressed(this EnergyBuyScreen shop)
    {
        MenuSounds.Play(eSoundName.X5_sfx_button_tap);
        if (!Utility.CheckInternetConnection())
            PopUpController.NoteNoNetwork();
    }

    extension(Globals)
    {
        public static void PlayRobotTranslationSounds(string name) => Sounds.Play(name);
        /// <summary>Seasonal decoration of the fight's display; there is none.</summary>
        public static void EnableDisable2DChristmaxDecoration(Node parent) { }
        public static string GetConcatenatedStrings(string first, string second) => first + second;
    }

    extension(EditTeamScreen)
    {
        public static void SynergyButtonPressed()
        {
            MenuSounds.Play(eSoundName.X5_sfx_synergy_active);
            MainMenuContoller.Instance?.PushScreen(MenuScreenNames.SYNERGY_SCREEN);
            QNPluginsManager.SendAnalyticsEvent("Edit_Team", "Synergy");
        }
    }

    /// <summary>Goes on from where the player stands.</summary>
    public static void CallBackGameVariableInitialise(this VideoPlayer title)
    {
        if (Globals.LegalInfoShown == 0)
            title.ShowLegalPopup();
        else
            title.CheckForUpdate();
    }

    extension(InboxRewardScreen) { public static void ShowNoRewardMsg() => PopUpController.TellWithGuide("no_reward_text", Texts.Of("no_reward_msg")); }
    extension(NewsFeedScreen) { public static bool IsNewNewsFeedPresent => NewsFeedScreen.NewNewsCount > 0; }
    /// <summary>Puts a hand on each of the three robots that a new player may choose.</summary>
    public static void SetFtueHandAnimationPosition(this ShopScreen shop)
    {
        if (FtueMenu.InScene is { } hints)
            LessonNames.Hands(hints).TapAt(ShopLesson.RecommendedPlaces(shop.Node));
    }
    extension(QuestMenuController it)
    {
        public void ShowQuestMenuButton() => it.ShowButton(true);
        public void HideQuestMenuButtion() => it.ShowButton(false);
        /// <summary>Never: the player can always close the list.</summary>
        public static bool bAutoOpenPaneActivated => false;
        public static bool IsAutoOpenPaneActivated() => false;
        public void AutoOpenQuestPanel() => it.OpenQuestPanel(QuestSystem.OnGoingSet?.Section ?? Career.Playing.Works);
    }
    extension(AchievementScreen) { public static void FaceBookShareBtnPressed() => Log.Debug("An achievement is to be shared"); }
    /// <summary>Does nothing: the reels are always at hand.</summary>
    public static void Preloadofferwall(this QNOfferwall wall, string placementName) { }
    /// <summary>Does nothing: each visit shows the next one.</summary>
    public static void ResetNewsFeedBanner(this LandingScreen it) { }
    public static void EnableParent(this TweenCircularFill it) => it.Node.Parent!.On = true;

    public static void PlayAnimation(this TweenCircularFill it)
    {
        it.EnableParent();
        it.Replay();
    }

    public static void DisableParent(this TweenCircularFill it) => it.Node.Parent!.On = false;
    public static eSwipeState GetSwipeState(this SwipeController it) => it.SwipeState;
    /// <summary>Does nothing: the panel lives as long as the game.</summary>
    public static void ReloadController(this DropDownNotification it) { }
    extension(DropDownNotification it)
    {
        /// <summary>Messages come by themselves; true while one is shown.</summary>
        public bool Show() => it.Node["Top/panel"].On;

        public void Play(string msg, float down_duration, float stay_duration, bool bHigherPriority) => it.Play(new(msg, down_duration, stay_duration, bHigherPriority));

        public void AddMsg(string? msg, float downDur, float stayDur, bool bHighPriority)
        {
            if (msg != null)
                it.Play(new notificationData(msg, downDur, stayDur, bHighPriority));
        }
    }
    public static void SetTransparent(this FadeInOut it) => it.Show(0);
    public static void SetCurrentValueToStart(this TweenCounter it) => it.value = $"{it.startStr}{Texts.Number(it.from)}{it.endStr}";
    extension(DealerCameraController it)
    {
        /// <summary>Where the robot stands.</summary>
        public Node robotTrans => App.Current.Top["Robot_Spawn"];
        public float m_fCameraToLookAtObjDistance => Vector3.Distance(it.Node.World, it.robotTrans.World);
        public void InitCameraController(Node robotTrans, Vector3 lookAt, float fleftOffset, float fbottomOffset, float frightOffset, float ftopOffset) =>
            it.InitCameraController(lookAt, fleftOffset, fbottomOffset, frightOffset, ftopOffset);
        public void StopCameraController() => (it.m_fAngularSpeedHorz, it.m_fAngularSpeedVert) = (0, 0);
        public void ContinueCameraController() => (it.m_fAngularSpeedHorz, it.m_fAngularSpeedVert) = (CameraRotationController.Round, 0);
    }
    /// <summary>The showcase itself ends the flight.</summary>
    public static void DeviceBackKeyPressed(this ShowcaseSpecialCamera it) { }
    public static object GetParam(this OwnRobotSynergyScreen it) => it.robotCardName;
    public static object GetParam(this UpgradeCardScreen it) => it.Robot.m_eRobotName;
}

/// <summary>Notices once had a controller beside their panel.</summary>
public static class DropDownNotificationConroller
{
    public static DropDownNotification Instance => DropDownNotification.Instance;
    public static DropDownNotification Init() => Instance;
}
