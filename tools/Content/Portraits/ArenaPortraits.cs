using System.Numerics;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>Pictures of empty arenas for the cards of ladders.</summary>
static class ArenaPortraits
{
    const int Width = 340, Height = 374;            // of a card in pixels, without the text at its bottom
    const int Corner = 22;                          // the size of the corner that is cut off

    public static unsafe void Renew(IEnumerable<string> arenas)
    {
        using PictureStage stage = new(isWon: true) { IsWithoutRobots = true, View = new(new Vector3(0, 2.2f, 9), new Vector3(0, 2.15f, 0), 41) };
        foreach (string arena in arenas)
        {
            stage.Enter(arena);
            Image picture = stage.Capture(0.5f);
            float width = picture.Height * Width / (float)Height;
            Raylib.ImageCrop(ref picture, new Rectangle((picture.Width - width) / 2, 0, width, picture.Height));
            Raylib.ImageResize(ref picture, Width, Height);
            Raylib.ImageFormat(ref picture, PixelFormat.UncompressedR8G8B8A8);
            byte[] pixels = new Span<byte>(picture.Data, Width * Height * 4).ToArray();
            for (int y = 0; y < Corner; y++)
                for (int x = 0; x < Corner - y; x++)
                    pixels[(y * Width + x) * 4 + 3] = 0;
            SmallPng.Save(Path.Combine(Cast.Folder.Place, $"portraits/{arena}.png"), pixels, Width, Height);
            Raylib.UnloadImage(picture);
        }
    }
}
