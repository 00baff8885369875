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

    public void HideScreen(string name)
    {
        if (Node.Named(name) is { } screen)
            screen.On = false;
    }
}
