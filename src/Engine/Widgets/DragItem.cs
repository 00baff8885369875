namespace Clankdown.Engine;

public class DragItem : Component
{
    public Lift Lift { get; set; }
    public bool Copies { get; set; }
    public virtual void OnDragDropStart() { }
    public virtual void OnDragDropRelease(Node? surface) { }
}
