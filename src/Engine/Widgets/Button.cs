namespace Clankdown.Engine;

/// <summary>A button, pressed by a tap or a key. It is grey while disabled.</summary>
public sealed class Button : Component
{
    /// <summary>Which one of several buttons with the same handler this is.</summary>
    public int Index { get; set; }

    public Action<Node>? Pressed { get; set; }

    /// <summary>Whether pressing it spends something or agrees to something. Accidental quick presses are ignored, and the keyboard focus only starts on it if it is the page's next step.</summary>
    public bool Binds { get; set; }

    /// <summary>Whether it is the page's next step, where the keyboard focus starts. If no button is, the largest primary one counts.</summary>
    public bool IsNext { get; set; }

    /// <summary>Whether a finger is holding it down.</summary>
    public bool IsHeld { get; internal set; }
}
