using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Throws the shadows of clouds like a lamp: tells all surfaces where it stands and how wide it shines.</summary>
public sealed class CloudShadows : Component
{
    const float Angle = 60, Near = 1, Far = 1000;

    protected override void OnStart()
    {
        Matrix4x4.Invert(Node.Matrix, out Matrix4x4 view);
        Matrix4x4 shadow = Matrix4x4.CreatePerspectiveFieldOfView(float.DegreesToRadians(Angle), 1, Near, Far) * Matrix4x4.Transpose(view);     // for columns, as surfaces read it
        for (int row = 0; row < 4; row++)
            Material.Global.Values[$"ShadowProjMatrix{row}"] = new(shadow[row, 0], shadow[row, 1], shadow[row, 2], shadow[row, 3]);
    }
}
