using System.Numerics;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>Mouse and keyboard as the game knows them. What a key does in a fight is the game's own matter; here are only the window's keys.</summary>
sealed class Controls
{
    const KeyboardKey FullScreen = KeyboardKey.F11;       // also Alt+Enter

    static readonly (KeyboardKey From, Key To)[] Keys =
    [
        .. Enum.GetValues<Key>().Where(key => Enum.IsDefined(typeof(KeyboardKey), key.ToString())).Select(key => (Enum.Parse<KeyboardKey>(key.ToString()), key)),
        .. Enumerable.Range(0, 10).Select(digit => (KeyboardKey.Zero + digit, Key.Digit0 + digit)),
        .. Enumerable.Range(0, 10).Select(digit => (KeyboardKey.Kp0 + digit, Key.Digit0 + digit)),
        (KeyboardKey.KpEnter, Key.Enter),
        (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
        (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
        (KeyboardKey.LeftAlt, Key.Alt), (KeyboardKey.RightAlt, Key.Alt),
    ];

    readonly HashSet<KeyboardKey> _tapped = [];
    readonly List<Key> _held = [];

    /// <summary>The player asked to change between window and whole screen.</summary>
    public bool ChangesScreen { get; private set; }

    /// <summary>What the hands did since the last picture.</summary>
    public Hands Read(Vector2 window)
    {
        _tapped.Clear();
        while (Raylib.GetKeyPressed() is not 0 and var key)      // also those that were let go again since
            _tapped.Add((KeyboardKey)key);
        _held.Clear();
        foreach ((KeyboardKey from, Key to) in Keys)
            if (Raylib.IsKeyDown(from) || _tapped.Contains(from))
                _held.Add(to);

        bool changes = _held.Contains(Key.Alt) && _held.Remove(Key.Enter);
        ChangesScreen = _tapped.Contains(FullScreen) || changes && _tapped.Contains(KeyboardKey.Enter);

        Vector2 mouse = Raylib.GetMousePosition();
        return new(
            new Vector2(mouse.X - window.X / 2, window.Y / 2 - mouse.Y),
            Raylib.IsMouseButtonDown(MouseButton.Left),
            Raylib.IsMouseButtonDown(MouseButton.Right),
            _held,
            Raylib.GetMouseWheelMove(),
            Typed());
    }

    static string? Typed()
    {
        string? typed = null;
        while (Raylib.GetCharPressed() is not 0 and var sign)
            typed += char.ConvertFromUtf32(sign);
        return typed;
    }
}
