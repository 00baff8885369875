/*
 * Reports on a folder that Ears has recorded: figures go to the console, and what breaks a limit
 * comes back as findings. Run reads the table into events, then either lists the sounds of one
 * group or hands the events to Groups, Music and Silences. These look up the seconds of the events
 * in the WAV files, which works because the recordings share one clock. Music and Silences also
 * rely on the rows being in order of time.
 */
using Clankdown.Engine.Synthesis;

namespace Clankdown.Tools;

/// <summary>
/// Measures what <see cref="Ears"/> have written down: where sounds come from, how often one returns, what the music does, where nothing is heard.
/// </summary>
static class Heard
{
    const float Silent = -60;           // LUFS
    const float Window = 0.4f;          // seconds
    const float Beginning = 0.2f;       // seconds
    const float LongestSilence = 1.5f;
    const float Hot = 0.9f;
    const float Mixed = 2.5f;           // seconds in which one piece may pass into the next
    const float Hurried = 0.25f;        // … or give way to a fanfare
    /// <summary>
    /// Fight is compared with the state and Menu with the scene, which come from separate kinds of
    /// rows.
    /// </summary>
    const string Fight = nameof(GameState.Fight_With_AI), Menu = "GameMenu";
    const int MostNames = 5;

    /// <summary>
    /// In heat rows the volume holds the heat; scene, state and end rows leave volume and side at
    /// 0.
    /// </summary>
    readonly record struct Event(float Second, string What, string Name, float Volume, float Side);

    public static IEnumerable<string> Run(string[] args)
    {
        if (args is not [var folder, .. var groups])
            return ["heard FOLDER [GROUP]"];

        Event[] events = Read(folder);
        Findings findings = [];
        if (groups is [var group])
        {
            Names(folder, events, group);
            return findings;
        }
        Groups(folder, events);
        Music(folder, events, findings);
        Silences(folder, events, findings);
        return findings;
    }

    static Event[] Read(string folder)
    {
        List<Event> events = [];
        // The single & reads all four fields even after one has failed, and a row counts only if
        // all four are good. The name goes unchecked, as heat rows leave it empty.
        foreach (Row row in new DataFile(Ears.Table, File.ReadAllText(Path.Combine(folder, Ears.Table))).Rows)
            if (row.Float("second", out float second) & row.Text("what", out string what)
                & row.Float("volume", out float volume) & row.Float("side", out float side))
                events.Add(new(second, what, row["name"], volume, side));
        return [.. events];
    }

    static void Groups(string folder, Event[] events)
    {
        float[] music = WaveFile.Read(Path.Combine(folder, Ears.Music + ".wav"));
        Console.WriteLine($"{"group",-18} {"LUFS",5} {"side/mid",8} {"places",13} {"over music",10}  sounds, and which come most often");
        foreach (string file in Directory.GetFiles(folder, "*.wav").Order())
        {
            string group = Path.GetFileNameWithoutExtension(file);
            float[] s = WaveFile.Read(file);
            Event[] own = [.. events.Where(e => e.What == group)];
            string[] most = [.. own.CountBy(e => e.Name[(e.Name.LastIndexOf('/') + 1)..].Replace("X5_sfx_", ""))
                .OrderByDescending(pair => pair.Value).Take(MostNames).Select(pair => $"{pair.Value} {pair.Key}")];
            string places = own is [] ? "" : $"{own.Min(e => e.Side):0.00} to {own.Max(e => e.Side):0.00}";
            // Sorted, so that the tenth percentile and the median can be picked by index: with 20
            // sounds, entries 2 and 10.
            float[] above = [.. own.Select(e => Clarity(s, e.Second) - Clarity(music, e.Second)).Order()];
            string clear = above is [] || group == Ears.Music ? "" : $"{above[above.Length / 10]:0} to {above[above.Length / 2]:0}";
            Console.WriteLine($"{group,-18} {Meter.Integrated(s, 2),5:0.0} {SideToMid(s),8:0} {places,13} {clear,10}  {own.Length}: {string.Join(", ", most)}");
        }
    }

    /// <summary>Each sound of a group: how often it was heard, and how far it lies above the music.</summary>
    static void Names(string folder, Event[] events, string group)
    {
        float[] music = WaveFile.Read(Path.Combine(folder, Ears.Music + ".wav")), s = WaveFile.Read(Path.Combine(folder, group + ".wav"));
        foreach (IGrouping<string, Event> sound in events.Where(e => e.What == group).GroupBy(e => e.Name).OrderByDescending(sound => sound.Count()))
            Console.WriteLine($"{sound.Count(),4} {sound.Key,-50} {sound.Average(e => Clarity(s, e.Second) - Clarity(music, e.Second)),4:0} dB over the music");
    }

    /// <summary>How loud the beginning of something is where one makes out blows and voices.</summary>
    static float Clarity(float[] stereo, float second) => Spectrum.Band(Spectrum.Mono(Part(stereo, second, second + Beginning)), 250, 4000);

