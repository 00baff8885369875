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
        After(SecondsToShow, SetTextureMoreGames);
    }

    void SetTextureMoreGames()
    {
        NewsCard? game = Games.Cards.ElementAtOrDefault(Games.CurrentMoreGameIndex);
        Tile.On = game != null;
        Tile.Find<NewsPicture>("MoreGameImage").Show(game?.Picture);
    }

    [Press("MoreGameBtn")]
    void OnClick() => Games.ShowMoreGames();
}
