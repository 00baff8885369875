using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <summary>
/// The main menu's navigator: shows one screen at a time, most of them with the top bar, and keeps a navigation stack for the way back.
/// <code>
/// MainMenuContoller.Instance?.Open&lt;ShopScreen&gt;();      goes there; the way back leads here
/// ShopScreen.Open(ShopScreen.ShopType.shopRobots);      the same, with what the page is to show
/// MainMenuContoller.Instance?.PopScreen();              goes back
/// </code>
/// News and scripts know pages by their names (<see cref="MenuScreenNames"/>).
/// </summary>
public sealed class MainMenuContoller : Component
{
    const float SecondsToPageSound = 0.04f;     // after the click

    /// <summary>The pages of this menu by their names.</summary>
    readonly Dictionary<string, Node> screens = [];

    /// <summary>The history of the menu, newest last.</summary>
    public readonly List<ScreenBackInfo> WayBack = [];

    IEnumerator<Action> NextPage => field ??= new NextPages(this).InOrder().GetEnumerator();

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

    /// <summary>The top bar, which most pages have.</summary>
    public BaseScreen Bar => Screen<UserDataScreen>();

    public T Screen<T>() where T : BaseScreen => (T)Screen(typeof(T));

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
        if (screens.TryGetValue(strScreenName, out Node? screen))
            Show(strScreenName, screen.Own<BaseScreen>(), obj);
        else
            Log.Error($"The menu cannot show \"{strScreenName}\", only {string.Join(", ", screens.Keys.Order())} (content/scenes/{App.Current.Scene}.xml).");
        QNPushNotification.GetPendingPushData();
    }

    /// <summary>Opens a page. The way back leads here, unless the history is not updated.</summary>
    public void Open<T>(bool updateList = true) where T : BaseScreen => Open(typeof(T), updateList);

    public void Open(Type page, bool updateList = true) => PushScreen(Screen(page).Node.Name, updateList: updateList);

    /// <summary>Opens a page that can show several things.</summary>
    public void Open<T, TThing>(TThing thing, bool updateList = true) where T : BaseScreen<TThing> => PushScreen(Screen<T>().Node.Name, thing, updateList);

    /// <summary>Opens a page by its name.</summary>
    /// <param name="obj">What the page is to show, if it can show several things.</param>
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
        if (Page is not LandingScreen)
            Open<LandingScreen>();
    }

    /// <summary>Shows the page that follows. Called when the menu opens, and by each page on the way from a fight when it is done.</summary>
    public void ShowNext()
    {
        if (NextPage.MoveNext())
            NextPage.Current();
        else if (Course.IsActive)
            MenuLesson.BeginChapter();
        else
            ShowLanding();
    }

    /// <summary>Called on the way into a fight: from now on, no page can be opened.</summary>
    public void Leave() => Instance = null;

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

    BaseScreen Screen(Type type) => screens.Values.Select(node => node.Own<BaseScreen>()).FirstOrDefault(type.IsInstanceOfType)
        ?? throw new KeyNotFoundException($"The menu has no {type.Name}: it belongs into content/scenes/GameMenu.xml.");

    void Show(string name, BaseScreen screen, object? obj)
    {
        CurrentScreenName = name;
        Page = screen;
        App.Current.Input.TurnPage(name, isBack: ScreenAppearedThrough == ScreenAppear.THROUGH_POP);
        Cancel(PlayPageSound);
        After(SecondsToPageSound, PlayPageSound);
        QuestMenuController.Instance?.ShowButton(screen.Around.HasFlag(MenuParts.Quests));
        screen.ShowScreen(obj);
        if (CurrentScreenName != name)
            return;                 // the screen has led on to another one

        if (screen.Around.HasFlag(MenuParts.Bar))
            Bar.ShowScreen();
        else
            Bar.HideScreen();
    }

    void PlayPageSound() => MenuSounds.Play(ScreenAppearedThrough == ScreenAppear.THROUGH_POP ? "page_back" : "page_open");

    sealed class Data
    {
        public MainMenuContoller? Instance;
    }
}
