using System.Numerics;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Mouse and keyboard input of the window (no gamepads). The game decides what a key does; only full screen is handled here.</summary>
sealed class Controls
{
    const KeyboardKey FullScreen = KeyboardKey.F11;       // also Alt+Enter

    internal static readonly (KeyboardKey From, Key To)[] Keys =
    [
        .. Enum.GetValues<Key>().Where(key => Enum.IsDefined(typeof(KeyboardKey), key.ToString()))
            .Select(key => (Enum.Parse<KeyboardKey>(key.ToString()), key)),
        .. Enumerable.Range(0, 10).Select(digit => (KeyboardKey.Zero + digit, Key.Digit0 + digit)),
        .. Enumerable.Range(0, 10).Select(digit => (KeyboardKey.Kp0 + digit, Key.Digit0 + digit)),
        (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.A, Key.Q),       // keys are known by their place: a French keyboard has its Q there
        (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftAlt, Key.Alt), (KeyboardKey.RightAlt, Key.Alt),
    ];

    static readonly (int Width, int Height) LeastSize = (640, 360);

    const double RestSeconds = 0.05;    // without movement: then the pointer rests

    readonly MouseButtons _mouse;
    readonly HashSet<KeyboardKey> _tapped = [];
    readonly List<Key> _held = [], _struck = [];
    bool _left, _right, _isNew;         // buttons that are down; whether the left one was pressed since the last Read
    Vector2 _place, _from;              // where the pointer is, and where the left button was pressed
    double _moved;                      // when the pointer last moved
    bool _rests;
    float _wheel;

    /// <summary>The controls of the window that is open.</summary>
    public Controls()
    {
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(LeastSize.Width, LeastSize.Height);
        _mouse = new(LeastSize);
    }

    /// <summary>Whether clicks that are shorter than a frame get lost.</summary>
    public bool MissesClicks => _mouse.IsLost;

    /// <summary>Whether the player wants to toggle full screen.</summary>
    public bool ChangesScreen { get; private set; }

    /// <summary>Whether the player has closed the window.</summary>
    public bool EndsGame { get; private set; }

    /// <summary>Collects input events. Called more often than <see cref="Read"/>, so that short ones are not lost.</summary>
    public void Listen()
    {
        while (Raylib.GetKeyPressed() is not 0 and var key)
            _tapped.Add((KeyboardKey)key);
        (bool isRight, bool isNewRight) = _mouse.Look(MouseButton.Right);
        _right |= isRight || isNewRight;
        FollowLeft();
        _wheel += Raylib.GetMouseWheelMove();
        EndsGame |= Raylib.WindowShouldClose();
    }

    /// <summary>The input since the last call.</summary>
    public Hands Read(Vector2 window)
    {
        _held.Clear();
        _struck.Clear();
        foreach ((KeyboardKey from, Key to) in Keys)
        {
            bool isStruck = _tapped.Contains(from);
            if (isStruck)
                _struck.Add(to);
            if (isStruck || Raylib.IsKeyDown(from))
                _held.Add(to);
        }
        bool isWithAlt = _held.Contains(Key.Alt) && _held.Remove(Key.Enter);
        ChangesScreen = _tapped.Contains(FullScreen) || isWithAlt && _tapped.Contains(KeyboardKey.Enter);

        Hands hands = new(FromMiddle(Raylib.GetMousePosition()), _left, _right, _held, _wheel, _isNew, FromMiddle(_from), _struck);
        _tapped.Clear();
        _right = _isNew = false;
        _wheel = 0;
        return hands;

        Vector2 FromMiddle(Vector2 mouse) => new(mouse.X - window.X / 2, window.Y / 2 - mouse.Y);
    }

    void FollowLeft()
    {
        Vector2 place = Raylib.GetMousePosition();
        (_left, bool isNew) = _mouse.Look(MouseButton.Left);
        if (isNew)
        {
            _isNew = true;
            _from = PressedAt(place) ?? (_rests ? _place : place);
        }
        double now = Raylib.GetTime();
        if (place != _place)
            (_place, _moved) = (place, now);
        _rests = now - _moved >= RestSeconds;
    }

    /// <summary>
    /// Where the button was pressed, even if the pointer has moved on since: Raylib measures each drag from there. Null if it no longer knows,
    /// as the pointer has moved on without the button.
    /// </summary>
    static Vector2? PressedAt(Vector2 pointer)
    {
        Vector2 start = pointer - Raylib.GetGestureDragVector() * new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        return start.Length() >= 1 ? start : null;
    }
}
