using System.Globalization;
using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Playtest;

/// <summary>
/// Checks what the window shows. Pixels differ between graphics cards, so a script only says how much of the window something fills, in per cent, and its mean colour if it matters:
/// <code>
/// expect seen Player_khan 12              a node: a robot, a text, a button
/// expect seen interface 15 504a48         the whole interface
/// expect seen scene 90 36274d             everything behind the interface
/// expect seen air 0.5 446890              what moves in the arena, such as rain or embers
/// expect not black                        the scene has no black holes
/// </code>
/// If a check fails, the message says what was seen instead.
/// </summary>
static class Onlooker
{
    const float Moment = 0.05f;             // seconds in which something has to move
    const float Hole = 0.5f;                // per cent of pixels that may be black: even the night sky is a little lighter

    public static Func<bool> ReadSight(Play play, ScriptLine line)
    {
        string what = line.Next("what");
        float share = line.Number("the per cent of the window");
        Vector3? color = line.IsEmpty ? null : Sight.ColorOf(line.Next("the colour"));
        return () =>
        {
            Sight seen = Look(play, what);
            play.LastSeen = $"{what} {seen}";
            return seen.IsLike(share, color);
        };
    }

    public static Func<bool> ReadBlack(Play play, ScriptLine line) => () =>
    {
        float black = Sight.Black(Take(play, WidgetsOf(play)));
        play.LastSeen = string.Create(CultureInfo.InvariantCulture, $"{black:0.0} % of the scene is black");
        return black > Hole;
    };

    static Sight Look(Play play, string what)
    {
        Component[] widgets = WidgetsOf(play);
        if (what == "interface")
            return Sight.Difference(Take(play), Take(play, widgets));
        if (what == "scene")
            return Sight.Difference(Take(play, widgets), null);
        if (what == "air")
        {
            Component[] others = [.. widgets, .. play.App.Top.All<Model>().Where(model => !model.Path.StartsWith("arenas/", StringComparison.Ordinal))];
            byte[] before = Take(play, others);
            play.Wait(Moment);
            return Sight.Difference(Take(play, others), before);
        }
        Node node = Questions.Node(what) ?? throw new Failure(Questions.Missing(what));
        return Sight.Difference(Take(play), Take(play, [.. node.All<Component>().Where(part => part is Model or Widget)]));
    }

    static Component[] WidgetsOf(Play play) => [.. play.App.Top.All<Widget>()];

    /// <summary>A screenshot without some components.</summary>
    static byte[] Take(Play play, params Component[] without)
    {
        Component[] hidden = [.. without.Where(part => part.Enabled)];
        foreach (Component part in hidden)
            part.Enabled = false;
        byte[]? picture = play.Picture();
        foreach (Component part in hidden)
            part.Enabled = true;
        return picture ?? throw new Failure("this needs a window: add \"--window 480x270\"");
    }
}
