namespace Clankdown.Online;

/// <summary>The player's names in other systems. This game knows none of them.</summary>
public sealed class DevData
{
    public enum UserManagement
    {
        None,
        Wendrake,
        GameSpark,
        Beamable,
        Playfab,
        Fathom,
        Inhouse,
        Custom,
    }

    public Dictionary<string, string>? UserManagementData { get; private set; } = [];
    public string Facebook { get; set; } = "";
    public string FacebookToken { get; set; } = "";
    public string Apple { get; set; } = "";
    public string AppleToken { get; set; } = "";
    public string GameCenter { get; set; } = "";
    public string GameCenterToken { get; set; } = "";
    public string GPGS { get; set; } = "";
    public string GPGSToken { get; set; } = "";

    public void AddUserManagementData(UserManagement userManagement, string uniqueId)
    {
        if (userManagement != UserManagement.None && uniqueId != "")
            (UserManagementData ??= [])[$"{userManagement}"] = uniqueId;
    }
}
