using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenPosition() : Tween<Vector3>(default)
{
    /// <summary>Whether both places are in world space instead of the parent's.</summary>
    public bool World { get; set; }

    protected override void Show(float factor)
    {
        Vector3 place = Vector3.Lerp(From, To, factor);
        if (World)
            Node.World = place;
        else
            Node.Position = place;
    }
}
