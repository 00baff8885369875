using System.ComponentModel;
using System.Text.Json;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Addresses of services that the game itself does not use, from the same file as the others.</summary>
[EditorBrowsable(Never)]
public static class AddressNames
{
    extension(ProjectManager project)
    {
        [EditorBrowsable(Never)] public string? qnaCheckUrl => Find(project, "qnaCheckUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? qnaSendUrlDefaultAndroid => Find(project, "qnaSendUrlDefaultAndroid") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? qnaSendUrlDefaultiOS => Find(project, "qnaSendUrlDefaultiOS") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? pricingToolUrl => Find(project, "pricingToolUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? abPluginUrl => Find(project, "abPluginUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? qrCodeUrlDomain => Find(project, "qrCodeUrlDomain") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? currencyUrl => Find(project, "currencyUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? tickerSystemUrl => Find(project, "tickerSystemUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? androidProjectId => Find(project, "androidProjectId") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? pushNotificationUrl => Find(project, "pushNotificationUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? leaderboardUrl => Find(project, "leaderboardUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? liveEventsUrl => Find(project, "liveEventsUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? facebookAppId => Find(project, "facebookAppId") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? facebookAppName => Find(project, "facebookAppName") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? facebookClientToken => Find(project, "facebookClientToken") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? baseCDNUrlForImages => Find(project, "baseCDNUrlForImages") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? fileServiceUrl => Find(project, "fileServiceUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? redeemRewardUrl => Find(project, "redeemRewardUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public string? deactivateAccountUrl => Find(project, "deactivateAccountUrl") is { } value ? $"{value}" : null;
        [EditorBrowsable(Never)] public GPGSInfo? GPGSInfo => Find(project, "GPGSInfo")?.Deserialize<GPGSInfo>();
    }

    static JsonElement? Find(ProjectManager project, string name) =>
        project.Others?.FirstOrDefault(other => other.Key.Equals(name, StringComparison.OrdinalIgnoreCase)) is { Key: not null } found ? found.Value : null;
}
