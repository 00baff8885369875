using System.ComponentModel;
using System.Text;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for live variables.</summary>
[EditorBrowsable(Never)]
public static class VariableNames
{
    extension(CSVFileReader)
    {
        /// <summary>A file's text, its lines ended alike.</summary>
        [EditorBrowsable(Never)] public static string ReadCSVfile(string path, Encoding encoding) => File.ReadAllText(path, encoding).Replace("\r\n", "\n").Replace('\r', '\n');

        [EditorBrowsable(Never)] public static string EncodeString(string? text) => text?.ReplaceLineEndings("<\\n>") ?? "";

        [EditorBrowsable(Never)] public static string DecodeString(string? text) => text?.Replace("<\\n>", "\r\n") ?? "";
    }

    extension(GameBalancingPlugin)
    {
        /// <summary>Reads only the copy that ships with the game.</summary>
        [EditorBrowsable(Never)]
        public static string? GetDefaultFileData(string fileName, bool isLocalFileEncrypted = false) => JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted);

        [EditorBrowsable(Never)]
        public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Bytes(fileName);

        [EditorBrowsable(Never)]
        public static void GetFileData_Asynchronous<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameBalancingPlugin.GetFileData_Asynchronous(fileName, text => callback?.Invoke(QNJsonHelper.Deserialize<T>(text)), isLocalFileEncrypted);

        [EditorBrowsable(Never)]
        public static void GetFileData_Asynchronous_Bytes<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameBalancingPlugin.GetFileData_Asynchronous_Bytes(fileName, bytes => callback?.Invoke(QNJsonHelper.DeserializeObject_Bytes<T>(bytes)), isLocalFileEncrypted);

        [EditorBrowsable(Never)]
        public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous(fileName, callback, isLocalFileEncrypted);

        [EditorBrowsable(Never)]
        public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous_Bytes(fileName, callback);

        [EditorBrowsable(Never)] public static string? GetVariableValue(string variableName) => GameVariableAPI.GetVariableValue(variableName);

        [EditorBrowsable(Never)]
        public static T GetVariableValue<T>(string variableName, T defaultValue) where T : IParsable<T> =>
            Util.ConvertStringTo(GameBalancingPlugin.GetVariableValue(variableName), defaultValue);
    }

    extension(GameVariableAPI)
    {
        [EditorBrowsable(Never)] public static void DownloadNewsFeedImages(bool loadInMemory) => GameVariableAPI.jsonSchema?.DownloadNewsFeedImages(loadInMemory);

        [EditorBrowsable(Never)] public static string? GetVariableValue(string name, string? defaultValue) => GameVariableAPI.GetVariableValue(name) is { Length: > 0 } value ? value : defaultValue;
        [EditorBrowsable(Never)] public static string? GetFilePath(string fileName) => GameVariableAPI.jsonSchema?.GetFilePath(fileName);
    }

    extension(GameBalancingPlugin)
    {
        /// <summary>The first start has ended, with the services' answer or without.</summary>
        [EditorBrowsable(Never)] public static bool IsInitialized => GameBalancingPlugin.All.IsInitialized;
        [EditorBrowsable(Never)] public static bool IsAllRequiredFilesDownload => GameBalancingPlugin.All.HasRequiredFiles;
    }

    extension(NewsFeed it)
    {
        [EditorBrowsable(Never)] public bool IsBannerImageDownloaded() => File.Exists(it.PathOf(it.UrlBanner, "banner"));
        [EditorBrowsable(Never)] public bool IsThumbnailImageDownloaded() => File.Exists(it.PathOf(it.UrlThumbnail, "thumbnail"));
        [EditorBrowsable(Never)] public bool IsPreviewImageDownloaded() => File.Exists(it.PathOf(it.UrlPreview, "preview"));
        [EditorBrowsable(Never)] public Texture? GetBannerImage() => Util.LoadTextureFromFile(it.PathOf(it.UrlBanner, "banner"));
        [EditorBrowsable(Never)] public Texture? GetThumbnailImage() => Util.LoadTextureFromFile(it.PathOf(it.UrlThumbnail, "thumbnail"));
        [EditorBrowsable(Never)] public Texture? GetPreviewImage() => Util.LoadTextureFromFile(it.PathOf(it.UrlPreview, "preview"));
    }
}
