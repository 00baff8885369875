namespace Clankdown.Game;

/// <summary>The menu's first page: the ways to play.</summary>
public sealed class LandingScreen : BaseScreen, IScreen
{
    /// <summary>There is no way back from here.</summary>
    public override void BackButtonPressed() { }

    [Press("settingbtn")]
    void OpenSettings()
    {
        PlayTap();
        m_MainMenuController?.ShowOptionScreen();
    }
}
