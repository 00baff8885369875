using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Slides its node away from the place that its layout gives it, and back.</summary>
public sealed class Slide() : Tween<Vector2>(default)
{
    protected override void Show(float factor)
    {
        if (Node.Get<LayoutBox>() is { } place)
            place.MoveAway(Vector2.Lerp(From, To, factor));
        else
            Node.Position = new(Vector2.Lerp(From, To, factor), Node.Position.Z);
    }
}