    /// <summary>How much the two sides differ, in dB of what they share.</summary>
    static float SideToMid(float[] s)
    {
        // The tiny start values keep the ratio defined, so silence gives 0 dB. A sample pair of
        // 0.5 and 0.3 gives 0.04 / 0.64, about -12 dB.
        double side = 1e-12, mid = 1e-12;
        for (int i = 0; i + 1 < s.Length; i += 2)
        {
            side += (s[i] - s[i + 1]) * (s[i] - s[i + 1]);
            mid += (s[i] + s[i + 1]) * (s[i] + s[i + 1]);
        }
        return (float)(10 * Math.Log10(side / mid));
    }

    static void Music(string folder, Event[] events, Findings findings)
    {
        float[] music = WaveFile.Read(Path.Combine(folder, Ears.Music + ".wav"));
        List<float> heat = [], fight = [], menu = [];
        string scene = "", state = "";
        float from = 0;
        // The appended scene row lies at the end of the recording and closes the last stretch of
        // music.
        foreach (Event now in events.Append(new(music.Length / 2f / Dsp.Rate, Ears.Scene, "", 0, 0)))
            switch (now.What)
            {
                case Ears.Heat when state == Fight:
                    heat.Add(now.Volume);
                    break;
                // A change closes the stretch that began at the last one. That stretch belongs to
                // the scene and state before the change, so the names are updated only after the
                // music is filed. The fight takes precedence over the menu, and music outside both
                // goes into a list that is dropped.
                case Ears.Scene or Ears.State:
                    (state == Fight ? fight : scene == Menu ? menu : []).AddRange(Part(music, from, now.Second));
                    from = now.Second;
                    if (now.What == Ears.Scene)
                        scene = now.Name;
                    else
                        state = now.Name;
                    break;
            }
        Console.WriteLine($"music in the fight {Meter.Integrated(fight.ToArray(), 2):0.0} LUFS, in the menu {Meter.Integrated(menu.ToArray(), 2):0.0}; "
            + $"heat above {Hot} for {heat.Count(x => x > Hot) * 100f / Math.Max(1, heat.Count):0} % of the fight, {heat.DefaultIfEmpty().Average():0.00} on average");
        // The stricter limit holds only if the piece that plays on is a result: 0.5 s is too long
        // there, but not between other pieces.
        foreach (var (song, next, seconds) in Together(events))
            findings.AddIf(seconds > Mixed || next.Contains("result") && seconds > Hurried, Ears.Table, $"{song} and {next} play together for {seconds:0.0} s");
    }

    /// <summary>Pieces that are on at the same time.</summary>
    static IEnumerable<(string Song, string Next, float Seconds)> Together(Event[] events)
    {
        // A piece that ends is paired with each one still on, counted from the later of the two
        // beginnings: if A plays from 0 to 10 s and B starts at 8 s, they share 2 s. A has then
        // left the dictionary, so the end of B does not report the pair again.
        Dictionary<string, float> on = [];
        List<(string, string, float)> found = [];
        foreach (Event now in events)
            if (now.What == Ears.Music)
                on[now.Name] = now.Second;
            else if (now.What == Ears.End && on.Remove(now.Name, out float began))
                found.AddRange(on.Select(other => (now.Name, other.Key, now.Second - Math.Max(began, other.Value))));
        return found;
    }

    static void Silences(string folder, Event[] events, Findings findings)
    {
        float[] all = WaveFile.Read(Path.Combine(folder, Ears.All + ".wav"));
        float began = 0, end = all.Length / 2f / Dsp.Rate;
        // A loud window ends the silence that started at the end of the loud window before it.
        // With sound until 4.0 s and again from 6.0 s, 2.0 s are reported; three silent windows,
        // 1.2 s, stay below the limit. The last window closes the stretch even if it is silent
        // itself, or silence up to the end would go unnoticed.
        for (float at = 0; at < end; at += Window)
            if (at + Window >= end || Meter.Momentary(Part(all, at, at + Window), 2) > Silent)
            {
                // Names the latest scene that began no later than one window into the silence.
                string where = string.Join('/',
                    events.TakeWhile(e => e.Second <= began + Window).Where(e => e.What == Ears.Scene).Select(e => e.Name).TakeLast(1));
                findings.AddIf(at - began > LongestSilence, Ears.Table, $"{at - began:0.0} s of silence from {began:0.0} s on ({where})");
                began = at + Window;
            }
    }

    static Span<float> Part(float[] stereo, float from, float to)
    {
        // Doubling after the cast keeps both indexes even, so a part starts with a left sample and
        // the sides never swap. Times past the end are cut to the length, which gives a shorter or
        // empty part. The span is a view of the array, not a copy.
        int begin = Math.Min((int)(from * Dsp.Rate) * 2, stereo.Length), end = Math.Min((int)(to * Dsp.Rate) * 2, stereo.Length);
        return stereo.AsSpan(begin, end - begin);
    }
}
