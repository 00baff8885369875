using Clankdown.Art;
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>Players must be able to tell by ear which robot it is, and what has happened: struck or guarded, paid or refused.</summary>
static class LikenessCheck
{
    /// <summary>In dB, on average over all pitches and moments at which either sound is heard. Two takes of one sound differ by 2 to 4.</summary>
    const float BetweenRobots = 5, BetweenSignals = 7;

    const float SignalSeconds = 0.6f;
    const int Rows = 24, Size = 4096, Hop = Dsp.Rate / 20;
    const float Lowest = 60, Octaves = 7.5f, Heard = -35;

    /// <summary>What is each robot's own, with the seconds that count.</summary>
    static readonly (string Name, float Seconds)[] Parts =
        [("sp2_blow", 1.4f), ("sp1_blow", 1), ("sp1", 1.3f), ("sp2", 1.7f), ("sp3", 6), ("win", 2)];

    /// <summary>What tells a player different things, outside of the ring and in it.</summary>
    static readonly eSoundName[] Signals =
    [
        eSoundName.X5_sfx_button_tap, eSoundName.X5_sfx_tap_negative, eSoundName.X5_sfx_popup, eSoundName.X5_sfx_coins_added, eSoundName.X5_sfx_coins_reduced,
        eSoundName.X5_sfx_sp1_active, eSoundName.X5_sfx_passive_skill, eSoundName.X5_sfx_level_up, eSoundName.X5_sfx_quest_complete, eSoundName.X5_sfx_defeated,
    ];

    static readonly string[] Blows = ["light_attack", "medium_attack", "heavy_attack", "super_heavy_attack", "extreme_attack"];
    static readonly string[] Guards = ["successful_block", "successful_block_heavy", "successful_block_shield", "successful_block_shield_heavy"];

    /// <param name="parts">Of how many of them each robot's own are compared.</param>
    public static void Run(Synth synth, Findings findings, int parts = int.MaxValue)
    {
        foreach (var (part, seconds) in Parts.Take(parts))
        {
            Recipe[] sounds = [.. synth.Book.Sounds.Values.Where(sound => sound.Owner != "" && sound.Name == sound.Owner + part)];
            Compare(synth, sounds, sounds, seconds, BetweenRobots, findings);
        }
        Recipe[] signals = [.. Signals.Select(signal => synth.Book.Sounds[$"{signal}"])];
        Compare(synth, signals, signals, SignalSeconds, BetweenSignals, findings);
        foreach (string family in EffectBook.Families)
        {
            Recipe[] Sounds(string[] parts) => [.. parts.Select(part => synth.Book.Sounds[$"X5_sfx_{family}_{part}"])];
            Compare(synth, Sounds(Guards), Sounds(Blows), SignalSeconds, BetweenSignals, findings);
        }
    }

    static void Compare(Synth synth, Recipe[] some, Recipe[] others, float seconds, float least, Findings findings)
    {
        Dictionary<Recipe, float[]> pictures = some.Union(others).AsParallel().ToDictionary(sound => sound, sound => Picture(synth.Make(sound), seconds));
        for (int a = 0; a < some.Length; a++)
            for (int b = 0; b < (some == others ? a : others.Length); b++)
            {
                float apart = Difference(pictures[some[a]], pictures[others[b]]);
                findings.AddIf(apart < least, some[a].Where, $"{some[a].Name} sounds like {others[b].Name}: {apart:0.0} dB apart, {least} are needed");
            }
    }

    /// <summary>How loud each third of an octave is at each moment, in dB below the loudest.</summary>
    static float[] Picture(float[] sound, float seconds)
    {
        Array.Resize(ref sound, (int)(seconds * Dsp.Rate));
        float[][] columns = [.. Spectrum.Frames(sound, Size, Hop).Select(Thirds)];
        float top = columns.Max(column => column.Max());
        return [.. columns.SelectMany(column => column).Select(x => MathF.Max(x - top, Heard))];
    }

    static float[] Thirds(float[] frame)
    {
        int Bin(float row) => Math.Max(1, (int)(Lowest * MathF.Pow(2, row * Octaves / Rows) * Size / Dsp.Rate));
        return [.. Enumerable.Range(0, Rows).Select(row => Dsp.ToDb(frame[Bin(row)..(Bin(row + 1) + 1)].Max()))];
    }

    static float Difference(float[] a, float[] b) =>
        a.Zip(b).Where(both => both.First > Heard || both.Second > Heard).Average(both => MathF.Abs(both.First - both.Second));
}
