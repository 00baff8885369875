using System.Numerics;

namespace Clankdown.Engine;

/// <summary>What the finger or the keys have hold of among the widgets. Input tells it, each step, what they do.</summary>
sealed class Grip(App app)
{
    const float WheelWay = 110;                            // units that a notch scrolls

    readonly Focus _focus = new(app);
    readonly Carrier _carrier = new(app);
    Node? _held;
    Vector2 _at;
    double _since;
    DragItem? _carried;
    ScrollView? _scrolled;
    bool _pulls;

    /// <summary>What the pointer stands on.</summary>
    public Node? Hot { get; private set; }

    /// <summary>What the keys have chosen.</summary>
    public Node? Chosen => _carrier.At ?? _focus.At;

    public void TurnPage(string page, bool isBack) => _focus.TurnPage(page, isBack);

    /// <summary>The pointer stands here without touching; null when there is none to be seen.</summary>
    public void Hover(Vector2? at)
    {
        if (at is not { } point)
            return;
        bool isUsed = point != _at || app.Input.Wheel != 0;
        if (isUsed)
            _focus.Hide();
        if (isUsed || Hot is { } hot && !(hot.Active && hot.Get<HitBox>()?.Holds(point) == true))        // the list may have moved it away
            Hot = _focus.At == null ? Touchables.At(app.Top, point) : null;
        _at = point;
        if (app.Input.Wheel != 0 && ListAt(Hot, point) is { } list)
            list.Scroll(new Vector2(app.Input.Wheel * WheelWay * (list.Vertical ? 0 : 1), -app.Input.Wheel * WheelWay * (list.Vertical ? 1 : 0)));
    }

    /// <summary>The first finger comes down. Answers what it began on, or null.</summary>
    public Node? Take(Vector2 at)
    {
        _carrier.Cancel();
        _focus.Hide();
        _held = Hot = Touchables.At(app.Top, at);
        (_at, _since, _pulls) = (at, app.Real.Now, false);
        if (_held?.Get<Button>() is { } button)
            button.IsHeld = true;
        if (_held?.Get<Slider>() is { Active: true } slider)
            slider.Draw(at);
        return _held;
    }

    /// <summary>The only finger moves, or holds still, after it has left the room of a tap.</summary>
    public void Pull(Vector2 start, Vector2 at, Vector2 delta)
    {
        if (!_pulls)
            Begin(start, at);
        else if (_carried is { Alive: true })
            _carried.Carry(at, Touchables.At(app.Top, at, except: _carried.Node));
        else if (_scrolled is { Alive: true } && !LiftOut(_scrolled, at))
            _scrolled.Drag(delta);
        if (_held is { Alive: true } && _held.Get<Slider>() is { Active: true } slider)
            slider.Draw(at);
        _at = at;
    }

    /// <summary>The finger goes up: as a tap, else at the end of a drag, or because a second one came.</summary>
    public void Release(bool tap)
    {
        Node? held = _held;
        LetGo();
        if (_carried is { Alive: true } carried)
            carried.Drop(Touchables.At(app.Top, _at, except: carried.Node));
        if (_scrolled is { Alive: true })
            _scrolled.LetGo();
        (_carried, _scrolled) = (null, null);
        if (tap && held is { Active: true })
            Press(held);
    }

    /// <summary>
    /// When the input moves the focus: arrows choose a control and Enter taps it, or takes it up if it can be carried; Space always taps.
    /// </summary>
    public void Keys(Input input)
    {
        if (!input.MovesFocus)
        {
            _carrier.Cancel();
            _focus.Hide();
            return;
        }
        Vector2 way = new(Arrow(Key.Right) - Arrow(Key.Left), Arrow(Key.Up) - Arrow(Key.Down));
        if (way.X != 0)
            way.Y = 0;
        if (_carrier.IsBusy)
        {
            if (_carrier.Step(input, way) is { } put)
                _focus.Go(put);
            return;
        }
        _focus.Step();
        if (way != default)
            _focus.Move(way);
        bool enter = input.Pressed(Key.Enter);
        if ((enter || input.Pressed(Key.Space)) && _focus.Take() is { } node && !(enter && _carrier.Take(node)))
            Press(node);

        int Arrow(Key key) => input.Pressed(key) ? 1 : 0;
    }

    /// <summary>The finger begins to pull: a thing out of its place, a list, or nothing.</summary>
    void Begin(Vector2 start, Vector2 at)
    {
        _pulls = true;
        Node? held = _held;
        if (held?.Get<Slider>() is { Active: true })
            return;
        bool rested = app.Real.Since(_since) >= DragItem.HoldSeconds;
        DragItem? item = held?.Above<DragItem>();
        item?.Hold(start);
        if (item is { Active: true } && item.Takes(at - start, rested))
            _carried = item.Lifted();
        else
            _scrolled = ListAt(held, start);
        _scrolled?.Take();
        LetGo();
        _held = held;
    }

    /// <summary>The list that is moved from here: by what it holds, or from between its items.</summary>
    ScrollView? ListAt(Node? touched, Vector2 point) => touched != null
        ? touched.Above<ScrollView>()
        : app.Top.All<ScrollView>().Where(list => list.Node.Get<Panel>()?.Shown is { } window && Flat.Holds(window, point)).MaxBy(list => list.Node.Get<Panel>()!.Depth);

    /// <summary>What is drawn aslant scrolls its list first; once the finger leaves the list, the thing comes along.</summary>
    bool LiftOut(ScrollView list, Vector2 at)
    {
        if (list.Node.Get<Panel>()?.Shown is not { } window || Flat.Holds(window, at) || _held?.Above<DragItem>() is not { Active: true, IsLoose: true } item)
            return false;
        list.LetGo();
        _scrolled = null;
        _carried = item.Lifted();
        return true;
    }

    void LetGo()
    {
        if (_held is { Alive: true } && _held.Get<Button>() is { } button)
            button.IsHeld = false;
        _held = null;
    }

    /// <summary>What it changes is saved as one: a game that ends in the middle of it has changed nothing.</summary>
    void Press(Node node)
    {
        using IDisposable one = Prefs.Together();
        if (node.Get<Button>() is { } button)
        {
            if (!button.Active)
                return;
            app.Try(() => button.Pressed?.Invoke(node));
            if (node.Alive)
                Handlers.Press(app, node);
        }
        if (node.Alive && node.Get<Toggle>() is { Active: true } toggle)
            app.Try(toggle.Tap);
    }
}
