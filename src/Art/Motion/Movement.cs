using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// An animation as its text describes it: keyframes per channel at 30 frames a second, and events. Immutable once it is read.
/// </summary>
public sealed class Movement
{
    public const float FramesPerSecond = 30;

    public required string Name, File;
    public bool Loop;

    /// <summary>Length in frames: as played, and as authored (a borrowed clip is stretched).</summary>
    public float Length, Written;

    /// <summary>Frames in which the weapon leaves a trail.</summary>
    public (float From, float To) Trail = (1, 0);

    /// <summary>Frames in which a weapon that usually hangs on the back is in the hand.</summary>
    public (float From, float To) Draw = (1, 0);

    public readonly List<Strike> Strikes = [];
    public readonly List<Cue> Cues = [];
    public readonly List<(float From, float Until, Vector4 Coat)> Coats = [];
    public readonly List<(float Frame, int Line)> Lines = [];

    /// <summary>The paths of the props that stand in the ring.</summary>
    public readonly Dictionary<string, KeyedPath> Props = [];

    /// <summary>The props that follow the rival's height, because they hit its head from far above or below.</summary>
    public IReadOnlySet<string> OnHeads => field ??= Props.Keys.Where(HitsHead).ToHashSet();

    /// <summary>The path of the camera.</summary>
    public KeyedPath? Flight;

    /// <summary>The rules' frame data; null for an extra clip that the rules do not know.</summary>
    public ClipTiming? Data;

    public KeyTrack[] Tracks = [];

    /// <summary>The advances on the rival, found when it is first shown.</summary>
    public List<Lunge> Lunges => field ??= Lunge.Find(this);

    public string Next => Data?.Next ?? "stance";

    /// <summary>Whether the robot stays in its last pose.</summary>
    public bool Holds => Next == "none" && !Loop;

    /// <summary>Whether the clip belongs to one robot only.</summary>
    public bool IsOwn => File.StartsWith("clips/robots/", StringComparison.Ordinal);

    /// <summary>Whether the victim's clip runs along with it.</summary>
    public bool Staged => Data is { HitFrame: 0, Reaction: not "none" };

    /// <summary>Whether the robot is struck in it.</summary>
    public bool IsReaction => Name.EndsWith("reaction", StringComparison.Ordinal);

    /// <summary>Whether it is the reaction to a blow that leaves the robot on its feet.</summary>
    public bool IsAnswer => !IsOwn && !Falls && IsReaction;

    /// <summary>Whether it is a long scene, which begins with a cut.</summary>
    public bool IsScene => Data is { HitFrame: 0, Length: > 100 };

    /// <summary>Whether it is the walk cycle.</summary>
    public bool Walks => Name == "walk";

    /// <summary>Whether the robot rests with lowered fists.</summary>
    public bool Rests => Name == "rest";

    /// <summary>Whether the robot looks straight ahead, not towards a rival or an audience.</summary>
    public bool FacesAhead => Walks || Name == "ease";

    /// <summary>Whether it jumps in from outside the ring.</summary>
    public bool IsEntrance => Name == "getin";

    /// <summary>Whether the clip leads out of the ring.</summary>
    public bool Leaves => Name.StartsWith("getout", StringComparison.Ordinal);

    /// <summary>Whether the clip leads into the ring or out of it.</summary>
    public bool EntersOrLeaves => IsEntrance || Leaves;

    public bool Falls => Tracks[Posture.HipChannel].Keys.Any(key => Posture.As<HipGoal>(key.At).Lie > 0);

    public bool IsBeforeBlows(float frame) => Lunges.Count > 0 && frame < Lunges[0].First;

    /// <summary>The lunge at this frame; if two overlap, the later one.</summary>
    public Lunge? LungeAt(float frame)
    {
        Lunge? found = null;
        foreach (Lunge lunge in Lunges)
            if (frame >= lunge.From && frame <= lunge.Until)
                found = lunge;
        return found;
    }

    /// <summary>How far a weapon is drawn: 0 while it hangs on the back, 1 while it is in the hands.</summary>
    public float Drawn(float frame)
    {
        const float Takes = 3;                          // frames of the fade
        return Math.Clamp(MathF.Min(frame - Draw.From, Draw.To - frame) / Takes, 0, 1);
    }

