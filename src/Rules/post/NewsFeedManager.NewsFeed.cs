namespace Clankdown.Rules;

public static partial class NewsFeedManager
{
    /// <summary>A card of the news. Callers have copies: only the flags' setters reach what is kept.</summary>
    public sealed class NewsFeed
    {
        /// <summary>Which card it is.</summary>
        public int feedId;

        /// <summary>The card's place among the others.</summary>
        public int position;

        public string? feedVersion, feedName, urlThumbnail, urlBanner, urlPreview;

        /// <summary>What its button does, as JSON; a plain address if <see cref="isExternalURL"/>.</summary>
        public string? callOfAction;

        public string? language;
        public bool isExternalURL, isNew;

        /// <summary>Set if the card's pictures are not fetched by themselves.</summary>
        public bool isConditional;

        public bool isDeleted, isChangedOnServer;

        /// <summary>Whether the card is shown: until its gift was taken.</summary>
        public bool canShow = true;

        /// <summary>Names the receipt of the card's gift. A changed card may bring another gift.</summary>
        public string Receipt => $"news {feedId} {feedVersion}";

        public NewsFeed() { }

        public NewsFeed(NewsFeed? other) => DeepClone(other);

        public void DeepClone(NewsFeed? other)
        {
            if (other == null)
                return;

            (feedId, position, feedVersion, feedName) = (other.feedId, other.position, other.feedVersion, other.feedName);
            (urlThumbnail, urlBanner, urlPreview) = (other.urlThumbnail, other.urlBanner, other.urlPreview);
            (callOfAction, language, isExternalURL) = (other.callOfAction, other.language, other.isExternalURL);
            (isNew, isConditional, isDeleted, isChangedOnServer, canShow) =
                (other.isNew, other.isConditional, other.isDeleted, other.isChangedOnServer, other.canShow);
        }

        public void DownloadImages()
        {
            foreach (string? url in new[] { urlBanner, urlPreview, urlThumbnail }.Distinct())
                if (!string.IsNullOrEmpty(url))
                    QNEngineManager.StartRoutine(DownloadImage(url));
        }

        /// <summary>Once an address: what is here, or on its way, is not fetched again. A worker writes it.</summary>
        public IEnumerable<Wait> DownloadImage(string url)
        {
            string path = GetFilePath(url);
            HashSet<string> onTheirWay = App.State<Data>().OnTheirWay;
            if (path == "" || File.Exists(path) || !onTheirWay.Add(path))
                yield break;

            Task<WebReply> reply = NetworkUtil.Get(url);
            yield return Wait.For(reply);
            if (reply.Result.Body is { } picture)
                yield return Wait.For(Task.Run(() => CacheFile.Write(path, picture)));
            else
                Debug.Log($"NewsFeed.DownloadImage()->>Error in downloading file, Error: {reply.Result.Error}");
            if (reply.Result.Body == null || File.Exists(path))     // one that the disk refuses would be fetched, and told of, after every fight
                onTheirWay.Remove(path);
        }

        /// <summary>Path of the picture that belongs to an address; empty for none.</summary>
        public string GetFilePath(string? url) => Util.GenerateMD5FromString(url) is { } name ? GetNewsFeedFolderPath() + name : "";

        public Texture? GetThumbnailImage() => Util.LoadTextureFromFile(GetFilePath(urlThumbnail));
        public Texture? GetBannerImage() => Util.LoadTextureFromFile(GetFilePath(urlBanner));
        public Texture? GetPreviewImage() => Util.LoadTextureFromFile(GetFilePath(urlPreview));

        public void SetCanShowFlag(bool value)
        {
            canShow = value;
            Keep(card => card.canShow = value);
        }

        public override string ToString() => QNJsonHelper.Serialize(this)!;

        internal void Keep(Action<NewsFeed> change)
        {
            if (FinalList?.Find(card => card.feedId == feedId) is { } kept)
                change(kept);
            SaveNewsFeedDataToLocalStorage();
        }
    }
}
