using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Desktop.Picture;

/// <summary>The state of one picture, for all passes. "Turn" transforms from the arena's space to the one that is drawn in.</summary>
/// <param name="Dimmed">The share of its light that what is drawn now lacks for a moment. None for robots, and for pictures that are kept.</param>
readonly record struct Frame(View View, Matrix4x4 Turn, Arena Arena, LightKey Light, IReadOnlyList<Fighter> Fighters, FightEffects Effects, Surroundings Surroundings, Vector3 Dimmed = default)
{
    public float Time => Arena.Time;

    public Frame InArena() => this with { View = View.InArena(), Turn = Matrix4x4.Identity };

    public Vector3 Turned(Vector3 direction) => Vector3.TransformNormal(direction, Turn);
}
