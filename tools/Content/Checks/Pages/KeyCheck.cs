using System.Numerics;

namespace Clankdown.Tools;

/// <summary>Checks that the arrow keys reach every control of the open page.</summary>
static class KeyCheck
{
    const int StepsToScroll = 20;

    static readonly Vector2[] Ways = [Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];

    public static IEnumerable<string> Find(App app)
    {
        KeyTargets targets = new(app);
        if (targets.Start() is not { } start)
            return [];                                     // nothing there, or one large button that wants to be pressed first

        List<Node> reached = [start];
        for (int i = 0; i < reached.Count; i++)
        {
            Show(app, reached[i]);
            foreach (Vector2 way in Ways)
                if (targets.Next(reached[i], way) is { } next && !reached.Contains(next))
                    reached.Add(next);
        }
        return targets.Reachable().Except(reached).Select(node => $"{ShownText.Path(node)}: the arrow keys do not get there");
    }

    /// <summary>Lists follow the keys.</summary>
    static void Show(App app, Node node)
    {
        if (node.Above<ScrollView>() is not { } list)
            return;

        list.Reveal(node);
        Vector3 before;
        int step = 0;
        do
        {
            before = list.Node.Position;
            app.Step(default);
        }
        while (list.Node.Position != before && ++step < StepsToScroll);
    }
}
