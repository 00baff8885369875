using Raylib_cs;

namespace Clankdown.Desktop;

/// <summary>The picture that has just been drawn and is not shown yet, as PNG.</summary>
static unsafe class ScreenPicture
{
    public static byte[] Take()
    {
        Rlgl.DrawRenderBatchActive();
        Image image = Raylib.LoadImageFromScreen();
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