    /// <summary>The tint that covers the body: linear colour, and how much of it.</summary>
    public Vector4 CoatAt(float frame)
    {
        const float Sets = 5;                           // frames of the fade-in
        foreach (var (from, until, coat) in Coats)
            if (frame >= from && frame < until)
                return coat with { W = coat.W * Math.Clamp(MathF.Min((frame - from) / Sets, until - frame), 0, 1) };
        return default;
    }

    /// <summary>The line of the text that an animator has to look at for this frame.</summary>
    public string Source(float frame) =>
        $"content/{File}:{Lines.Where(l => l.Frame <= frame + 0.01f).Select(l => l.Line).LastOrDefault(Lines[0].Line)}";

    public void Sample(float time, Posture into)
    {
        float now = FrameAt(time, 0);
        for (int channel = 0; channel < Posture.Channels; channel++)
        {
            float lead = Lead(channel);
            Tracks[channel].Sample(lead == 0 ? now : FrameAt(time, lead), into[channel]);
        }
    }

    public HipGoal Hips(float time) => Goal<HipGoal>(Posture.HipChannel, time);

    public FootGoal Foot(int side, float time) => Goal<FootGoal>(Posture.FootChannel + side, time);

    /// <summary>How a bone is turned at a time, in degrees.</summary>
    public Vector3 Turn(int bone, float time) => Goal<Vector3>(bone, time);

    /// <summary>Stretches a movement borrowed from another style: the blow lands on this style's hit frame, the movement ends on its last frame.</summary>
    internal void Stretch()
    {
        float length = Data!.Length, hit = Data.HitFrame, from = hit > 0 && Strikes.Count > 0 ? Strikes[0].Frame : 0;
        float Map(float frame) =>
            from == 0 ? frame * length / Written
            : frame <= from ? frame * hit / from
            : hit + (frame - from) * (length - hit) / (Written - from);

        foreach (KeyTrack track in Tracks)
            foreach (Keyframe key in track.Keys)
                key.Frame = Map(key.Frame);
        for (int i = 0; i < Lines.Count; i++)
            Lines[i] = Lines[i] with { Frame = Map(Lines[i].Frame) };
        for (int i = 0; i < Strikes.Count; i++)
            Strikes[i] = Strikes[i] with { Frame = Map(Strikes[i].Frame) };
        Trail = (Map(Trail.From), Map(Trail.To));
        Draw = (Map(Draw.From), Map(Draw.To));
        Length = length;
    }

    T Goal<T>(int channel, float time) where T : struct
    {
        Span<float> value = stackalloc float[Posture.Width];
        Tracks[channel].Sample(FrameAt(time, Lead(channel)), value);
        return Posture.As<T>(value);
    }

    float FrameAt(float time, float lead)
    {
        float frame = time * FramesPerSecond + lead;
        return Loop ? (frame + Length) % Length : Math.Clamp(frame, 0, Length);
    }

    bool HitsHead(string prop) => Strikes.Exists(strike => HitsHead(Props[prop], strike));

    static bool HitsHead(KeyedPath way, Strike strike)
    {
        const float Before = 12, Comes = 0.8f;          // frames before the blow, and the metres that the prop moves up or down in them
        const float Over = 1.5f, Beside = 0.45f;        // metres above the floor; distance from the rival, as a share of that between the two
        if (strike.With != StrikeWith.Prop || strike.TargetBone != Rig.Head || !way.Runs(strike.Frame))
            return false;

        float[] at = way.At(strike.Frame);
        return at[1] > Over && MathF.Abs(at[2] - 1) < Beside && MathF.Abs(way.At(strike.Frame - Before)[1] - at[1]) > Comes;
    }

    /// <summary>Overlapping action: how many frames a channel looks ahead. Hips and shoulders lead, neck and head follow.</summary>
    static float Lead(int channel) => channel switch
    {
        Rig.Pelvis => 1.2f,
        Rig.Spine => 0.8f,
        Rig.Belly => 0.4f,
        Rig.Neck => -0.4f,
        Rig.Head => -0.8f,
        Posture.HipChannel => 0.6f,
        _ => 0,
    };
}
