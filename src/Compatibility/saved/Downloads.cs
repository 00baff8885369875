using System.Globalization;
using System.Net;
using System.Xml;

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

    public static void CheckConnection()
    {
        if (!Utility.CheckInternetConnection())
            Log.Debug("Not connected to internet");
    }

    protected override void OnStart()
    {
        Node.Survives = true;
        Run(Download());
    }

    IEnumerable<Wait> Download()
    {
        string server = m_serverType == 1 ? m_cdnServer : m_IndiaServer;
        int version = Prefs.GetInt(LOOKUP_DATA_VERSION_INFO_KEY), newest = version;
        if (m_shouldCheckVersionInfo)
        {
            TextFileCreator asked = new();
            yield return Wait.For(asked.InitilizeDownload("", VersionFile, server + VersionFile));
            if (!int.TryParse(asked.GetDownloadedContent, CultureInfo.InvariantCulture, out newest) || version >= newest)
            {
                Log.Debug("#### New Version NOT found, calling self DESTROY procedure");
                Node.Destroy();
                yield break;
            }
            Log.Debug("#### New Version found, downloading all data");
        }

        bool isComplete = true;
        foreach (DownloadData file in m_downloadData)
        {
            TextFileCreator creator = new();
            yield return Wait.For(creator.InitilizeDownload(file.m_destinationFolder, file.m_fileName, server + file.m_destinationFolder + file.m_fileName));
            isComplete &= creator.CreateAndSaveTextResource();
        }

        if (isComplete && newest != version)
            Prefs.Set(LOOKUP_DATA_VERSION_INFO_KEY, newest);
        if (m_shouldDestroySelf)
            Node.Destroy();
    }
}

/// <summary>Fetches a text file and puts it into the player's data folder.</summary>
public class TextFileCreator
{
    const string Root = "Brimvale3";

    Task<WebReply>? _request;
    string _directory = "", _fileName = "";

    public bool IsDoneStatus => _request is { IsCompleted: true };
    public string? GetDownloadedContent => IsDoneStatus ? Util.Text(_request!.Result.Body) : null;
    public string? ErrorStatus => IsDoneStatus ? _request!.Result.Error : null;
    public string GetFileURL { get; private set; } = "";

    protected string FileName => _fileName;

    /// <summary>Ends when the answer is there.</summary>
    public Task InitilizeDownload(string directory, string fileName, string url)
    {
        (_directory, _fileName, GetFileURL) = (directory, fileName, url);
        return _request = Web.Send(new(HttpMethod.Get, NetworkUtil.Address(url)));
    }

    /// <summary>False, and nothing changes, when no text has come or the disk takes none.</summary>
    public virtual bool CreateAndSaveTextResource()
    {
        if (GetDownloadedContent is { Length: > 0 } text)
            return LocalFile.Write(Root, _directory + _fileName, text);

        Log.Warning($"Null Text: {_fileName}");
        return false;
    }
}

/// <summary>The same for a file with a version, which is remembered under the file's name.</summary>
public sealed class ABTextFileCreator : TextFileCreator
{
    public string Version { get; init; } = "";

    public override bool CreateAndSaveTextResource()
    {
        bool isSaved = base.CreateAndSaveTextResource();
        if (isSaved && Version != "")
            Prefs.Set(FileName, Version);
        return isSaved;
    }

    /// <summary>Saves a text if it can be read as XML.</summary>
    public bool CreateAndSaveXMLResource()
    {
        try
        {
            new XmlDocument { XmlResolver = null }.LoadXml(GetDownloadedContent ?? "");
            return CreateAndSaveTextResource();
        }
        catch (XmlException e)
        {
            Log.Warning($"{FileName}: {e.Message}");
            return false;
        }
    }
}

/// <summary>A file to download, and its folder there and here.</summary>
public sealed record DownloadData(string m_fileName, string m_destinationFolder);

/// <summary>Fetches a large file, and goes on where an earlier try ended.</summary>
public sealed class ABDownloader : Component
{
    const int Piece = 1 << 20;

