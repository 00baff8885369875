namespace Clankdown.Compatibility;

/// <summary>Fetches crate data and a package of further data from the file service, then goes on to the menu.</summary>
public sealed class DataAssetLoader
{
    const string VersionKey = "Data_AssetBundleVersion", AddressKey = "LastVersionURL";

    Task<WebReply>? m_DataAssetRequest;

    public static DataAssetLoader Instance => App.State<DataAssetLoader>();

    /// <summary>Loads the data. Whatever fails, the player reaches the menu.</summary>
    public IEnumerable<Wait> LoadDataAsset()
    {
        Task<WebReply> answer = Ask("gachasystem");
        yield return Wait.For(answer);
        if (Util.Text(answer.Result.Body) is { Length: > 0 } crates && !crates.Contains("File"))
            Prefs.Set("GachaSystemData", crates);

        answer = Ask("DataAssetVersion");
        yield return Wait.For(answer);
        int version = Util.ConvertStringToInt(Util.Text(answer.Result.Body), 0);
        if (version != 0 && (version != CustomPlayerPref.GetInt(VersionKey) || GetURL("DataAssetVersion") != CustomPlayerPref.GetString(AddressKey)))
        {
            m_DataAssetRequest = Ask("DataAsset");
            yield return Wait.For(m_DataAssetRequest);
            if (m_DataAssetRequest.Result.Body is { } package && Util.WriteFile(Path.Combine(App.Current.Host.Folder, $"data_{version}"), package))
            {
                CustomPlayerPref.SetInt(VersionKey, version);
                CustomPlayerPref.SetString(AddressKey, GetURL("DataAssetVersion"));
            }
        }
        SceneChange.To(eArena.GameMenu);
    }

    public void UpdateDownloadStatus() { }

    /// <summary>Progress in per cent: 0 or 100, because a package comes whole.</summary>
    public float GetProgress() => m_DataAssetRequest is { IsCompleted: true } ? 100 : 0;

    static Task<WebReply> Ask(string type) => Web.Send(new(HttpMethod.Get, GetURL(type)));

    static string GetURL(string type) => $"{ProjectManager.GetInstance()?.fileServiceUrl}?gameId={Globals.gGameId}"
        + $"&deviceId={Uri.EscapeDataString(DeviceInfoManager.GetDeviceUniqueIdentifier())}&version={Utility.GetAPKVersion().Split('.')[1]}&type={type}";
}

/// <summary>Drives the data loader in its scene.</summary>
public sealed class DataAssetLoaderScreen : Component
{
    protected override void OnStart() => Run(DataAssetLoader.Instance.LoadDataAsset());
}
