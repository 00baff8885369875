namespace Clankdown.Game;

/// <summary>The makers' other games, a page each. Arrows, dots and the close button take the colours of the current one.</summary>
public sealed class MoreGameScreen : Component
{
    SnapController _snap = null!;

    Node CloseButton => field ??= Node["close"];
    Node LeftButton => field ??= Node["left"];
    Node RightButton => field ??= Node["right"];
    Node Advert => field ??= Node["advert"];
    Grid Dots => field ??= Node.Find<Grid>("dots");

    static QNMoreGameManger Games => QNMoreGameManger.Instance;

    public void ShowMoreGames(int index) => _snap.scrollToIndex(index, atOnce: true);

    protected override void OnCreate()
    {
        _snap = Node["pages"].Add<SnapController>();
        Grid pages = _snap.Node.Find<Grid>("grid");
        Node firstPage = pages.Node.Children[0];
        Node firstDot = Dots.Node.Children[0];
        foreach ((int i, StructGameInfo game) in Games.GameInfoList.Index())
        {
            Node page = i == 0 ? firstPage : firstPage.Copy(pages.Node);
            page.Add<MoreGameUIItem>().Init(game);
            if (i > 0)
                firstDot.Copy(Dots.Node);
        }
        Dots.Reposition();
        LeftButton.On = RightButton.On = Dots.Node.On = Games.GameInfoList.Count > 1;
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
        LeftButton.Own<Sprite>().Color = RightButton.Own<Sprite>().Color = game.m_ArrowColor;
        CloseButton.Own<Sprite>().Color = game.m_CloseBtnColor;
        Advert.On = game.m_bShowAd;
        for (int i = 0; i < Dots.Node.Children.Count; i++)
            Dots.Node.Children[i].Own<Sprite>().Color = i == index ? game.m_DotSelectedColor : game.m_DotUnSelectedColor;
    }

    [Press("close")]
    void OnCloseBtnClick() => Games.Close();
}
