namespace Clankdown.Game;

/// <content>Lessons in the ring.</content>
public sealed partial class FtueController
{
    /// <summary>The player may try.</summary>
    public bool IsReadyToAct;

    /// <summary>The lesson stands there and waits for the player.</summary>
    public bool bInGameStateReady;

    public FtueIngame m_FtueIngame = new();

    /// <summary>A fight begins.</summary>
    public void SetInGameController(InGameController? controller) { }

    /// <summary>A lesson is done.</summary>
    public void ProcessIngameNextState(float seconds) { }

    public void ProcessCheckPoint() { }
}
