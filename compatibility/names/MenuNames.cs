namespace Clankdown.Compatibility;

/// <summary>Older names for the menu.</summary>
public static class MenuNames
{
    /// <summary>The colours of the walls of a menu with a place of its own, by a part of their materials' names. The first match counts.</summary>
    static readonly (string Kind, Vector4 Tint)[] Walls =
    [
        ("bg_dots", new(0, 1, 0.13f, 0.05f)),
        ("bg_newdots", new(0.46f, 0.89f, 1, 0.28f)),
        ("menu_bg", new(0, 0.57f, 1, 1)),
        ("menu_newbg", new(0.16f, 1, 0, 0.26f)),
        ("menu_fog", new(0, 0.58f, 1, 1)),
    ];

    extension(MainMenuContoller menu)
    {
        public string CurrentScreenName => menu.Page?.Node.Name ?? MenuScreenNames.NONE;
        public string GetPreviousScreen => menu.PageBehind?.Node.Name ?? MenuScreenNames.NONE;
        public ScreenAppear ScreenAppearedThrough => menu.IsBack ? ScreenAppear.THROUGH_POP : ScreenAppear.THROUGH_PUSH;

        /// <param name="updateList">Whether the way back leads here.</param>
        public void PushScreen(string strScreenName, object? obj = null, bool updateList = true, bool hideCurrentScreen = true)
        {
            BaseScreen? before = menu.Page;
            object? thing = obj switch
            {
                ShowCaseRobotStruct asked => asked.robotName,
                null when strScreenName == MenuScreenNames.CHALLENGE_SELECTION_SCREEN => Categories.Instance.GetActiveChallengeData()?.Category,
                null when strScreenName == MenuScreenNames.CHALLENGE_PREFIGHT_SCREEN => Categories.Instance.GetChallengeCurrentFightData(),
                _ => obj,
            };
            if (strScreenName == MenuScreenNames.SYNERGY_SCREEN)
                ShopScreen.Open(ShopScreen.ShopType.synergyPacks);          // its tab shows them
            else if (menu.Node.All<BaseScreen>(off: true).FirstOrDefault(page => page.Node.Name == strScreenName) is not { } page)
                Log.Error($"The menu cannot show \"{strScreenName}\".");
            else if (updateList)
                menu.Open(page.GetType(), thing);
            else
                menu.StartAt(page.GetType(), thing);
            if (!hideCurrentScreen)
                before?.Node.On = true;
        }

