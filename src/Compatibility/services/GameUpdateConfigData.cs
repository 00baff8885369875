using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>A newer version of the game: where it is, and for whom. Any version that differs from this one counts as newer.</summary>
public sealed class GameUpdateConfigData
{
    const string SkippedKey = "forceUpdateSkipVersion";

    public string? NewVersion { get; init; }
    public string? AppStoreUrlAndroid { get; init; }
    public string? AppStoreUrlIOS { get; init; }
    public string? AppStoreUrlAmazon { get; init; }
    public string? LocalizationFileUrl { get; init; }
    public Dictionary<string, string>? Images { get; init; }

    /// <summary>Whether the update is mandatory.</summary>
    public bool IsForceUpdate { get; init; }
    public bool IsSDKEnable { get; init; }

    /// <summary>Names of countries; empty: all.</summary>
    public IReadOnlyList<string>? EligibleCountry { get; init; }

    /// <summary>Installed versions that are not asked to update.</summary>
    public IReadOnlyList<string>? ExcludedVersions { get; init; }

    /// <summary>Whether the player should be offered the update.</summary>
    [JsonIgnore]
    public bool IsVersionChanged { get; internal set; }

    [JsonIgnore]
    public string? AppStoreUrl => DeviceInfoManager.GetPlatform() switch
    {
        Plateform.Android => AppStoreUrlAndroid,
        Plateform.IOS => AppStoreUrlIOS,
        Plateform.Amazon => AppStoreUrlAmazon,
        _ => null,
    };

    /// <summary>Empty while it is unknown.</summary>
    [JsonIgnore]
    public string DeviceCountry => QNCountryUtil.GetCountry().ToLowerInvariant();

    internal static string SkippedVersion => QNPlayerPref.GetString(SkippedKey);

    public static GameUpdateConfigData ParseGameUpdateConfigData(string fileData)
    {
        GameUpdateConfigData config = QNJsonHelper.Deserialize<GameUpdateConfigData>(fileData) ?? new();
        config.IsVersionChanged = config.CheckForVersionChanged();
        return config;
    }

    public bool CheckForVersionChanged()
    {
        string current = DeviceInfoManager.GetBuildVersion();
        return IsAppStoreUrlAssigned() && IsSDKEnable
            && !Same(current, NewVersion) && !IsVersionSkipped(NewVersion)
            && ExcludedVersions?.Any(version => Same(version, current)) != true
            && (EligibleCountry is not { Count: > 0 } || EligibleCountry.Any(country => Same(country, DeviceCountry)));
    }

    public bool IsAppStoreUrlAssigned()
    {
        if (!string.IsNullOrEmpty(AppStoreUrl))
            return true;

        Debug.Log("GameUpdateConfigData.GameUpdateConfigData()>>Force Update will not work as AppStore Urls are not assigned or have problem");
        return false;
    }

    public static bool IsVersionSkipped(string? version) => SkippedVersion != "" && SkippedVersion == version;

    public void SetSkipUpdateValue(bool value) => QNPlayerPref.SetString(SkippedKey, value ? NewVersion : "");

    public override string ToString() => QNJsonHelper.Serialize(this)!;

    static bool Same(string? one, string? other) => string.Equals(one ?? "", other ?? "", StringComparison.OrdinalIgnoreCase);
}
