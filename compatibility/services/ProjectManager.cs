using System.Text.RegularExpressions;

namespace Clankdown.Compatibility;

/// <summary>
/// The game's identity for servers, and their addresses: content/data/qn_game_info.json. A server without an address is not asked.
/// </summary>
public sealed class ProjectManager
{
    const string Folder = "data/", NameOfFile = "qn_game_info";

    public string? gameName { get; init; }
    public string? gameIdAndroid { get; init; }
    public string? gameIdIOS { get; init; }
    public string? gameIdAmazon { get; init; }
    public string? gameIdTizen { get; init; }
    public string? gameIdTVOS { get; init; }
    public string? platformIndependentGameId { get; init; }
    [JsonIgnore] public string PlatformIndependentGameId => platformIndependentGameId?.ToLowerInvariant() ?? "";
    public string? androidProjectId { get; init; }
    public string? facebookAppId { get; init; }
    public string? facebookAppName { get; init; }
    public string? facebookClientToken { get; init; }
    public GPGSInfo? GPGSInfo { get; init; }

    public string? pricingToolUrl { get; init; }
    public string? pricingToolUrl_v2 { get; init; }
    public string? gameVariableApiUrl { get; init; }
    public string? inboxSystemUrl { get; init; }
    public string? countryUrl { get; init; }
    public string? currencyUrl { get; init; }
    public string? newsFeedPluginUrl { get; init; }
    public string? serverTimerUrl { get; init; }
    public string? fileServiceUrl { get; init; }
    public string? baseCDNUrlForImages { get; init; }
    public string? redeemRewardUrl { get; init; }
    public string? deactivateAccountUrl { get; init; }
    public string? pushNotificationUrl { get; init; }
    public string? leaderboardUrl { get; init; }
    public string? liveEventsUrl { get; init; }
    public string? tickerSystemUrl { get; init; }
    public string? abPluginUrl { get; init; }
    public string? qrCodeUrlDomain { get; init; }
    public string? qnaCheckUrl { get; init; }
    public string? qnaSendUrlDefaultAndroid { get; init; }
    public string? qnaSendUrlDefaultiOS { get; init; }

    // the makers' web pages
    public string? siteUrl { get; init; }
    public string? forumUrl { get; init; }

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
    public static ProjectManager? GetInstance() => Known ??= ReadJsonData();
    public static void Destroy() => Known = null;
    static ref ProjectManager? Known => ref Attached.Value<ProjectManager?>();
    public static ProjectManager? ReadJsonData() => ReadJsonDataWithFilePath(GetConfigDataFilePath());
    public static ProjectManager? ReadJsonDataWithFilePath(string path) => ReadJsonData(Util.ReadFileFromResourceFolder(path));
    public static ProjectManager? ReadJsonData(string? json) =>
        string.IsNullOrEmpty(json) ? null : QNJsonHelper.Read<ProjectManager>($"content/{Folder}{NameOfFile}.json", LocalServices.ResolveAll(json));

    /// <summary>The whole text, with keys that the record does not know.</summary>
    public static string? GetOriginalJsonData() =>
        Util.ReadFileFromResourceFolder(GetConfigDataFilePath()) is { Length: > 0 } text ? LocalServices.ResolveAll(text) : null;
    public static string GetConfigDataFilePath() => Folder + GetFileName();

    /// <summary>The last file in the folder whose name contains this one.</summary>
    public static string GetFileName() => Path.GetFileName(ContentFolder.Shipped.List(Folder).LastOrDefault(path => path.Contains(NameOfFile)) ?? "");
}

/// <summary>A server that a script runs on this machine, on a free port. In the configuration "http://localhost/…" stands for it.</summary>
public static partial class LocalServices
{
    const string Name = "http://localhost/";

    /// <summary>Null if there is none.</summary>
    public static ref Uri? Address => ref Attached.Value<Uri?>();

    /// <summary>Resolves a configured address; empty if it needs a server that does not run.</summary>
    public static string Resolve(string address) =>
        !address.StartsWith(Name, StringComparison.Ordinal) ? address : Address == null ? "" : new Uri(Address, address[Name.Length..]).AbsoluteUri;

    /// <summary>A configuration text with all its addresses resolved.</summary>
    public static string ResolveAll(string json) => Addresses().Replace(json, address => Resolve(address.Value));

    [GeneratedRegex("http://localhost/[^\"]*")]
    private static partial Regex Addresses();
}
