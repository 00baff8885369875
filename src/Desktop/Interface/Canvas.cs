using System.Numerics;
using Clankdown.Desktop.Picture;
using Raylib_cs;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Draws the interface over the scene. Whatever does not move is cached in a transparent texture, the glass, so that a single glowing button
/// does not mean drawing the whole page in each frame.
/// </summary>
sealed class Canvas : IDisposable
{
    readonly QuadBatcher _strokes = new();
    readonly Movers _movers = new();
    readonly Buffers _buffers = new();
    Target? _glass;

    /// <param name="size">Of the window, in pixels.</param>
    /// <param name="isWhole">Whether nothing is missing in this frame.</param>
    public void Draw(DrawList quads, Vector2 size, bool isWhole)
    {
        _movers.Follow(quads, new(default, size), isWhole);
        _buffers.Begin();
        if (_movers.AreKnown && _movers.Standing > size.X * size.Y)      // otherwise copying the glass costs more than it saves
        {
            if (_glass == null || _movers.AreNew || (_glass.Width, _glass.Height) != (size.X, size.Y))
                _glass = DrawGlass(quads, size);
            Show(_glass);
            _strokes.Draw(quads.Runs, _movers.Has);
        }
        else
        {
            _strokes.Draw(quads.Runs);
        }
        _buffers.End();
    }

    public void Dispose()
    {
        _glass?.Dispose();
        _buffers.Dispose();
    }

    Target DrawGlass(DrawList quads, Vector2 size)
    {
        _glass?.Dispose();
        _glass = null;                      // creating the new one may fail
        Target glass = new((int)size.X, (int)size.Y, PixelFormat.UncompressedR8G8B8A8, depth: false);
        Sampling.Nearest(glass.Color);      // it is copied pixel by pixel, and bilinear filtering is slow in software rendering
        Rlgl.DrawRenderBatchActive();
        Rlgl.ClearColor(0, 0, 0, 0);
        glass.Begin();
        Rlgl.ClearColor(0, 0, 0, byte.MaxValue);
        _strokes.Draw(quads.Runs, quad => !_movers.Has(quad));
        Rlgl.DrawRenderBatchActive();
        CardState.BackToScreen(glass.Width, glass.Height);
        return glass;
    }

    static void Show(Target glass)
    {
        Texture2D texture = new() { Id = glass.Color, Width = glass.Width, Height = glass.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        Raylib.DrawTextureRec(texture, new(0, 0, glass.Width, -glass.Height), Vector2.Zero, Color.White);     // OpenGL stores it upside down
        Raylib.EndBlendMode();
    }
}
