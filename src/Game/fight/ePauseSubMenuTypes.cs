namespace Clankdown.Game;

/// <summary>The pages of the pause menu.</summary>
public enum ePauseSubMenuTypes
{
    NONE = -1,
    PAUSE_MENU,
    QUEST,
    SOUND_SETTING,
    HELP,
    LEAVE,
}
