namespace Clankdown.Compatibility;

/// <summary>What a player is told when asked for a location.</summary>
public readonly record struct LocationPopupParams(string permissionDisabledTitle,
    string permissionDisabledMsg, string serviceDisabledTitle, string serviceDisabledMsg,
    string appSettingsEducationalMsg, string appSettingText, string settingsText, string cancelText, string okText);
