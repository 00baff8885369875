using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>The six strengths of a blow must be told apart with closed eyes: each louder, longer and deeper than the last.</summary>
static class StrengthCheck
{
    const float LeastStep = 1.5f;       // LUFS
    const float LeastGrowth = 1.15f;    // of the length

    static readonly string[] Strengths = ["extra_light", "light", "medium", "heavy", "super_heavy", "extreme"];

    public static void Run(Synth synth, Findings findings)
    {
        foreach (string family in EffectBook.Families)
        {
            (float Loudness, float Seconds, float Centre)? last = null;
            foreach (string strength in Strengths)
            {
                Recipe recipe = synth.Book.Sounds[$"X5_sfx_{family}_{strength}_attack"];
                float[][] takes = [.. Enumerable.Range(0, recipe.Takes).Select(take => synth.Make(recipe, take))];
                var now = (Loudness: takes.Average(s => Meter.Momentary(s)), Seconds: takes.Average(Figures.Audible), Centre: takes.Average(Spectrum.Centre));
                void Rule(bool isWrong, string what) => findings.AddIf(isWrong, recipe.Where, $"{recipe.Name} is {what} than the strength before");
                if (last is { } before)
                {
                    Rule(now.Loudness < before.Loudness + LeastStep, "hardly louder");
                    Rule(now.Seconds < before.Seconds * LeastGrowth, "hardly longer");
                    Rule(now.Centre > before.Centre, "brighter");
                }
                last = now;
            }
        }
    }
}
