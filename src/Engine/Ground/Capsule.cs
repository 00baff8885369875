namespace Clankdown.Engine;

/// <summary>An upright collider, such as a fighter's pushbox, that <see cref="Space.Stops"/> finds; with a radius of 0 it has no effect.</summary>
public sealed class Capsule : Component
{
    public float Radius { get; set; }

    protected internal override void OnCreate() => App.State<List<Capsule>>().Add(this);

    protected internal override void OnDestroy() => App.State<List<Capsule>>().Remove(this);
}
