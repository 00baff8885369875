namespace Clankdown.Game;

/// <summary>The makers' other games, a page each.</summary>
public sealed class MoreGameScreen : Component
{
    ScrollController _snap = null!;

    Grid Dots => field ??= Node.Find<Grid>("dots");

    static QNMoreGameManger Games => QNMoreGameManger.Instance;

    public void ShowMoreGames(int index) => _snap.scrollToIndex(index, atOnce: true);

    protected override void OnCreate()
    {
        _snap = Node["pages"].Add<ScrollController>();
        Grid pages = _snap.Node.Find<Grid>("grid");
        Node firstPage = pages.Node.Children[0];
        Node firstDot = Dots.Node.Children[0];
        foreach ((int i, NewsCard game) in Games.Cards.Index())
        {
            Node page = i == 0 ? firstPage : firstPage.Copy(pages.Node);
            page.Find<NewsPicture>("banner").Show(game.Picture);
            page["download"].Own<Button>().Pressed = _ => PostOrders.Follow(game.Action);
            if (i > 0)
                firstDot.Copy(Dots.Node);
        }
        Dots.Reposition();
        Node["left"].On = Node["right"].On = Dots.Node.On = Games.Cards.Count > 1;
        _snap.OnCenterIndex = Light;
        _snap.Setup(pages);
    }

    [Press("left")]
    void ShowPrevious() => ScrollToNext(moveLeft: true);

    [Press("right")]
    void ShowNext() => ScrollToNext(moveLeft: false);

    void ScrollToNext(bool moveLeft)
    {
        _snap.ScrollToNext(moveLeft);
        Games.SetMoreGameShown(_snap.CurrentSelectedIndex);
    }

    /// <summary>Lights the dot of a page.</summary>
    void Light(int page)
    {
        foreach ((int i, Node dot) in Dots.Node.Children.Index())
            dot.Own<Sprite>().Color = new(1, 1, 1, i == page ? 1 : 0.4f);
    }

    [Press("close")]
    void OnCloseBtnClick() => Games.Close();
}
