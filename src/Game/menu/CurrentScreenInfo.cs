namespace Clankdown.Game;

/// <summary>From where a screen was opened.</summary>
public sealed class CurrentScreenInfo
{
    public string m_PreviousScreen = "";
    public int index;
}
