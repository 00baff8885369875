using Clankdown.Desktop;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>A hidden window, which OpenGL needs to draw pictures.</summary>
sealed class PictureWindow : IDisposable
{
    public const int Width = 1280, Height = 720;

    public PictureWindow(int width = Width, int height = Height)
    {
        if (DesktopHost.Missing != null)
            throw new InvalidOperationException("There is no display: start the command with xvfb-run -a -s \"-screen 0 1280x720x24\".");

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.HiddenWindow);
        Raylib.InitWindow(width, height, "Clankdown");
        if (!Raylib.IsWindowReady())
            throw new InvalidOperationException("The window could not be opened.");
    }

    public static void Show(Action draw)
    {
        Raylib.BeginDrawing();
        draw();
        Raylib.EndDrawing();
    }

    /// <summary>Draws something and takes a picture of it. The caller unloads the image.</summary>
    public static Image Capture(Action draw)
    {
        Image image = default;
        Show(() =>
        {
            draw();
            Rlgl.DrawRenderBatchActive();
            image = Raylib.LoadImageFromScreen();
        });
        return image;
    }

    public static void Save(Image image, string file)
    {
        bool isSaved = Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        if (!isSaved)
            throw new InvalidOperationException($"{file} cannot be written");

        Console.WriteLine(file);
    }

    public void Dispose() => Raylib.CloseWindow();
}
