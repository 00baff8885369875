namespace Clankdown.Game;

/// <summary>Leads the fight's screens.</summary>
public sealed partial class InGameController : Component
{
    const float MarkSeconds = 1;

    /// <summary>That of the node "ingame_menu"; none outside a fight.</summary>
    public static InGameController? InScene => Node.Named("ingame_menu")?.Get<InGameController>();

    /// <summary>When the fall has been shown, the winner celebrates.</summary>
    public void ShowLastOppKO() => After(MarkSeconds, () => TagTeamController.Instance_TagteamController?.GetCurrentPlayer().m_acRobot.PlayWinAnimation());

    public void ShowLastPlayerKO() => After(MarkSeconds, () => TagTeamController.Instance_TagteamController?.GetCurrentOpponent().m_acRobot.PlayWinAnimation());

    public void ShowWinScreen() { }

    /// <summary>Shows a screen in place of the present one.</summary>
    public void ShowScreen(string name)
    {
        foreach (Node screen in Node.Children)
            if (screen.Name != name && screen.Get<IScreen>() is { } other)
                other.HideScreen();
        Node.Find(name)?.Get<IScreen>()?.ShowScreen(null, 0, 0);
    }

    public void PauseHUDTimer() { }
    public void ResumeHUDTimer() { }
    public void MatchTimeUp() { }

    public static bool IsValidForPause() =>
        GameStateMachine.State is not (GameState.Init or GameState.GamePaused or GameState.GameOver or GameState.GameWon or GameState.GameLose);

    public void HideScreen(string name)
    {
        if (Node.Named(name) is { } screen)
            screen.On = false;
    }
}
