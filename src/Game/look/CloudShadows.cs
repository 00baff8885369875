using System.Numerics;

namespace Clankdown.Game;

/// <summary>The shadows of clouds, which its node casts downwards like a projector.</summary>
public sealed class CloudShadows : Component
{
    const float Angle = 60, Near = 1, Far = 1000;

    /// <summary>The matrix from the arena to the shadow texture, for column vectors as shaders use them.</summary>
    public Matrix4x4 Shadow
    {
        get
        {
            Matrix4x4.Invert(Node.Matrix, out Matrix4x4 view);
            return Matrix4x4.CreatePerspectiveFieldOfView(float.DegreesToRadians(Angle), 1, Near, Far) * Matrix4x4.Transpose(view);
        }
    }
}
