using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <summary>
/// The main menu's navigator: shows one screen at a time, most of them with the top bar, and keeps a navigation stack for the way back.
/// It knows screens only by name.
/// <code>
/// MainMenuContoller.Instance?.PushScreen(MenuScreenNames.SHOP_SCREEN);     goes there; the way back leads here
/// ShopScreen.Open(ShopScreen.ShopType.shopRobots);                         the same, with what the page is to show
/// MainMenuContoller.Instance?.PopScreen();                                 goes back
/// </code>
/// </summary>
public sealed class MainMenuContoller : Component
{
    const string Silence = "DUMMY_MUSIC";
    const float SecondsToPageSound = 0.04f;     // after the click
    const float SecondsToBuffs = 0.5f;          // meanwhile the batteries show what the fight costs

    /// <summary>The pages of this menu by their names.</summary>
    readonly Dictionary<string, Node> screens = [];

    /// <summary>Called before a screen is shown, with whether quests can be opened from it.</summary>
    public Action<bool>? OffersQuests;

    /// <summary>The history of the menu, newest last.</summary>
    public readonly List<ScreenBackInfo> WayBack = [];

    Routine? _wayToBuffs;

    IEnumerator<string> NextPage => field ??= NextPages.InOrder().GetEnumerator();

    /// <summary>The navigator of the loaded menu; none in a fight.</summary>
    public static MainMenuContoller? Instance
    {
        get => App.State<Data>().Instance;
        private set => App.State<Data>().Instance = value;
    }

    public string CurrentScreenName { get; private set; } = NONE;

    /// <summary>The screen that was current before the last show.</summary>
    public string GetPreviousScreen { get; private set; } = NONE;

    /// <summary>Tells a screen whether it was opened or returned to.</summary>
    public ScreenAppear ScreenAppearedThrough { get; private set; }

    /// <summary>The page shown now.</summary>
    public BaseScreen? Page { get; private set; }

    /// <summary>The top bar.</summary>
    public UserDataScreen obj_UserDataScreen => Screen<UserDataScreen>();

    /// <summary>A page by its type, for callers that need more than its name.</summary>
    public T Screen<T>() where T : BaseScreen
    {
        foreach (Node screen in screens.Values)
            if (screen.Get<T>() is { } found)
                return found;
        throw new KeyNotFoundException($"The menu has no {typeof(T).Name}: it belongs into content/scenes/GameMenu.xml.");
    }

    /// <summary>Starts before <see cref="GameMenu"/> on the same node, which asks it for the first screen.</summary>
    protected override int Order => -1;

    /// <summary>Changes to a screen without changing the history.</summary>
    public void ShowScreen(string strScreenName, object? obj = null, bool hideCurrentScreen = true)
    {
        if (strScreenName == CurrentScreenName)
        {
            Log.Info($"The menu already shows {strScreenName}.");
            return;
        }
        GetPreviousScreen = CurrentScreenName;
        if (hideCurrentScreen)
            HideCurrentScreen();
        obj_UserDataScreen.UpdateStoreBtnCTA(false);
        if (screens.TryGetValue(strScreenName, out Node? screen))
            Show(strScreenName, screen.Own<BaseScreen>(), obj);
        else
            Log.Error($"The menu cannot show \"{strScreenName}\", only {string.Join(", ", screens.Keys.Order())} (content/scenes/{App.Current.Scene}.xml).");
        QNPushNotification.GetPendingPushData();
    }

    /// <summary>Opens a screen. The way back leads here, unless the history is not updated.</summary>
    public void PushScreen(string strScreenName, object? obj = null, bool updateList = true, bool hideCurrentScreen = true)
    {
        ScreenAppearedThrough = ScreenAppear.THROUGH_PUSH;
        ShowScreen(strScreenName, obj, hideCurrentScreen);
        if (updateList && !IsThisSameScreen(strScreenName, GetPreviousScreen))
            WayBack.Add(new(strScreenName, obj, GetPreviousScreen, hideCurrentScreen));
    }

    /// <summary>Goes back, in the tutorial to the lesson before; false if there is nothing to go back to.</summary>
    public bool PopScreen()
    {
        if (MenuLesson.GoBack())
            return true;
        if (WayBack.Count == 0)
            return false;

        ScreenAppearedThrough = ScreenAppear.THROUGH_POP;
        ScreenBackInfo left = WayBack[^1];
        WayBack.RemoveAt(WayBack.Count - 1);
        if (WayBack.Count > 0)
            ShowScreen(WayBack[^1].m_CurrentScreen, WayBack[^1].m_Object, WayBack[^1].m_HideCurrentScreen);
        else if (left.m_PreviousScreen is "" or NONE)
            return false;
        else
            ShowScreen(left.m_PreviousScreen);
        return true;
    }

    /// <summary>The screen to which PopScreen would lead; null if there is none.</summary>
    public string? GetPopScreen() => WayBack.Count switch
    {
        0 => null,
        1 => WayBack[0].m_PreviousScreen,
        _ => WayBack[^2].m_CurrentScreen,
    };

    /// <summary>Whether the last entry of the history is this one already.</summary>
    public bool IsThisSameScreen(string curScreen, string prevScreen)
    {
        if (WayBack.Count == 0 || WayBack[^1].m_CurrentScreen != curScreen || WayBack[^1].m_PreviousScreen != prevScreen)
            return false;

        Log.Error($"Same Screen pressent: the way back already ends with {curScreen} after {prevScreen}.");
        return true;
    }

    /// <summary>
    /// A new menu begins with all screens on. Each is switched off before it is told to hide, because a screen that is on then saves the player's choices.
    /// </summary>
    public void HideALLScreen()
    {
        foreach (Node screen in screens.Values)
        {
            screen.On = false;
            screen.Own<BaseScreen>().HideScreen();
        }
    }