        public void ShowScreen(string strScreenName, object? obj = null, bool hideCurrentScreen = true) => menu.PushScreen(strScreenName, obj, updateList: false, hideCurrentScreen);
        public IScreen? m_objCurrentScreen => menu.Page;
        public TierSelectScreen obj_TierSelection => menu.Screen<TierSelectScreen>();
        public LadderScreen obj_LadderSelection => menu.Screen<LadderScreen>();
        public ShopScreen obj_ShopScreen => menu.Screen<ShopScreen>();
        public PreFightScreen obj_PreFightScreen => menu.Screen<PreFightScreen>();
        public EditTeamScreen obj_EditTeamScreen => menu.Screen<EditTeamScreen>();
        public UserDataScreen obj_UserDataScreen => menu.Screen<UserDataScreen>();
        public RechargeRobotScreen obj_RechargeRobotScreen => menu.Screen<RechargeRobotScreen>();
        public SettingScreen obj_SettingScreen => menu.Screen<SettingScreen>();
        public AchievementScreen obj_Achievement => menu.Screen<AchievementScreen>();
        public EnergyBuyScreen obj_EnergyBuyScreen => menu.Screen<EnergyBuyScreen>();
        public CoinsBuyScreen obj_CoinsBuyScreen => menu.Screen<CoinsBuyScreen>();
        public ShowCaseScreen obj_ShowcaseScreen => menu.Screen<ShowCaseScreen>();
        public BoostSupportCardScreen obj_BoostSupportCardScreen => menu.Screen<BoostSupportCardScreen>();
        public UpgradeCardScreen obj_UpgradeCardScreen => menu.Screen<UpgradeCardScreen>();
        public FightRewardScreen obj_FightRewardScreen => menu.Screen<FightRewardScreen>();
        public OwnRobotSynergyScreen obj_OwnRobotSynergyScreen => menu.Screen<OwnRobotSynergyScreen>();
        public DeckScreen obj_DeckScreen => menu.Screen<DeckScreen>();
        public FreeCoinsScreen obj_FreeCoinsScreen => menu.Screen<FreeCoinsScreen>();
        public FreeEnergyScreen obj_FreeEnergyScreen => menu.Screen<FreeEnergyScreen>();
        public AchievementUnlockScreen obj_AchievementUnlockScreen => menu.Screen<AchievementUnlockScreen>();
        public TierUnlockScreen obj_TierUnlockScreen => menu.Screen<TierUnlockScreen>();
        public TierTauntScreen obj_TierTauntScreen => menu.Screen<TierTauntScreen>();
        public NewsFeedScreen obj_NewsFeedScreen => menu.Screen<NewsFeedScreen>();
        public SynergyEditTeam obj_SynergyEditTeam => menu.Screen<SynergyEditTeam>();
        public EditBuffScreen obj_EditBuffScreen => menu.Screen<EditBuffScreen>();
        public LandingScreen obj_LandingScreen => menu.Screen<LandingScreen>();
        public ChallengeCategoryScreen obj_ChallengeCategoryScreen => menu.Screen<ChallengeCategoryScreen>();
        public ChallengeSelectionScreen obj_ChallengeSelectionScreen => menu.Screen<ChallengeSelectionScreen>();
        public ChallengePrefightScreen obj_ChallengePrefightScreen => menu.Screen<ChallengePrefightScreen>();
        public ChallengeResultScreen obj_ChallengeResultScreen => menu.Screen<ChallengeResultScreen>();
        public DailyRewardScreen obj_DailyRewardScreen => menu.Screen<DailyRewardScreen>();
        public InboxRewardScreen obj_InboxRewardScreen => menu.Screen<InboxRewardScreen>();
        public void ShowDailyRewardScreen() => menu.PushScreen(MenuScreenNames.DAILY_REWARD_SCREEN);
        public void ShowOptionScreen() => menu.PushScreen(MenuScreenNames.SETTING_SCREEN);
        public void ShowInboxRewardScreen() => menu.PushScreen(MenuScreenNames.INBOX_REWARD_SCREEN);
        public EditTeamScreen GetEditTeamObj => menu.obj_EditTeamScreen;
        public bool IsTierTauntActive => menu.obj_TierTauntScreen.bTauntActive;
        public void ShowTierTaunt(string title, string message) => menu.obj_TierTauntScreen.ShowTauntMsg(title, message);
        public void ShowBottomTierTaunt(string title, string message) => menu.obj_TierTauntScreen.ShowBottomTauntMsg(title, message);
        public void HideTierTaunt() => menu.obj_TierTauntScreen.HideScreen();
        public void CloseTierTaunt() => menu.obj_TierTauntScreen.CloseTaunt();
        public void PlayTierIntroAnim() => menu.obj_TierSelection.PlayUnlockAnimation();
        public void AnimateCardFtueRankUpinPrefight() => menu.obj_PreFightScreen.AnimateCardFtueRankUp();
        public void AnimateFtueUpgradeBtnInUpgradeScreen() => menu.obj_UpgradeCardScreen.AnimateFtueUpgradeBtn();
        public void BlockTouchInEditTeamInFtue() => menu.obj_EditTeamScreen.DeactiveColliders();
        public void HideLadderScreenQuestInfo() => menu.obj_LadderSelection.QuestInfoClicked();
        /// <summary>Whether the last fight brought achievements.</summary>
        public bool CheckAchievement() => CurrentFight.Record.Medals.Count > 0;
        public static string? SelectGameId() => GameInitializer.GetGameID();
        public static void OnWaterfallAdShown(bool isShown) =>
            Log.Debug(isShown ? "QN WaterFall Interstitials Ad Shown !!" : "QN WaterFall Interstitials No Ad Available !!");
        public void HideUserDataBar() => menu.obj_UserDataScreen.HideScreen();
        public void ShowLadderAnimation() => menu.ShowNext();
        public void ShowPrefightAnimation() => menu.obj_PreFightScreen.ShowScreenAnimation();
        /// <summary>The pop-up itself knows whether it shows.</summary>
        public bool IsPopUpActive => false;
        /// <summary>The picture behind the menu follows the career by itself.</summary>
        public void UpdateMenuBg(int tier) { }
        /// <summary>Sparkles lie where their widgets lie: there is no camera to change.</summary>
        public void HandleVFXCamera(bool isMenu) { }

        /// <summary>All nine works have the same colours.</summary>
        public void UpdateBackground(int tier)
        {
            if (tier is 9 or -1)
                Log.Error("#### INVALID_INDEX IN BACKGROUND SCREEN #### -1");
            if (tier is < 0 or >= 9)
                return;

            foreach (Material material in Node.Named("BG")?.All<Model>().SelectMany(wall => wall.Materials) ?? [])
                if (Array.Find(Walls, wall => material.Name.Contains(wall.Kind)) is { Kind: not null } wall)
                    material.Values["_TintColor"] = wall.Tint;
        }
    }

