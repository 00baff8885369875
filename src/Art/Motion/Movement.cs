using System.Numerics;
using System.Runtime.InteropServices;

namespace Clankdown.Art;

/// <summary>A movement as its text describes it: keys per channel, 30 frames a second, and what happens beside them. It never changes once it is read.</summary>
public sealed class Movement
{
    public const float FramesPerSecond = 30;

    public required string Name, File;
    public bool Loop;

    /// <summary>In frames: as played, and as authored (a borrowed one is stretched).</summary>
    public float Length, Written;

    /// <summary>Frames in which the weapon leaves a trail.</summary>
    public (float From, float To) Trail = (1, 0);

    /// <summary>Frames in which a weapon that usually hangs on the back is in the hand.</summary>
    public (float From, float To) Draw = (1, 0);

    public readonly List<Strike> Strikes = [];
    public readonly List<Grip> Grips = [];
    public readonly List<Cue> Cues = [];
    public readonly List<(float From, float Until, float Tempo)> Slow = [];
    public readonly List<(float From, float Until, Vector4 Coat)> Coats = [];
    public readonly List<(float Frame, int Line)> Lines = [];

    /// <summary>The ways of things that stand in the ring.</summary>
    public readonly Dictionary<string, Course> Props = [];

    /// <summary>Those of them that hit heads: they come from far above or below.</summary>
    public IReadOnlySet<string> OnHeads => field ??= Props.Where(prop => Strikes.Exists(strike => HitsHead(prop.Value, strike))).Select(prop => prop.Key).ToHashSet();

    /// <summary>The way of the camera.</summary>
    public Course? Flight;

    /// <summary>None for an extra clip that the rules do not know.</summary>
    public FrameData? Data;

    public Keyframe[][] Tracks = new Keyframe[Posture.Channels][];

    /// <summary>The advances on the rival, found when it is first shown.</summary>
    public List<Lunge> Lunges => field ??= Lunge.Find(this);

    public string Next => Data?.Next ?? "stance";

    /// <summary>Stays in its last pose.</summary>
    public bool Holds => Next == "none" && !Loop;

    /// <summary>Of one robot.</summary>
    public bool IsOwn => File.StartsWith("clips/robots/", StringComparison.Ordinal);

    /// <summary>The victim's clip runs along with it.</summary>
    public bool Staged => Data is { HitFrame: 0, Reaction: not "none" };

    /// <summary>A scene of its own, which begins with a cut.</summary>
    public bool IsScene => Data is { HitFrame: 0, Length: > 100 };

    /// <summary>Jumps in from outside the ring.</summary>
    public bool IsEntrance => Name == "getin";

    /// <summary>On the way into the ring or out of it.</summary>
    public bool EntersOrLeaves => Name.StartsWith("getin", StringComparison.Ordinal) || Name.StartsWith("getout", StringComparison.Ordinal);

    public bool Falls => Tracks[Posture.HipChannel].Any(key => key.At[3] > 0);

    /// <summary>Not for a blow that the scene deals, nor for a jerk of hands that hold the rival already.</summary>
    public bool NeedsAim(Strike blow)
    {
        foreach (Grip grip in Grips)
            if (grip.Side == blow.Side && grip.From <= blow.Frame && grip.Until >= blow.Frame)
                return false;
        return blow.With != StrikeWith.Prop;
    }

    public bool IsBeforeBlows(float frame) => Lunges.Count > 0 && frame < Lunges[0].First;

    /// <summary>The last one that has begun and is not over.</summary>
    public Lunge? LungeAt(float frame)
    {
        Lunge? found = null;
        foreach (Lunge lunge in Lunges)
            if (frame >= lunge.From && frame <= lunge.Until)
                found = lunge;
        return found;
    }

    /// <summary>0 while a weapon from the back hangs there, 1 while it is in the hands.</summary>
    public float Drawn(float frame)
    {
        const float Takes = 3;                          // frames
        return Math.Clamp(MathF.Min(frame - Draw.From, Draw.To - frame) / Takes, 0, 1);
    }

    /// <summary>What covers the body: linear colour, and how much of it.</summary>
    public Vector4 CoatAt(float frame)
    {
        const float Sets = 5;                           // frames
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
        for (int channel = 0; channel < Posture.Channels; channel++)
            Sample(channel, time, into[channel]);
    }

    public HipGoal Hips(float time) => Goal<HipGoal>(Posture.HipChannel, time);

    public FootGoal Foot(int side, float time) => Goal<FootGoal>(Posture.FootChannel + side, time);

    /// <summary>In degrees.</summary>
    public Vector3 Turn(int bone, float time) => Goal<Vector3>(bone, time);

