using System.Globalization;
using System.Text;

namespace Clankdown.Game;

/// <summary>Fetches newer text files from a server into the data folder. It runs only in a scene that holds it.</summary>
public sealed class OnlineDataDownloadManager : Component
{
    public const string LOOKUP_DATA_VERSION_INFO_KEY = "LOOKUP_DATA_VERSION_INFO_KEY";

    const string LocalFolder = "Brimvale3";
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
            Log.Info("Not connected to internet");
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
            Task<string?> asked = Fetch(server + VersionFile);
            yield return Wait.For(asked);
            if (!int.TryParse(asked.Result, CultureInfo.InvariantCulture, out newest) || version >= newest)
            {
                Log.Info("#### New Version NOT found, calling self DESTROY procedure");
                Node.Destroy();
                yield break;
            }
            Log.Info("#### New Version found, downloading all data");
        }

        bool isComplete = true;
        foreach (DownloadData file in m_downloadData)
        {
            Task<string?> asked = Fetch(server + file.m_destinationFolder + file.m_fileName);
            yield return Wait.For(asked);
            isComplete &= Save(file, asked.Result);
        }

        if (isComplete && newest != version)
            Prefs.Set(LOOKUP_DATA_VERSION_INFO_KEY, newest);
        if (m_shouldDestroySelf)
            Node.Destroy();
    }

    static bool Save(DownloadData file, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            return LocalFile.Write(LocalFolder, file.m_destinationFolder + file.m_fileName, text);

        Log.Warning($"Null Text: {file.m_fileName}");
        return false;
    }

    static async Task<string?> Fetch(string address)
    {
        using HttpRequestMessage request = new(HttpMethod.Get, address);
        return (await Web.Send(request)).Body is { } body ? Encoding.UTF8.GetString(body) : null;
    }
}
