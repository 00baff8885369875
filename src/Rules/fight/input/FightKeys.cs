namespace Clankdown.Rules;

/// <summary>The key bindings of the fight; players cannot remap them. The help page names them, too (help_text1 in content/texts), and the signs of quick-time events show them (quick_time_arrow.xml in content/screens/parts).</summary>
public static class FightKeys
{
    public const Key Light = Key.J, Heavy = Key.K, Guard = Key.L, Buff = Key.Digit4;

    public static IReadOnlyList<Key> Specials { get; } = [Key.Digit1, Key.Digit2, Key.Digit3];

    /// <summary>Tags the upper and the lower robot on the bench.</summary>
    public static IReadOnlyList<Key> Bench { get; } = [Key.Q, Key.E];

    /// <summary>The keys in place of buttons.</summary>
    public static Key[] Buttons { get; } = [.. Specials, .. Bench, Buff];

    /// <summary>All keys but the guard, which is held.</summary>
    public static Key[] Presses { get; } = [Light, Heavy, Key.Left, Key.Right, Key.Up, Key.Down, .. Buttons];

    /// <summary>What is printed on the key.</summary>
    public static string SignOf(Key key) => $"{key}"[^1..];
}
