namespace Clankdown.Game;

/// <summary>A message that waits to slide in.</summary>
public sealed class notificationData(string txt, float downDur = 1, float stayDur = 1, bool bHighPriority = false)
{
    /// <summary>A text key, which follows the player's language, or a text.</summary>
    public string msg = txt;

    readonly string _language = Texts.Language;

    /// <summary>The seconds that it takes to slide in, and again to slide out.</summary>
    public float down_duration = downDur;

    /// <summary>The seconds for which it stays.</summary>
    public float stay_duration = stayDur;

    /// <summary>Whether the message is shown before others.</summary>
    public bool bIsHighPriority = bHighPriority;

    public string Icon { get; init; } = "star";

    /// <summary>What pressing it does, if anything.</summary>
    public Action? Lead { get; init; }

    /// <summary>Whether the message can be shown in the current language.</summary>
    public bool IsUnderstood => Texts.Has(msg) || _language == Texts.Language;
}
