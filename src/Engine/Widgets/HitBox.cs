using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Where a widget can be touched. Size 0 or off: not at all.</summary>
public sealed class HitBox : Component
{
    public Vector2 Center { get; set; }

    public Vector2 Size { get; set; }

    internal static Node? Under(App app, Vector2 at)
    {
        (Node? best, int depth) = (null, int.MinValue);
        foreach (HitBox box in app.Top.All<HitBox>())
        {
            Vector3 place = box.Node.World;
            Vector2 off = Vector2.Abs(at - new Vector2(place.X, place.Y) - box.Center);
            int own = box.Node.Above<Panel>()?.Depth ?? 0;
            if (box.Enabled && off.X < box.Size.X / 2 && off.Y < box.Size.Y / 2 && own >= depth)
                (best, depth) = (box.Node, own);
        }
        return best;
    }
}
