namespace Clankdown.Game;

/// <summary>The fight's screens by their node names.</summary>
public static class InGameScreenNames
{
    public const string NONE = "";
    public const string PAUSESCREEN = "nguiPauseMenuScreen";
    public const string WINSCREEN = "nguiWinScreen";
    public const string HUDSCREEN = "nguiHUD";
    public const string INGAME_TUTORIAL_SCREEN = "IngameTutorialScreen";
    public const string TAPPABLE_BUFF_POPUP_SCREEN = "tappableBuffPopUpScreen";
    public const string GCHELPSCREEN = "gameControllerHelpScreen";
    public const string REWARDSCREEN = "RewardScreen";
    public const string WINSCREENFTUE = "WinScreenFtue";
}
