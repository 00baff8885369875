using System.Numerics;

namespace Clankdown.Game;

/// <summary>The shadows of clouds: gives all materials the matrix by which they find their place in the shadow texture.</summary>
public sealed class CloudShadows : Component
{
    const float Angle = 60, Near = 1, Far = 1000;
    const string Row = "ShadowProjMatrix";

    /// <summary>The matrix from the arena to the shadow texture, for column vectors as shaders use them; null in arenas without cloud shadows.</summary>
    public static Matrix4x4? Shadow
    {
        get
        {
            Dictionary<string, Vector4> values = Material.Global.Values;
            if (!values.TryGetValue(Row + 0, out Vector4 first))
                return null;

            Vector4 second = values[Row + 1];
            Vector4 third = values[Row + 2];
            Vector4 last = values[Row + 3];
            return new(first.X, first.Y, first.Z, first.W, second.X, second.Y, second.Z, second.W,
                third.X, third.Y, third.Z, third.W, last.X, last.Y, last.Z, last.W);
        }
    }

    protected override void OnStart()
    {
        Matrix4x4.Invert(Node.Matrix, out Matrix4x4 view);
        Matrix4x4 lens = Matrix4x4.CreatePerspectiveFieldOfView(float.DegreesToRadians(Angle), 1, Near, Far);
        Matrix4x4 shadow = lens * Matrix4x4.Transpose(view);     // for column vectors
        for (int row = 0; row < 4; row++)
            Material.Global.Values[Row + row] = new(shadow[row, 0], shadow[row, 1], shadow[row, 2], shadow[row, 3]);
    }

    protected override void OnDestroy()
    {
        for (int row = 0; row < 4; row++)
            Material.Global.Values.Remove(Row + row);
    }
}