    public void HideCurrentScreen() => Page?.HideScreen();

    /// <summary>The top bar's back button.</summary>
    public void BackButtonPressed() => Page?.BackButtonPressed();

    /// <summary>The first page, with nothing behind it.</summary>
    public void ShowLanding()
    {
        WayBack.Clear();
        if (CurrentScreenName != LANDING_SCREEN)
            PushScreen(LANDING_SCREEN);
    }

    /// <summary>Shows the page that follows. Called when the menu opens, and by each page on the way from a fight when it is done.</summary>
    public void ShowNext()
    {
        if (NextPage.MoveNext())
            PushScreen(NextPage.Current, updateList: false);
        else if (Course.IsActive)
            MenuLesson.BeginChapter();
        else
            ShowLanding();
    }

    protected override void OnStart()
    {
        Instance = this;
        foreach (BaseScreen page in Node.All<BaseScreen>(off: true))
            screens[page.Node.Name] = page.Node;
        WayBack.Clear();
        After(0, HideALLScreen);
    }

    protected override void OnDestroy()
    {
        if (Instance == this)
            Instance = null;
    }

    void Show(string name, BaseScreen screen, object? obj)
    {
        CurrentScreenName = name;
        Page = screen;
        App.Current.Input.TurnPage(name, isBack: ScreenAppearedThrough == ScreenAppear.THROUGH_POP);
        Cancel(PlayPageSound);
        After(SecondsToPageSound, PlayPageSound);
        OffersQuests?.Invoke(screen.Around.HasFlag(MenuParts.Quests));
        screen.ShowScreen(obj);
        if (CurrentScreenName != name)
            return;                 // the screen has led on to another one

        if (screen.Around.HasFlag(MenuParts.Bar))
            obj_UserDataScreen.ShowScreen();
        else
            obj_UserDataScreen.HideScreen();
    }

    void PlayPageSound() => MenuSounds.Play(ScreenAppearedThrough == ScreenAppear.THROUGH_POP ? "page_back" : "page_open");


    // the ways out of the menu: into a fight, and out of the game

    /// <summary>Called by the fight button: leads to the choice of buffs. The player can still come back from there, and only pays when the fight begins.</summary>
    public void NavigateToEditBuffScreen(ChosenFight fight)
    {
        if (_wayToBuffs is not { Done: false })         // otherwise this is a second press
            _wayToBuffs = Run(AskForBuffs(fight));
    }

    /// <param name="buffs">One for each robot of the team.</param>
    public void BeginFight(ChosenFight fight, eBuffs[] buffs)
    {
        fight.TakeBuffs(buffs);
        NavigateToIngame(fight);
    }

    public void NavigateToIngame(ChosenFight fight)
    {
        if (Instance == null)
            return;                         // already leaving: a click and a key in the same step must not pay twice

        Entry.Begin(fight);
        if (fight.Mode == eGameModes.LADDER)
        {
            MenuSounds.Play(eSoundName.X5_sfx_fight_button);
            SendFightStartEvents(fight);
        }
        Instance = null;
        Sounds.Music.Stop();
        Sounds.Music.Play(Silence, start: false);
        SceneChange.ToFight(fight);
    }

    /// <summary>Called when Escape is pressed on the first screen.</summary>
    public static void AskToQuit()
    {
        Reels.Interrupt(Reels.Exit);
        PopUpController.Instance.ShowMsgPopUp(new(Texts.Of("exit_title"), Texts.Of("exit_message"))
        {
            Buttons = [new(Texts.Of("yes_text"), Agrees: true, Press: Quit), Texts.Of("no_text")],
        });
    }

    static void Quit()
    {
        Log.Debug("QUIT Clicked");
        App.Current.Quit();
    }

    /// <summary>Skips the choice of buffs if the player has none and cannot buy any.</summary>
    IEnumerable<Wait> AskForBuffs(ChosenFight fight)
    {
        yield return Wait.Seconds(SecondsToBuffs);
        if (BuffCards.All.Any(IsInReach) || !EqualChances.CanPay(fight))
            PushScreen(EDIT_BUFF_SCREEN, fight);
        else
            BeginFight(fight, [.. Enumerable.Repeat(eBuffs.NONE, Garage.TeamSize)]);

        static bool IsInReach(eBuffs buff)
        {
            if (PlayerGameData.Instance.GetBuffCardQuantity(buff) > 0)
                return true;

            ShopData.ShopItemData? item = ShopData.Instance.GetItemDataFromItemName($"{buff}");
            return item != null && Price.OfBuff(item).IsWithin(Wallet.Instance);
        }
    }

    static void SendFightStartEvents(ChosenFight fight)
    {
        string place = $"{Career.Playing}";
        string names = "", levels = "", boosts = "";
        for (int i = 0; i < Garage.TeamSize; i++)
        {
            PlayerRobotCardInfo? robot = Garage.Instance.Team.ElementAtOrDefault(i);
            names += $";{robot?.m_strRobotName}";
            levels += $";{robot?.CurrentLevel}";
            boosts += i < Garage.Instance.Boosts.Count ? $";{Garage.Instance.Boosts[i]}" : ";";
        }

        string synergy = fight.PlayersSynergy == ePassiveSkills.None ? "No" : "Yes";
        Analytics.Send("Fight_Start", $"{place}{names}{boosts};{synergy}");
        Analytics.Send("Fight_Start_Level", place + names + levels);
    }

    sealed class Data
    {
        public MainMenuContoller? Instance;
    }
}
