using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>An effect as a node. Its recipe is only drawn; the rules just know how long it lasts.</summary>
public static class EffectTemplate
{
    public static Action<Node> Read(ContentFolder folder, string path)
    {
        EffectBook.Entry entry = EffectBook.Of(folder).Find(path);
        return root =>
        {
            Particles particles = root.Add<Particles>();
            particles.Path = path;
            particles.Length = entry.Lasts;
            particles.Play();
            root.Add<Fleeting>();
        };
    }
}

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
