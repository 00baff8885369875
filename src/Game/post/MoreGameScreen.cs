namespace Clankdown.Game;

/// <summary>The makers' other games, a page each.</summary>
public sealed class MoreGameScreen : Component
{
    const string Template = "screens/parts/more_games", NextKey = "QN_MG_INDEX";

    /// <summary>A new one also needs the texts ui_game_4_name and the like.</summary>
    static readonly Poster[] Games = [Game(1, "#8A5A2E"), Game(2, "#2E6A8A"), Game(3, "#3E8A4A")];

    ScrollController _snap = null!;
    Action? _closed;

    /// <summary>The page, if it is open.</summary>
    public static MoreGameScreen? Now => App.Current.Top.All<MoreGameScreen>().FirstOrDefault();

    /// <summary>The first game that the player has not seen; when all are known, the first.</summary>
    public static Poster Next => Games[NextPlace];

    static int NextPlace => Prefs.GetInt(NextKey) < Games.Length ? Prefs.GetInt(NextKey) : 0;

    Grid Dots => Node.Find<Grid>("dots");

    /// <summary>Opens the page at that game.</summary>
    public static void Open(Action? closed = null)
    {
        MoreGameScreen page = Content.MakePart(Template).Add<MoreGameScreen>();
        page._closed = closed;
        page._snap.scrollToIndex(NextPlace, atOnce: true);
        CountSeen(NextPlace);
    }

    [Press("close")]
    public void Close()
    {
        Node.Destroy();
        _closed?.Invoke();
    }

    protected override void OnCreate()
    {
        _snap = Node["pages"].Add<ScrollController>();
        Grid pages = _snap.Node.Find<Grid>("grid");
        Node firstPage = pages.Node.Children[0];
        Node firstDot = Dots.Node.Children[0];
        foreach ((int i, Poster game) in Games.Index())
        {
            Node page = i == 0 ? firstPage : firstPage.Copy(pages.Node);
            page.Find<NewsPicture>("banner").Show(game);
            if (i > 0)
                firstDot.Copy(Dots.Node);
        }
        Dots.Reposition();
        _snap.OnCenterIndex = Light;
        _snap.Setup(pages);
    }

    [Press("download")] void OpenGames() => WebPage.Open(Site.Games);
    [Press("left")] void ShowPrevious() => ScrollToNext(moveLeft: true);
    [Press("right")] void ShowNext() => ScrollToNext(moveLeft: false);

    void ScrollToNext(bool moveLeft)
    {
        _snap.ScrollToNext(moveLeft);
        CountSeen(_snap.CurrentSelectedIndex);
    }

    static void CountSeen(int game) => Prefs.Set(NextKey, Math.Min(Math.Max(Prefs.GetInt(NextKey), game) + 1, Games.Length));

    /// <summary>Lights the dot of a page.</summary>
    void Light(int page)
    {
        foreach ((int i, Node dot) in Dots.Node.Children.Index())
            dot.Own<Sprite>().Color = new(1, 1, 1, i == page ? 1 : 0.4f);
    }

    static Poster Game(int number, string colour) => new($"game-{number}", colour, $"ui_game_{number}_name", $"ui_game_{number}_text");
}
