using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Players must be able to tell by ear how hard a blow is, and how heavy the robot that it hits: each strength is louder, longer and deeper than the last.</summary>
static class StrengthCheck
{
    const float LeastStep = 1.5f;       // LUFS
    const float LeastGrowth = 1.15f;    // of the length
    const float Bass = 100;             // Hz
    const float Deep = -15;             // dB of the whole: what has so much bass is followed by what has no less
    const float Rounding = 1.5f;        // dB
    const float LatestBlow = 10;        // ms behind the picture
    const float LeastVoice = 0;         // dB above what is left of the blow
    const float VoiceAfter = 0.1f;      // s

    static readonly string[] Strengths = ["extra_light", "light", "medium", "heavy", "super_heavy", "extreme"];

    /// <summary>Light, middle and heavy robots.</summary>
    static readonly string[] Weights = ["_light", "", "_heavy"];

    /// <summary>The cry that answers each blow. The heaviest blows drown any answer.</summary>
    static readonly (string Blow, string Cry)[] Answers = [("light", "light"), ("medium", "medium"), ("heavy", "heavy"), ("super_heavy", "heavy")];

    readonly record struct Impression(float Loudness, float Seconds, float Centre, float Bass);

    public static void Run(Synth synth, Findings findings)
    {
        foreach (string family in EffectBook.Families)
        {
            Recipe Sound(string part) => synth.Book.Sounds[$"X5_sfx_{family}_{part}"];
            Recipe[] blows = [.. Strengths.Select(strength => Sound(strength + "_attack"))];
            Climb(synth, blows, findings);
            foreach (Recipe blow in blows)
            {
                float late = Figures.Top(synth.Make(blow));
                findings.AddIf(late > LatestBlow, blow.Where, $"{blow.Name} strikes {late:0} ms behind the picture");
            }
            foreach (string part in (string[])["ground_fall", "landing", "scrape"])
                Climb(synth, [.. Weights.Select(weight => Sound(part + weight))], findings);
            foreach (var (blow, cry) in Answers)
                JudgeCry(synth, Sound("reaction_" + cry),
                    [.. EffectBook.Families.Select(attacker => synth.Book.Sounds[$"X5_sfx_{attacker}_{blow}_attack"])], findings);
        }
    }

    /// <summary>Each must be more than the one before.</summary>
    static void Climb(Synth synth, Recipe[] steps, Findings findings)
    {
        Impression? last = null;
        foreach (Recipe recipe in steps)
        {
            float[][] takes = [.. Enumerable.Range(0, recipe.Takes).Select(take => synth.Make(recipe, take))];
            Impression now = new(takes.Average(s => Meter.Momentary(s)), takes.Average(Figures.Audible),
                takes.Average(Spectrum.Centre), takes.Average(s => Spectrum.Share(s, 0, Bass)));
            void Rule(bool isWrong, string what) => findings.AddIf(isWrong, recipe.Where, $"{recipe.Name} {what} than what comes before it");
            if (last is { } before)
            {
                Rule(now.Loudness < before.Loudness + LeastStep, "is hardly louder");
                Rule(now.Seconds < before.Seconds * LeastGrowth, "is hardly longer");
                Rule(now.Centre > before.Centre, "is brighter");
                Rule(before.Bass > Deep && now.Bass < before.Bass - Rounding, "has less bass");
            }
            last = now;
        }
    }

    static void JudgeCry(Synth synth, Recipe cry, Recipe[] blows, Findings findings)
    {
        float least = Voice(synth.Make(cry)) - blows.Max(blow => Voice(synth.Make(blow)));
        findings.AddIf(least < LeastVoice, cry.Where, $"{cry.Name} is drowned by {blows[0].Name} and its like: it lies {least:0.0} dB above them");
    }

    /// <summary>How loud it is where voices lie, once a blow is over its worst.</summary>
    static float Voice(float[] sound) => Spectrum.Band(sound.AsSpan(Math.Min(sound.Length, (int)(VoiceAfter * Dsp.Rate))), 250, 2500);
}
