using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>A cache of skins and drawings, drawn for this window's size.</summary>
sealed class SkinCache(Atlas atlas, SkinBook skins, DrawingBook drawings, Theme theme)
{
    const int Middle = 8;                                  // pixels between the edges, which are stretched

    /// <summary>A drawn skin, and how many pixels of its sides are not stretched.</summary>
    public readonly record struct Drawn(Patch Patch, int EdgeX, int EdgeY);

    readonly Dictionary<(string, int, int, float), Patch> _skins = [];
    readonly Dictionary<(string, int, int), Patch> _drawings = [];

    public void Clear()
    {
        _skins.Clear();
        _drawings.Clear();
    }

    /// <summary>The skin for a box.</summary>
    /// <param name="width">In pixels.</param>
    /// <param name="raster">Pixels per unit.</param>
    public Drawn Skin(string name, int width, int height, float raster)
    {
        Skin skin = skins.Get(name);
        int edgeX = Edge(skin.EdgeX, width), edgeY = Edge(skin.EdgeY, height);
        int w = edgeX > 0 ? edgeX * 2 + Middle : width, h = edgeY > 0 ? edgeY * 2 + Middle : height;
        if (!_skins.TryGetValue((name, w, h, raster), out Patch? patch))
            _skins[(name, w, h, raster)] = patch = Draw(skin, w, h, raster, isStretched: edgeX + edgeY > 0);
        return new(patch, edgeX, edgeY);

        int Edge(float units, int side)
        {
            int edge = (int)MathF.Ceiling(units * raster);
            return side > edge * 2 + Middle ? edge : 0;
        }
    }

    /// <summary>A drawing at a size in pixels, white where it takes the widget's colour.</summary>
    public Patch Drawing(string name, int width, int height)
    {
        if (!_drawings.TryGetValue((name, width, height), out Patch? patch))
            _drawings[(name, width, height)] = patch = Draw(name, width, height);
        return patch;
    }

    // Separate methods, as a look-up would otherwise allocate memory for the lambda.

    Patch Draw(Skin skin, int width, int height, float raster, bool isStretched)
    {
        float part = MathF.Min(1, skin.Most / (float)Math.Max(width, height)), bleed = MathF.Ceiling(skin.Bleed * raster);
        Patch patch = atlas.Add((int)(width * part), (int)(height * part), (int)MathF.Ceiling(bleed * part), canvas =>
        {
            canvas.Scale(raster * part);
            using SkinPen pen = new(canvas, new SKRect(0, 0, width / raster, height / raster), theme, drawings, skin.Names) { IsGrained = !isStretched };
            pen.Draw(skin.Steps);
        });
        return patch with { Bleed = (int)bleed };
    }

    Patch Draw(string name, int width, int height) =>
        atlas.Add(width, height, 0, canvas => drawings.Draw(canvas, name, new SKRect(0, 0, width, height), SKColors.White));
}
