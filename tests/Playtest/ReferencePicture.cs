using System.Globalization;
using SkiaSharp;

namespace Clankdown.Playtest;

/// <summary>
/// Compares the window with a golden image, in which somebody has found everything right (visual regression test):
/// <code>
/// expect like ring_by_day                 tests/Playtest/pictures/ring_by_day.jpg
/// expect like crowd 5                     where much moves: so many per cent of the picture may differ
/// </code>
/// Both are compared in small squares by their mean colours: how a graphics driver rounds does not matter.
/// </summary>
static class ReferencePicture
{
    const string Folder = "tests/Playtest/pictures";
    const int Square = 8, Quality = 92;         // pixels; of the file
    const int Noticed = 14;                     // difference in red, green or blue that somebody would see in a square
    const float Most = 0.5f;                    // per cent of the squares that may differ: another version of a driver smooths edges in its own way

    public static Func<bool> Read(Play play, ScriptLine line)
    {
        string name = line.Next("the picture"), file = Path.Combine(Folder, name + ".jpg");
        float most = line.TakeNumber() ?? Most;
        return () =>
        {
            using SKBitmap seen = SKBitmap.Decode(play.Picture() ?? throw new Failure("only a window shows that: add \"--window 640x360\""));
            if (play.Renews)
                Save(seen, file);
            using SKBitmap wanted = SKBitmap.Decode(file) ?? throw new Failure($"there is no {file}: --renew takes it");
            if (wanted.Info.Size != seen.Info.Size)
                throw new Failure($"{file} has {wanted.Width}x{wanted.Height} pixels, the window {seen.Width}x{seen.Height}");

            (float differing, string where) = Compare(seen, wanted);
            if (differing <= most)
                return true;

            play.Save(name + ".jpg", Encode(seen));
            play.LastSeen = string.Create(CultureInfo.InvariantCulture,
                $"{differing:0.0} % of the picture differ from {file}, most of all {where}. If it should look so now, take it anew as the script's head says");
            return false;
        };
    }

    static (float PerCent, string Worst) Compare(SKBitmap seen, SKBitmap wanted)
    {
        (int count, int all, int most, string where) = (0, 0, 0, "");
        for (int y = 0; y + Square <= seen.Height; y += Square)
            for (int x = 0; x + Square <= seen.Width; x += Square, all++)
            {
                SKColor now = Mean(seen, x, y), before = Mean(wanted, x, y);
                int difference = Math.Max(Math.Abs(now.Red - before.Red), Math.Max(Math.Abs(now.Green - before.Green), Math.Abs(now.Blue - before.Blue)));
                count += difference > Noticed ? 1 : 0;
                if (difference > most)
                    (most, where) = (difference, $"at {x}, {y}: {now} in place of {before}");
            }
        return (100f * count / all, where);
    }

    static SKColor Mean(SKBitmap picture, int left, int top)
    {
        (int red, int green, int blue) = (0, 0, 0);
        for (int i = 0; i < Square * Square; i++)
        {
            SKColor pixel = picture.GetPixel(left + i % Square, top + i / Square);
            (red, green, blue) = (red + pixel.Red, green + pixel.Green, blue + pixel.Blue);
        }
        return new((byte)(red / (Square * Square)), (byte)(green / (Square * Square)), (byte)(blue / (Square * Square)));
    }

    static void Save(SKBitmap picture, string file)
    {
        Directory.CreateDirectory(Folder);
        File.WriteAllBytes(file, Encode(picture));
    }

    static byte[] Encode(SKBitmap picture)
    {
        using SKData data = picture.Encode(SKEncodedImageFormat.Jpeg, Quality);
        return data.ToArray();
    }
}
