namespace Clankdown.Game;

/// <summary>The menu's first page: the ways to play.</summary>
public sealed class LandingScreen : BaseScreen, IScreen
{
    /// <summary>Behind the first page lies only the desktop.</summary>
    public override void DeviceBackKeyPressed() => MainMenuContoller.AskToQuit();

    [Press("settingbtn")]
    void OpenSettings()
    {
        PlayTap();
        m_MainMenuController?.ShowOptionScreen();
    }
}
