using System.Reflection;

namespace Clankdown.Compatibility;

/// <summary>A server's news: requests what has changed, merges it with the stored cards, and downloads the pictures.</summary>
public static class NewsFeedManager
{
    const int DaysWithoutUse = 15;

    static string ListPath => GetNewsFeedFolderPath() + "LocalNewsFeedData.txt";

    /// <summary>The cards to show; null before the first answer of this run.</summary>
    static ref List<NewsFeed>? FinalList => ref Attached.Value<List<NewsFeed>?>();

    /// <summary>The files of pictures that are being downloaded.</summary>
    static HashSet<string> OnTheirWay => Attached.Value<HashSet<string>?>() ??= [];

    public static string GetNewsFeedFolderPath() => Util.CombinePersistancePath("NewsFeedData/");

    public static void Initialize()
    {
        GetUpdatedNewsFeedList(null);
        DeleteNewsFeedImages();
    }

    /// <summary>Requests the news and calls back once, whatever happens: with the cards to show, or with null if there never were any.</summary>
    public static void GetUpdatedNewsFeedList(Action<List<NewsFeed>?>? callback)
    {
        Dictionary<string, string?> known = (GetLocalSavedNewsFeeds() ?? []).DistinctBy(card => card.feedId)
            .ToDictionary(card => $"{card.feedId}", card => card.feedVersion);
        NetworkUtil.WebRequest_Post(ProjectManager.GetInstance()?.newsFeedPluginUrl, GetPostDataSendToServer(known, null), 0, (reply, _) =>
        {
            if (Util.DecompressToString(CryptoUtil.DecryptBytes(Util.FromBase64(reply))) is { Length: > 0 } text)
                Merge(QNJsonHelper.Deserialize<ServerResponse>(text) ?? new());
            callback?.Invoke(GetNewsFeedList());
        }, "NewsFeedManager.Initialize()->>");
    }

