namespace Clankdown.Game;

/// <summary>The button that leads to the makers' other games. It shows one of them.</summary>
public sealed class ZAXMoreGamesNew : Component
{
    protected override void OnEnable() => ShowNext();

    void ShowNext() => Node.Find<NewsPicture>("MoreGameImage").Show(MoreGameScreen.Next);

    [Press("MoreGameBtn")] void OnClick() => MoreGameScreen.Open(closed: ShowNext);
}
