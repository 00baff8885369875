using System.Numerics;
using Clankdown.Art;
using Clankdown.Desktop.Picture;
using Raylib_cs;
using Mesh = Clankdown.Art.Mesh;

namespace Clankdown.Tools;

/// <summary>Small pictures side by side, from the fight's camera and on a plain background, which shows the silhouettes.</summary>
sealed unsafe class ContactSheet(Gpu gpu, int columns, bool black)
{
    const int Width = 360, Height = 300, Smooth = 2;    // size of a picture in pixels; supersampling
    static readonly Vector4 Plain = default, Black = new(0.08f, 0.08f, 0.1f, 1);      // a colour, and its share
    static readonly Color Ink = new(30, 32, 38, 255), FloorLine = new(120, 124, 132, 255), Border = new(150, 154, 162, 255);

    Vector4 Tint(SheetCell.Actor actor)
    {
        if (actor.IsRival)
            return new(0.62f, 0.65f, 0.70f, black ? 1 : 0.72f);
        return black ? Black : Plain;
    }

    /// <param name="cells">Null: an empty place.</param>
    public void Save(IReadOnlyList<SheetCell?> cells, string file)
    {
        int rows = (cells.Count + columns - 1) / columns, width = columns * Width, height = rows * Height;
        using var target = new Target(width * Smooth, height * Smooth, PixelFormat.UncompressedR8G8B8A8, depth: true);
        GpuProgram program = gpu.Program("solid.vs", "strip.fs");
        Rlgl.ClearColor(214, 217, 222, 255);
        Rlgl.DisableColorBlend();
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        target.Begin();
        program.Use();
        for (int i = 0; i < cells.Count; i++)
        {
            if (cells[i] is not { } cell)
                continue;
            Rlgl.Viewport(i % columns * Width * Smooth, (rows - 1 - i / columns) * Height * Smooth, Width * Smooth, Height * Smooth);
            program.Set("viewProj", ViewAt(cell.Middle).ViewProj);
            foreach (SheetCell.Actor actor in cell.Actors)
            {
                program.Set("tint", Tint(actor));
                Gpu.Mirror(actor.IsMirrored);
                gpu.Draw(program, [actor.Mesh], actor.Bones);
            }
        }
        Gpu.Mirror(false);
        Image image = Reduce(target, width, height);
        for (int i = 0; i < cells.Count; i++)
            Write(ref image, cells[i]?.Text, i % columns * Width, i / columns * Height);
        PictureWindow.Save(image, file);
    }

    static View ViewAt(float x)
    {
        Viewpoint fight = Viewpoint.Fight;
        Viewpoint moved = fight with { Eye = fight.Eye with { X = x }, Target = fight.Target with { X = x } };
        return moved.View(Width / (float)Height);
    }

    static void Write(ref Image image, string? text, int x, int y)
    {
        Vector4 floor = Vector4.Transform(new Vector4(0, 0, 0, 1), ViewAt(0).ViewProj);
        Raylib.ImageDrawRectangle(ref image, x, y + (int)((0.5f - floor.Y / floor.W / 2) * Height), Width, 1, FloorLine);
        Raylib.ImageDrawRectangle(ref image, x, y, 1, Height, Border);
        if (text != null)
            Raylib.ImageDrawText(ref image, text, x + 8, y + 8, 20, Ink);
    }

    static Image Reduce(Target target, int width, int height)
    {
        byte* pixels = (byte*)Rlgl.ReadTexturePixels(target.Color, width * Smooth, height * Smooth, PixelFormat.UncompressedR8G8B8A8);
        Image image = Raylib.GenImageColor(width, height, Color.White);
        byte* to = (byte*)image.Data;
        int row = width * Smooth * 4;
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                for (int c = 0; c < 3; c++)
                {
                    byte* from = pixels + (height - 1 - y) * Smooth * row + x * Smooth * 4 + c;
                    int mean = (from[0] + from[4] + from[row] + from[row + 4]) / 4;
                    to[(y * width + x) * 4 + c] = (byte)(mean & ~7 | mean >> 5);        // fewer shades make smaller files
                }
        Raylib.MemFree(pixels);
        return image;
    }
}

/// <summary>One picture of a contact sheet: the robots at one moment.</summary>
/// <param name="Middle">The camera's position along the ring.</param>
record SheetCell(string Text, float Middle, IReadOnlyList<SheetCell.Actor> Actors)
{
    public record Actor(Mesh Mesh, Vector4[] Bones, bool IsMirrored, bool IsRival);
}
