using System.Globalization;
using SkiaSharp;

namespace Clankdown.Playtest;

/// <summary>
/// Compares the window with a reference picture (visual regression test):
/// <code>
/// expect like ring_by_day                 tests/Playtest/pictures/ring_by_day.jpg
/// expect like sampler 2                   only 2 % of the picture may differ
/// </code>
/// Only the brightness of small squares counts, and some may differ. So robots, arenas and the interface may get other colours and shapes,
/// but a broken shader or a missing light is noticed.
/// </summary>
static class ReferencePicture
{
    const string Folder = "tests/Playtest/pictures";
    const int Square = 8;                       // pixels
    const int Quality = 92;                     // of the JPEG file
    const float Noticed = 30;                   // difference in brightness, from 0 to 255
    const float Most = 8;                       // per cent of the squares that may differ; other colours for everything change 5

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
        int count = 0, all = 0;
        float most = 0;
        string where = "";
        for (int y = 0; y + Square <= seen.Height; y += Square)
            for (int x = 0; x + Square <= seen.Width; x += Square, all++)
            {
                (float now, float before) = (Brightness(seen, x, y), Brightness(wanted, x, y));
                float difference = MathF.Abs(now - before);
                if (difference > Noticed)
                    count++;
                if (difference > most)
                    (most, where) = (difference, $"at {x}, {y}: brightness {now:0} in place of {before:0}");
            }
        return (100f * count / all, where);
    }

    /// <summary>The mean of a square.</summary>
    static float Brightness(SKBitmap picture, int left, int top)
    {
        float sum = 0;
        for (int i = 0; i < Square * Square; i++)
        {
            SKColor pixel = picture.GetPixel(left + i % Square, top + i / Square);
            sum += 0.3f * pixel.Red + 0.59f * pixel.Green + 0.11f * pixel.Blue;
        }
        return sum / (Square * Square);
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
