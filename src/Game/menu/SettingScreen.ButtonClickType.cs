namespace Clankdown.Game;

public partial class SettingScreen
{
    /// <summary>The pages of the settings.</summary>
    public enum ButtonClickType
    {
        setting,
        language,
        about,
        social,
        help,
        tc,
        keys,
    }
}