    extension(UserDataScreen bar)
    {
        public void SetUserDataBar(NavigationState navState, bool enableOptions, bool enableAddCoin) =>
            bar.Offer((navState == NavigationState.HIDE ? MenuParts.Nothing : MenuParts.WayBack)
                | (enableOptions ? MenuParts.Options : MenuParts.Nothing) | (enableAddCoin ? MenuParts.Coins : MenuParts.Nothing));
    }

    extension(BaseScreen page)
    {
        public Node m_Topleft => page.Node["TopLeft"];
        public Node m_Top => page.Node["Top"];
        public Node m_TopRight => page.Node["TopRight"];
        public Node m_Center => page.Node["Center"];
        public Node m_BottomLeft => page.Node["BottomLeft"];
        public Node m_Bottom => page.Node["Bottom"];
        public Node m_BottomRight => page.Node["BottomRight"];
        public static eLangauges m_eSelectedLanguage => LanguageSetting.Saved;
        public static void SelectDefaultLangauge() => LanguageSetting.ChooseAtStart();
        public static void ChangeLangauge(eLangauges language) => LanguageSetting.Choose(language);

        /// <summary>Changes the language by its name. An unknown name changes nothing.</summary>
        public static void SetForcefullLanguage(string language) => LanguageSetting.Choose(Strings.FindMember<eLangauges>(language) ?? LanguageSetting.Saved);
    }

    /// <summary>No page has places that it returns to.</summary>
    extension(IScreen page)
    {
        public void ShowScreen(object? obj, int index, int subIndex) => page.ShowScreen(obj);
        public int GetIndex() => 0;
        public int GetSubIndex() => 0;
    }

    extension(PopUpController it)
    {
        public void OnButtonPressed(int buttonIndex) => it.Answer(((string[])["Left_Btn", "Right_Btn", "Free_Btn", "Center_Btn", "Close_Btn"])[buttonIndex]);
        public bool bIsOnScreen => PopUpController.IsOpen;
        public bool m_IsPopUpActive => PopUpController.IsOpen;
        public void ShowMsgPopUp(PopUpMessage message) => PopUpController.Show(message);
        /// <summary>Called with each press of the pop-up that is shown, after the button has done its part.</summary>
        public static ref OnPopUpButtonPressed? OnButtonPressedDelegate => ref App.State<PopUpCallback>().Callback;
        public void HideAll() => it.ForceClose();
        public void ShowImgMsgPopUp(PopUpMessage message) => PopUpController.Show(message);
        public void ShowPurchasePopUp(PopUpMessage offer) => PurchasePopUp.Show(offer);
        public void ShowPurchasePopUp(PopUpMessage offer, string productId) =>
            it.ShowPurchasePopUp(offer, PriceStructure.Of(Price.Of(ShopData.Instance.GetItemData(productId)!), [.. offer.Buttons.Select(button => button.PaysWith)]));
        public void ShowPurchasePopUp(PopUpMessage offer, PriceStructure[] prices) => it.ShowPurchasePopUp(offer with { Prices = prices });
        public void ShowSpUnlockPopUp(PopUpMessage offer, PriceStructure[] prices) => it.ShowPurchasePopUp(offer, prices);
        public void ShowSynergyBuyPopup(PopUpMessage offer, PriceStructure[] prices) => it.ShowPurchasePopUp(offer, prices);
        public void ShowSpUpgradePurchasePopUp(PopUpMessage offer, ShopData.ShopItemData item, PlayerRobotCardInfo card, bool showGain = false) =>
            SpecialPopUp.Offer(item, card, showGain);
        public void ShowSpUpgradeCompletePopUp(PopUpMessage message, ShopData.ShopItemData item, PlayerRobotCardInfo card, bool showGain = false) =>
            SpecialPopUp.Offer(item, card, showGain);
        public void ShowCustomPackPurchasePopUp(PopUpMessage offer, ePackCardID pack) => PackPopUp.Offer(offer, pack);
        public void ShowPackContentPopUp(PopUpMessage message, StructPackInfo pack, Action? opened = null) => PackPopUp.Unpack(message, pack, opened);
        public void ShowSellPopUp(PopUpMessage message, int price)
        {
            Node body = PopUpController.Show("SellPopUp", message);
            body.Find<Label>("pop5Msg1").Text = message.Text ?? "";
            body.Find<Label>("coin_value").Text = Currency.DigiPoints(price);
        }

        public void ShowOneTimeDealTag() => it.Node.Search("one_time_tag")!.On = true;
        public void ShowRankUpDetails(PlayerRobotCardInfo? card)
        {
            if (card is { ExtraCards: <= 0, RobotRank: <= eRobotRanks.Elite4 })
                PurchasePopUp.AddPromotion(it.Node["Center/PurchasePopUp"], card);
        }
    }

