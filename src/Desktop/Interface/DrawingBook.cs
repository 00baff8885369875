/*
 * Finds a picture or a vector drawing by name, tells its size and paints it into a box. The
 * constructor reads the drawings and the faces, and these tables are only read afterwards;
 * pictures are decoded when first asked for and then kept. SizeOf and Draw try the picture first,
 * but Load gives none for the name of a vector drawing, so the drawing wins. DrawingPen carries
 * out its steps.
 */
using System.Collections.Concurrent;
using Clankdown.Engine;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

/// <summary>All vector drawings and portraits, by name. Thread-safe.</summary>
sealed class DrawingBook
{
    /// <summary>Height of a portrait for a width of 1.</summary>
    public const float PortraitHeight = 1.1f;

    const int LargeFrom = 256;                            // pixels of height from which a portrait's large version is used

    readonly Theme _theme;
    readonly Dictionary<string, Drawing> _drawings = [];
    /// <summary>
    /// Threads that ask for the same name at once share one Lazy, so it is decoded once. A null is
    /// kept too: a missing file is not looked for again.
    /// </summary>
    readonly ConcurrentDictionary<string, Lazy<SKImage?>> _pictures = [];
    readonly ContentFolder _folder = ContentFolder.Shipped;
    readonly Dictionary<string, (float X, float Y, float Part)> _faces = [];

    public DrawingBook(Theme theme)
    {
        _theme = theme;
        foreach (string file in _folder.List("drawings"))
            if (!file.EndsWith("/skins"))
                Read(file + ".txt");
        // A face of height 0.4 gives a part of 0.54; one of 0.2 gives 0.27, which is raised to
        // 0.35.
        foreach (Row row in Content.Load<DataFile>("portraits/faces")?.Rows ?? [])
            if (row.Float("x", out float x) & row.Float("y", out float y) & row.Float("height", out float height))
                _faces[row["robot"]] = (x, y, Math.Clamp(height * 1.35f, 0.35f, 0.85f));
    }

    public bool IsPortrait(string name) => Picture(name) != null;

    public SKSize SizeOf(string name)
    {
        if (Picture(name) is { } picture)
            return new(picture.Width, picture.Height);
        // An unknown name throws here, while Draw paints nothing for it.
        Drawing drawing = _drawings[name];
        return new(drawing.Width, drawing.Height);
    }

    /// <summary>Where the eyes are, and the height of the part with the head, as shares of the picture.</summary>
    public (float X, float Y, float Part) FaceOf(string name) => _faces.GetValueOrDefault(name, (0.5f, 0.3f, 0.52f));

    /// <summary>Draws it centred in the box, keeping proportions.</summary>
    public void Draw(SKCanvas canvas, string name, SKRect box, SKColor ink)
    {
        SKImage? large = box.Height > LargeFrom ? Picture($"large-{name}-bust") : null;
        if ((large ?? Picture(name)) is { } picture)
        {
            Pictures.Draw(canvas, picture, box);
            return;
        }
        if (!_drawings.TryGetValue(name, out Drawing? drawing))
            return;

        // The smaller ratio fits both ways: 100 by 50 in a box of 200 by 200 is scaled by 2, with
        // 50 pixels left above and below.
        float scale = MathF.Min(box.Width / drawing.Width, box.Height / drawing.Height);
        canvas.Save();
        canvas.Translate(box.MidX - drawing.Width * scale / 2, box.MidY - drawing.Height * scale / 2);
        canvas.Scale(scale);
        // Steps that erase or tint act on this layer only; without it they would change what the
        // canvas already holds.
        canvas.SaveLayer(null);
        new DrawingPen(canvas, _theme, _drawings).Draw(drawing, ink, ink, drawing.Names);
        canvas.Restore();
        canvas.Restore();
    }

    SKImage? Picture(string name) => _pictures.GetOrAdd(name, _ => new(() => Load(name))).Value;

    SKImage? Load(string name)
    {
        if (_drawings.ContainsKey(name))
            return null;
        // "large-x-bust", as Draw asks for it, becomes "figures/x-bust".
        string path = name.StartsWith("large-") ? "figures/" + name[6..] : "portraits/" + name;
        return _folder.File(path, _ => true) is { } file ? SKImage.FromEncodedData(_folder.Read(file)) : null;
    }

    void Read(string file)
    {
        Drawing? open = null;
        _folder.ReadLines(file, line =>
        {
            // Steps go to the drawing opened last, so the order of lines counts. A repeated name
            // replaces the earlier drawing.
            if (line[0] == "draw")
                _drawings[line[1]] = open = new(Numeral.Read(line[2]), Numeral.Read(line[3]), DrawingFile.Names(line.Options(from: 4)), []);
            else
                (open ?? throw new FormatException($"\"{line.Text}\" belongs to no drawing")).Steps.Add(line);
        }, remark: "//");
    }
}

/// <summary>A vector drawing from content/drawings: its size, the values of "$name", its steps.</summary>
sealed record Drawing(float Width, float Height, Dictionary<string, string> Names, List<TextLine> Steps);
