namespace Clankdown.Game;

/// <summary>Both teams before a fight.</summary>
public sealed class PreFightScreen : LaterScreen
{
    /// <summary>Appears after a completed ladder, with the beaten team.</summary>
    public void ShowScreenAnimation() => m_MainMenuController?.PushScreen(MenuScreenNames.PREFIGHT_SCREEN, updateList: false);

    /// <summary>Turns the teams to their support cards and back.</summary>
    public void OpponentSupportCardButtonPressed() { }
}
