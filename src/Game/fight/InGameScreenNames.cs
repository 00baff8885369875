namespace Clankdown.Game;

/// <summary>The fight's screens by their node names.</summary>
public static class InGameScreenNames
{
    public const string PAUSESCREEN = "nguiPauseMenuScreen";
    public const string WINSCREEN = "nguiWinScreen";
    public const string HUDSCREEN = "nguiHUD";
    public const string WINSCREENFTUE = "WinScreenFtue";
}
