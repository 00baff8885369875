using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Hit testing: finds what is under a point, topmost first: by panel, by widget, by tree.</summary>
static class HitTest
{
    /// <summary>The topmost control at a point of the screen. What has slid out of the window cannot be reached.</summary>
    public static Node? At(Node top, Vector2 point, Node? except = null)
    {
        Vector2 corner = Screen.Size / 2 + Vector2.One;     // the last pixels at its edges belong to it
        if (!Flat.Holds((-corner, corner), point))
            return null;

        Search search = new(point, except);
        search.Look(top, 0, true);
        return search.Best;
    }

    /// <summary>Whether nothing covers the widget's middle and it has not slid out of sight.</summary>
    public static bool IsFree(Node top, HitBox box) => At(top, box.Middle) == box.Node;

    /// <summary>Whether the player can use it now.</summary>
    public static bool IsControl(Node node) =>
        node.Get<Slider>() is { Active: true } || node.Get<Toggle>() is { Active: true } || node.Get<Button>() is { Active: true };

    /// <summary>The area where a control can be seen. One that fills half of the screen is the page behind the others.</summary>
    public static void FindPlaces(Node node, Node? except, (Vector2 Low, Vector2 High) window, List<(Vector2 Low, Vector2 High)> found)
    {
        if (!node.On || node == except)
            return;

        if (node.Get<Panel>() is { } panel)
        {
            if (panel.Color.W <= 0)
                return;
            if (panel.Shown is var (low, high))
                window = (Vector2.Max(window.Low, low), Vector2.Min(window.High, high));
        }
        if (node.Get<HitBox>() is { Enabled: true, Size: { X: > 0, Y: > 0 }, Shown: var (left, right) } && IsControl(node)
            && (right.X - left.X) * (right.Y - left.Y) < Screen.Size.X * Screen.Size.Y / 2)
        {
            (left, right) = (Vector2.Max(window.Low, left), Vector2.Min(window.High, right));
            if (left.X < right.X && left.Y < right.Y)
                found.Add((left, right));
        }
        foreach (Node child in node.Children)
            FindPlaces(child, except, window, found);
    }

    struct Search(Vector2 point, Node? except)
    {
        (int Panel, int Widget) _depth = (int.MinValue, int.MinValue);

        public Node? Best { get; private set; }

        public void Look(Node node, int panel, bool inside)
        {
            if (!node.On || node == except)
                return;

            (Panel? own, HitBox? box) = Parts(node);
            if (own != null)
            {
                panel = own.Depth != 0 ? own.Depth : panel;
                inside &= own.Shown is not { } window || Flat.Holds(window, point);
                if (own.Color.W <= 0)
                    return;
            }
            if (inside && box != null && (box.Holds(point) || box.Enabled && IsList(node)))
            {
                (int, int) depth = (panel, node.Get<Widget>() is { } widget and not Panel ? widget.Depth : 0);
                if (depth.CompareTo(_depth) >= 0)
                    (Best, _depth) = (node, depth);
            }
            foreach (Node child in node.Children)
                Look(child, panel, inside);
        }

        /// <summary>Found in one go, since this visits everything on the screen.</summary>
        static (Panel? Panel, HitBox? Box) Parts(Node node)
        {
            (Panel? panel, HitBox? box) = (null, null);
            foreach (Component component in node.Components)
                (panel, box) = (panel ?? component as Panel, box ?? component as HitBox);
            return (panel, box);
        }

        /// <summary>Whether the node is a list, which can also be dragged by its gaps. Its window stays where it is, however far its node has scrolled.</summary>
        static bool IsList(Node node) => node.Get<ScrollView>() != null && node.Get<Panel>()?.Window != null;
    }
}