    /// <summary>Copies of the cards that may be shown.</summary>
    public static List<NewsFeed>? GetNewsFeedList() => FinalList?.Where(card => card.canShow).Select(card => new NewsFeed(card)).ToList();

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
        cards.RemoveAll(card => ids?.Contains(card.feedId) == true);
        return cards;
    }

    /// <summary>New cards come first and replace stored ones with the same id.</summary>
    public static List<NewsFeed> MergeNewsFeedData(List<NewsFeed>? serverCards, List<NewsFeed>? localCards) =>
        [.. (serverCards ?? []).Union(localCards ?? [], new NewsFeedComparer())];

    public static List<NewsFeed>? SortNewsFeedList(List<NewsFeed>? cards) => cards?.OrderBy(card => card.position).ToList();

    public static void SaveNewsFeedDataToLocalStorage() => SaveNewsFeedDataToLocalStorage(FinalList);
    public static void SaveNewsFeedDataToLocalStorage(List<NewsFeed>? cards)
    {
        if (cards != null)
            Util.WriteFile(ListPath, QNJsonHelper.Serialize(cards)!);
    }

    public static List<NewsFeed>? GetLocalSavedNewsFeeds() => QNJsonHelper.Deserialize<List<NewsFeed>>(Util.ReadFile(ListPath));

    public static void DownloadImagesForNewsFeeds(List<NewsFeed>? cards) => cards?.FindAll(card => !card.isConditional).ForEach(card => card.DownloadImages());

    /// <summary>Deletes pictures that nobody has looked at for long.</summary>
    public static void DeleteNewsFeedImages()
    {
        foreach (string file in Directory.Exists(GetNewsFeedFolderPath()) ? Directory.GetFiles(GetNewsFeedFolderPath()) : [])
            if (!file.StartsWith(ListPath, StringComparison.Ordinal) && (Clock.Wall.GetUtcNow() - File.GetLastAccessTimeUtc(file)).TotalDays > DaysWithoutUse)
                Util.DeleteFile(file);
    }

    static void Merge(ServerResponse reply)
    {
        FinalList = SortNewsFeedList(MergeNewsFeedData(reply.newsFeeds, RemoveDeletedNewsFeeds(GetLocalSavedNewsFeeds() ?? [], reply.deletedNewsFeed)));
        SaveNewsFeedDataToLocalStorage();
        DownloadImagesForNewsFeeds(FinalList);
    }

    /// <summary>The changes: cards that are new or different, and the ids of those that are gone.</summary>
    public sealed class ServerResponse
    {
        public bool isError { get; set; }
        public int errorCode { get; set; }
        public string status { get; set; } = "";
        public string errorMsg { get; set; } = "";
        public List<NewsFeed>? newsFeeds { get; set; }
        public List<int>? deletedNewsFeed { get; set; }

        public override string ToString() => QNJsonHelper.Serialize(this)!;
    }

    /// <summary>Compares cards by their id: two with the same id are the same card.</summary>
    public sealed class NewsFeedComparer : EqualityComparer<NewsFeed>
    {
        public override bool Equals(NewsFeed? card, NewsFeed? other) => card?.feedId == other?.feedId;
        public override int GetHashCode(NewsFeed card) => card.feedId;
    }

    /// <summary>A card of the news. Callers get copies: only the flags' setters change the stored card.</summary>
    public sealed class NewsFeed
    {
        /// <summary>Its id.</summary>
        public int feedId;

        /// <summary>The card's place among the others.</summary>
        public int position;

        public string? feedVersion, feedName, urlThumbnail, urlBanner, urlPreview;

        /// <summary>The action of its button, as JSON; a plain address if <see cref="isExternalURL"/>.</summary>
        public string? callOfAction;

        public string? language;
        public bool isExternalURL, isNew;

        /// <summary>Whether the card's pictures are only downloaded on request.</summary>
        public bool isConditional;

        public bool isDeleted, isChangedOnServer;

        /// <summary>Whether the card is shown: until its gift has been taken.</summary>
        public bool canShow = true;

        public NewsFeed() { }
        public NewsFeed(NewsFeed? other) => DeepClone(other);

        public void DeepClone(NewsFeed? other)
        {
            foreach (FieldInfo field in other == null ? [] : typeof(NewsFeed).GetFields())
                field.SetValue(this, field.GetValue(other));
        }

        public void SetCanShowFlag(bool value)
        {
            canShow = value;
            Keep(card => card.canShow = value);
        }

        public void SetIsNewFlag(bool value)
        {
            isNew = value;
            Keep(card => card.isNew = value);
        }

        public void DownloadImages()
        {
            foreach (string? url in new[] { urlBanner, urlPreview, urlThumbnail }.Distinct())
                if (!string.IsNullOrEmpty(url))
                    QNEngineManager.StartRoutine(DownloadImage(url));
        }

        /// <summary>Downloads each address once: pictures that are here, or on their way, are skipped. A worker writes the file.</summary>
        public IEnumerable<Wait> DownloadImage(string url)
        {
            string path = GetFilePath(url);
            if (File.Exists(path) || !OnTheirWay.Add(path))
                yield break;

            Task<WebReply> reply = NetworkUtil.Get(url);
            yield return Wait.For(reply);
            if (reply.Result.Body is { } picture)
                yield return Wait.For(Task.Run(() => CacheFile.Write(path, picture)));
            if (reply.Result.Body == null || File.Exists(path))     // if it could not be written, do not try again
                OnTheirWay.Remove(path);
        }

        /// <summary>The file of the picture at an address; empty for none.</summary>
        public string GetFilePath(string? url) => Util.GenerateMD5FromString(url) is { } name ? GetNewsFeedFolderPath() + name : "";

        public bool IsThumbnailImageDownloaded() => File.Exists(GetFilePath(urlThumbnail));
        public bool IsBannerImageDownloaded() => File.Exists(GetFilePath(urlBanner));
        public bool IsPreviewImageDownloaded() => File.Exists(GetFilePath(urlPreview));
        public Texture? GetThumbnailImage() => Util.LoadTextureFromFile(GetFilePath(urlThumbnail));
        public Texture? GetBannerImage() => Util.LoadTextureFromFile(GetFilePath(urlBanner));
        public Texture? GetPreviewImage() => Util.LoadTextureFromFile(GetFilePath(urlPreview));

        public void DeleteImages()
        {
            foreach (string? url in (string?[])[urlThumbnail, urlBanner, urlPreview])
                Util.DeleteFile(GetFilePath(url));
        }

        public override string ToString() => QNJsonHelper.Serialize(this)!;

        void Keep(Action<NewsFeed> change)
        {
            FinalList?.FindAll(card => card.feedId == feedId).ForEach(change);
            SaveNewsFeedDataToLocalStorage();
        }
    }
}
