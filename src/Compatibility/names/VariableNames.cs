using System.Text;

namespace Clankdown.Compatibility;

/// <summary>Older names for live variables.</summary>
public static class VariableNames
{
    extension(GameBalancingPlugin)
    {
        /// <summary>Reads only the copy that ships with the game.</summary>
        public static string? GetDefaultFileData(string fileName, bool isLocalFileEncrypted = false) => JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted);
        public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Bytes(fileName);
        public static void GetFileData_Asynchronous<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameBalancingPlugin.GetFileData_Asynchronous(fileName, text => callback?.Invoke(QNJsonHelper.Deserialize<T>(text)), isLocalFileEncrypted);
        public static void GetFileData_Asynchronous_Bytes<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameBalancingPlugin.GetFileData_Asynchronous_Bytes(fileName, bytes => callback?.Invoke(QNJsonHelper.DeserializeObject_Bytes<T>(bytes)), isLocalFileEncrypted);
        public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous(fileName, callback, isLocalFileEncrypted);
        public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous_Bytes(fileName, callback);
        public static string? GetVariableValue(string variableName) => GameVariableAPI.GetVariableValue(variableName);
        public static T GetVariableValue<T>(string variableName, T defaultValue) where T : IParsable<T> =>
            Util.ConvertStringTo(GameBalancingPlugin.GetVariableValue(variableName), defaultValue);
        /// <summary>The first start has ended, with the services' answer or without.</summary>
        public static bool IsInitialized => GameBalancingPlugin.All.IsInitialized;
        public static bool IsAllRequiredFilesDownload => GameBalancingPlugin.All.HasRequiredFiles;
    }

    extension(GameVariableAPI)
    {
        public static void DownloadNewsFeedImages(bool loadInMemory) => GameVariableAPI.jsonSchema?.DownloadNewsFeedImages(loadInMemory);
        public static string? GetVariableValue(string name, string? defaultValue) => GameVariableAPI.GetVariableValue(name) is { Length: > 0 } value ? value : defaultValue;
        public static string? GetFilePath(string fileName) => GameVariableAPI.jsonSchema?.GetFilePath(fileName);
    }
}

/// <summary>Older ways to read the files that come with live variables.</summary>
public static class VariableFiles
{
    extension(JsonSchema it)
    {
        /// <summary>The downloaded copy, also an empty one, else the one that ships with the game.</summary>
        public byte[]? GetFileData_Bytes(string fileName) =>
            (it.GetFilePath(fileName) is { } path && File.Exists(path) ? Util.Try(() => SafeFile.ReadAll(path)) : null)
            ?? JsonSchema.GetLocalFileData_Byte(fileName);

        public static byte[]? GetLocalFileData_Byte(string fileName) => Util.ReadFileFromResourceFolder_Bytes(JsonSchema.folderDefaultCDNFilesPath + fileName);
    }

    extension(GameVariableAPI)
    {
        public static byte[]? GetFileData_Bytes(string fileName) =>
            !GameVariableAPI.HasExtension(fileName) ? null : GameVariableAPI.jsonSchema?.GetFileData_Bytes(fileName) ?? JsonSchema.GetLocalFileData_Byte(fileName);

        /// <summary>A downloaded copy is read on a worker and comes in a later step; anything else at once.</summary>
        public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false)
        {
            if (callback == null || !GameVariableAPI.HasExtension(fileName))
                callback?.Invoke(null);
            else if (GameVariableAPI.jsonSchema?.GetFilePath(fileName) is { } path)
                Util.ReadFile_Asynchronous(path, text =>
                    callback(string.IsNullOrEmpty(text) ? JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted) : text), "GameBalancing->>");
            else
                callback(JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted));
        }

        public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback)
        {
            if (callback == null || !GameVariableAPI.HasExtension(fileName))
                callback?.Invoke(null);
            else if (GameVariableAPI.jsonSchema?.GetFilePath(fileName) is { } path)
                Util.ReadFile_Asynchronous_Bytes(path, bytes => callback(bytes ?? JsonSchema.GetLocalFileData_Byte(fileName)), "GameBalancing->>");
            else
                callback(JsonSchema.GetLocalFileData_Byte(fileName));
        }

        /// <summary>Calls back once with all cards, after their missing pictures were fetched one by one, and whether there are any.</summary>
        public static void GetNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory) =>
            QNEngineManager.StartRoutine(GameVariableAPI.PrepareNewsFeedList(callback, loadInMemory));

        static IEnumerable<Wait> PrepareNewsFeedList(Action<List<NewsFeed>?, bool> callback, bool loadInMemory)
        {
            if (GameVariableAPI.jsonSchema == null)
            {
                GameBalancingPlugin.Log("PrepareNewsFeedList->>Game Variable API has been not Initialized");
                callback(null, false);
                yield break;
            }

            List<NewsFeed> feeds = [.. GameVariableAPI.jsonSchema.newsFeedList ?? []];
            foreach (NewsFeed feed in feeds)
            {
                if (!Util.IsNetworkAvailable)
                    break;
                if (!feed.IsBannerImageDownloaded())
                    yield return Fetch(feed, feed.UrlBanner, "banner");
                if (!feed.IsThumbnailImageDownloaded())
                    yield return Fetch(feed, feed.UrlThumbnail, "thumbnail");
                if (!feed.IsPreviewImageDownloaded())
                    yield return Fetch(feed, feed.UrlPreview, "preview");
            }
            GameBalancingPlugin.Log($"PrepareNewsFeedList->>Returning News Feed Count: {feeds.Count}");
            callback(feeds, feeds.Count > 0);

            Wait Fetch(NewsFeed feed, string url, string image) => Wait.For(QNEngineManager.StartRoutine(feed.DownloadImage(url, image, loadInMemory)));
        }
    }
}
