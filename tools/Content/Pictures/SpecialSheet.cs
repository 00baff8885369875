using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Specials as the player sees them: moments side by side, the blows among them, with the sounds since the last one.</summary>
static class SpecialSheet
{
    const int Moments = 12;

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, Stage.Options + " against moments columns width");
        string robot = args.Word(0, "a robot"), file = args.Word(2, "the picture's file");
        string[] numbers = args.Word(1, "the specials (1,2,3)").Split(',');
        float[]? given = args.Numbers("moments");
        int each = (given?.Length ?? Moments * numbers.Length) / numbers.Length;
        int columns = Math.Min((int)args.Number("columns", 4), each), width = (int)args.Number("width", 480);
        using Stage stage = new(args);
        stage.Enter(args.Text("arena") ?? Stage.Arenas[0], [robot, args.Text("against") ?? "jackhammer"]);
        Sheet sheet = new(columns, each * numbers.Length, width, width * 9 / 16);
        for (int i = 0; i < each * numbers.Length; i++)
        {
            if (i % each == 0)
                stage.Perform("sp" + numbers[i / each]);
            Movement clip = stage.Movement;
            float frame = given?[i] ?? Spread(clip, each)[i % each];
            bool blow = clip.Strikes.Exists(s => frame - s.Frame is >= 0 and < 3);
            var picture = stage.CaptureFrame(frame);
            string heard = string.Join(' ', stage.Sounds.Select(sound => sound.Replace("X5_sfx_", "", StringComparison.Ordinal)));
            stage.Sounds.Clear();
            sheet.Add(picture, $"{frame:0}{(blow ? " BLOW" : "")}  {heard}");
        }
        sheet.Save(file);
        return [];
    }

    /// <summary>Evenly over the clip; the nearest moments move to the blows.</summary>
    static float[] Spread(Movement clip, int count)
    {
        float[] frames = [.. Enumerable.Range(0, count).Select(i => MathF.Round((i + 0.6f) * clip.Length / count))];
        foreach (Strike strike in clip.Strikes)
            frames[Array.IndexOf(frames, frames.MinBy(f => MathF.Abs(f - strike.Frame)))] = strike.Frame + 1;
        return [.. frames.Order()];
    }
}
