namespace Clankdown.Game;

/// <summary>A foreman speaks, over any screen.</summary>
public sealed class TierTauntScreen : LaterScreen
{
    public bool bTauntActive { get; private set; }

    public void ShowTauntMsg(string title, string message) { }

    public void ShowBottomTauntMsg(string title, string message) { }

    public void CloseTaunt() => bTauntActive = false;
}
