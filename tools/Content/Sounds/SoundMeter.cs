using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Measures all takes of a sound; the worst one counts.</summary>
public sealed class SoundMeter(Synth synth, Findings findings)
{
    const float MostPeak = -0.9f;         // dB
    const float MostOffset = 0.002f;
    const float MostDelay = 6;            // ms; a sound that rises on purpose says `swell MS`
    const float MostSwell = 60;           // ms; later than this even a motor seems to hang
    const float MostDrift = 0.05f;        // s between the last blow and the clip's
    const float LeastContrast = 4;        // dB between the last blow and what comes before it
    const float MostPresence = -20;       // dB between 2.5 and 4 kHz, where metal hurts
    const float MostSeam = 1.2f;
    const float MostSwing = 12;           // dB between the loud and the quiet moments of a loop
    const float MostLikeness = 0.9f;      // of two takes
    const float MostStretch = 1.02f;      // of its length over what the recipe says

    /// <summary>What the columns mean.</summary>
    public const string Legend =
        "n: takes. peak and LUFS (of the loudest 0.4 s): how loud it is. onset, top: ms until it is heard, and until it is nearly at its loudest.\n"
        + "The next ones: how much of its energy lies between 2.5 and 4 kHz, in six bands from deep to high, and below 100 Hz, in dB of the whole.\n"
        + "group: where the game looks for it, as in Sounds.Play(\"MenuSFX\", \"page_open\"). The names leave out X5_sfx_.";

    public static string Head { get; } =
        $"{"sound",-32} n seconds  peak  LUFS onset   top  2.5-4k  {string.Join(' ', Spectrum.Bands.Select(band => $"{band.Name,4}"))} <100  group";

    /// <summary>Its figures as a line of a table.</summary>
    public string Measure(Recipe recipe)
    {
        float[][] takes = [.. Enumerable.Range(0, recipe.Takes).Select(take => synth.Make(recipe, take))];
        Judge(recipe, takes);
        if (recipe.Says("strike") is { } strike)
            JudgeLastBlow(recipe, takes[0], strike.Number(1, recipe.Numbers));
        float[] first = takes[0];
        string balance = string.Join(' ', Spectrum.Balance(first).Select(share => $"{share,4:0}"));
        return $"{recipe.Name.Replace("X5_sfx_", ""),-32} {takes.Length} {first.Length / (float)Dsp.Rate,7:0.00} "
            + $"{Meter.Peak(first),5:0.0} {Meter.Momentary(first),5:0.0} {Figures.Onset(first),5:0.0} {Figures.Top(first),5:0.0} "
            + $"{Spectrum.Band(first, 2500, 4000),7:0}  {balance} {Spectrum.Share(first, 20, 100),4:0}  {string.Join(' ', recipe.Groups)}";
    }

    void Judge(Recipe recipe, float[][] takes)
    {
        void Rule(bool isWrong, string what) => findings.AddIf(isWrong, recipe.Where, $"{recipe.Name} {what}");
        float peak = takes.Max(s => Meter.Peak(s)), onset = takes.Max(s => Figures.Onset(s)), presence = takes.Max(s => Spectrum.Band(s, 2500, 4000));
        float allowed = recipe.Says("swell") is { } line ? line.Number(1) : MostDelay;
        float said = SoundSource.LengthOf(recipe), longest = takes.Max(s => s.Length) / (float)Dsp.Rate;
        Rule(takes.Any(s => Meter.Peak(s) < -60), "is silent");
        Rule(peak > MostPeak, $"peaks at {peak:0.0} dB");
        Rule(takes.Any(s => MathF.Abs(Figures.Offset(s)) > MostOffset), "has an offset, which clicks when it stops");
        Rule(allowed > MostSwell, $"has a swell of {allowed:0} ms; {MostSwell:0} are allowed");
        Rule(!recipe.Loops && onset > allowed, $"speaks {onset:0} ms late; {allowed:0} are allowed");
        Rule(!recipe.Loops && takes.Any(s => MathF.Abs(s[^1]) > 0.001f), "is cut off at its end");
        Rule(longest > said * MostStretch, $"lasts {longest:0.00} s, but its recipe says {said:0.00}");
        Rule(recipe.Loops && takes.Any(s => Figures.Seam(s) > MostSeam), "clicks where its loop closes");
        Rule(presence > MostPresence, $"is harsh: {presence:0} dB between 2.5 and 4 kHz");
        Rule(recipe.Loops && takes.Any(s => Meter.Swing(s) > MostSwing), "has a hole in its loop");
        for (int take = 1; take < takes.Length; take++)
            Rule(Figures.Likeness(takes[take], takes[take - 1]) > MostLikeness, $"sounds the same in takes {take} and {take + 1}");
    }

    void JudgeLastBlow(Recipe recipe, float[] s, float second)
    {
        int at = (int)(second * Dsp.Rate);
        float contrast = Meter.Momentary(s.AsSpan(at)) - Meter.Momentary(s.AsSpan(0, at));
        findings.AddIf(MathF.Abs(Meter.Loudest(s) - second) > MostDrift, recipe.Where,
            $"{recipe.Name} has its last blow at {Meter.Loudest(s):0.00} s, not at {second:0.00}");
        findings.AddIf(contrast < LeastContrast, recipe.Where, $"{recipe.Name} drowns its last blow: {contrast:0.0} dB above what comes before");
    }
}
