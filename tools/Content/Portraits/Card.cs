using System.Runtime.InteropServices;
using Raylib_cs;

namespace Clankdown.Tools;

/// <summary>A robot's portrait on a card, as the game shows it.</summary>
/// <param name="Shown">The visible share of its height. The name covers the rest.</param>
sealed unsafe record Card(string Name, string Grade, byte[] Pixels, int Width, int Shown)
{
    public const int Portrait = 165, PortraitShown = 135, Figure = 200;
    const int Columns = 8, Plate = 22, Gap = 5;

    (Color Low, Color High, Color Frame) Colors => Grade switch
    {
        "gold" => (new(140, 108, 44, 255), new(46, 36, 22, 255), new(222, 178, 74, 255)),
        "silver" => (new(104, 116, 130, 255), new(38, 44, 54, 255), new(150, 166, 184, 255)),
        _ => (new(132, 92, 66, 255), new(48, 36, 32, 255), new(190, 122, 74, 255)),
    };

    public static void SaveSheet(IReadOnlyList<Card> cards, string file)
    {
        int wide = cards[0].Width + Gap, high = cards[0].Shown + Plate + Gap, rows = (cards.Count + Columns - 1) / Columns;
        Image sheet = Raylib.GenImageColor(Math.Min(cards.Count, Columns) * wide + Gap, rows * high + Gap, new Color(16, 21, 28, 255));
        for (int i = 0; i < cards.Count; i++)
            cards[i].Draw(ref sheet, Gap + i % Columns * wide, Gap + i / Columns * high);
        SmallPng.Save(file, new ReadOnlySpan<byte>(sheet.Data, sheet.Width * sheet.Height * 4).ToArray(), sheet.Width, sheet.Height);
        Raylib.UnloadImage(sheet);
    }

    void Draw(ref Image sheet, int x, int y)
    {
        var (low, high, frame) = Colors;
        var shown = new Rectangle(0, 0, Width, Shown);
        Image ground = Raylib.GenImageGradientLinear(Width, Shown, 0, high, low), robot = Raylib.GenImageColor(Width, Pixels.Length / 4 / Width, Color.Blank);
        Marshal.Copy(Pixels, 0, (nint)robot.Data, Pixels.Length);
        Raylib.ImageDraw(ref ground, robot, shown, shown, Color.White);
        Raylib.ImageDraw(ref sheet, ground, shown, new Rectangle(x, y, Width, Shown), Color.White);
        Raylib.ImageDrawRectangle(ref sheet, x, y + Shown, Width, Plate, new Color(24, 32, 42, 255));
        Raylib.ImageDrawRectangleLines(ref sheet, new Rectangle(x, y, Width, Shown + Plate), 2, frame);
        Raylib.ImageDrawText(ref sheet, Name, x + (Width - Raylib.MeasureText(Name, 10)) / 2, y + Shown + 6, 10, Color.RayWhite);
        Raylib.UnloadImage(robot);
        Raylib.UnloadImage(ground);
    }
}
