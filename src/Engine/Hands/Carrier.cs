using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Drag and drop by keys: Enter picks a thing up, arrows move it from place to place, Enter puts it down, Escape returns it.</summary>
sealed class Carrier
{
    const float Glide = 0.3f;                              // share of the remaining distance that it moves in a step

    static readonly Vector2 Beside = new(12, 18);          // so that the place under it can be seen

    readonly KeyTargets _places;
    readonly Focus _focus;
    DragItem? _item;

    public Carrier(App app)
    {
        _places = new(app, arePlaces: true);
        _focus = new(app, _places);
    }

    public bool IsBusy => _item is { Alive: true };

    /// <summary>Where it would be put down.</summary>
    public Node? At => IsBusy ? _focus.At : null;

    /// <summary>Picks a thing up. False if it cannot be carried, or if there is no place for it.</summary>
    public bool Take(Node node)
    {
        if (node.Above<DragItem>() is not { Active: true, IsLoose: true } item)
            return false;

        DropArea? home = item.Node.Parent?.Above<DropArea>();
        Vector2 from = Flat(item.Node);
        Node? nearest = _places.Reachable().Where(place => place != home?.Node).MinBy(place => Vector2.Distance(Middle(place), from));
        if (nearest == null)
            return false;

        item.Hold(from);
        _item = item.Lifted();
        _focus.Go(nearest);
        return true;
    }

    /// <summary>Returns the thing if it was put down in this step.</summary>
    public Node? Step(Keyboard keyboard, Vector2 way)
    {
        _focus.Step();
        if (way != default)
            _focus.Move(way);
        if (keyboard.Pressed(Key.Enter) || keyboard.Pressed(Key.Space))
            return PutDown(_focus.At);

        if (keyboard.Released(Key.Escape))
        {
            keyboard.Forget(Key.Escape);
            return PutDown(null);
        }
        if (_focus.At is { } place)
            _item!.Carry(Vector2.Lerp(Flat(_item.Node), Middle(place) + Beside, Glide), place);
        return null;
    }

    public void Cancel()
    {
        if (IsBusy)
            PutDown(null);
    }

    Node? PutDown(Node? place)
    {
        Node node = _item!.Node;
        _item.Drop(place);
        _item = null;
        return node.Alive ? node : place;
    }

    static Vector2 Flat(Node node) => new(node.World.X, node.World.Y);

    static Vector2 Middle(Node place) => place.Own<HitBox>().Middle;
}
