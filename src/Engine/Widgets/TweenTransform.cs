using System.Numerics;

namespace Clankdown.Engine;

/// <summary>Moves its node from one node's place to another's.</summary>
public sealed class TweenTransform : Tween
{
    public Node? From { get; set; }

    public Node? To { get; set; }

    protected override void Show(float factor)
    {
        if (From != null && To != null)
            Node.World = Vector3.Lerp(From.World, To.World, factor);
    }
}
