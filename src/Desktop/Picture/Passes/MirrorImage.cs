using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>Planar reflection: the scene upside down, for a reflecting floor.</summary>
sealed class MirrorImage(Gpu gpu, GpuProgram blur, PixelFormat format) : IDisposable
{
    const float Spread = 1.2f;                          // pixels between the samples of a blur

    Target? _picture, _blurred;

    public uint Color => _picture?.Color ?? 0;

    public void Begin(int size)
    {
        if (_picture?.Width != size)
        {
            Dispose();
            (_picture, _blurred) = (new Target(size, size, format, depth: true), new Target(size, size, format, depth: false));
        }
        _picture.Begin();
    }

    public void Blur()
    {
        Rlgl.DisableDepthTest();
        blur.Use();
        blur.Set("bright", 0f);
        blur.Set("texel", _picture!.Texel * Spread);
        Copy(_picture, _blurred!);
        Copy(_blurred!, _picture);
        Rlgl.EnableDepthTest();
    }

    /// <summary>The reflected view matrix, for a level surface. An oblique near plane cuts off everything below the surface, which would appear above it.</summary>
    /// <param name="cut">The distance from the surface to the near plane.</param>
    public static Matrix4x4 See(Matrix4x4 viewProj, float surface, float cut)
    {
        Matrix4x4 see = Matrix4x4.CreateScale(1, -1, 1, new(0, surface, 0)) * viewProj;
        Vector4 plane = new(0, 1, 0, -surface - cut);
        if (!Matrix4x4.Invert(see, out Matrix4x4 back))
            return see;

        // Scales the plane so that the farthest corner of the view keeps its depth: otherwise distant things would be cut off.
        Vector4 seen = Vector4.Transform(plane, Matrix4x4.Transpose(back));
        float depth = Vector4.Dot(plane, Vector4.Transform(new Vector4(MathF.Sign(seen.X), MathF.Sign(seen.Y), 1, 1), back));
        if (depth <= 0)
            return see;

        plane *= 2 / depth;
        (see.M13, see.M23, see.M33, see.M43) = (plane.X - see.M14, plane.Y - see.M24, plane.Z - see.M34, plane.W - see.M44);
        return see;
    }

    public void Dispose()
    {
        _picture?.Dispose();
        _blurred?.Dispose();
        (_picture, _blurred) = (null, null);
    }

    void Copy(Target from, Target to)
    {
        to.Begin(clear: false);
        blur.Texture("source", 1, from.Color);
        gpu.DrawScreen();
    }
}
