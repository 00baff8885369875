namespace Clankdown.Game;

/// <summary>
/// The main menu's navigator: shows one page at a time, most of them with the top bar, and remembers the way back.
/// <code>
/// MainMenuContoller.Open&lt;ShopScreen&gt;();                 goes there; the way back leads here
/// ShopScreen.Open(ShopScreen.ShopType.shopRobots);      the same, with what the page is to show
/// </code>
/// </summary>
public sealed class MainMenuContoller : Component
{
    const float SecondsToPageSound = 0.04f;     // after the click

    readonly Dictionary<Type, BaseScreen> _pages = [];

    IEnumerator<Action> NextPage => field ??= new NextPages(this).InOrder().GetEnumerator();

    /// <summary>The navigator of the loaded menu; none in a fight.</summary>
    public static MainMenuContoller? Instance
    {
        get => App.State<Data>().Instance;
        private set => App.State<Data>().Instance = value;
    }

    /// <summary>The navigation stack: the page shown now is the last, and before it are those to which the way back leads.</summary>
    public Visit[] Way { get; private set; } = [];

    /// <summary>The page shown now.</summary>
    public BaseScreen? Page => Way.LastOrDefault().Page;

    /// <summary>The page to which the way back leads; null if there is none.</summary>
    public BaseScreen? PageBehind => Way.Length > 1 ? Way[^2].Page : null;

    /// <summary>Whether the player has come back to the page shown now. Otherwise it has just been opened.</summary>
    public bool IsBack { get; private set; }

    /// <summary>The top bar, which most pages have.</summary>
    public UserDataScreen Bar => Screen<UserDataScreen>();

    /// <summary>The tasks, which can be opened over most pages.</summary>
    public QuestMenuController Quests => field ??= Node.All<QuestMenuController>(off: true).First();

    /// <summary>Starts before <see cref="GameMenu"/> on the same node, which asks it for the first page.</summary>
    protected override int Order => -1;

    public T Screen<T>() where T : BaseScreen => (T)Screen(typeof(T));

    /// <summary>Opens a page. The way back leads here. In a fight, this does nothing.</summary>
    public static void Open<T>() where T : BaseScreen => Instance?.Open(typeof(T));

    /// <summary>For the method <c>Open</c> of a page that can show several things.</summary>
    public static void Open<T, TThing>(TThing thing) where T : BaseScreen<TThing> => Instance?.Open(typeof(T), thing);

    /// <param name="thing">What the page is to show, if it can show several things.</param>
    public void Open(Type page, object? thing = null)
    {
        if (!page.IsInstanceOfType(Page))
            Turn([.. Page?.MayReturn == false ? Way[..^1] : Way, new(Screen(page), thing)]);
    }

    /// <summary>Opens a page with nothing behind it. Its back button leads to its <see cref="BaseScreen.PageBefore"/>.</summary>
    public void StartAt<T>() where T : BaseScreen => StartAt(typeof(T));

    public void StartAt(Type page, object? thing = null)
    {
        if (page.IsInstanceOfType(Page))
            Way = [Way[^1]];
        else
            Turn([new(Screen(page), thing)]);
    }

    /// <summary>Goes back, in the tutorial to the lesson before; false if there is nothing to go back to.</summary>
    public bool PopScreen()
    {
        if (MenuLesson.GoBack())
            return true;
        if (PageBehind == null)
            return false;

        Turn(Way[..^1], isBack: true);
        return true;
    }

    /// <summary>The top bar's back button.</summary>
    public void BackButtonPressed() => Page?.BackButtonPressed();

    /// <summary>Shows the page that follows. Called when the menu opens, and by each page on the way from a fight when it is done.</summary>
    public void ShowNext()
    {
        if (NextPage.MoveNext())
            NextPage.Current();
        else if (MenuRules.MayGoAnywhere)
            StartAt<LandingScreen>();
        else
            MenuLesson.BeginChapter();
    }

    /// <summary>Called on the way into a fight: from now on, no page can be opened.</summary>
    public void Leave() => Instance = null;

    protected override void OnStart()
    {
        Instance = this;
        foreach (BaseScreen page in Node.All<BaseScreen>(off: true))
            _pages[page.GetType()] = page;
        After(0, HideAll);
    }

    protected override void OnDestroy()
    {
        if (Instance == this)
            Instance = null;
    }

    BaseScreen Screen(Type type) => _pages.GetValueOrDefault(type)
        ?? throw new KeyNotFoundException($"The menu has no {type.Name}: it belongs into content/scenes/GameMenu.xml.");

    /// <summary>A new menu begins with all pages on.</summary>
    void HideAll()
    {
        foreach (BaseScreen page in _pages.Values)
            page.HideScreen();
    }

    void Turn(Visit[] way, bool isBack = false)
    {
        Page?.HideScreen();
        Way = way;
        IsBack = isBack;
        (BaseScreen page, object? thing) = way[^1];
        App.Current.Input.TurnPage(page.Node.Name, isBack);
        Cancel(PlayPageSound);
        After(SecondsToPageSound, PlayPageSound);
        Quests.ShowButton(page.Around.HasFlag(MenuParts.Quests));
        page.ShowScreen(thing);
        if (Page == page)               // otherwise it has led on to another one
            ShowBar(page.Around.HasFlag(MenuParts.Bar));
    }

    void ShowBar(bool isShown)
    {
        if (isShown)
            Bar.ShowScreen();
        else
            Bar.HideScreen();
    }

    void PlayPageSound() => Sounds.Play(IsBack ? "page_back" : "page_open");

    /// <summary>A page, and what it shows, if it can show several things.</summary>
    public readonly record struct Visit(BaseScreen Page, object? Thing);

    sealed class Data
    {
        public MainMenuContoller? Instance;
    }
}
