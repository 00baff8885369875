using System.Numerics;
using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>
/// Parses movements and joins them with the frame data of their style. docs/moves.md explains the words.
/// The first file that defines a pose or clip wins: the common poses, then the style's own file, then those from which it borrows.
/// Borrowed clips therefore start and end in the style's own "guard", and they are stretched to its frame data.
/// In a file, a clip for one build takes precedence over the one for all.
/// </summary>
sealed class MovementReader
{
    const string Poses = "poses", Lender = "brawler", Ways = "ways";

    static readonly HashSet<string> Options =
    [
        "like", "hold", "loop", "light", "medium", "heavy", "hit", "out", "linear", "cut", "tilt", "on",
        "foot", "weapon", "prop", "both", "back", "lie", "drag", "body", "aim", "floor",
    ];

    readonly Build? _build;
    readonly Dictionary<string, Movement> _clips;
    readonly Dictionary<string, Movement> _ways = [];       // ends that clips share
    readonly Dictionary<string, Dictionary<int, float[]>> _poses = [];
    readonly Dictionary<Movement, Dictionary<(int Channel, float Frame), Keyframe>> _keys = [];     // of ways, and of clips that are not finished

    // what the next lines belong to
    Dictionary<int, float[]>? _pose;
    Movement? _clip;
    float _frame;
    Arrival _arrival;
    readonly HashSet<string> _placed = [];      // what this frame or pose has placed already

    Movement Clip => _clip ?? throw new FormatException("this belongs into a clip");

    /// <summary>Starts empty.</summary>
    MovementReader(Build? build) => (_build, _clips) = (build, []);

    /// <summary>Starts with everything that a style has.</summary>
    MovementReader(MovementReader style)
    {
        _build = style._build;
        _clips = new(style._clips);
        _ways = new(style._ways);
        _poses = new(style._poses);
        _keys = new(style._keys);
    }

    /// <param name="build">The build of the robots; null: only clips that fit all.</param>
    public static IReadOnlyDictionary<string, Movement> Load(ContentFolder folder, string style, Build? build) => OfStyle(folder, style, build)._clips;

    /// <summary>The clips of a robot: its own replace those of its style, and the others are shared.</summary>
    public static IReadOnlyDictionary<string, Movement> Load(ContentFolder folder, Roster.Entry robot)
    {
        MovementReader reader = new(OfStyle(folder, robot.Style, robot.Build));
        reader.ReadFile(folder, $"clips/robots/{robot.Id}.txt", own: true);
        reader.Finish(StyleTable.Of(folder), robot.Style);
        return reader._clips;
    }

    static MovementReader OfStyle(ContentFolder folder, string style, Build? build) => folder.Once($"{style} {build}", () =>
    {
        MovementReader reader = new(build);
        foreach (string file in new[] { Poses, style, Lender, StyleTable.Common, Ways }.Distinct())
            reader.ReadFile(folder, $"clips/{file}.txt", own: false);
        reader.Finish(StyleTable.Of(folder), style);
        return reader;
    });

    void ReadFile(ContentFolder folder, string file, bool own)
    {
        if (folder.Has(file))
            foreach (Line line in Line.Read(folder, file, Options))
                line.ReadBy(_ => Read(line, own));
    }

    void Finish(StyleTable table, string style)
    {
        foreach (Movement clip in _clips.Values.Where(_keys.ContainsKey))
        {
            clip.Tracks = [.. Enumerable.Range(0, Posture.Channels).Select(channel => Track(channel, _keys[clip]))];
            clip.Data = table[style, clip.Name];
            bool isBorrowed = !clip.IsOwn && clip.File != "clips/common.txt" && !clip.File.StartsWith("clips/" + style, StringComparison.Ordinal);
            if (isBorrowed && clip.Data != null)
                clip.Stretch();
            foreach (KeyTrack track in clip.Tracks)
                track.Smooth(clip.Loop);
        }
        foreach (Movement clip in _keys.Keys.Except(_ways.Values))
            _keys.Remove(clip);
    }

