namespace Clankdown.Game;

/// <summary>The makers' other games, a page each. Arrows, dots and the close button take the colours of the current one.</summary>
public sealed class MoreGameScreen : Component
{
    Node _close = null!, _left = null!, _right = null!, _advert = null!;
    SnapController _snap = null!;
    Grid _dots = null!;

    static QNMoreGameManger Games => QNMoreGameManger.Instance;

    public void ShowMoreGames(int index) => _snap.scrollToIndex(index, atOnce: true);

    protected override void OnCreate()
    {
        _snap = Node["pages"].Add<SnapController>();
        Grid pages = _snap.Node.Find<Grid>("grid");
        _dots = Node.Search<Grid>("dots");
        _close = Node["close"];
        _left = Node["left"];
        _right = Node["right"];
        _advert = Node["advert"];
        Node page = pages.Node.Children[0], dot = _dots.Node.Children[0];
        foreach ((int i, StructGameInfo game) in Games.GameInfoList.Index())
        {
            (i == 0 ? page : page.Copy(pages.Node)).Add<MoreGameUIItem>().Init(game);
            if (i > 0)
                dot.Copy(_dots.Node);
        }
        _dots.Reposition();
        _left.On = _right.On = _dots.Node.On = Games.GameInfoList.Count > 1;
        _snap.OnCenterIndex = ChangeArrowAndDotColor;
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

    void ChangeArrowAndDotColor(int index)
    {
        StructGameInfo game = Games.GameInfoList[index];
        _left.Own<Sprite>().Color = _right.Own<Sprite>().Color = game.m_ArrowColor;
        _close.Own<Sprite>().Color = game.m_CloseBtnColor;
        _advert.On = game.m_bShowAd;
        for (int i = 0; i < _dots.Node.Children.Count; i++)
            _dots.Node.Children[i].Own<Sprite>().Color = i == index ? game.m_DotSelectedColor : game.m_DotUnSelectedColor;
    }

    [Press("close")]
    void OnCloseBtnClick() => Games.Close();
}
