namespace Clankdown.Game;

/// <summary>One message that waits to slide down.</summary>
public sealed class notificationData(string txt, float downDur = 1, float stayDur = 1, bool bHighPriority = false, Action? lead = null)
{
    public string msg = txt;

    /// <summary>Seconds that it takes to slide down, and again to slide up.</summary>
    public float down_duration = downDur;

    /// <summary>Seconds that it stays down.</summary>
    public float stay_duration = stayDur;

    /// <summary>Whether the message may jump the queue when it begins to move.</summary>
    public bool bIsHighPriority = bHighPriority;

    /// <summary>Where a press on it leads, if anywhere.</summary>
    public Action? Lead { get; } = lead;
}
