namespace Clankdown.Game;

/// <summary>The lesson that is shown in the first fight.</summary>
public sealed partial class FtueIngame
{
    public int previousIndex = -1;
    public int currentIndex = -1;

    public void UpdateLightCombo() => previousIndex = currentIndex;
    public void UpdateHeavyCombo() => previousIndex = currentIndex;
}
