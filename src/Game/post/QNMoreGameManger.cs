namespace Clankdown.Game;

/// <summary>Manages the advertising of the makers' other games. Each is a card of the news whose name begins with "MR_". Without any, nothing is shown.</summary>
public sealed class QNMoreGameManger : Component
{
    const string ObjectName = "QNMoreGamesManger", ConfigFile = "config/MoreGames/MoreGameConfig.txt", Page = "screens/parts/more_games";
    const string NextKey = "QN_MG_INDEX", LaunchesKey = "QN_MG_LAUCH_CNT";

    internal QNMoreGameConfig m_MoreGameConfig = new();
    MoreGameScreen? _moreGames;
    bool bOnceOnLaunch;

    public static QNMoreGameManger Instance => One<QNMoreGameManger>(ObjectName);

    public static readonly Signal Closed = new();

    public List<StructGameInfo> GameInfoList { get; } = [];

    /// <summary>The game on the button; the page opens there.</summary>
    public int CurrentSelMoreGameIndex { get; private set; }

    public bool bIsMoreGamePopupOn => _moreGames is { Alive: true };

    /// <summary>The first that the player has not seen; when all are known, the first.</summary>
    public int CurrentMoreGameIndex => Prefs.GetInt(NextKey) < GameInfoList.Count ? Prefs.GetInt(NextKey) : 0;

    public int LaunchCnt { get => Prefs.GetInt(LaunchesKey); set => Prefs.Set(LaunchesKey, value); }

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
        if (m_MoreGameConfig.m_ThumbnailLogic != MOREGAMES_THUMBNAIL_LOGIC.STATIC)
            return;

        int next = Math.Max(Prefs.GetInt(NextKey), index) + 1;
        Prefs.Set(NextKey, Math.Min(next, GameInfoList.Count));
    }

    public void ShowMoreGames()
    {
        if (GameInfoList.Count == 0)
            return;

        if (!bIsMoreGamePopupOn && Content.Make(Page) is { } page)
            _moreGames = page.Add<MoreGameScreen>();
        _moreGames?.ShowMoreGames(CurrentSelMoreGameIndex);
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
        _moreGames?.Node.Destroy();
        Closed.Send();
    }

    protected override void OnCreate()
    {
        m_MoreGameConfig = QNJsonHelper.Read<QNMoreGameConfig>("content/" + ConfigFile, Content.Folder.Text(ConfigFile)) ?? new();
        Read(News.OtherGames);
    }

    internal void Read(IEnumerable<NewsCard> cards)
    {
        GameInfoList.Clear();
        foreach (NewsCard card in cards)
            if (QNJsonHelper.Deserialize<StructGameInfo>(card.callOfAction) is { } game)
            {
                game.Index = card.position;
                game.m_Image = game.m_bOverrideBannerImage ? card.Picture : Shipped("MoreGames/banner_images/", game.m_BannerImageName);
                game.m_Icon = game.m_bOverrideIconImage ? card.Picture : Shipped("MoreGames/icon_images/", game.m_IconImageName);
                GameInfoList.Add(game);
            }
    }

    static Texture? Shipped(string folder, string name) => name == "" ? null : Texture.Read(Content.Folder.Read(folder + name));
}
