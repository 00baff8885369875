namespace Clankdown.Game;

/// <summary>Manages the advertising of the makers' other games. Each is a card of the news whose name begins with "MR_". Without any, nothing is shown.</summary>
public sealed class QNMoreGameManger : Component
{
    const string ObjectName = "QNMoreGamesManger", ConfigFile = "MoreGames/MoreGameConfig.txt", Page = "Prefabs/more_games";
    const float SecondsToFetchConfig = 1;
    const string NextKey = "QN_MG_INDEX", LaunchesKey = "QN_MG_LAUCH_CNT";

    List<NewsFeedManager.NewsFeed> m_newsFeedList = [];
    QNMoreGameConfig m_MoreGameConfig = new();
    MoreGameScreen? m_ObjMoreGames;
    bool bOnceOnLaunch;

    public static QNMoreGameManger Instance => One<QNMoreGameManger>(ObjectName, survives: true);

    /// <summary>Raised when the list of games has been loaded.</summary>
    public static ref Action? OnInitilise => ref App.State<Events>().Known;

    public static ref Action? OnMoreGameClose => ref App.State<Events>().Closed;

    public List<StructGameInfo> GameInfoList { get; private set; } = [];

    /// <summary>The game on the button; the page opens there.</summary>
    public int CurrentSelMoreGameIndex { get; private set; }

    public bool bIsMoreGamePopupOn => m_ObjMoreGames is { Alive: true };

    /// <summary>Whether there are games and all their pictures have been loaded.</summary>
    public bool bIsMoreGameInitilized => GameInfoList.Count > 0 && GameInfoList.TrueForAll(HasPictures);

    /// <summary>The first that the player has not seen; when all are known, the first.</summary>
    public int CurrentMoreGameIndex => Prefs.GetInt(NextKey) < GameInfoList.Count ? Prefs.GetInt(NextKey) : 0;

    public int LaunchCnt { get => Prefs.GetInt(LaunchesKey); set => Prefs.Set(LaunchesKey, value); }

    /// <summary>Creates the instance, which loads the list of games.</summary>
    public static void Initialize() => _ = Instance;

    public static bool IsGame(NewsFeedManager.NewsFeed card) => News.IsOtherGame(card);

    /// <summary>Chooses a game for the button. Null when there is none.</summary>
    public Texture? GetMoreGamePreviewImage()
    {
        if (GameInfoList.Count == 0)
            return null;

        CurrentSelMoreGameIndex = m_MoreGameConfig.m_ThumbnailLogic == MOREGAMES_THUMBNAIL_LOGIC.RANDOM
            ? App.Current.Random.Next(GameInfoList.Count) : CurrentMoreGameIndex;
        return GameInfoList[CurrentSelMoreGameIndex].m_Icon;
    }

    public void SetMoreGameShown(int index)
    {
        if (m_MoreGameConfig.m_ThumbnailLogic == MOREGAMES_THUMBNAIL_LOGIC.STATIC)
            Prefs.Set(NextKey, Math.Min(Math.Max(Prefs.GetInt(NextKey), index) + 1, GameInfoList.Count));
    }

    public void ShowMoreGames()
    {
        if (GameInfoList.Count == 0)
            return;

        if (!bIsMoreGamePopupOn && Content.Make(Page) is { } page)
            m_ObjMoreGames = page.Add<MoreGameScreen>();
        m_ObjMoreGames?.ShowMoreGames(CurrentSelMoreGameIndex);
        SetMoreGameShown(CurrentSelMoreGameIndex);
    }

    /// <summary>Counts the launches, each once, and opens the page when its turn has come.</summary>
    public void ShowMoreGamesOnLaunch()
    {
        if (bOnceOnLaunch)
            return;

        bOnceOnLaunch = true;
        LaunchCnt++;
        if (m_MoreGameConfig.m_MoreGameOnLaunchSessionCnt < 1 || LaunchCnt < m_MoreGameConfig.m_MoreGameOnLaunchSessionCnt)
            return;

        LaunchCnt = 0;
        ShowMoreGames();
    }

    public void Close()
    {
        DestroyCanvas();
        OnMoreGameClose?.Invoke();
    }

    /// <summary>Also drops the banners, which are large. They are loaded again when needed.</summary>
    public void DestroyCanvas()
    {
        GameInfoList.ForEach(game => game.m_Image = null);
        m_ObjMoreGames?.Node.Destroy();
    }

    public void ReadConfigFile()
    {
        if (QNJsonHelper.Read<QNMoreGameConfig>($"content/config/{ConfigFile}", Utility.GetFile(ConfigFile)) is { } config)
            m_MoreGameConfig = config;
    }

    public void OnNewsFeedUpdateProcessComplete(List<NewsFeedManager.NewsFeed>? news)
    {
        if (news is not { Count: > 0 })
            return;

        m_newsFeedList = news.FindAll(card => IsGame(card) && ReadGame(card) != null);
        GameInfoList = [.. m_newsFeedList.Select(card => ReadGame(card)!)];
        After(SecondsToFetchConfig, ReadConfigFile);        // a newer one may be on its way
        OnInitilise?.Invoke();
    }

    /// <summary>Null until it has been loaded.</summary>
    public Texture? GetBannerImage(StructGameInfo game) => game.m_Image ??=
        game.m_bOverrideBannerImage ? CardOf(game).GetBannerImage()
        : Shipped("MoreGames/banner_images/", game.m_BannerImageName);

    public Texture? GetIconImage(StructGameInfo game) => game.m_Icon ??=
        game.m_bOverrideIconImage ? CardOf(game).GetPreviewImage()
        : Shipped("MoreGames/icon_images/", game.m_IconImageName);

    protected override void OnStart()
    {
        ReadConfigFile();
        NewsFeedManager.GetUpdatedNewsFeedList(OnNewsFeedUpdateProcessComplete);
    }

    static StructGameInfo? ReadGame(NewsFeedManager.NewsFeed card)
    {
        StructGameInfo? game = QNJsonHelper.Deserialize<StructGameInfo>(card.callOfAction);
        game?.Index = card.position;
        return game;
    }

    bool HasPictures(StructGameInfo game)
    {
        if (GetBannerImage(game) != null && GetIconImage(game) != null)
            return true;

        Debug.Log($"{ObjectName}: Error - Does not found Banner or Icon Image for {CardOf(game).feedName}");
        CardOf(game).DownloadImages();
        return false;
    }

    NewsFeedManager.NewsFeed CardOf(StructGameInfo game) => m_newsFeedList[GameInfoList.IndexOf(game)];

    static Texture? Shipped(string folder, string name) => name == "" ? null : Util.GetTexture(Util.ReadFileFromResourceFolder_Bytes(folder + name));

    sealed class Events
    {
        public Action? Known, Closed;
    }
}
