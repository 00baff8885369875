using Raylib_cs;
using SkiaSharp;

namespace Clankdown.Desktop.Interface;

static class Gpu
{
    /// <summary>Makes a texture of a bitmap with premultiplied colours.</summary>
    public static unsafe Texture2D Upload(SKBitmap map)
    {
        Image image = new()
        {
            Data = (void*)map.GetPixels(),
            Width = map.Width,
            Height = map.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
        Texture2D texture = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }
}
