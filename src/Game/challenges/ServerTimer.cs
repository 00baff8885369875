namespace Clankdown.Game;

/// <summary>The live services' clock for exhibitions and challenges.</summary>
public sealed partial class ServerTimer : Component
{
    /// <summary>The last question was not answered.</summary>
    public bool bError;

    public static ServerTimer Instance => One<ServerTimer>(nameof(ServerTimer), survives: true);

    public static void Init() => _ = Instance;

    public void GetCurrentTimerDetails() { }
}
