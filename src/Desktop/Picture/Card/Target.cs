using System.Numerics;
using Raylib_cs;

namespace Clankdown.Desktop.Picture;

/// <summary>A render target (framebuffer) whose colour and depth buffer other passes can read.</summary>
sealed unsafe class Target : IDisposable
{
    public readonly int Width, Height;
    public readonly uint Color, Depth;                  // textures; 0 where there is none
    readonly uint _fbo;

    public Target(int width, int height, PixelFormat? color, bool depth)
    {
        (width, height) = (Math.Max(width, 1), Math.Max(height, 1));        // a fraction of a tiny window may be 0
        (Width, Height) = (width, height);
        _fbo = Rlgl.LoadFramebuffer();
        Rlgl.EnableFramebuffer(_fbo);
        if (color is { } format)
        {
            Color = Rlgl.LoadTexture(null, width, height, format, 1);
            Sampling.Smooth(Color, repeat: false);
            Rlgl.FramebufferAttach(_fbo, Color, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (depth)
        {
            Depth = Rlgl.LoadTextureDepth(width, height, false);
            Sampling.Nearest(Depth);
            Rlgl.FramebufferAttach(_fbo, Depth, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        }
        if (!Rlgl.FramebufferComplete(_fbo))
        {
            Dispose();
            throw new InvalidOperationException($"the graphics card cannot create a render target of {width} x {height}");
        }

        Rlgl.DisableFramebuffer();
    }

    public Vector2 Texel => new(1f / Width, 1f / Height);

    public void Begin(bool clear = true)
    {
        Rlgl.EnableFramebuffer(_fbo);
        Rlgl.Viewport(0, 0, Width, Height);
        if (clear)
            Rlgl.ClearScreenBuffers();
    }

    public void Dispose()
    {
        Rlgl.UnloadFramebuffer(_fbo);                   // also unloads the depth texture
        if (Color != 0)
            Rlgl.UnloadTexture(Color);
    }
}
