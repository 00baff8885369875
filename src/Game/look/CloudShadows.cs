using System.Numerics;

namespace Clankdown.Game;

/// <summary>The shadows of clouds: tells all materials where the sun is and how far the shadows reach.</summary>
public sealed class CloudShadows : Component
{
    const float Angle = 60, Near = 1, Far = 1000;
    const string Row = "ShadowProjMatrix";

    /// <summary>Leads from the place to the sky that a projector sees, if there is one: for columns, as surfaces read it.</summary>
    public static Matrix4x4? Shadow
    {
        get
        {
            Dictionary<string, Vector4> told = Material.Global.Values;
            if (!told.TryGetValue(Row + 0, out Vector4 first))
                return null;

            (Vector4 second, Vector4 third, Vector4 last) = (told[Row + 1], told[Row + 2], told[Row + 3]);
            return new(first.X, first.Y, first.Z, first.W, second.X, second.Y, second.Z, second.W,
                third.X, third.Y, third.Z, third.W, last.X, last.Y, last.Z, last.W);
        }
    }

    protected override void OnStart()
    {
        Matrix4x4.Invert(Node.Matrix, out Matrix4x4 view);
        Matrix4x4 shadow = Matrix4x4.CreatePerspectiveFieldOfView(float.DegreesToRadians(Angle), 1, Near, Far) * Matrix4x4.Transpose(view);     // for columns, as surfaces read it
        for (int row = 0; row < 4; row++)
            Material.Global.Values[Row + row] = new(shadow[row, 0], shadow[row, 1], shadow[row, 2], shadow[row, 3]);
    }

    protected override void OnDestroy()
    {
        for (int row = 0; row < 4; row++)
            Material.Global.Values.Remove(Row + row);
    }
}
