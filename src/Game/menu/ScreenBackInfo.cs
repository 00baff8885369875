namespace Clankdown.Game;

/// <summary>One step on the way back through the menu.</summary>
public sealed class ScreenBackInfo(string currentScreen, object? payload, string previousScreen, bool hideCurrentScreen)
{
    public string m_CurrentScreen = currentScreen;
    public string m_PreviousScreen = previousScreen;
    public object? m_Object = payload;
    public bool m_HideCurrentScreen = hideCurrentScreen;
}
