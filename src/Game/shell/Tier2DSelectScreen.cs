namespace Clankdown.Game;

/// <summary>Lies over the cards of the works, and explains the inbox once.</summary>
public sealed partial class Tier2DSelectScreen : Component
{
    public void ShowScreen(object? obj, int index, int subIndex) => Node.On = true;

    public void HideScreen() => Node.On = false;
}
