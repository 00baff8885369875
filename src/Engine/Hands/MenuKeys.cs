using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Keyboard navigation in menus: arrows move the focus; Enter presses a control, or picks it up if it can be carried; Space always presses.</summary>
sealed class MenuKeys(App app, Keyboard keyboard, Intent intent)
{
    readonly Focus _focus = new(app, new(app));
    readonly Carrier _carrier = new(app);

    /// <summary>The control that has the focus.</summary>
    public Node? Chosen => _carrier.At ?? _focus.At;

    public bool HasFocus => _focus.At != null;

    public void TurnPage(string page, bool isBack) => _focus.TurnPage(page, isBack);

    /// <summary>The player has changed to the mouse.</summary>
    public void Hide() => _focus.Hide();

    /// <summary>Puts back what is being carried, too.</summary>
    public void GiveUp()
    {
        _carrier.Cancel();
        _focus.Hide();
    }

    /// <summary>Returns the control that was pressed in this step.</summary>
    public Node? Step()
    {
        if (!intent.IsMenu)
        {
            GiveUp();
            return null;
        }
        Vector2 way = new(Arrow(Key.Right) - Arrow(Key.Left), Arrow(Key.Up) - Arrow(Key.Down));
        if (way.X != 0)
            way.Y = 0;
        if (way != default)
            intent.Move();
        if (_carrier.IsBusy)
        {
            if (_carrier.Step(keyboard, way) is { } put)
                _focus.Go(put);
            return null;
        }
        _focus.Step();
        if (way != default)
        {
            Node? cover = _focus.Move(way);
            if (cover != null && intent.IsFor(cover))
                return cover;
        }

        bool enter = keyboard.Pressed(Key.Enter);
        if (!enter && !keyboard.Pressed(Key.Space))
            return null;

        Node? node = _focus.Take();
        if (node == null || !intent.IsFor(node))
            return null;

        bool isPickedUp = enter && _carrier.Take(node);
        return isPickedUp ? null : node;

        int Arrow(Key key) => keyboard.Pressed(key) ? 1 : 0;
    }
}
