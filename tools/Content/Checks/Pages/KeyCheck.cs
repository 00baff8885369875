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
            return [];                                     // there are no controls, or only one that fills the page

        List<Node> reached = [start];
        for (int i = 0; i < reached.Count; i++)
        {
            Show(app, reached[i]);
            foreach (Vector2 way in Ways)
                if (targets.Next(reached[i], way) is { } next && !reached.Contains(next))
                    reached.Add(next);
        }
        return targets.Reachable().Except(reached).Select(node => $"{ShownText.Path(node)}: the arrow keys do not reach it");
    }

    /// <summary>Scrolls to a control, as the game does when the keys choose it.</summary>
    static void Show(App app, Node node)
    {
        if (node.Above<ScrollView>() is not { } list)
            return;

        list.Reveal(node);
        for (int step = 0; step < StepsToScroll; step++)
        {
            Vector3 before = list.Node.Position;
            app.Step(default);
            if (list.Node.Position == before)
                return;
        }
    }
}
