using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>The state of one frame, for all render passes.</summary>
/// <param name="Turn">Transforms from the arena's space to the one that is drawn in.</param>
/// <param name="Dimmed">The share of light that is missing at the moment. Robots are not dimmed.</param>
readonly record struct Frame(View View, Matrix4x4 Turn, Arena Arena, LightKey Light, IReadOnlyList<Fighter> Fighters, FightEffects Effects, Surroundings Surroundings, Vector3 Dimmed = default)
{
    public float Time => Arena.Time;

    public Frame InArena() => this with { View = View.InArena(), Turn = Matrix4x4.Identity };

    public Vector3 Turned(Vector3 direction) => Vector3.TransformNormal(direction, Turn);
}
