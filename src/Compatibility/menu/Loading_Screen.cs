namespace Clankdown.Compatibility;

/// <summary>A panel that covers the menu while something loads.</summary>
public sealed class Loading_Screen : BaseScreen, IScreen
{
    public string GetBackScreenName() => MenuScreenNames.NONE;
    public override void BackButtonPressed() { }
}
