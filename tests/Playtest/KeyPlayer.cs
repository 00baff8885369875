using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>A player without a mouse, who moves the keyboard focus to a control with the arrow keys.</summary>
sealed class KeyPlayer(Play play)
{
    const int MostArrows = 24;
    const float LookSeconds = 0.1f;

    public static Node? Chosen => App.Current.Input.Chosen;

    /// <summary>Moves the focus to a control, given by its own name or by that of a node above it.</summary>
    public void Choose(string path)
    {
        if (!play.Until(() => Target(path) != null, 10))
            throw new Failure($"there is no such control; the focus is on {Chosen?.ToString() ?? "nothing"}");

        List<string> way = [];
        HashSet<(Node?, Key)> tried = [];
        while (Target(path) is { } target)
        {
            if (Chosen == target && play.Until(() => play.App.Input.CanPress(target), 1))
                return;
            Key[] untried = [.. Arrows(target).Where(key => !tried.Contains((Chosen, key)))];
            if (way.Count == MostArrows || untried.Length == 0)
                break;
            Key arrow = untried[0];
            tried.Add((Chosen, arrow));
            Press(arrow);
            way.Add($"{arrow} {Chosen?.ToString() ?? "nothing"}");
        }
        throw new Failure($"the arrow keys do not lead there:\n        {string.Join("\n        ", way)}");
    }

    public void Press(Key key)
    {
        play.Step(new(Keys: [key]));
        play.Step();
        play.Wait(LookSeconds);
    }

    /// <summary>The control of this name, or the first one below it.</summary>
    static Node? Target(string path) => Questions.Node(path) is { } node
        ? node.All<HitBox>().Select(box => box.Node).FirstOrDefault(HitTest.IsControl)
        : null;

    /// <summary>All arrow keys, the most promising first: those that lead towards the target come before the others.</summary>
    static IEnumerable<Key> Arrows(Node target)
    {
        Vector2 way = Chosen == null ? Vector2.UnitY : Middle(target) - Middle(Chosen);
        Key across = way.X < 0 ? Key.Left : Key.Right, along = way.Y < 0 ? Key.Down : Key.Up;
        bool isWide = MathF.Abs(way.X) > MathF.Abs(way.Y);
        return isWide ? [across, along, Opposite(along), Opposite(across)] : [along, across, Opposite(across), Opposite(along)];
    }

    static Key Opposite(Key key) => key switch
    {
        Key.Left => Key.Right,
        Key.Right => Key.Left,
        Key.Up => Key.Down,
        _ => Key.Up,
    };

    static Vector2 Middle(Node node) => node.Get<HitBox>()?.Middle ?? default;
}
