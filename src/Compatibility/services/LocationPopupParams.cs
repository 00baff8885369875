namespace Clankdown.Compatibility;

/// <summary>The texts of the question for a location.</summary>
public readonly record struct LocationPopupParams(string permissionDisabledTitle,
    string permissionDisabledMsg, string serviceDisabledTitle, string serviceDisabledMsg,
    string appSettingsEducationalMsg, string appSettingText, string settingsText, string cancelText, string okText);
