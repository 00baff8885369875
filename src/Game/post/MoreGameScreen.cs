using System.Numerics;

namespace Clankdown.Game;

/// <summary>The makers' other games, a page each: dragged or led by arrows, one of them always comes to rest in the middle.</summary>
public sealed class MoreGameScreen : Component
{
    const float SpringStrength = 8, ShortestDrag = 20;

    Node _pages = null!, _close = null!, _left = null!, _right = null!, _advert = null!;
    ScrollView _scroll = null!;
    Grid _dots = null!;
    float _width, _before;
    int _index, _held = -1;

    static QNMoreGameManger Games => QNMoreGameManger.Instance;

    /// <summary>A place beyond the last page is the first.</summary>
    public void ShowMoreGames(int index) => OnCenterIndex(index < Games.GameInfoList.Count ? index : 0, atOnce: true);

    protected override void OnCreate()
    {
        _scroll = Node.Search<ScrollView>("pages");
        (_pages, _dots) = (_scroll.Node.Find("grid")!, Node.Search<Grid>("dots"));
        (_close, _left, _right, _advert) = (Node.Search("close")!, Node.Search("left")!, Node.Search("right")!, Node.Search("advert")!);
        _width = _pages.Get<Grid>()!.Cell.X;
        Node page = _pages.Children[0], dot = _dots.Node.Children[0];
        for (int i = 0; i < Games.GameInfoList.Count; i++)
            Fill(i == 0 ? page : page.Copy(_pages), i == 0 ? dot : dot.Copy(_dots.Node), Games.GameInfoList[i]);
        _pages.Get<Grid>()!.Reposition();
        _dots.Reposition();
        _left.On = _right.On = _dots.Node.On = Games.GameInfoList.Count > 1;
    }

    /// <summary>Whoever lets go after a real drag has turned a page; who pressed an arrow has done so already.</summary>
    protected override void OnLateStep()
    {
        bool isHeld = App.Current.Input.Touches.Count > 0;
        if (isHeld && _held < 0)
            (_held, _before) = (_index, _scroll.Moved.X);
        else if (!isHeld && _held >= 0)
        {
            float way = _scroll.Moved.X - _before;
            if (_held == _index)
                OnCenterIndex(Math.Clamp(_index + (way > ShortestDrag ? -1 : way < -ShortestDrag ? 1 : 0), 0, Games.GameInfoList.Count - 1));
            _held = -1;
        }
    }

    static void Fill(Node page, Node dot, StructGameInfo game)
    {
        page.Search<NewsPicture>("banner").Show(() => Games.GetBannerImage(game));
        Node download = page.Search("download")!;
        download.Get<Sprite>()!.Color = game.m_DownloadBtnColor;
        Label caption = download.Search<Label>("Label");
        (caption.Text, caption.Color) = (game.m_DownloadBtnTxt, game.m_DownloadBtnTxtColor);
        download.Get<Button>()!.Pressed = _ => WebPage.Open(game.StoerURL);
        dot.Get<Sprite>()!.Color = game.m_DotUnSelectedColor;
    }

    [Press("left")]
    void ShowPrevious() => ScrollToNext(-1);

    [Press("right")]
    void ShowNext() => ScrollToNext(1);

    /// <summary>Behind the last comes the first.</summary>
    void ScrollToNext(int way)
    {
        int count = Games.GameInfoList.Count;
        OnCenterIndex((_index + way + count) % count);
        Games.SetMoreGameShown(_index);
    }

    void OnCenterIndex(int index, bool atOnce = false)
    {
        _index = index;
        StructGameInfo game = Games.GameInfoList[index];
        _scroll.SpringTo(_scroll.Node.Position - _scroll.Moved - Vector3.UnitX * (_width * index), atOnce ? float.MaxValue : SpringStrength);
        _left.Get<Sprite>()!.Color = _right.Get<Sprite>()!.Color = game.m_ArrowColor;
        _close.Get<Sprite>()!.Color = game.m_CloseBtnColor;
        _advert.On = game.m_bShowAd;
        for (int i = 0; i < _dots.Node.Children.Count; i++)
            _dots.Node.Children[i].Get<Sprite>()!.Color = i == index ? game.m_DotSelectedColor : game.m_DotUnSelectedColor;
    }

    [Press("close")]
    void OnCloseBtnClick() => Games.Close();
}
