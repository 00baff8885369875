using System.Globalization;
using SkiaSharp;

namespace Clankdown.Playtest;

/// <summary>
/// Compares the window with a reference picture (visual regression test):
/// <code>
/// expect like ring_by_day                 tests/Playtest/pictures/ring_by_day.jpg
/// expect like crowd 5                     5 % of the picture may differ, as much moves there
/// </code>
/// Both are compared by the mean colours of small squares, so that rounding errors of a graphics driver do not matter.
/// </summary>
static class ReferencePicture
{
    const string Folder = "tests/Playtest/pictures";
    const int Square = 8;                       // pixels
    const int Quality = 92;                     // of the JPEG file
    const int Noticed = 14;                     // difference in red, green or blue that is visible in a square
    const float Most = 0.5f;                    // per cent of the squares that may differ, as drivers smooth edges differently

    public static Func<bool> Read(Play play, ScriptLine line)
    {
        string name = line.Next("the picture"), file = Path.Combine(Folder, name + ".jpg");
        float most = line.TakeNumber() ?? Most;
        return () =>
        {
            using SKBitmap seen = SKBitmap.Decode(play.Picture() ?? throw new Failure("this needs a window: add \"--window 640x360\""));
            if (play.Renews)
                Save(seen, file);
            using SKBitmap wanted = SKBitmap.Decode(file) ?? throw new Failure($"there is no {file}: take it with --renew");
            if (wanted.Info.Size != seen.Info.Size)
                throw new Failure($"{file} has {wanted.Width}x{wanted.Height} pixels, the window {seen.Width}x{seen.Height}");

            (float differing, string where) = Compare(seen, wanted);
            if (differing <= most)
                return true;

            play.Save(name + ".jpg", Encode(seen));
            play.LastSeen = string.Create(CultureInfo.InvariantCulture,
                $"{differing:0.0} % of the window differ from {file}, most of all {where}. If the change is right, take a new picture: the top of the script says how");
            return false;
        };
    }

    static (float PerCent, string Worst) Compare(SKBitmap seen, SKBitmap wanted)
    {
        int count = 0, all = 0, most = 0;
        string where = "";
        for (int y = 0; y + Square <= seen.Height; y += Square)
            for (int x = 0; x + Square <= seen.Width; x += Square, all++)
            {
                SKColor now = Mean(seen, x, y), before = Mean(wanted, x, y);
                int difference = Math.Max(Math.Abs(now.Red - before.Red), Math.Max(Math.Abs(now.Green - before.Green), Math.Abs(now.Blue - before.Blue)));
                if (difference > Noticed)
                    count++;
                if (difference > most)
                    (most, where) = (difference, $"at {x}, {y}: {now} in place of {before}");
            }
        return (100f * count / all, where);
    }

    static SKColor Mean(SKBitmap picture, int left, int top)
    {
        int red = 0, green = 0, blue = 0;
        for (int i = 0; i < Square * Square; i++)
        {
            SKColor pixel = picture.GetPixel(left + i % Square, top + i / Square);
            red += pixel.Red;
            green += pixel.Green;
            blue += pixel.Blue;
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
