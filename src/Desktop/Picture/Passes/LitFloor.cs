using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>The floor in low quality: its cached light map, with the fighters' shadows on it.</summary>
sealed class LitFloor(Gpu gpu, Shadows shadows, Func<string, string, GpuProgram> program) : IDisposable
{
    /// <summary>The part of the floor that the light map covers, in metres.</summary>
    public static readonly Vector2 Extent = new(28, 14);

    readonly GpuProgram _shade = program("screen.vs", "floorshade.fs");
    readonly Target _shadow = new(shadows.Size, shadows.Size, PixelFormat.UncompressedR8G8B8A8, depth: false);

    public GpuProgram Program { get; } = program("solid.vs", "litfloor.fs");

    /// <summary>An orthographic view from above.</summary>
    public static Matrix4x4 FromAbove { get; } = new(
        2 / Extent.X, 0, 0, 0,
        0, 0, 0, 0,
        0, -2 / Extent.Y, 0, 0,
        0, 0, 0, 1);

    public void DrawShadows(in Frame frame)
    {
        Rlgl.DisableDepthTest();
        _shadow.Begin(clear: false);
        _shade.Use();
        _shade.Texture("shadowMap", 3, shadows.Depth);
        _shade.Set("shadowTexel", 1f / shadows.Size);
        _shade.Set("floorDepth", FloorDepth(Shadows.KeyView(frame)));
        gpu.DrawScreen();
        Rlgl.EnableDepthTest();
    }

    public void Send(GpuProgram p)
    {
        p.Texture("light", 4, gpu.FloorLight.Color);
        p.Texture("shade", 5, _shadow.Color);
        p.Set("extent", Extent);
    }

    public void Dispose() => _shadow.Dispose();

    /// <summary>The floor's depth in a shadow map: in the lower left corner, and how much it grows to the right and upwards.</summary>
    static Vector3 FloorDepth(Matrix4x4 view)
    {
        Matrix4x4.Invert(view, out Matrix4x4 back);
        float corner = At(-1, -1);
        return new(corner, At(1, -1) - corner, At(-1, 1) - corner);

        float At(float x, float y)
        {
            float near = Vector3.Transform(new(x, y, -1), back).Y, far = Vector3.Transform(new(x, y, 1), back).Y;
            return near / (near - far);
        }
    }
}
