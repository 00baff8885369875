using System.Globalization;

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