    void Read(Line line, bool own)
    {
        switch (line.Verb)
        {
            case "pose":
                BeginPose(line, own);
                break;
            case "clip":
                BeginClip(line, own);
                break;
            case "way":
                _pose = null;
                _clip = _ways[line.Word(0)] = new Movement { Name = line.Word(0), File = line.File };
                _keys[_clip] = [];
                break;
            case "frame":
                BeginFrame(line);
                break;
            case "then":
                Append(line.Word(0), line.Number(1));
                break;
            case "trail":
                Clip.Trail = (line.Number(0), line.Number(1));
                break;
            case "draw":
                Clip.Draw = (line.Number(0), line.Number(1));
                break;
            case "strike":
                Clip.Strikes.Add(Strike.Read(line));
                break;
            case "effect":      // effect NAME PLACE
                Clip.Cues.Add(new Cue(_frame, line.Word(0), Spot.Read(line.Rest(1))));
                break;
            case "shake":
                Clip.Cues.Add(new Cue(_frame, Shake: line.Number(0)));
                break;
            case "coat":        // coat RRGGBB SHARE FRAMES
                Vector3 shown = line.Rgb(0).Color.AsVector3();
                Clip.Coats.Add((_frame, _frame + line.Number(2), new(shown * shown, line.Number(1))));
                break;
            case "camera":
                ReadCamera(line);
                break;
            case "prop":
                ReadProp(line);
                break;
            default:
                ReadBody(line);
                break;
        }
    }

    // pose NAME [like OTHER]
    void BeginPose(Line line, bool own)
    {
        _clip = null;
        _placed.Clear();
        _pose = line.Has("like") ? new(Pose(line)) : [];
        if (own)
            _poses[line.Word(0)] = _pose;
        else
            _poses.TryAdd(line.Word(0), _pose);
    }

    Dictionary<int, float[]> Pose(Line line) =>
        _poses.GetValueOrDefault(line.Word(0, "like")) ?? throw line.Error($"no pose '{line.Word(0, "like")}'");

    // clip NAME [loop] [light|heavy]
    void BeginClip(Line line, bool own)
    {
        string name = line.Word(0);
        _pose = null;
        _clip = new Movement { Name = name, File = line.File, Loop = line.Has("loop") };
        _keys[_clip] = [];
        Build? only = line.Has("light") ? Build.Light : line.Has("heavy") ? Build.Heavy : null;
        if (only != null && only != _build)
            return;

        bool replacesForAll = only != null && _clips.TryGetValue(name, out Movement? forAll) && forAll.File == line.File;
        if (own || replacesForAll)
            _clips[name] = _clip;
        else
            _clips.TryAdd(name, _clip);
    }

    // frame N [hit|out|linear] [hold | like POSE]
    void BeginFrame(Line line)
    {
        float frame = line.Number(0);
        if (Clip.Lines.Count > 0 && frame <= _frame)
            throw line.Error($"stands behind frame {_frame}");

        _frame = frame;
        _placed.Clear();
        var keys = _keys[Clip];
        if (line.Has("hold"))
            Hold(keys, _frame);
        _arrival = line.Has("out") ? Arrival.Out : ArrivalOf(line);
        Clip.Length = Clip.Written = MathF.Max(Clip.Length, _frame);
        Clip.Lines.Add((_frame, line.Row));
        if (line.Has("like"))
            foreach (var (channel, value) in Pose(line))
                keys[(channel, _frame)] = new Keyframe { Frame = _frame, Arrival = _arrival, At = value };
    }

    static Arrival ArrivalOf(Line line) => line.Has("hit") ? Arrival.Hit : line.Has("linear") ? Arrival.Linear : Arrival.Smooth;

    // then WAY UNTIL: from here on as that way goes, which ends at this frame
    void Append(string name, float until)
    {
        Movement way = _ways.TryGetValue(name, out Movement? found) ? found : throw new FormatException($"no way '{name}'");
        float from = _frame, pace = (until - from) / way.Written;
        var keys = _keys[Clip];
        float turned = 360 * MathF.Round((LastIn(keys, Rig.Pelvis)?.At[1] ?? 0) / 360);          // after a spin the robot does not unwind
        foreach (var ((channel, frame), key) in _keys[way])
        {
            float stretched = from + frame * pace;
            keys[(channel, stretched)] = new Keyframe { Frame = stretched, Arrival = key.Arrival, At = Turned(channel, key.At, turned) };
        }
        Clip.Cues.AddRange(way.Cues.Select(cue => cue with { Frame = from + cue.Frame * pace }));
        Clip.Length = Clip.Written = MathF.Max(Clip.Length, until);
    }

