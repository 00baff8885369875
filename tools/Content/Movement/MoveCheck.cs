using System.Globalization;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Plays every clip of a style on several robots, 60 pictures a second, and prints what falls short with the line to look at.
/// This file: what is played and what is reported. Check.Body.cs measures.</summary>
/// <param name="owner">Instead of the style's clips only those of this robot are played: by it, and by its victims.</param>
sealed partial class MoveCheck(string style, IReadOnlyList<Robot> robots, string owner = "")
{
    // What is still good enough. Centimetres and degrees.
    const float Slides = 8, Hovers = 3, Sinks = 3, OffBalance = 40, Jumps = 70, Misses = 10, LetsGo = 10, Seam = 1.5f, TooShort = 4, InsideChest = 8, SpineTurn = 50, HeadTurn = 75;

    const int LongestStep = 24;                         // pictures

    readonly Dictionary<(Movement, string), (float Value, float Frame, string Text)> _worst = [];

    /// <summary>A style, or a robot's own clips; without a name all styles.</summary>
    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "on");
        Robot[] robots = Cast.Robots(args.List("on") ?? Cast.Extremes);
        IEnumerable<string> who = args.Word(0) is { } given ? [given] : Cast.Styles;
        return who.SelectMany(name => Cast.All.Contains(name) ? new MoveCheck(Roster.Of(Cast.Folder)[name].Style, robots, name).Find() : new MoveCheck(name, robots).Find());
    }

    /// <summary>What falls short, each with file and line.</summary>
    public IEnumerable<string> Find()
    {
        Moves moves = owner == "" ? Cast.MovesOf(style) : Cast.Moves(owner);
        Movement[] clips = [.. moves.Names.Select(name => moves[name])];
        Robot[] only = owner == "" ? [] : [Cast.Robot(owner)];
        foreach (string name in StyleTable.Of(Cast.Folder).Needed(style).Where(name => !moves.Has(name)))
            yield return $"content/clips/{style}.txt: no clip '{name}', which styles.csv asks for";
        foreach (Movement clip in clips.Where(c => owner == "" || c.IsOwn))
        {
            Written(clip);
            bool victims = clips.Any(c => c.Data?.Reaction == clip.Name);
            int others = 0;                             // specials meet a victim of each style
            foreach (Robot robot in owner == "" || victims ? robots : only)
                foreach (Robot rival in owner == "" || !victims ? robots : only)
                {
                    var near = new Practice(robot, rival, moves, clip.Name, 0, Cast.MovesOf(Cast.Styles[others++ % Cast.Styles.Count]));
                    Measure(near);
                    if (clip.Strikes.Count > 0 && !clip.Staged)
                        Measure(new Practice(robot, rival, moves, clip.Name, 1));
                    if (!near.WithRival)
                        break;         // the rival makes no difference
                }
        }
        foreach (var ((clip, _), (_, frame, text)) in _worst.OrderBy(f => f.Key.Item1.File).ThenBy(f => f.Key.Item1.Lines[0].Line).ThenBy(f => f.Value.Frame))
            yield return $"{clip.Source(frame)}: {clip.Name} frame {frame:0}: {text}";
    }

    void Report(Movement clip, string kind, float value, float limit, float frame, string text)
    {
        if (value > limit && (!_worst.TryGetValue((clip, kind), out var worst) || value > worst.Value))
            _worst[(clip, kind)] = (value, Math.Clamp(frame, 0, clip.Length), string.Format(CultureInfo.InvariantCulture, text, value));
    }

    /// <summary>What the text alone tells: lengths, hit frames, the seam of a loop.</summary>
    void Written(Movement clip)
    {
        bool borrowed = clip.Written != clip.Length;
        if (clip.Data is { } data && !borrowed)
        {
            Report(clip, "length", MathF.Abs(clip.Length - data.Length), 0, clip.Length, $"{clip.Length} frames long, styles.csv says {data.Length}");
            if (data.HitFrame > 0 && clip.Strikes.Count == 0)
                Report(clip, "hit", 1, 0, data.HitFrame, "no strike, styles.csv has a hit frame");
            else if (data.HitFrame > 0)
                Report(clip, "hit", MathF.Abs(clip.Strikes[0].Frame - data.HitFrame), 0, clip.Strikes[0].Frame, $"strikes at frame {clip.Strikes[0].Frame}, styles.csv says {data.HitFrame}");
        }
        foreach (Cue cue in clip.Cues.Where(c => c.Kind == CueKind.Effect && !Cast.Effects.Entries.Any(e => e.Name == c.Name)))
            Report(clip, "effect " + cue.Name, 1, 0, cue.Frame, $"effects/names.txt has no '{cue.Name}'");
        if (!clip.Loop)
            return;
        for (int channel = 0; channel < Posture.Channels; channel++)
            if (clip.Tracks[channel] is { Length: > 1 } track)
                for (int i = 0; i < 3; i++)
                    Report(clip, "seam", MathF.Abs(track[0].At[i] - track[^1].At[i]) * (channel < Posture.HipChannel ? 1 : 100), Seam, clip.Length, "the loop jumps by {0:0.0} (degrees or hundredths of a limb)");
    }
}
