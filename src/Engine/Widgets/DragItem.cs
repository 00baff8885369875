namespace Clankdown.Engine;

/// <summary>Can be taken out of its place and dropped elsewhere.</summary>
public class DragItem : Component
{
    public Lift Lift { get; set; }

    /// <summary>Leaves the thing where it is and drags a copy.</summary>
    public bool Copies { get; set; }

    public virtual void OnDragDropStart() { }

    public virtual void OnDragDropRelease(Node? surface) { }
}
