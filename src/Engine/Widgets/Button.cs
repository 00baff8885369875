namespace Clankdown.Engine;

/// <summary>Can be pressed by a tap or a key. While disabled it is grey.</summary>
public sealed class Button : Component
{
    /// <summary>Which one of several buttons with the same handler this is.</summary>
    public int Index { get; set; }

    public Action<Node>? Pressed { get; set; }

    /// <summary>Whether pressing it spends something or agrees to something: no quick press and no key reaches it unless the player has chosen it.</summary>
    public bool Binds { get; set; }

    /// <summary>The page's next step: keys begin there. Without any it is the largest of those that look primary.</summary>
    public bool IsNext { get; set; }

    /// <summary>Whether a finger is holding it down.</summary>
    public bool IsHeld { get; internal set; }
}
