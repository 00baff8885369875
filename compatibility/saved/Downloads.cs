/*
 * Fetches files from the web to the local disk by two routes. OnlineDataDownloadManager starts a
 * coroutine in OnStart: it can first compare the server's version number with the stored one, then
 * lets a new TextFileCreator request and save each listed file in turn. A creator needs
 * InitilizeDownload, and its answer, before it has content to save. ABDownloader instead appends
 * byte ranges to one file and reports through its two flags.
 */
using System.Net;

namespace Clankdown.Compatibility;

/// <summary>Fetches newer text files from a server into the data folder. It runs only in a scene that holds it.</summary>
public sealed class OnlineDataDownloadManager : Component
{
    public const string LOOKUP_DATA_VERSION_INFO_KEY = "LOOKUP_DATA_VERSION_INFO_KEY";
    const string VersionFile = "VersionInfo.txt";

    public bool m_shouldCheckVersionInfo { get; set; }
    public bool m_shouldDestroySelf { get; set; }

    /// <summary>1: the second address.</summary>
    public int m_serverType { get; set; }
    public string m_IndiaServer { get; set; } = "";
    public string m_cdnServer { get; set; } = "";
    public List<DownloadData> m_downloadData { get; } = [];

    public static void CheckConnection() => Log.Debug(Util.IsNetworkAvailable ? "Connected to internet" : "Not connected to internet");

    protected override void OnStart()
    {
        Node.Survives = true;
        Run(Download());
    }

    IEnumerable<Wait> Download()
    {
        string server = m_serverType == 1 ? m_cdnServer : m_IndiaServer;
        // Both start as the stored number, so without a version check the same number is written
        // back at the end.
        int version = Prefs.GetInt(LOOKUP_DATA_VERSION_INFO_KEY), newest = version;
        if (m_shouldCheckVersionInfo)
        {
            TextFileCreator asked = new();
            yield return Wait.For(asked.InitilizeDownload("", VersionFile, server + VersionFile));
            // An unreadable answer ends the run just like a version that isn't newer: with 3
            // stored, 3 stops here and 4 goes on. The node is destroyed here whatever
            // m_shouldDestroySelf says.
            if (!int.TryParse(asked.GetDownloadedContent, CultureInfo.InvariantCulture, out newest) || version >= newest)
            {
                Node.Destroy();
                yield break;
            }
        }

        bool isComplete = true;
        foreach (DownloadData file in m_downloadData)
        {
            TextFileCreator creator = new();
            // The parts are joined without a separator, so the server and any folder have to bring
            // their own slash at the end.
            yield return Wait.For(creator.InitilizeDownload(file.m_destinationFolder, file.m_fileName, server + file.m_destinationFolder + file.m_fileName));
            // One failure doesn't stop the other files, but it keeps the old version number, so a
            // later run with the check still finds the server's newer.
            isComplete &= creator.CreateAndSaveTextResource();
        }
        if (isComplete)
            Prefs.Set(LOOKUP_DATA_VERSION_INFO_KEY, newest);
        if (m_shouldDestroySelf)
            Node.Destroy();
    }
}

/// <summary>A file to download, and its folder there and here.</summary>
public sealed record DownloadData(string m_fileName, string m_destinationFolder);

/// <summary>Fetches a text file and puts it into the player's data folder.</summary>
public class TextFileCreator
{
    /// <summary>
    /// Null until InitilizeDownload is called; content and error stay null until it has completed,
    /// so reading them never waits for the answer.
    /// </summary>
    Task<WebReply>? _request;

    protected string FileName { get; private set; } = "";
    public string GetFileURL { get; private set; } = "";
    public bool IsDoneStatus => _request is { IsCompleted: true };
    public string? GetDownloadedContent => IsDoneStatus ? Util.Text(_request!.Result.Body) : null;
    public string? ErrorStatus => IsDoneStatus ? _request!.Result.Error : null;

    /// <summary>Ends when the answer is there.</summary>
    public Task InitilizeDownload(string directory, string fileName, string url)
    {
        (FileName, GetFileURL) = (directory + fileName, url);
        return _request = Web.Send(new(HttpMethod.Get, NetworkUtil.Address(url)));
    }

    /// <summary>False, and nothing changes, when no text has come or the disk takes none.</summary>
    public virtual bool CreateAndSaveTextResource() => GetDownloadedContent is { Length: > 0 } text && LocalFile.Write("Brimvale3", FileName, text);
}

