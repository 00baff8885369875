using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Destroys its node as soon as the effect on it is over.</summary>
public sealed class Fleeting : Component
{
    Particles? _particles;

    protected override void OnCreate() => _particles = Node.Get<Particles>();

    protected override void OnStep()
    {
        if (_particles is { Length: > 0 } particles && particles.Time >= particles.Length)
            Node.Destroy();
    }
}
