using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Pictures of specials as the player sees them, including each blow.</summary>
static class SpecialSheet
{
    const int Moments = 12, Columns = 4, Width = 480, Height = 270;
    const float Fine = 1.4f;            // supersampling

    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "against arena moments count");
        string[] robots = args.Word(0, "a robot").Split(','), numbers = args.Word(1, "the specials (1,2,3)").Split(',');
        string file = args.Word(2, "the picture's file"), rival = args.Text("against") ?? "jackhammer";
        float[]? given = args.Numbers("moments");
        int each = given?.Length / numbers.Length ?? (int)args.Number("count", Moments);
        using PictureStage stage = new(scale: Fine * Width / PictureWindow.Width);
        Sheet sheet = new(Math.Min(Columns, each), each * numbers.Length * robots.Length, Width, Height);
        foreach (string robot in robots)
        {
            stage.Enter(args.Text("arena") ?? PictureStage.Arenas[Array.IndexOf(robots, robot) % PictureStage.Arenas.Length], (robot, rival));
            for (int special = 0; special < numbers.Length; special++)
            {
                string number = numbers[special];
                stage.Perform(char.IsDigit(number[0]) ? "sp" + number : number);
                float[] frames = given?[(special * each)..] ?? Spread(stage.Movement, each);
                for (int i = 0; i < each; i++)
                    Show(stage, sheet, frames[i], special == 0 && i == 0 ? robot : "");
            }
        }
        sheet.Save(file);
        return [];
    }

    static void Show(PictureStage stage, Sheet sheet, float frame, string title)
    {
        bool blow = stage.Movement.Strikes.Exists(s => frame - s.Frame is >= 0 and < 3);
        var picture = stage.CaptureFrame(frame);
        sheet.Add(picture, $"{frame:0}{(blow ? " BLOW" : "")}  {title}");
    }

    /// <summary>Moments at even distances. Those nearest to a blow are moved to it.</summary>
    static float[] Spread(Movement clip, int count)
    {
        float[] frames = [.. Enumerable.Range(0, count).Select(i => MathF.Round((i + 0.6f) * clip.Length / count))];
        foreach (Strike strike in clip.Strikes)
            frames[Array.IndexOf(frames, frames.MinBy(f => MathF.Abs(f - strike.Frame)))] = strike.Frame + 1;
        return [.. frames.Order()];
    }
}