/// <summary>The same for a file with a version, which is remembered under the file's name.</summary>
public sealed class ABTextFileCreator : TextFileCreator
{
    public string Version { get; init; } = "";

    public override bool CreateAndSaveTextResource()
    {
        bool isSaved = base.CreateAndSaveTextResource();
        // Stored only once the file is on disk. The key leaves out the folder, so files of the
        // same name in different folders share one entry.
        if (isSaved && Version != "")
            Prefs.Set(Path.GetFileName(FileName), Version);
        return isSaved;
    }

    public bool CreateAndSaveXMLResource() => CreateAndSaveTextResource();
}

/// <summary>Fetches a large file in pieces, and goes on where an earlier try ended.</summary>
public sealed class ABDownloader : Component
{
    /// <summary>
    /// 1,048,576 bytes for each request.
    /// </summary>
    const int Piece = 1 << 20;

    public bool bDownloadInProgress { get; private set; }
    public bool bDownloadError { get; private set; }

    public void DownloadABFileASync(string url, string path)
    {
        (bDownloadInProgress, bDownloadError) = (true, false);
        // The flags are set before this, so that they already describe the new download when it
        // starts.
        Run(Download(url, path));
    }

    IEnumerable<Wait> Download(string url, string path)
    {
        Task<WebReply> asked = NetworkUtil.Head(url);
        yield return Wait.For(asked);
        // Bytes already at the path count as done, which is how an earlier try is continued.
        long whole = Util.ConvertStringToLong(asked.Result.Headers.GetValueOrDefault("Content-Length"), 0), here = Util.GetFileSize(path);
        while (here < whole)
        {
            long end = Math.Min(here + Piece, whole);
            // Both ends of a range are inclusive, hence the minus one. With 2,500,000 bytes in all
            // and 1,048,576 here, it asks for 1,048,576 to 2,097,151, then for 2,097,152 to
            // 2,499,999.
            asked = Web.Send(new(HttpMethod.Get, NetworkUtil.Address(url)) { Headers = { Range = new(here, end - 1) } });
            yield return Wait.For(asked);
            // Only a partial answer of the exact length is appended: a plain OK could carry the
            // whole file, and a short piece would shift all that follows. On a break, the pieces
            // written before stay for the next try.
            if (asked.Result is not { Status: (int)HttpStatusCode.PartialContent, Body: { } piece } || piece.Length != end - here
                || !Util.Try(() => File.AppendAllBytes(path, piece)))
                break;
            here = end;
        }
        (bDownloadInProgress, bDownloadError) = (false, whole == 0 || here != whole);
    }
}

/// <summary>Helpers that packages of data once needed.</summary>
public static class ABUtility
{
    public static bool isInternetAvailable => Util.IsNetworkAvailable;
    public static bool isNetworkAvailable => Util.IsNetworkAvailable;
    public static bool isWifiInternetAvailable => Util.IsNetworkAvailable;
    public static string GetLocalABDirPath => Path.Combine(App.Current.Host.Folder, "AB");

    public static float GetPercentage(float value, float total) => value / total * 100;
    public static T GetEnumFromString<T>(string text) where T : struct, Enum => Enum.TryParse(text, ignoreCase: true, out T value) ? value : default;
    /// <summary>
    /// Without a slash LastIndexOf gives -1, which Max turns into an empty path; "a/b.txt" gives
    /// "a".
    /// </summary>
    public static string GetDirectoryPath(string path) => path.EndsWith('/') ? "" : path[..Math.Max(0, path.LastIndexOf('/'))];

    /// <summary>A path without its protocol, and without the timestamp at its end.</summary>
    public static string GetFilepathWithoutProtocol(string path) =>
        path.Replace("file:///", "").Replace("file://", "").Replace("http://", "").Split("?t=")[0];

    /// <summary>All in a folder; the folder itself stays.</summary>
    public static void RecursiveDelete(string folder)
    {
        // Deleting and creating again leaves an empty folder, even if there was none before.
        Util.DeleteFolder(folder);
        Directory.CreateDirectory(folder);
    }

    /// <summary>
    /// Materials can share a picture, so each is listed once.
    /// </summary>
    public static void ShowAllLoadedTextures() => Log.Debug(string.Join('\n',
        App.Current.Top.All<Model>().SelectMany(model => model.Materials).SelectMany(material => material.Pictures.Values).Distinct()));
    public static void ApplyShadersToMaterials() { }
    public static void DeleteStreamedScenes(string scenes) { }
    public static void DeleteCorruptedData() { }
}
