using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>A weapon trail: where the edge of the weapon was in the last moments.</summary>
public sealed class BladeTrail
{
    /// <summary>How long a piece of the trail can be seen.</summary>
    public const float Seconds = 0.16f;

    /// <summary>The edge at one moment.</summary>
    public record struct Piece(Vector3 From, Vector3 To, float Age);

    readonly List<Piece> _pieces = [];

    /// <summary>Newest first.</summary>
    public IReadOnlyList<Piece> Pieces => _pieces;

    internal void Step(float dt)
    {
        foreach (ref Piece piece in CollectionsMarshal.AsSpan(_pieces))
            piece.Age += dt;
        _pieces.RemoveAll(static piece => piece.Age > Seconds);
    }

    internal void Add(Blade blade, Matrix4x4 bone, float age) =>
        _pieces.Insert(0, new(Vector3.Transform(blade.From, bone), Vector3.Transform(blade.To, bone), age));
}
