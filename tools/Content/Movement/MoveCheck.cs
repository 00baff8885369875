using System.Globalization;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>
/// Plays clips on all robots that have them, against small and large rivals, and reports faults with the line of the clip.
/// MoveCheck.Body.cs measures them.
/// </summary>
sealed partial class MoveCheck
{
    // Tolerances, in centimetres and degrees.
    const float Slides = 8, Hovers = 3, Sinks = 3, OffBalance = 48, Jumps = 85, Misses = 12,
        Seam = 1.5f, TooShort = 6.5f, InsideChest = 8, SpineTurn = 50, HeadTurn = 75, Back = 12, AtOnce = 7;

    const int LongestStep = 24;                         // frames

    readonly record struct Fault(float Value, Movement Clip, float Frame, string Text);

    readonly Dictionary<(string Clip, string Kind), Fault> _worst = [];     // by the clip's first line

    /// <summary>Checks the clips of styles and robots, and how specials are filmed; without a name, all.</summary>
    public static IEnumerable<string> Run(string[] words)
    {
        Arguments args = new(words, "against");
        string[] rivals = args.List("against") ?? Cast.Extremes;
        IEnumerable<string> who = args.Word(0) is { } given ? given.Split(',') : Cast.Styles.Concat(Cast.All);
        return who.AsParallel().AsOrdered()
            .SelectMany(name => Cast.All.Contains(name) ? new MoveCheck().OfRobot(name, rivals).Concat(CameraCheck.Find(name, rivals)) : new MoveCheck().OfStyle(name, rivals));
    }

    /// <summary>Checks the clips of a style on all robots that use it.</summary>
    IEnumerable<string> OfStyle(string style, string[] rivals)
    {
        Moves plain = Cast.MovesOf(style);
        string[] missing = [.. StyleTable.Of(Cast.Folder).Needed(style).Where(name => !plain.Has(name) && !IsOwnOfEachRobot(name))];
        foreach (Roster.Entry robot in Roster.Of(Cast.Folder).All.Where(robot => robot.Style == style))
        {
            Moves moves = Moves.OfStyle(Cast.Folder, style, robot.Build);
            foreach (Movement clip in moves.Names.Select(name => moves[name]).Where(IsMoved))
                Play(clip, moves, robot.Id, rivals);
        }
        return missing.Select(name => $"content/clips/{style}.txt: no clip '{name}', which styles.csv asks for").Concat(Answer());
    }

    /// <summary>Checks a robot's own clips, and those of the victims of its specials.</summary>
    IEnumerable<string> OfRobot(string robot, string[] rivals)
    {
        Moves moves = Cast.Moves(robot);
        foreach (Movement clip in moves.Names.Select(name => moves[name]).Where(clip => clip.IsOwn && IsMoved(clip)))
        {
            bool isOfVictim = moves.Names.Any(name => moves[name].Data?.Reaction == clip.Name);
            if (!isOfVictim)
                Play(clip, moves, robot, rivals);
            else
                foreach (string victim in rivals)
                    Play(clip, moves, victim, [robot]);
        }
        return Answer();
    }

    static bool IsOwnOfEachRobot(string clip) => clip is "sp1" or "sp2" or "sp3" or "sp1reaction" or "sp2reaction" or "sp3reaction";

    /// <summary>Whether the clip begins with a standing robot. A fall from a handstand does not.</summary>
    static bool IsMoved(Movement clip) => clip.Tracks.Any(track => track.Keys.Count > 0) && MathF.Abs(clip.Turn(Rig.Pelvis, 0).X) < 90;

    void Play(Movement clip, Moves moves, string robot, string[] rivals)
    {
        Written(clip);
        foreach (string rival in rivals)
        {
            Practice near = new(Cast.Dummy(robot), Cast.Dummy(rival), moves, clip.Name, 0, Cast.Moves(rival));
            if (clip.Name is "lp1" or "hp1")
            {
                Practice blow = new(Cast.Dummy(robot), Cast.Dummy(rival), moves, clip.Name);
                Practice standing = new(Cast.Dummy(robot), Cast.Dummy(rival), moves, "stance");
                Begins(clip, blow, standing);
            }
            Measure(near);
            if (clip.Strikes.Count > 0 && !clip.Staged)
                Measure(new Practice(Cast.Dummy(robot), Cast.Dummy(rival), moves, clip.Name, 1));
            if (!near.WithRival)
                return;         // the clip does not depend on the rival
        }
    }

    IEnumerable<string> Answer() =>
        from fault in _worst
        let clip = fault.Value.Clip
        orderby clip.File, clip.Lines[0].Line, fault.Value.Frame
        select $"{clip.Source(fault.Value.Frame)}: {clip.Name} frame {fault.Value.Frame:0}: {fault.Value.Text}";

    void Report(Movement clip, string kind, float value, float limit, float frame, string text)
    {
        if (value > limit)
        {
            var key = (clip.Source(0), kind);
            if (!_worst.TryGetValue(key, out Fault worst) || value > worst.Value)
                _worst[key] = new(value, clip, Math.Clamp(frame, 0, clip.Length), string.Format(CultureInfo.InvariantCulture, text, value));
        }
    }

    /// <summary>Checks what does not depend on the robot: lengths, hit frames, and whether the end of a loop fits its beginning.</summary>
    void Written(Movement clip)
    {
        bool borrowed = clip.Written != clip.Length;
        if (clip.Data is { } data && !borrowed)
        {
            Report(clip, "length", MathF.Abs(clip.Length - data.Length), 0, clip.Length, $"{clip.Length} frames long, styles.csv says {data.Length}");
            if (data.HitFrame > 0 && clip.Strikes.Count == 0)
                Report(clip, "hit", 1, 0, data.HitFrame, "no strike, styles.csv has a hit frame");
            else if (data.HitFrame > 0)
                Report(clip, "hit", MathF.Abs(clip.Strikes[0].Frame - data.HitFrame), 0, clip.Strikes[0].Frame,
                    $"strikes at frame {clip.Strikes[0].Frame}, styles.csv says {data.HitFrame}");
        }
        foreach (Cue cue in clip.Cues.Where(c => c.Where != null && !Cast.Effects.Has(c.Effect)))
            Report(clip, "effect " + cue.Effect, 1, 0, cue.Frame, $"effects/names.txt has no '{cue.Effect}'");
        if (!clip.Loop)
            return;

        for (int channel = 0; channel < Posture.Channels; channel++)
        {
            var keys = clip.Tracks[channel].Keys;
            int unit = channel < Posture.HipChannel ? 1 : 100;
            for (int i = 0; i < 3 && keys.Count > 1; i++)
                Report(clip, "seam", MathF.Abs(keys[0].At[i] - keys[^1].At[i]) * unit, Seam, clip.Length, "the loop jumps by {0:0.0} (degrees or hundredths of a limb)");
        }
    }
}
