using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>The game's ids at the platform's game service.</summary>
public sealed class GPGSInfo
{
    [JsonPropertyName("applicationId")] public string? ApplicationId { get; set; }
    [JsonPropertyName("iOSClientId")] public string? IOSClientId { get; set; }
    [JsonPropertyName("webClientId")] public string? WebClientId { get; set; }
}
