namespace Clankdown.Game;

/// <summary>What a navigator asks of any screen. <see cref="BaseScreen"/> answers all of it in the usual way; a screen overrides what it does otherwise.</summary>
public interface IScreen
{
    /// <summary>Appears and fills itself; what the payload means is the screen's own business.</summary>
    void ShowScreen(object? obj, int index, int subIndex);

    void HideScreen();

    /// <summary>Something else needs the room: a panel that lies over the screen closes.</summary>
    void HidePanel();

    /// <summary>The way back on the screen was pressed.</summary>
    void BackButtonPressed();

    /// <summary>Called when Escape was pressed, and nothing in front of the screen took it.</summary>
    void DeviceBackKeyPressed();
}