    public bool bDownloadInProgress { get; private set; }
    public bool bDownloadError { get; private set; }

    public void DownloadABFileASync(string url, string path)
    {
        (bDownloadInProgress, bDownloadError) = (true, false);
        Run(Download(url, path));
    }

    IEnumerable<Wait> Download(string url, string path)
    {
        Task<WebReply> asked = NetworkUtil.Head(url);
        yield return Wait.For(asked);
        long whole = Util.ConvertStringToLong(asked.Result.Headers.GetValueOrDefault("Content-Length"), 0), here = Util.GetFileSize(path);
        if (here > whole)
        {
            Log.Warning($"Download is corrupted : {url}");
            Util.DeleteFile(path);
            here = 0;
        }
        while (here < whole)
        {
            long end = Math.Min(here + Piece, whole);
            asked = Web.Send(new(HttpMethod.Get, NetworkUtil.Address(url)) { Headers = { Range = new(here, end - 1) } });
            yield return Wait.For(asked);
            bool isAll = asked.Result.Status != (int)HttpStatusCode.PartialContent;       // some servers know no pieces
            if (asked.Result.Body is not { } piece || piece.Length != (isAll ? whole : end - here)
                || !Util.Try(() => Put(path, piece, isNew: isAll)))
                break;
            here = isAll ? whole : end;
        }
        bDownloadError = whole == 0 || Util.GetFileSize(path) != whole;
        bDownloadInProgress = false;
        Log.Debug($"Download is complete {(bDownloadError ? "FAILURE" : "SUCCESS")}: {url}");
    }

    static void Put(string path, byte[] piece, bool isNew)
    {
        if (isNew)
            File.WriteAllBytes(path, piece);
        else
            File.AppendAllBytes(path, piece);
    }
}

/// <summary>Helpers that packages of data once needed. Their preferences and text forms are those of <see cref="Utility"/>.</summary>
public static class ABUtility
{
    public static bool isInternetAvailable => Util.IsNetworkAvailable;
    public static bool isNetworkAvailable => Util.IsNetworkAvailable;
    public static bool isWifiInternetAvailable => Util.IsNetworkAvailable;

    public static string GetLocalABDirPath => Path.Combine(App.Current.Host.Folder, "AB");

    public static float GetPercentage(float value, float total) => value / total * 100;

    /// <summary>The member that is 0 when the text names none.</summary>
    public static T GetEnumFromString<T>(string text) where T : struct, Enum
    {
        if (Enum.TryParse(text, ignoreCase: true, out T value))
            return value;

        Log.Error($"Cannot find {text} in {typeof(T).Name} enum : Returning 0 index value");
        return default;
    }

    public static string GetDirectoryPath(string path) => path.EndsWith('/') ? "" : path[..Math.Max(0, path.LastIndexOf('/'))];

    /// <summary>A path without its protocol, and without the timestamp at its end.</summary>
    public static string GetFilepathWithoutProtocol(string path)
    {
        string? protocol = Array.Find((string[])["file:///", "file://", "http://"], path.StartsWith);
        return (protocol == null ? path : path.Replace(protocol, "")).Split("?t=")[0];
    }

    /// <summary>All in a folder; the folder itself stays.</summary>
    public static void RecursiveDelete(string folder)
    {
        foreach (string below in Util.IsDirectoryExist(folder) ? Directory.GetDirectories(folder) : [])
            Util.DeleteFolder(below);
        Util.DeleteFolderContent(folder);
    }

    public static void ShowAllLoadedTextures()
    {
        foreach (string picture in App.Current.Top.All<Model>().SelectMany(model => model.Materials)
            .SelectMany(material => material.Pictures.Values).Distinct())
            Log.Debug($"Texture Name : {picture}");
    }

    /// <summary>Surfaces find their shaders by themselves, and packages leave no cache behind.</summary>
    public static void ApplyShadersToMaterials() { }
    public static void DeleteStreamedScenes(string scenes) { }
    public static void DeleteCorruptedData() { }
}
