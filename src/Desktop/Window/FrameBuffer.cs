using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>The frame that has just been drawn and is not shown yet.</summary>
static unsafe class FrameBuffer
{
    /// <param name="width">In pixels. Raylib's own screenshots are too large on a desktop with display scaling.</param>
    public static byte[] ToPng(int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        Image image = new()
        {
            Data = Rlgl.ReadScreenPixels(width, height),
            Width = width,
            Height = height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        };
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
