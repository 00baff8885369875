namespace Clankdown.Game;

/// <summary>What each day brings.</summary>
public sealed class DailyRewardScreen : LaterScreen
{
    /// <summary>Without a reward to show it leads on, unless the player has asked for it.</summary>
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        if (Globals.bIsDailyRewardButtonClickMM)
            base.ShowScreen(obj, index, subIndex);
        else
            m_MainMenuController?.PushScreen(MenuScreenNames.LANDING_SCREEN);
    }
}
