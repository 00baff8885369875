namespace Clankdown.Art;

/// <summary>The keyframes of one channel of a movement, and the spline through them.</summary>
/// <param name="channel">Of a <see cref="Posture"/>.</param>
public sealed class KeyTrack(Keyframe[] keys, int channel)
{
    const int Turn = 3;                 // how many numbers a bone's rotation has
    const int Lift = 3;                 // the index of FootGoal.Lift
    const float OnFloor = 0.01f;        // legs

    readonly int _width = channel < Rig.Count ? Turn : Posture.Width;
    (float Before, float After)[] _speeds = [];        // for each number of each key; one array, because there are a hundred thousand keys

    public IReadOnlyList<Keyframe> Keys => keys;

    public void Sample(float frame, Span<float> to)
    {
        if (keys.Length == 0)
        {
            to.Clear();
            return;
        }
        int i = 0;
        while (i + 2 < keys.Length && keys[i + 1].Frame <= frame)
            i++;
        int next = Math.Min(i + 1, keys.Length - 1);
        Keyframe a = keys[i], b = keys[next];
        float frames = b.Frame - a.Frame, t = frames > 0 ? Math.Clamp((frame - a.Frame) / frames, 0, 1) : 0;
        float t2 = t * t, t3 = t2 * t;
        float atB = 3 * t2 - 2 * t3, atA = 1 - atB, outA = (t3 - 2 * t2 + t) * frames, inB = (t3 - t2) * frames;
        for (int k = 0; k < _width; k++)
            to[k] = a.At[k] * atA + b.At[k] * atB + _speeds[i * _width + k].After * outA + _speeds[next * _width + k].Before * inB;
        to[_width..].Clear();
    }

    /// <summary>Computes the tangents of the spline at every key, from its neighbours and its easing, so that the curve does not overshoot.</summary>
    internal void Smooth(bool loops)
    {
        bool isFoot = channel is Posture.FootChannel or Posture.FootChannel + 1;
        _speeds = new (float, float)[keys.Length * _width];
        for (int i = 0; i < keys.Length; i++)
            for (int slot = 0; slot < _width; slot++)
            {
                bool standsUp = isFoot && slot == Lift && keys[i].At[slot] < OnFloor;
                _speeds[i * _width + slot] = Speeds(i, slot, loops, standsUp);
            }
    }

    /// <param name="leavesAtOnce">Whether the value changes quickly from the start: a foot leaves the floor before it moves.</param>
    (float In, float Out) Speeds(int i, int slot, bool loops, bool leavesAtOnce)
    {
        int last = keys.Length - 1;
        float before = i > 0 ? Slope(i - 1) : loops && last > 0 ? Slope(last - 1) : 0;
        float after = i < last ? Slope(i) : loops && last > 0 ? Slope(0) : 0;
        if (leavesAtOnce)
            return (before * 2.2f, after * 2.2f);

        bool turns = before * after <= 0;
        float through = turns ? 0 : 2 * before * after / (before + after);
        Arrival here = keys[i].Arrival, next = i < last ? keys[i + 1].Arrival : Arrival.Smooth;
        float arrives = here switch
        {
            Arrival.Hit => before * 2.6f,
            Arrival.Linear => before,
            Arrival.Out => 0,
            _ => through,
        };
        float leaves = next switch
        {
            Arrival.Hit => turns ? 0 : after * 0.3f,
            Arrival.Linear => after,
            Arrival.Out => after * 2.6f,
            _ => here == Arrival.Hit ? after * 2.4f : through,
        };
        return (arrives, leaves);

        float Slope(int from) => (keys[from + 1].At[slot] - keys[from].At[slot]) / (keys[from + 1].Frame - keys[from].Frame);
    }
}

/// <summary>The value of one channel of a clip at one frame.</summary>
public sealed class Keyframe
{
    public float Frame;
    public Arrival Arrival;
    public float[] At = [];
}

/// <summary>Easing: how a movement arrives at a key.</summary>
public enum Arrival
{
    Smooth,
    Hit,        // faster and faster
    Out,        // at once, then soft
    Linear,
    Cut,        // jumps there
}
