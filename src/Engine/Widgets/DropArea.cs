namespace Clankdown.Engine;

/// <summary>Takes what is dropped here.</summary>
public sealed class DropArea : Component
{
    /// <summary>Where the dropped thing is put; null: below this node.</summary>
    public Node? Target { get; set; }
}
