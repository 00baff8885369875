namespace Clankdown.Compatibility;

/// <summary>Base of plain panels that only appear and vanish.</summary>
public abstract class PopupMessageScreen : BaseScreen
{
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        RememberPlace(index, subIndex);
        base.ShowScreen(obj, index, subIndex);
    }

    public string GetBackScreenName() => MenuScreenNames.NONE;
    public override void BackButtonPressed() { }
}
