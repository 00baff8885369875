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

    readonly Build? _build;
    readonly Dictionary<string, Movement> _clips;
    readonly Dictionary<string, Movement> _ways = [];       // ends that clips share
    readonly Dictionary<string, Dictionary<int, float[]>> _poses = [];
    readonly Dictionary<Movement, Dictionary<(int Channel, float Frame), Keyframe>> _keys = [];     // of ways, and of clips that are not finished

    // what the next lines belong to
    Dictionary<int, float[]>? _pose;
    Movement? _clip;
    float _frame;
    string _ease = "";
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
        if (folder.Has($"clips/robots/{robot.Id}.txt"))
            folder.ReadLines($"clips/robots/{robot.Id}.txt", line => reader.Read(line, own: true));
        reader.Finish(StyleTable.Of(folder), robot.Style);
        return reader._clips;
    }

    static MovementReader OfStyle(ContentFolder folder, string style, Build? build) => folder.Once($"{style} {build}", () =>
    {
        MovementReader reader = new(build);
        foreach (string file in new[] { Poses, style, Lender, StyleTable.Common, Ways }.Distinct())
            if (folder.Has($"clips/{file}.txt"))
                folder.ReadLines($"clips/{file}.txt", line => reader.Read(line, own: false));
        reader.Finish(StyleTable.Of(folder), style);
        return reader;
    });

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

    void Read(TextLine line, bool own)
    {
        string[] words = line.Words;
        MovementWords.CheckForm(words);
        switch (words[0])
        {
            case "pose":
                BeginPose(words, own);
                break;
            case "clip":
                BeginClip(words, line.File, own);
                break;
            case "way":
                _pose = null;
                _clip = _ways[words[1]] = new Movement { Name = words[1], File = line.File };
                _keys[_clip] = [];
                break;
            case "frame":
                BeginFrame(words, line.Row);
                break;
            case "then":
                Append(words[1], Numeral.Read(words[2]));
                break;
            case "trail":
                Clip.Trail = (Numeral.Read(words[1]), Numeral.Read(words[2]));
                break;
            case "draw":
                Clip.Draw = (Numeral.Read(words[1]), Numeral.Read(words[2]));
                break;
            case "strike":
                Clip.Strikes.Add(MovementWords.Strike(words));
                break;
            case "effect":
                string where = string.Join(' ', words[2..]);
                Spot.Check(where);
                Clip.Cues.Add(new Cue(_frame, CueKind.Effect, words[1], where));
                break;
            case "sound":
                Clip.Cues.Add(new Cue(_frame, CueKind.Sound, words[1]));
                break;
            case "shake":
                Clip.Cues.Add(new Cue(_frame, CueKind.Shake, "", "", Numeral.Read(words[1])));
                break;
            case "slow":        // slow TEMPO FRAMES
                Clip.Slow.Add((_frame, _frame + Numeral.Read(words[2]), Numeral.Read(words[1])));
                break;
            case "coat":        // coat RRGGBB SHARE FRAMES
                Vector4 coat = new(MovementWords.Color(words[1]), Numeral.Read(words[2]));
                Clip.Coats.Add((_frame, _frame + Numeral.Read(words[3]), coat));
                break;
            case "camera":
                ReadCamera(words);
                break;
            case "prop":
                ReadProp(words);
                break;
            default:
                ReadBody(words);
                break;
        }
    }

    // pose NAME [like OTHER]
    void BeginPose(string[] words, bool own)
    {
        _clip = null;
        _placed.Clear();
        _pose = words.Length > 3 ? new(Pose(words[3])) : [];
        if (own)
            _poses[words[1]] = _pose;
        else
            _poses.TryAdd(words[1], _pose);
    }

    Dictionary<int, float[]> Pose(string name) => _poses.GetValueOrDefault(name) ?? throw new FormatException($"no pose '{name}'");

    // clip NAME [loop] [light|heavy]
    void BeginClip(string[] words, string file, bool own)
    {
        _pose = null;
        _clip = new Movement { Name = words[1], File = file, Loop = words.Contains("loop") };
        _keys[_clip] = [];
        Build? only = words.Contains("light") ? Build.Light : words.Contains("heavy") ? Build.Heavy : null;
        if (only != null && only != _build)
            return;

        bool replacesForAll = only != null && _clips.TryGetValue(words[1], out Movement? forAll) && forAll.File == file;
        if (own || replacesForAll)
            _clips[words[1]] = _clip;
        else
            _clips.TryAdd(words[1], _clip);
    }

    // frame N [ease] [hold | like POSE]
    void BeginFrame(string[] words, int row)
    {
        float frame = Numeral.Read(words[1]);
        if (Clip.Lines.Count > 0 && frame <= _frame)
            throw new FormatException($"stands behind frame {_frame}");

        _frame = frame;
        _placed.Clear();
        var keys = _keys[Clip];
        if (words[^1] == "hold")
            Hold(keys, _frame);
        _ease = words.Length > 2 && words[2] is not ("like" or "hold") ? words[2] : "";
        Clip.Length = Clip.Written = MathF.Max(Clip.Length, _frame);
        Clip.Lines.Add((_frame, row));
        if (words.Length > 3 && words[^2] == "like")
            foreach (var (channel, value) in Pose(words[^1]))
                keys[(channel, _frame)] = new Keyframe { Frame = _frame, Ease = _ease, At = value };
    }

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
            keys[(channel, stretched)] = new Keyframe { Frame = stretched, Ease = key.Ease, At = Turned(channel, key.At, turned) };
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

    // camera side up forward  side up forward (looks there)  degrees [tilt degrees] [ease] [on [rival] BONE]     or: camera home [ease]
    void ReadCamera(string[] words)
    {
        Subject? subject = null;
        int on = Array.IndexOf(words, "on");
        if (on > 0)
        {
            subject = Subject.Read(words[(on + 1)..]);
            words = words[..on];
        }
        bool home = words[1] == "home";                 // no numbers: the fight's own camera
        Place(words[0]);
        Expect(words, home ? [0] : [7, 8]);
        string[] numbers = [.. words.Skip(home ? 2 : 1).Where(word => word != "tilt")];
        var (at, ease) = MovementWords.Numbers(numbers, home ? 0 : 8);
        if (subject != null && ease != "cut")
            throw new FormatException("\"on\" belongs to a cut: the camera goes along until the next one");

        (Clip.Flight ??= new KeyedPath()).Add(_frame, at, ease, subject);
    }

    // prop NAME side up forward [turns about x y z] [ease]
    void ReadProp(string[] words)
    {
        if (!Clip.Props.TryGetValue(words[1], out KeyedPath? way))
            Clip.Props[words[1]] = way = new KeyedPath();
        Place(words[1]);
        Expect(words, [3, 6]);
        var (place, ease) = MovementWords.Numbers(words[2..], 6);
        way.Add(_frame, place, ease);
    }

    /// <summary>Checks that a frame or pose places each thing only once. A second time means that the line of the next frame is missing.</summary>
    void Place(string name)
    {
        if (_pose == null && Clip.Lines.Count == 0)
            throw new FormatException("a frame belongs before this");
        if (!_placed.Add(name))
            throw new FormatException($"{name} stands here already: is a frame missing between?");
    }

    static void Expect(string[] words, int[] counts)
    {
        int count = words.Count(word => Numeral.TryRead(word, out _));
        if (!counts.Contains(count))
            throw new FormatException($"{words[0]}: {count} numbers, not {string.Join(" or ", counts)}");
    }

    // BONE x y z  |  root … | foot L … | hand R …
    void ReadBody(string[] words)
    {
        var (channel, value) = MovementWords.Channel(words);
        Place(string.Join(' ', words.TakeWhile(word => !Numeral.TryRead(word, out _))));
        if (_pose != null)
            _pose[channel] = value;
        else
            _keys[Clip][(channel, _frame)] = new Keyframe { Frame = _frame, Ease = _ease, At = value };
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
