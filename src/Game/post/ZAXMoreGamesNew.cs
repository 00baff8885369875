namespace Clankdown.Game;

/// <summary>The button that leads to the makers' other games, where there are any.</summary>
public sealed class ZAXMoreGamesNew : Component
{
    const float SecondsToShow = 0.1f;

    Node Tile => field ??= Node["MoreGameBtn"];

    static QNMoreGameManger Games => QNMoreGameManger.Instance;

    protected override void OnCreate() => Tile.On = false;

    /// <summary>Chooses a game each time the page is shown.</summary>
    protected override void OnEnable()
    {
        Hear(QNMoreGameManger.Closed, SetTextureMoreGames);
        After(SecondsToShow, ShowButton);
    }

    void ShowButton()
    {
        if (Games.GameInfoList.Count == 0)
            return;

        SetTextureMoreGames();
        Games.ShowMoreGamesOnLaunch();
    }

    void SetTextureMoreGames()
    {
        Texture? icon = Games.GetMoreGamePreviewImage();
        Tile.On = icon != null;
        Tile.Find<NewsPicture>("MoreGameImage").Show(icon);
    }

    [Press("MoreGameBtn")]
    void OnClick() => Games.ShowMoreGames();
}
