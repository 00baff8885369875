namespace Clankdown.Game;

/// <summary>What a navigator needs from any screen. <see cref="BaseScreen"/> implements all of it; a screen overrides what it does differently.</summary>
public interface IScreen
{
    Around Around { get; }

    /// <summary>Shows and fills the screen; the meaning of the payload is up to the screen.</summary>
    void ShowScreen(object? obj);

    void HideScreen();

    /// <summary>Closes a panel that lies over the screen, because something else needs the room.</summary>
    void HidePanel();

    /// <summary>The screen's back button was pressed.</summary>
    void BackButtonPressed();

    /// <summary>Called when Escape was pressed, and nothing in front of the screen handled it.</summary>
    void DeviceBackKeyPressed();
}
