using System.Text.Json.Serialization;

namespace Clankdown.Online;

/// <summary>The game as the platform's game service knows it.</summary>
public sealed class GPGSInfo
{
    [JsonPropertyName("applicationId")] public string? ApplicationId { get; set; }
    [JsonPropertyName("iOSClientId")] public string? IOSClientId { get; set; }
    [JsonPropertyName("webClientId")] public string? WebClientId { get; set; }
}