    void Sample(int channel, float time, Span<float> to)
    {
        Keyframe[] keys = Tracks[channel];
        if (keys.Length == 0)
        {
            to.Clear();
            return;
        }
        float frame = time * FramesPerSecond + Lead(channel);
        frame = Loop ? (frame + Length) % Length : Math.Clamp(frame, 0, Length);
        int i = 0;
        while (i + 2 < keys.Length && keys[i + 1].Frame <= frame)
            i++;
        Keyframe a = keys[i], b = keys[Math.Min(i + 1, keys.Length - 1)];
        float frames = b.Frame - a.Frame, t = frames > 0 ? Math.Clamp((frame - a.Frame) / frames, 0, 1) : 0;
        float t2 = t * t, t3 = t2 * t;
        float atB = 3 * t2 - 2 * t3, atA = 1 - atB, outA = (t3 - 2 * t2 + t) * frames, inB = (t3 - t2) * frames;
        for (int k = 0; k < to.Length; k++)
            to[k] = a.At[k] * atA + b.At[k] * atB + a.Out[k] * outA + b.In[k] * inB;
    }

    /// <summary>Gives every key the speed at which the curve passes it, from its neighbours and its ease. Between keys no number overshoots.</summary>
    internal void PrepareCurves()
    {
        for (int channel = 0; channel < Posture.Channels; channel++)
            for (int i = 0; i < Tracks[channel].Length; i++)
                for (int value = 0; value < Posture.Width; value++)
                    PrepareKey(channel, i, value);
    }

    /// <summary>For a movement borrowed from another style: the blow lands on this style's hit frame, the movement ends on its last frame.</summary>
    internal void Stretch()
    {
        float length = Data!.Length, hit = Data.HitFrame, from = hit > 0 && Strikes.Count > 0 ? Strikes[0].Frame : 0;
        float Map(float frame) =>
            from == 0 ? frame * length / Written
            : frame <= from ? frame * hit / from
            : hit + (frame - from) * (length - hit) / (Written - from);

        foreach (Keyframe[] track in Tracks)
            foreach (Keyframe key in track)
                key.Frame = Map(key.Frame);
        for (int i = 0; i < Lines.Count; i++)
            Lines[i] = Lines[i] with { Frame = Map(Lines[i].Frame) };
        for (int i = 0; i < Strikes.Count; i++)
            Strikes[i] = Strikes[i] with { Frame = Map(Strikes[i].Frame) };
        for (int i = 0; i < Grips.Count; i++)
            Grips[i] = Grips[i] with { From = Map(Grips[i].From), Until = Map(Grips[i].Until) };
        Trail = (Map(Trail.From), Map(Trail.To));
        Draw = (Map(Draw.From), Map(Draw.To));
        Length = length;
    }

    T Goal<T>(int channel, float time) where T : struct
    {
        Span<float> value = stackalloc float[Posture.Width];
        Sample(channel, time, value);
        return MemoryMarshal.Read<T>(MemoryMarshal.AsBytes(value));
    }

    static bool HitsHead(Course way, Strike strike)
    {
        const float Before = 12, Comes = 0.8f, Over = 1.5f, Beside = 0.45f;     // frames; metres; metres up; share of the distance
        if (strike.With != StrikeWith.Prop || strike.TargetBone != Rig.Head || !way.Runs(strike.Frame))
            return false;
        float[] at = way.At(strike.Frame);
        return at[1] > Over && MathF.Abs(at[2] - 1) < Beside && MathF.Abs(way.At(strike.Frame - Before)[1] - at[1]) > Comes;
    }

    void PrepareKey(int channel, int i, int value)
    {
        Keyframe[] track = Tracks[channel];
        Keyframe key = track[i];
        int last = track.Length - 1;
        float Slope(int a) => (track[a + 1].At[value] - track[a].At[value]) / (track[a + 1].Frame - track[a].Frame);
        float before = i > 0 ? Slope(i - 1) : Loop && last > 0 ? Slope(last - 1) : 0;
        float after = i < last ? Slope(i) : Loop && last > 0 ? Slope(0) : 0;
        bool footOnFloor = channel is Posture.FootChannel or Posture.FootChannel + 1 && value == 3 && key.At[value] < 0.01f;
        if (footOnFloor)        // it leaves the floor at once, before it moves
        {
            (key.In[value], key.Out[value]) = (before * 2.2f, after * 2.2f);
            return;
        }
        bool turns = before * after <= 0;
        float through = turns ? 0 : 2 * before * after / (before + after);
        key.In[value] = key.Ease switch
        {
            "hit" => before * 2.6f,
            "linear" => before,
            "out" => 0,
            _ => through,
        };
        key.Out[value] = (i < last ? track[i + 1].Ease : "") switch
        {
            "hit" => turns ? 0 : after * 0.3f,
            "linear" => after,
            "out" => after * 2.6f,
            _ => key.Ease == "hit" ? after * 2.4f : through,
        };
    }

    /// <summary>Overlap: hips and shoulders look some frames ahead, neck and head look back.</summary>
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
