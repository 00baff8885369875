namespace Clankdown.Compatibility;

/// <summary>Manages the news of the live services: requests what has changed, merges it with the stored cards, and downloads the pictures.</summary>
public static partial class NewsFeedManager
{
    const string Folder = "/NewsFeedData/", DumpFile = "NewsFeedServerResponse.txt";
    internal const string ListFile = "LocalNewsFeedData.txt";
    const string LogPrefix = "NewsFeedManager.Initialize()->>";

    static string ListPath => GetNewsFeedFolderPath() + ListFile;

    /// <summary>The cards to show; null before the first answer of this run.</summary>
    static ref List<NewsFeed>? FinalList => ref App.State<Data>().FinalList;

    public static string GetNewsFeedFolderPath() => QNEngineManager.GetQNPluginsDataFolderPath() + Folder;

    /// <summary>Requests the news and calls back once, whatever happens: with the cards to show, or with null if there never were any.</summary>
    public static void GetUpdatedNewsFeedList(Action<List<NewsFeed>?>? callback)
    {
        Dictionary<string, string?> known = (GetLocalSavedNewsFeeds() ?? []).DistinctBy(card => card.feedId)
            .ToDictionary(card => $"{card.feedId}", card => card.feedVersion);
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(ProjectManager.GetInstance()?.newsFeedPluginUrl,
            GetPostDataSendToServer(known, null), 0, (reply, _) =>
        {
            if (Read(reply) is { } news)
                Merge(news);
            callback?.Invoke(GetNewsFeedList());
        }, HTTPMethod.POST, LogPrefix));
    }

    /// <summary>Copies of the cards that may be shown.</summary>
    public static List<NewsFeed>? GetNewsFeedList() =>
        FinalList?.Where(card => card.canShow).Select(card => new NewsFeed(card)).ToList();

    public static string GetPostDataSendToServer(Dictionary<string, string?> newsFeedsOnDevice, List<int>? newsfeedIds) => QNJsonHelper.Serialize(new
    {
        gameId = ProjectManager.GetInstance()?.GameId,
        deviceId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
        language = DeviceInfoManager.GetLanguage(),
        newsFeedsOnDevice,
        newsfeedIds,
    })!;

    public static List<NewsFeed> RemoveDeletedNewsFeeds(List<NewsFeed> cards, List<int>? ids)
    {
        foreach (int id in ids ?? [])
            if (cards.FindIndex(card => card.feedId == id) is >= 0 and var index)
                cards.RemoveAt(index);
        return cards;
    }

    /// <summary>New cards come first and replace stored ones with the same id.</summary>
    public static List<NewsFeed> MergeNewsFeedData(List<NewsFeed>? serverCards, List<NewsFeed>? localCards) =>
        [.. (serverCards ?? []).Union(localCards ?? [], new NewsFeedComparer())];

    public static List<NewsFeed>? SortNewsFeedList(List<NewsFeed>? cards) => cards?.OrderBy(card => card.position).ToList();

    public static void SaveNewsFeedDataToLocalStorage() => SaveNewsFeedDataToLocalStorage(FinalList);

    public static void SaveNewsFeedDataToLocalStorage(List<NewsFeed>? cards)
    {
        if (QNJsonHelper.Serialize(cards) is { Length: > 0 } text)
        {
            if (text != Util.ReadFile(ListPath))        // writing is slow, and the menu opens in this step
                Util.WriteFile(ListPath, text);
        }
        else
            Debug.Log("NewsFeedManager.SaveNewsFeedDataToLocalStorage()->>Final List is Empty, Cannot save News Feed list to local Storage");
    }

    public static List<NewsFeed>? GetLocalSavedNewsFeeds() =>
        QNJsonHelper.Deserialize<List<NewsFeed>>(Util.ReadFile(ListPath));

    public static void DownloadImagesForNewsFeeds(List<NewsFeed>? cards)
    {
        foreach (NewsFeed card in cards ?? [])
            if (!card.isConditional)
                card.DownloadImages();
    }

    /// <summary>Null if there is no reply, or it cannot be decrypted.</summary>
    static ServerResponse? Read(byte[]? reply)
    {
        if (reply is not { Length: > 0 })
        {
            Debug.Log("NewsFeedManager.RefreshNewsFeedList()->>ServerData is Null or Empty: ");
            return null;
        }
        if (Util.DecompressToString(CryptoUtil.DecryptBytes(Util.FromBase64(Util.Text(reply)))) is not { Length: > 0 } text)
        {
            Debug.Log("NewsFeedManager.RefreshNewsFeedList()->>Error in Decrypting server response: ");
            return null;
        }
        Debug.SaveServerResponse(DumpFile, text);
        return QNJsonHelper.Deserialize<ServerResponse>(text) ?? new();
    }

    static void Merge(ServerResponse reply)
    {
        FinalList = SortNewsFeedList(MergeNewsFeedData(reply.newsFeeds, RemoveDeletedNewsFeeds(GetLocalSavedNewsFeeds() ?? [], reply.deletedNewsFeed)));
        SaveNewsFeedDataToLocalStorage();
        DownloadImagesForNewsFeeds(FinalList);
    }

    sealed class Data
    {
        public List<NewsFeed>? FinalList;
        public readonly HashSet<string> OnTheirWay = [];       // pictures, by their files
    }
}
