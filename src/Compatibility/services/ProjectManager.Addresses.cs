using System.Text.Json;
using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <content>The addresses of the services.</content>
public sealed partial class ProjectManager
{
    public string? pricingToolUrl_v2 { get; init; }
    public string? gameVariableApiUrl { get; init; }
    public string? inboxSystemUrl { get; init; }
    public string? countryUrl { get; init; }
    public string? newsFeedPluginUrl { get; init; }

    /// <summary>The day of the daily reward, and the period of the exhibition.</summary>
    public string? serverDateUrl { get; init; }
    public string? serverTimerUrl { get; init; }

    /// <summary>Addresses that only scripts use.</summary>
    [JsonExtensionData] public Dictionary<string, JsonElement>? Others { get; set; }

    /// <summary>The makers' web pages: news, noticeboard, small print.</summary>
    public string? siteUrl { get; init; }
    public string? forumUrl { get; init; }

    /// <summary>Where the game can be rated, and videos of it and of the makers.</summary>
    public string? storePageUrl { get; init; }
    public string? videoPageUrl { get; init; }
    public string? makersVideoPageUrl { get; init; }
}
