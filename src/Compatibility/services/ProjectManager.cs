using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>
/// The game's identity for the services, and their addresses: content/config/qn_game_info.json. A service without an address is not used.
/// </summary>
public sealed partial class ProjectManager
{
    const string Folder = "config/";
    const string NameOfFile = "qn_game_info";

    sealed class Data
    {
        public ProjectManager? Instance;
    }

    public string? gameName { get; init; }
    public string? gameIdAndroid { get; init; }
    public string? gameIdIOS { get; init; }
    public string? gameIdAmazon { get; init; }
    public string? gameIdTizen { get; init; }
    public string? gameIdTVOS { get; init; }
    public string? platformIndependentGameId { get; init; }

    /// <summary>The game's id on this platform.</summary>
    [JsonIgnore]
    public string? GameId => DeviceInfoManager.GetPlatform() switch
    {
        Plateform.Android => gameIdAndroid,
        Plateform.IOS => gameIdIOS,
        Plateform.Amazon => gameIdAmazon,
        Plateform.TVOS_IOS => gameIdTVOS,
        Plateform.TIZEN => gameIdTizen,
        _ => "",
    };

    public static ProjectManager? Instance => GetInstance();

    /// <summary>Read once. Null if the file is missing or unreadable; then the next call tries again.</summary>
    public static ProjectManager? GetInstance() => App.State<Data>().Instance ??= ReadJsonData();

    public static void Destroy() => App.State<Data>().Instance = null;

    public static ProjectManager? ReadJsonData() => ReadJsonDataWithFilePath(GetConfigDataFilePath());

    public static ProjectManager? ReadJsonDataWithFilePath(string path) => ReadJsonData(Util.ReadFileFromResourceFolder(path));

    public static ProjectManager? ReadJsonData(string? json)
    {
        if (string.IsNullOrEmpty(json))
        {
            Debug.Log("Game Id and Urls json file in not properly placed inside resource folder");
            return null;
        }
        return QNJsonHelper.Read<ProjectManager>($"content/{Folder}{NameOfFile}.json", LocalServices.ResolveAll(json));
    }

    public static string GetConfigDataFilePath() => Folder + GetFileName();

    /// <summary>The last file in the folder whose name contains this one.</summary>
    public static string GetFileName()
    {
        string path = Content.List(Folder).LastOrDefault(path => path.Contains(NameOfFile)) ?? "";
        return path[(path.LastIndexOf('/') + 1)..];
    }
}
