namespace Clankdown.Compatibility;

/// <summary>The makers' other games, as a server lists them. <see cref="MoreGameScreen"/> shows the game's own.</summary>
public sealed class QNMoreGameManger
{
    public static QNMoreGameManger Instance => App.State<QNMoreGameManger>();

    /// <summary>Raised once the games are known.</summary>
    public static ref Action? OnInitilise => ref Attached.Value<Action?>();

    public static ref Action? OnMoreGameClose => ref Attached.Value<Action?>();

    public List<StructGameInfo> GameInfoList { get; } = [];
    public bool bIsMoreGameInitilized => GameInfoList.Count > 0;
    public bool bIsMoreGamePopupOn => MoreGameScreen.Now != null;
    public int CurrentSelMoreGameIndex => 0;

    public static void Initialize(MOREGAMES_ORIENTATION orientation) => App.Post(() => OnInitilise?.Invoke());
    public void ShowMoreGames() => MoreGameScreen.Open(() => OnMoreGameClose?.Invoke());
    public void DestroyCanvas() => MoreGameScreen.Now?.Close();
    public Texture? GetMoreGamePreviewImage() => GameInfoList.FirstOrDefault()?.m_Image;
    public Texture? GetBannerImage(StructGameInfo game) => game.m_Image;
    public Texture? GetIconImage(StructGameInfo game) => game.m_Icon;

    /// <summary>Does nothing: the page never opens by itself.</summary>
    public void ShowMoreGamesOnLaunch() { }

    /// <summary>Does nothing: there is nothing to configure.</summary>
    public void ReadConfigFile() { }

    /// <summary>Takes the games from a server's news.</summary>
    public void OnNewsFeedUpdateProcessComplete(List<NewsFeedManager.NewsFeed>? news)
    {
        if (news is not { Count: > 0 })
            return;

        GameInfoList.Clear();
        GameInfoList.AddRange(news.Where(IsOtherGame).Select(StructGameInfo.Of));
        OnInitilise?.Invoke();
    }

    internal static bool IsOtherGame(NewsFeedManager.NewsFeed card) => card.feedName?.StartsWith("MR_", StringComparison.Ordinal) == true;
}