    extension(SettingScreen page)
    {
        public void ShowSettingSubScreen(SettingScreen.ButtonClickType type, int playsound) => page.ShowSettingSubScreen(type);
        public SettingScreen.ButtonClickType m_CurrentSubScreen => (SettingScreen.ButtonClickType)page.Node.All<Toggle>().First(tab => tab is { IsOn: true, Group: 20 }).Node.Own<Button>().Index;
    }
    /// <summary>A reel has paid for the next exhibition.</summary>
    extension(Globals) { public static ref bool bIsFreeToPlay => ref DailyExhibitionSystem.instance.IsNextFree; }
    extension(EditTeamScreen page)
    {
        public SynergySystem m_SynergySystem => new(page);
        public List<PlayerRobotCardInfo> GetEditedPlayerRobotList() => page.Team;
        public void ReflectAPS(ePassiveSkills synergy) => page.Node["SlotTree"].All<RobotCardHandler>().ToList().ForEach(card => card.ReflectAPS(null, synergy));
    }
}

/// <summary>The button by which the top bar leads back.</summary>
public enum NavigationState { HIDE, BACK, CLOSE }

/// <summary>How the current screen came to be shown.</summary>
public enum ScreenAppear { NONE, THROUGH_PUSH, THROUGH_POP }

/// <summary>One step on the way back through the menu.</summary>
public sealed class ScreenBackInfo(string currentScreen, object? payload, string previousScreen, bool hideCurrentScreen)
{
    public string m_CurrentScreen = currentScreen;
    public string m_PreviousScreen = previousScreen;
    public object? m_Object = payload;
    public bool m_HideCurrentScreen = hideCurrentScreen;
}

/// <summary>The robot to show in the showcase, and the screen that has opened it.</summary>
public sealed class ShowCaseRobotStruct
{
    public eRobotCardName robotName = eRobotCardName.none;
    public string prevScreen = "";
}

/// <summary>The forms of a pop-up.</summary>
public enum DisplayMode { NONE, SHOW_POPUP, SHOW_SPUPGRADEPOPUP, SHOW_PURCHASEPOPUP }

/// <summary>Called with the pressed button, and the currency it pays with, or -1.</summary>
public delegate void OnPopUpButtonPressed(PopUpController.ButtonType buttonPressed, int buttonType);

/// <summary>Which buttons a pop-up has.</summary>
public enum ButtonMode
{
    NONE, WITHOUT_BUTTONS, WITH_LEFT_BUTTON, WITH_RIGHT_BUTTON, WITH_CENTER_BUTTON, WITH_LEFT_RIGHT_BUTTON, WITH_LEFT_RIGHT_FREE_BUTTON,
}

/// <summary>How a pop-up button looks.</summary>
public enum ButtonStates { NORMAL, HIGHLIGHTED }

/// <summary>The size of a pop-up.</summary>
public enum ButtonPlacement { NONE, SMALL_POPUP, BIG_POPUP, SYNERGY_POPUP }

/// <summary>The next pop-up that comes up drops the callback of the last one.</summary>
sealed class PopUpCallback
{
    public OnPopUpButtonPressed? Callback;
    public Action<ButtonMode>? Opened;

    public PopUpCallback()
    {
        PopUpController.Opened.Listeners += message =>
        {
            Callback = null;
            Opened?.Invoke(ModeOf(message.Buttons));
        };
        PopUpController.ButtonPressed.Listeners += (button, type) => Callback?.Invoke(button, type);
    }

    static ButtonMode ModeOf(PopUpButton[] buttons) => buttons switch
    {
        [] => ButtonMode.WITHOUT_BUTTONS,
        [{ Binds: false }] => ButtonMode.WITH_CENTER_BUTTON,
        [_] => ButtonMode.WITH_LEFT_BUTTON,
        [_, _] => ButtonMode.WITH_LEFT_RIGHT_BUTTON,
        _ => ButtonMode.WITH_LEFT_RIGHT_FREE_BUTTON,
    };
}

/// <summary>The synergy of the team that is being edited, which the page itself shows.</summary>
public sealed class SynergySystem(EditTeamScreen page)
{
    /// <summary>Null while the page is not shown.</summary>
    public static SynergySystem? Instance => App.Current.Top.All<EditTeamScreen>().FirstOrDefault()?.m_SynergySystem;
    public bool ValidateSynergy() => page.ShowSynergy();
    /// <summary>Does nothing: the page knows its slots.</summary>
    public void SetList(List<eRobotCardName> list, EditTeamScreen callBackHandler) { }
    /// <summary>Shows no synergy, whatever the team is.</summary>
    public void ShowSynergySystem()
    {
        Node panel = page.Node["SynergyBg"];
        panel["pipeall"].On = panel["SynergyName"].On = panel["SynergyDiscription"].On = false;
        panel["SynergyActiveText"].On = true;
    }
}
