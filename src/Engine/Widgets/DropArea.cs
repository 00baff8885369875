namespace Clankdown.Engine;

/// <summary>Accepts what is dropped here. A child node named "aimed" is shown while something is held over it.</summary>
public class DropArea : Component
{
    const string Light = "aimed";

    /// <summary>The node that becomes the parent of dropped things; null: this one.</summary>
    public Node? Target { get; set; }

    internal void Aim(bool isAimed) => Node.Search(Light)?.On = isAimed;
}
