namespace Clankdown.Game;

/// <summary>The lesson that is shown in the first fight.</summary>
public sealed partial class FtueIngame
{
    public int previousIndex = -1;
    public int currentIndex = -1;

    public void UpdateLightCombo() => previousIndex = currentIndex;
    public void UpdateHeavyCombo() => previousIndex = currentIndex;

    public void Show() { }
    public void Hide() { }
    public void ShowCompletedFtueTaskDialog() { }
    public void CloseDialogWithoutCallback() { }
    public void HideAllAnimTransform() { }
    public void CloseSp2BtnAnim(int number) { }
    public void CloseSp3BtnAnim(int number) { }
}
