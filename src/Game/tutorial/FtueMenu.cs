namespace Clankdown.Game;

/// <summary>Wren's hints over the menu.</summary>
public sealed partial class FtueMenu : Component
{
    public void HideMenuFtue() { }
}
