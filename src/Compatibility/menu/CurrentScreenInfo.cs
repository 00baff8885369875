namespace Clankdown.Compatibility;

/// <summary>The place from which a screen was opened.</summary>
public sealed class CurrentScreenInfo
{
    public string m_PreviousScreen = "";
    public int index;
}
