using System.Numerics;

namespace Clankdown.Engine;

public sealed class TweenPosition : Tween
{
    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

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
