using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Drag and drop: a thing that can be taken out of its place and dropped elsewhere.</summary>
public class DragItem : Component
{
    const string Layer = "DragDropRoot";                   // the node that holds dragged things, above everything else

    DropArea? _aimed;
    int _place;
    Vector3 _rest, _grip;

    /// <summary>Leaves the original where it is and drags a copy.</summary>
    public bool Copies { get; set; }

    /// <summary>Whether it can be taken now.</summary>
    public virtual bool IsLoose => true;

    /// <summary>Where it was taken from.</summary>
    protected Node Home { get; private set; } = null!;

    /// <summary>Called when the item has been taken out of its place.</summary>
    public virtual void OnDragDropStart() { }

    /// <summary>Called when the item was dropped over this node, or over nothing. It moves to the drop area there, or back to its old place.</summary>
    public virtual void OnDragDropRelease(Node? surface)
    {
        Vector3 last = Node.World;
        Node? target = surface?.Above<DropArea>() is { Active: true } area ? area.Target ?? area.Node : null;
        Node.MoveTo(target ?? Home);
        Node.Position = target == null ? _rest : default;
        if (target == null)
            TakePlace(Node);
        Node.Parent!.Get<Grid>()?.Reposition();
        if (target != null)
            Home.Get<Grid>()?.Reposition();
        DropAnimation.Begin(Node, last);
    }

    /// <summary>Moves it elsewhere, as if it had been dropped there.</summary>
    public virtual void UpdateParent(Node newParent)
    {
        Vector3 last = Node.World;
        Node.MoveTo(newParent);
        Node.Position = default;
        newParent.Get<Grid>()?.Reposition();
        DropAnimation.Begin(Node, last);
    }

    /// <summary>A finger has touched it here, and may only want to scroll.</summary>
    internal void Hold(Vector2 at) => _grip = Node.World - new Vector3(at, 0);

    /// <summary>Takes it, or a copy of it, out of its place. Returns the one that is dragged.</summary>
    internal DragItem Lifted()
    {
        DragItem item = Copies ? Node.Copy(Node.Parent!).Own<DragItem>() : this;
        item._grip = _grip;
        item.Leave();
        item.Tell(static c => ((DragItem)c).OnDragDropStart());
        return item;
    }

    /// <summary>Follows the finger over whatever lies there.</summary>
    internal void Carry(Vector2 at, Node? surface)
    {
        Node.World = _grip + new Vector3(at, 0);
        Aim(surface?.Above<DropArea>());
    }

    internal void Drop(Node? surface)
    {
        Aim(null);
        Tell(c => ((DragItem)c).OnDragDropRelease(surface));
    }

    void Aim(DropArea? area)
    {
        if (area == _aimed)
            return;

        if (_aimed is { Alive: true })
            _aimed.Aim(false);
        if (area is { Active: true })
            area.Aim(true);
        _aimed = area;
    }

    void Leave()
    {
        Node.Get<DropAnimation>()?.Remove();
        Home = Node.Parent!;
        _rest = Node.Position;
        _place = Home.Children.ToList().IndexOf(Node);
        if (Node.Named(Layer) is { } layer)
            Node.MoveTo(layer, keepWorld: true);
    }

    /// <summary>Puts a node that lies where this item was taken from at the item's old index there.</summary>
    protected void TakePlace(Node node)
    {
        foreach (Node later in Home.Children.Skip(_place).Where(child => child != node).ToArray())
            later.MoveTo(Home);
    }
}
