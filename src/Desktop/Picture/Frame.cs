using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>What one frame shows, for all render passes.</summary>
public readonly record struct Frame(View View, Arena Arena, LightKey Light, IReadOnlyList<Fighter> Fighters, FightEffects Effects)
{
    public Surroundings Surroundings { get; init; } = new();

    public Grading Grading { get; init; } = new();

    /// <summary>The lights of particle effects.</summary>
    internal IReadOnlyList<PointLight> Flashes { get; init; } = Effects.Lights;

    internal float Time => Arena.Time;

    /// <summary>Transforms from the arena's space to the one that is drawn in.</summary>
    internal Matrix4x4 Turn => View.Turn;

    internal Frame InArena() => this with { View = View.InArena() };

    internal Vector3 Turned(Vector3 direction) => Vector3.TransformNormal(direction, Turn);
}
