using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>Somebody who has no mouse: looks where the frame is, and presses the arrow that leads nearest to what they want.</summary>
sealed class KeyPlayer(Play play)
{
    const int MostArrows = 24;
    const float LookSeconds = 0.1f;

    public static Node? Chosen => App.Current.Input.Chosen;

    /// <summary>Leads the frame to a control, or to the only one on it.</summary>
    public void Choose(string path)
    {
        if (!play.Until(() => Target(path) != null, 10))
            throw new Failure($"there is no such control, only {Chosen}");

        List<string> way = [];
        HashSet<(Node?, Key)> tried = [];
        while (Target(path) is { } target)
        {
            if (Chosen == target && play.Until(() => play.App.Input.CanPress(target), 1))
                return;
            if (way.Count == MostArrows || Arrows(target).Cast<Key?>().FirstOrDefault(key => tried.Add((Chosen, key!.Value))) is not { } arrow)
                break;
            Press(arrow);
            way.Add($"{arrow} {Chosen?.ToString() ?? "nothing"}");
        }
        throw new Failure($"the arrows do not lead there:\n        {string.Join("\n        ", way)}");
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

    /// <summary>The arrows that bring the frame nearer, the one with the longer way first; then the others.</summary>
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