    static float[] Turned(int channel, float[] at, float degrees)
    {
        int slot = channel == Rig.Pelvis ? 1 : 2;
        if (degrees == 0 || channel is not (Rig.Pelvis or Posture.FootChannel or Posture.FootChannel + 1))
            return at;

        at = [.. at];
        at[slot] += channel == Posture.FootChannel + 1 ? -degrees : degrees;
        return at;
    }

    // camera side up forward  side up forward (looks there)  degrees [tilt degrees] [cut|hit|linear] [on [rival] BONE]     or: camera home [cut|hit|linear]
    void ReadCamera(Line line)
    {
        Place(line, line.Verb);
        bool isHome = line.Word(0) == "home";           // no numbers: the fight's own camera
        float[] at = isHome ? [] : [.. Enumerable.Range(0, 7).Select(i => line.Number(i)), line.Number("tilt", 0)];
        Arrival arrival = line.Has("cut") ? Arrival.Cut : ArrivalOf(line);
        Subject? subject = line.Has("on") ? Subject.Read(line.Words("on")) : null;
        if (subject != null && arrival != Arrival.Cut)
            throw line.Error("\"on\" belongs to a cut: the camera goes along until the next one");
        (Clip.Flight ??= new KeyedPath()).Add(_frame, at, arrival, subject);
    }

    // prop NAME side up forward [turns about x y z] [cut|hit|linear]
    void ReadProp(Line line)
    {
        string name = line.Word(0);
        Place(line, name);
        float[] at = line.Numbers(1);
        if (at.Length is not (3 or 6))
            throw line.Error($"{name} needs 3 or 6 numbers");

        Array.Resize(ref at, 6);
        if (!Clip.Props.TryGetValue(name, out KeyedPath? way))
            Clip.Props[name] = way = new KeyedPath();
        way.Add(_frame, at, line.Has("cut") ? Arrival.Cut : ArrivalOf(line));
    }

    /// <summary>Checks that a frame or pose places each thing only once. A second time means that the line of the next frame is missing.</summary>
    void Place(Line line, string name)
    {
        if (_pose == null && Clip.Lines.Count == 0)
            throw line.Error("a frame belongs before this");
        if (!_placed.Add(name))
            throw line.Error($"{name} stands here already: is a frame missing between?");
    }

    void ReadBody(Line line)
    {
        var (name, channel, value) = BodyPart.Read(line);
        Place(line, name);
        if (_pose != null)
            _pose[channel] = value;
        else
            _keys[Clip][(channel, _frame)] = new Keyframe { Frame = _frame, Arrival = _arrival, At = value };
    }

    /// <summary>Every channel keeps the value of its last key.</summary>
    static void Hold(Dictionary<(int Channel, float Frame), Keyframe> keys, float frame)
    {
        for (int channel = 0; channel < Posture.Channels; channel++)
            if (LastIn(keys, channel) is { } last)
                keys[(channel, frame)] = new Keyframe { Frame = frame, At = last.At };
    }

    static Keyframe? LastIn(Dictionary<(int Channel, float Frame), Keyframe> keys, int channel) =>
        keys.Where(k => k.Key.Channel == channel).Select(k => k.Value).MaxBy(k => k.Frame);

    static KeyTrack Track(int channel, Dictionary<(int Channel, float Frame), Keyframe> all)
    {
        List<Keyframe> keys = [.. all.Where(k => k.Key.Channel == channel).Select(k => k.Value).OrderBy(k => k.Frame)];
        if (channel is Posture.FootChannel or Posture.FootChannel + 1)
            FootSteps.Add(keys, channel - Posture.FootChannel);
        return new KeyTrack([.. keys], channel);
    }
}
