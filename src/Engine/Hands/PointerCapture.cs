using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the finger is holding: a button, a list, or a thing to drag. Input reports each move of the finger to it.</summary>
sealed class PointerCapture(App app, MenuKeys keys, Intent intent)
{
    const float WheelWay = 110;                            // units that a notch scrolls
    const float Aside = 20;                                // a press this far from the last one is for another control

    Node? _held;
    Vector2 _at, _pressedAt;
    DragItem? _carried;
    ScrollView? _scrolled;
    bool _isDragging;
    bool _isMeant;                                         // for the control that is held, see Intent

    /// <summary>Called before and after each press, see <see cref="Input"/>.</summary>
    public Action<Node>? Pressing { get; set; }
    public Action<Node>? Tapped { get; set; }

    /// <summary>The control under the pointer.</summary>
    public Node? Hot { get; private set; }

    /// <summary>The finger came down on a button that cannot be dragged anywhere.</summary>
    public bool HoldsButton => _held is { Active: true }
        && _held.Get<Button>() != null && _held.Get<Slider>() == null
        && _held.Above<DragItem>() == null && _held.Above<ScrollView>() == null;

    /// <summary>The pointer hovers here without touching; null when there is none.</summary>
    public void Hover(Vector2? at, float wheel)
    {
        if (at is not { } point)
            return;

        bool isUsed = point != _at || wheel != 0;
        if (isUsed)
            keys.Hide();
        if (isUsed || Hot != null)                          // without a move, too: the control may have scrolled away or been covered
            Hot = keys.HasFocus ? null : HitTest.At(app.Top, point);
        _at = point;
        if (wheel != 0 && ListAt(Hot, point) is { } list)
            list.Scroll(new Vector2(1, -1) * wheel * WheelWay);
    }

    /// <summary>The finger comes down. Returns what it touches, or null.</summary>
    public Node? Take(Vector2 at)
    {
        keys.GiveUp();
        _held = Hot = HitTest.At(app.Top, at);
        if (Vector2.Distance(at, _pressedAt) > Aside)
            intent.Move();
        _at = _pressedAt = at;
        _isDragging = false;
        _isMeant = _held != null && intent.IsFor(_held);
        if (_isMeant && _held!.Get<Button>() is { } button)
            button.IsHeld = true;
        if (_isMeant && _held!.Get<Slider>() is { Active: true } slider)
            slider.Draw(at);
        return _held;
    }

    /// <summary>The finger moves or holds still after it has gone too far for a tap.</summary>
    public void Pull(Vector2 start, Vector2 at, Vector2 delta)
    {
        if (!_isDragging)
            Begin(start, at);
        else if (_carried is { Alive: true })
            _carried.Carry(at, HitTest.At(app.Top, at, except: _carried.Node));
        else if (_scrolled is { Alive: true } && !LiftOut(_scrolled, at))
            _scrolled.Drag(delta);
        if (_isMeant && _held is { Alive: true } && _held.Get<Slider>() is { Active: true } slider)
            slider.Draw(at);
        _at = at;
    }

    /// <summary>The finger goes up: a tap, or the end of a drag.</summary>
    public void Release(bool tap)
    {
        Node? held = _held;
        ReleaseButton();
        _held = null;
        if (_carried is { Alive: true } carried)
            carried.Drop(HitTest.At(app.Top, _at, except: carried.Node));
        if (_scrolled is { Alive: true })
            _scrolled.LetGo();
        (_carried, _scrolled) = (null, null);
        if (tap && _isMeant && held is { Active: true })
            Press(held);
    }

    /// <summary>The finger begins to drag: a thing, a list, or nothing. A thing leaves a list upwards, so that other movements scroll the list.</summary>
    void Begin(Vector2 start, Vector2 at)
    {
        _isDragging = true;
        if (_held?.Get<Slider>() is { Active: true })
            return;

        Vector2 way = Vector2.Abs(at - start);
        ScrollView? list = ListAt(_held, start);
        DragItem? item = _held?.Above<DragItem>();
        item?.Hold(start);
        if (item is { Active: true, IsLoose: true } && (list == null || way.Y > way.X))
            _carried = item.Lifted();
        else
            _scrolled = list;
        _scrolled?.Take();
        ReleaseButton();
    }

    /// <summary>The list that scrolls when the drag starts here: on an item or between two.</summary>
    ScrollView? ListAt(Node? touched, Vector2 point)
    {
        ScrollView? found = touched != null
            ? touched.Above<ScrollView>()
            : app.Top.All<ScrollView>().Where(IsAtPoint).MaxBy(list => list.Node.Own<Panel>().Depth);
        return found is { Active: true } ? found : null;        // a disabled list would not spring back

        bool IsAtPoint(ScrollView list) => list.Node.Get<Panel>()?.Shown is { } window && window.Holds(point);
    }

    /// <summary>A diagonal drag scrolls the list first. Once the finger leaves the list, the thing comes along and the list returns.</summary>
    bool LiftOut(ScrollView list, Vector2 at)
    {
        if (list.Node.Get<Panel>()?.Shown is not { } window || window.Holds(at))
            return false;
        if (_held?.Above<DragItem>() is not { Active: true, IsLoose: true } item)
            return false;

        list.GoBack();
        _scrolled = null;
        _carried = item.Lifted();
        return true;
    }

    void ReleaseButton()
    {
        if (_held is { Alive: true } && _held.Get<Button>() is { } button)
            button.IsHeld = false;
    }

    /// <summary>What a tap does, by finger or key.</summary>
    public void Press(Node node)
    {
        if (node.Get<Button>() is { } button)
        {
            if (!button.Active)
                return;
            App.Try(() => Pressing?.Invoke(node), node);
            App.Try(() => button.Pressed?.Invoke(node), node);
            if (node.Alive)
                Handlers.Press(node);
        }
        if (node.Alive && node.Get<Toggle>() is { Active: true } toggle)
            App.Try(toggle.Tap, node);
        App.Try(() => Tapped?.Invoke(node), node);
    }
}
