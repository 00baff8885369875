using System.Text;

namespace Clankdown.Compatibility;

/// <summary>Fetches crate data and a package of further data from the file service, then goes on to the menu.</summary>
public sealed class DataAssetLoader
{
    const string GachaKey = "GachaSystemData", AddressKey = "LastVersionURL",
        VersionType = "DataAssetVersion", VersionKey = "Data_AssetBundleVersion", NoFile = "File";

    readonly string deviceId = DeviceInfoManager.GetDeviceUniqueIdentifier();
    readonly string CurrentBuildVersion = Utility.GetAPKVersion().Trim().Split('.')[1];

    Task<WebReply>? m_DataAssetRequest;
    int _version;

    public static DataAssetLoader Instance => Single<DataAssetLoader>.It ??= new();

    /// <summary>Loads the data. Whatever fails, the player reaches the menu.</summary>
    public IEnumerable<Wait> LoadDataAsset()
    {
        Task<WebReply> answer = Ask("gachasystem");
        yield return Wait.For(answer);
        if (TextOf(answer) is { Length: > 0 } crates && !crates.Contains(NoFile))
            Prefs.Set(GachaKey, crates);

        ForgetVersionOfAnotherAddress();
        answer = Ask(VersionType);
        yield return Wait.For(answer);
        _version = TextOf(answer) is { } text ? Util.ConvertStringToInt(text, 0) : CustomPlayerPref.GetInt(VersionKey);
        if (_version == 0 || File.Exists(PackageOf(_version)))
            loadlevel();
        else
            m_DataAssetRequest = Ask("DataAsset");
    }

    /// <summary>Called in every step: once the package has come, or cannot, the player goes on.</summary>
    public void UpdateDownloadStatus()
    {
        if (m_DataAssetRequest is not { IsCompleted: true } answer)
            return;

        m_DataAssetRequest = null;
        if (answer.Result.Body is { } package)
            Keep(package, _version);
        loadlevel();
    }

    /// <summary>Progress in per cent: 0 or 100, because a package comes whole.</summary>
    public float GetProgress() => m_DataAssetRequest is { IsCompleted: true } ? 100 : 0;

    static void loadlevel()
    {
        Loading.Next = $"{eArena.GameMenu}";
        App.Current.Load($"{eArena.Loading}");
    }

    /// <summary>Folder of a version's package. Once fetched, a version is not asked for again.</summary>
    static string PackageOf(int version) => Path.Combine(App.Current.Host.Folder, $"data_{version}");

    static void Keep(byte[] package, int version)
    {
        if (!Util.WriteFile(PackageOf(version), package))
            return;

        CustomPlayerPref.SetInt(VersionKey, version);
        Log.Debug("Data DownLoad complete");
    }

    static string? TextOf(Task<WebReply> answer) => answer.Result.Body is { } body ? Encoding.UTF8.GetString(body) : null;

    void ForgetVersionOfAnotherAddress()
    {
        if (CustomPlayerPref.GetString(AddressKey) == GetURL(VersionType))
            return;

        CustomPlayerPref.SetInt(VersionKey, 0);
        CustomPlayerPref.SetString(AddressKey, GetURL(VersionType));
    }

    Task<WebReply> Ask(string type) => Web.Send(new(HttpMethod.Get, GetURL(type)));

    string GetURL(string type) =>
        $"{ProjectManager.GetInstance()?.fileServiceUrl}?gameId={Globals.gGameId}&deviceId={Uri.EscapeDataString(deviceId)}&version={CurrentBuildVersion}&type={type}";
}

/// <summary>Drives the data loader in its scene.</summary>
public sealed class DataAssetLoaderScreen : Component
{
    protected override void OnStart() => Run(DataAssetLoader.Instance.LoadDataAsset());

    protected override void OnStep() => DataAssetLoader.Instance.UpdateDownloadStatus();
}
