namespace Clankdown.Compatibility;

/// <summary>The player's accounts in other systems. All are empty, because this game uses none of them.</summary>
public sealed class DevData
{
    public Dictionary<string, string>? UserManagementData { get; internal set; } = [];
    public string Facebook { get; set; } = "";
    public string FacebookToken { get; set; } = "";
    public string Apple { get; set; } = "";
    public string AppleToken { get; set; } = "";
    public string GameCenter { get; set; } = "";
    public string GameCenterToken { get; set; } = "";
    public string GPGS { get; set; } = "";
    public string GPGSToken { get; set; } = "";
}
