using System.Numerics;

namespace Clankdown.Game;

/// <summary>A number that floats over a robot.</summary>
public sealed class Damage(eDamageType type, Vector4 gradientTop, Vector4 gradientBottom, float value)
{
    public eDamageType type = type;
    public Vector4 textColor = Vector4.One;
    public Vector4 gradientTop = gradientTop;
    public Vector4 gradientBottom = gradientBottom;
    public float value = Math.Abs(value);

    public Damage(float value, eDamageType type) : this(type, Globals.GetDamageGradientColorTop(type), Globals.GetDamageGradientColorBottom(type), value) { }
}
