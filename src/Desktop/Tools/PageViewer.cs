using System.Globalization;
using System.Numerics;
using Clankdown.Desktop.Interface;
using Clankdown.Engine;
using Raylib_cs;

namespace Clankdown.Desktop.Tools;

/// <summary>
/// Shows one page of the interface with sample values: Clankdown --page NAME [--shot FILE] [--lang Russian] [--size 1280x960]
/// [--time SECONDS] [--keys "Down Enter"] [--speed all|PAGE,…]. Without --shot a window stays open; Page Up and Page Down turn the pages.
/// </summary>
static class PageViewer
{
    public static int Run(string[] args)
    {
        string shot = Option("shot", "");
        int[] size = [.. Option("size", "1280x720").Split('x').Select(int.Parse)];
        float until = float.Parse(Option("time", "1.6"), CultureInfo.InvariantCulture);
        Queue<Key> keys = new(Option("keys", "").Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<Key>));

        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(shot == "" ? ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint : ConfigFlags.HiddenWindow);
        Raylib.InitWindow(size[0], size[1], "Clankdown");
        Raylib.SetExitKey(KeyboardKey.Null);
        using HeadlessHost host = new() { Window = new(size[0], size[1]) };
        using App app = new(host);
        Texts.Language = Option("lang", "English");
        SamplePages pages = new();
        string page = Option("page", pages.Names.First());
        pages.Open(page);
        app.Input.MovesFocus = true;
        InterfaceView view = new(app);
        if (Option("speed", "") is { Length: > 0 } measured)
            PageSpeed.Measure(app, view, pages, measured == "all" ? pages.Names : measured.Split(','));
        for (float time = 0; !Raylib.WindowShouldClose(); time += 1 / 60f)
        {
            host.Window = new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            Key[] held = time > 0.5f && keys.Count > 0 && (int)(time * 60) % 10 == 0 ? [keys.Dequeue()] : shot == "" ? [.. Held()] : [];
            app.Step(new Hands(Pointer(host.Window), Raylib.IsMouseButtonDown(MouseButton.Left), false, held, Raylib.GetMouseWheelMove()));
            if (shot == "" && Turn(pages, page) is { } next)
                pages.Open(page = next);
            Raylib.BeginDrawing();
            Raylib.DrawRectangleGradientV(0, 0, (int)host.Window.X, (int)host.Window.Y, new Color(34, 52, 70), new Color(12, 18, 26));
            view.Draw((int)host.Window.X, (int)host.Window.Y);
            if (shot != "" && time >= until && view.IsComplete)
            {
                Rlgl.DrawRenderBatchActive();
                Image image = Raylib.LoadImageFromScreen();
                Raylib.ExportImage(image, shot);
                Raylib.UnloadImage(image);
                Raylib.EndDrawing();
                break;
            }
            Raylib.EndDrawing();
        }
        view.Dispose();
        Raylib.CloseWindow();
        foreach (string error in host.Errors.Distinct())
            Console.Error.WriteLine(error);
        return host.Errors.Count > 0 ? 1 : 0;

        string Option(string name, string otherwise) =>
            Array.IndexOf(args, "--" + name) is >= 0 and var i && i + 1 < args.Length ? args[i + 1] : otherwise;
    }

    static Vector2 Pointer(Vector2 window) => Raylib.GetMousePosition() is var at ? new(at.X - window.X / 2, window.Y / 2 - at.Y) : default;

    static IEnumerable<Key> Held() => new[] { Key.Left, Key.Right, Key.Up, Key.Down, Key.Enter, Key.Space, Key.Escape }
        .Where(key => Raylib.IsKeyDown(Enum.Parse<KeyboardKey>(key.ToString())));

    static string? Turn(SamplePages pages, string page)
    {
        int way = Raylib.IsKeyPressed(KeyboardKey.PageDown) ? 1 : Raylib.IsKeyPressed(KeyboardKey.PageUp) ? -1 : 0;
        string[] names = [.. pages.Names];
        return way == 0 ? null : names[(Array.IndexOf(names, page) + way + names.Length) % names.Length];
    }
}
