using System.Numerics;
using Clankdown.Desktop;
using Clankdown.Desktop.Interface;
using Raylib_cs;

namespace Clankdown.Tests;

/// <summary>An interface larger than any graphics card can draw, in a real window.</summary>
static class RefusedPicture
{
    public const string GoesOn = "The window goes on.";

    const int Tries = 10, PicturesAfterwards = 30;

    static readonly Vector2 Size = new(40000, 40000);

    public static void OutliveCanvas(string folder)
    {
        using DesktopHost host = new(640, 360, folder);
        using (Canvas canvas = new())
            Assert.Throws<InvalidOperationException>(() => Draw(canvas));
        for (int picture = 0; picture < PicturesAfterwards; picture++)
        {
            Raylib.BeginDrawing();
            Raylib.DrawRectangle(0, 0, 20, 20, Color.Red);
            Raylib.EndDrawing();
        }
        Console.WriteLine(GoesOn);
    }

    /// <summary>The same again and again: what stands still is cached in a picture of its own.</summary>
    static void Draw(Canvas canvas)
    {
        DrawList quads = new();
        Patch patch = new(new Painting(1, 1, _ => { }) { IsInPlace = true }, Texture: 1, 1, 1, 0, 0, 1, 1, Bleed: 0);
        for (int picture = 0; picture < Tries; picture++)
        {
            quads.Begin();
            for (int layer = 0; layer < 2; layer++)
                quads.Add(Matrix3x2.Identity, patch, new(0, 0, Size.X, Size.Y), new(0, 0, 1, 1), Vector4.One, Vector4.One);
            quads.End();
            canvas.Draw(quads, Size, isWhole: true);
            quads.Remember();
        }
    }
}
