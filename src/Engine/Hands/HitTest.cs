using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Hit testing: finds what is under a point, topmost first: by panel, by widget, by tree.</summary>
public static class HitTest
{
    /// <summary>The topmost control at a point of the screen; null outside of the window.</summary>
    public static Node? At(Node top, Vector2 point, Node? except = null)
    {
        Vector2 corner = Screen.Size / 2 + Vector2.One;     // includes the last pixels at the edges
        if (!new Area(-corner, corner).Holds(point))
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
                if (own.Depth != 0)
                    panel = own.Depth;
                if (own.Shown is { } window && !window.Holds(point))
                    inside = false;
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

        /// <summary>Both in one loop, because the search visits every node on the screen.</summary>
        static (Panel? Panel, HitBox? Box) Parts(Node node)
        {
            Panel? panel = null;
            HitBox? box = null;
            foreach (Component component in node.Components)
            {
                panel ??= component as Panel;
                box ??= component as HitBox;
            }
            return (panel, box);
        }

        /// <summary>Whether the node is a list, which can also be dragged by the gaps between its items.</summary>
        static bool IsList(Node node) => node.Get<ScrollView>() != null && node.Get<Panel>()?.Window != null;
    }
}
