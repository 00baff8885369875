using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Measures all takes of a sound, and reports the worst values.</summary>
public sealed class SoundMeter(Synth synth, Findings findings)
{
    const float MostPeak = -0.9f;         // dB
    const float MostOffset = 0.002f;
    const float MostSeam = 1.2f;
    const float MostStretch = 1.02f;      // length of the sound, compared with its recipe

    /// <summary>The headings of the columns.</summary>
    public const string Legend =
        "n: takes. peak and LUFS (of the loudest 0.4 s): how loud it is. onset: ms until it is heard.\n"
        + "group: content/sounds/groups.csv tells how many of it sound at once. The names leave out X5_sfx_.";

    public static string Head { get; } = $"{"sound",-32} n seconds  peak  LUFS onset  group";

    /// <summary>The measurements as a line of a table.</summary>
    public string Measure(Recipe recipe)
    {
        float[][] takes = [.. Enumerable.Range(0, recipe.Takes).Select(take => Figures.Unpack(synth.Make(recipe, take)))];
        Judge(recipe, takes);
        float[] first = takes[0];
        return $"{recipe.Name.Replace("X5_sfx_", ""),-32} {takes.Length} {first.Length / (float)Dsp.Rate,7:0.00} "
            + $"{Meter.Peak(first),5:0.0} {Meter.Momentary(first),5:0.0} {Figures.Onset(first),5:0.0}  {recipe.Group}";
    }

    void Judge(Recipe recipe, float[][] takes)
    {
        void Rule(bool isWrong, string what) => findings.AddIf(isWrong, recipe.Where, $"{recipe.Name} {what}");
        float peak = takes.Max(s => Meter.Peak(s));
        float said = recipe.Seconds, longest = takes.Max(s => s.Length) / (float)Dsp.Rate;
        Rule(takes.Any(s => Meter.Peak(s) < -60), "is silent");
        Rule(peak > MostPeak, $"peaks at {peak:0.0} dB");
        Rule(takes.Any(s => MathF.Abs(Figures.Offset(s)) > MostOffset), "has an offset, which clicks when it stops");
        Rule(!recipe.Loops && takes.Any(s => MathF.Abs(s[^1]) > 0.001f), "is cut off at its end");
        Rule(longest > said * MostStretch, $"lasts {longest:0.00} s, but its recipe says {said:0.00}");
        Rule(recipe.Loops && takes.Any(s => Figures.Seam(s) > MostSeam), "clicks where its loop closes");
    }
}
