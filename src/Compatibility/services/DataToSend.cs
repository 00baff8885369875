using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>A request to delete a player's data. It holds only the device id, never an access token.</summary>
public sealed class DataToSend(DataToSend.Environment environment)
{
    public enum Environment
    {
        Dev,
        Staging,
        Prod,
    }

    public DevData? devData { get; init; } = new();
    public string? gameName { get; } = ProjectManager.GetInstance()?.gameName;
    public string buildVersion { get; } = DeviceInfoManager.GetBuildVersion();
    public string? gameId { get; } = ProjectManager.GetInstance()?.GameId;
    public string deviceId { get; } = DeviceInfoManager.GetDeviceUniqueIdentifier();
    public string env { get; } = $"{environment}";

    [JsonIgnore]
    public bool IsValid => devData != null && !string.IsNullOrEmpty(gameId) && deviceId != "";

    /// <summary>Encrypted.</summary>
    public string? ToJson() => CryptoUtil.EncryptData(QNJsonHelper.Serialize(this, JsonSettings.Plain));
}
