using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Which controls of the open page the keys can reach, and in which order.</summary>
/// <param name="arePlaces">Look for places where a carried thing can be put down, instead of controls.</param>
sealed class KeyTargets(App app, bool arePlaces = false)
{
    const float PageHeight = 700, TopBar = 60;
    const string Primary = "primary";       // the sprite of primary buttons

    public bool ArePlaces => arePlaces;

    /// <summary>All that a tap could reach: neither covered nor scrolled out of sight.</summary>
    public Node[] Reachable() => [.. app.Top.All<HitBox>().Select(box => box.Node).Where(node => Has(node) && IsSeen(node))];

    /// <summary>Where the first arrow leads. A page that is one large button has to be pressed first.</summary>
    public Node? Start()
    {
        if (PageStart() is { } start)
            return start;

        return MiddleControl() == null ? Reachable().FirstOrDefault(node => !Binds(node)) : null;
    }

    /// <summary>The button that covers the whole page, if there is one.</summary>
    public Node? Cover() => MiddleControl() is { } page && !Has(page) && !Binds(page) ? page : null;

    /// <summary>The control in the middle of the screen.</summary>
    Node? MiddleControl() => HitTest.At(app.Top, default) is { } node && HitTest.IsControl(node) ? node : null;

    /// <summary>The page's next step, else its first control; null when only the top bar has any.</summary>
    public Node? PageStart()
    {
        if (NextStep() is { } next)
            return next;

        Node[] all = [.. Reachable().Where(node => !IsInTopBar(node) && !Binds(node))];
        return all.Where(node => !all.Any(card => IsOn(node, card))).MinBy(node => Middle(node).X - Middle(node).Y * 2);

        static bool IsOn(Node node, Node card) => Surface(card) > Surface(node) && Bounds(card).Holds(Bounds(node));
    }

    /// <summary>The button that the page marks as its next step, even if it is not in sight yet, else its largest primary button.</summary>
    public Node? NextStep()
    {
        Node[] all = [.. app.Top.All<Button>().Select(button => button.Node).Where(node => LeadsOn(node) && Has(node))];
        return all.FirstOrDefault(node => IsMarked(node) && !IsCovered(node))
            ?? all.Where(node => !IsInTopBar(node) && !Binds(node) && IsSeen(node)).MaxBy(Surface);
    }

    /// <summary>Where an arrow key leads from here; it prefers controls of the same list.</summary>
    public Node? Next(Node from, Vector2 way)
    {
        Node? sameList = from.Above<ScrollView>() is { } list ? Nearest(list.Node, _ => true) : null;
        return sameList ?? Nearest(app.Top, IsSeen);

        // isSeen is the slowest check, so it comes last
        Node? Nearest(Node whole, Func<Node, bool> isSeen) => whole.All<HitBox>().Select(box => box.Node)
            .Where(node => node != from && Has(node))
            .Select(node => (Node: node, Cost: SpatialNavigation.Cost(Bounds(from), Bounds(node), way)))
            .Where(found => found.Cost < float.MaxValue)
            .OrderBy(found => found.Cost)
            .FirstOrDefault(found => isSeen(found.Node)).Node;
    }

    /// <summary>The nearest control to a point of the screen, if it is near enough. Never one that binds the player.</summary>
    public Node? Nearest(Vector2 place, float within)
    {
        Node? found = Reachable().MinBy(node => Vector2.Distance(Middle(node), place));
        return found != null && Vector2.Distance(Middle(found), place) < within && !Binds(found) ? found : null;
    }

    public static Vector2 Middle(Node node) => node.Get<HitBox>()?.Middle ?? default;

    /// <summary>Whether a button is the page's next step, or has the look of a primary button.</summary>
    public static bool LeadsOn(Node node) => IsMarked(node) || SpriteTable.Current.Find(node.Get<Sprite>()?.Name ?? "") == Primary;

    public static bool Binds(Node node) => node.Get<Button>() is { Binds: true };

    /// <summary>Whether something else would take a tap there. A control that has only scrolled out of sight is not covered.</summary>
    public bool IsCovered(Node node)
    {
        Node home = node;
        Vector2 at = Middle(node);
        if (node.Above<ScrollView>()?.Node is { } list && list.Get<Panel>()?.Shown is { } window)
        {
            home = list;
            at = Vector2.Clamp(at, window.Low, window.High);
        }
        return HitTest.At(app.Top, at)?.IsIn(home) != true;
    }

    /// <summary>Whether keys can reach it, unless something covers it.</summary>
    public bool Has(Node node)
    {
        if (!node.Active || node.Get<HitBox>() is not { Active: true, Size: { X: > 0, Y: > 0 and < PageHeight } } || IsFolded(node))
            return false;

        return arePlaces ? node.Get<DropArea>() is { Active: true } : HitTest.IsControl(node);
    }

    static bool IsMarked(Node node) => node.Get<Button>() is { IsNext: true };

    static bool IsInTopBar(Node node) => Middle(node).Y >= Screen.Height / 2 - TopBar;

    bool IsSeen(Node node) => HitTest.At(app.Top, Middle(node))?.IsIn(node) == true;

    /// <summary>The hidden face of a card that is being turned has no width.</summary>
    static bool IsFolded(Node node)
    {
        Vector2 size = Bounds(node).Size;
        return size.X < 1 || size.Y < 1;
    }

    static Area Bounds(Node node) => node.Own<HitBox>().Shown;

    static float Surface(Node node) => node.Get<HitBox>() is { } box ? box.Size.X * box.Size.Y : 0;
}
