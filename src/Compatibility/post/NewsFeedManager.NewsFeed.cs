namespace Clankdown.Compatibility;

public static partial class NewsFeedManager
{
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
            if (other == null)
                return;

            feedId = other.feedId;
            position = other.position;
            feedVersion = other.feedVersion;
            feedName = other.feedName;
            urlThumbnail = other.urlThumbnail;
            urlBanner = other.urlBanner;
            urlPreview = other.urlPreview;
            callOfAction = other.callOfAction;
            language = other.language;
            isExternalURL = other.isExternalURL;
            isNew = other.isNew;
            isConditional = other.isConditional;
            isDeleted = other.isDeleted;
            isChangedOnServer = other.isChangedOnServer;
            canShow = other.canShow;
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
            HashSet<string> onTheirWay = App.State<Data>().OnTheirWay;
            if (path == "" || File.Exists(path) || !onTheirWay.Add(path))
                yield break;

            Task<WebReply> reply = NetworkUtil.Get(url);
            yield return Wait.For(reply);
            if (reply.Result.Body is { } picture)
                yield return Wait.For(Task.Run(() => CacheFile.Write(path, picture)));
            else
                Debug.Log($"NewsFeed.DownloadImage()->>Error in downloading file, Error: {reply.Result.Error}");
            if (reply.Result.Body == null || File.Exists(path))     // if it could not be written, do not try again after every fight
                onTheirWay.Remove(path);
        }

        /// <summary>The file of the picture at an address; empty for none.</summary>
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
