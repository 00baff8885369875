using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>The picture that has just been drawn and is not shown yet, as PNG.</summary>
static unsafe class ScreenPicture
{
    /// <param name="width">In pixels. The library would take the picture larger than the window on a desktop that enlarges its texts.</param>
    public static byte[] Take(int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        Image image = new() { Data = Rlgl.ReadScreenPixels(width, height), Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
        int size = 0;
        byte[] bytes;
        fixed (byte* type = ".png\0"u8)
        {
            sbyte* png = (sbyte*)Raylib.ExportImageToMemory(image, (sbyte*)type, &size);
            bytes = new ReadOnlySpan<byte>(png, size).ToArray();
            Raylib.MemFree(png);
        }
        Raylib.UnloadImage(image);
        return bytes;
    }
}
