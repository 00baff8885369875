namespace Clankdown.Compatibility;

/// <summary>Shows how a game offers others: a button with a picture that leads to them.</summary>
public sealed class DemoUI : Component
{
    public NewsPicture? MoreGamesButton;

    public static void Show() => QNMoreGameManger.Instance.ShowMoreGames();

    protected override void OnStart()
    {
        SetMoreGameBtnTexture();
        QNMoreGameManger.Instance.ShowMoreGamesOnLaunch();
    }

    void SetMoreGameBtnTexture() => MoreGamesButton?.Show(MoreGameScreen.Next);
}

/// <summary>Another game of the makers, as servers describe it. Its page always has the game's own colours.</summary>
public sealed class StructGameInfo
{
    public string m_GameName = "", m_GooglePlayStoreLink = "";
    public Texture? m_Image, m_Icon;
    public string StoerURL => m_GooglePlayStoreLink;

    internal static StructGameInfo Of(NewsFeedManager.NewsFeed card)
    {
        StructGameInfo game = QNJsonHelper.Deserialize<StructGameInfo>(card.callOfAction) ?? new();
        game.m_Image = game.m_Icon = card.GetPreviewImage();
        return game;
    }
}

/// <summary>The makers' other games as authors keep them.</summary>
public sealed class GameInfoSo
{
    public List<StructGameInfo> GameInfoList = [];
    public string AssetPath = "";

    public void SaveJson() => Util.WriteFile(AssetPath + "/MoreGameInfo.txt", QNJsonHelper.Serialize(this)!);
}

/// <summary>Makes the list on its node endless.</summary>
public sealed class InfinitScritp : Component
{
    LoopScript _loop = null!;

    protected override void OnStart()
    {
        Grid row = Node.All<Grid>().First();
        _loop = new(Node.Own<ScrollView>(), row.Node, row.Cell.X);
    }

    protected override void OnLateStep() => _loop.Reposition();
}

/// <summary>Recycles the entries of an endless list: those that leave on one side return on the other.</summary>
public sealed class LoopScript(ScrollView list, Node row, float size)
{
    public void Reposition()
    {
        float all = size * row.Children.Count;
        foreach (Node thing in row.Children)
        {
            float away = thing.Position.X + row.Position.X + list.Moved.X;
            thing.Position -= Vector3.UnitX * (all * MathF.Round(away / all));
        }
    }
}

/// <summary>How the device is held while other games are shown.</summary>
public enum MOREGAMES_ORIENTATION { LANDSCAPE, POTRIATE }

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
