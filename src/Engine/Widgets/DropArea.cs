namespace Clankdown.Engine;

/// <summary>Takes what is dropped here. A node "aimed" below it is seen while something is held over it.</summary>
public class DropArea : Component
{
    const string Light = "aimed";

    /// <summary>Where the dropped thing is put; null: below this node.</summary>
    public Node? Target { get; set; }

    internal void Aim(bool isAimed) => Node.Find(Light)?.On = isAimed;
}
