namespace Clankdown.Game;

/// <summary>Advertises the makers' other games, on a button and a page. Without any, nothing is shown.</summary>
public sealed class QNMoreGameManger : Component
{
    const string ObjectName = "QNMoreGamesManger", Page = "screens/parts/more_games", NextKey = "QN_MG_INDEX";

    MoreGameScreen? _moreGames;

    public static QNMoreGameManger Instance => One<QNMoreGameManger>(ObjectName);

    public static readonly Signal Closed = new();

    /// <summary>A card for each game.</summary>
    public List<NewsCard> Cards { get; } = [.. News.OtherGames];

    /// <summary>The game on the button, where the page opens: the first that the player has not seen; when all are known, the first.</summary>
    public int CurrentMoreGameIndex => Prefs.GetInt(NextKey) < Cards.Count ? Prefs.GetInt(NextKey) : 0;

    public bool bIsMoreGamePopupOn => _moreGames is { Alive: true };

    public void SetMoreGameShown(int index) => Prefs.Set(NextKey, Math.Min(Math.Max(Prefs.GetInt(NextKey), index) + 1, Cards.Count));

    public void ShowMoreGames()
    {
        if (Cards.Count == 0)
            return;

        if (!bIsMoreGamePopupOn)
            _moreGames = Content.MakePart(Page).Add<MoreGameScreen>();
        _moreGames!.ShowMoreGames(CurrentMoreGameIndex);
        SetMoreGameShown(CurrentMoreGameIndex);
    }

    public void Close()
    {
        _moreGames?.Node.Destroy();
        Closed.Send();
    }
}
