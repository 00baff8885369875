namespace Clankdown.Game;

/// <summary>A message that waits to slide in.</summary>
public sealed class notificationData(string txt, float downDur = 1, float stayDur = 1, bool bHighPriority = false, Action? lead = null)
{
    /// <summary>A text key, which follows the player's language, or a text.</summary>
    public string msg = txt;

    readonly string _language = Texts.Language;

    /// <summary>Seconds that it takes to slide down, and again to slide up.</summary>
    public float down_duration = downDur;

    /// <summary>Seconds that it stays down.</summary>
    public float stay_duration = stayDur;

    /// <summary>Whether the message may jump the queue.</summary>
    public bool bIsHighPriority = bHighPriority;

    /// <summary>What pressing it does, if anything.</summary>
    public Action? Lead { get; } = lead;

    /// <summary>The player has not chosen another language since.</summary>
    public bool IsUnderstood => Texts.Has(msg) || _language == Texts.Language;
}
