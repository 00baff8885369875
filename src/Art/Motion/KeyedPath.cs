using Clankdown.Engine;

namespace Clankdown.Art;

/// <summary>Numbers that are interpolated from key to key in a clip: the path of the camera or of a prop.</summary>
public sealed class KeyedPath
{
    readonly record struct Key(float Frame, float[] At, Arrival Arrival, Subject? On);

    readonly List<Key> _keys = [];

    public bool Runs(float frame) => frame >= _keys[0].Frame && frame <= _keys[^1].Frame;

    /// <param name="on">What the camera follows from this cut to the next, if anything.</param>
    public void Add(float frame, float[] at, Arrival arrival, Subject? on = null) => _keys.Add(new(frame, at, arrival, on));

    /// <summary>The keys before and after a frame, and the progress between them.</summary>
    public (float[] From, float[] To, float Done) Around(float frame)
    {
        int i = _keys.Count - 1;
        while (i > 0 && _keys[i].Frame > frame)
            i--;
        Key a = _keys[i], b = _keys[Math.Min(i + 1, _keys.Count - 1)];
        float t = b.Frame > a.Frame ? Math.Clamp((frame - a.Frame) / (b.Frame - a.Frame), 0, 1) : 0;
        float done = b.Arrival switch
        {
            Arrival.Cut => 0,
            Arrival.Linear => t,
            Arrival.Hit => t * t * t,
            _ => Ease.InOut(t),
        };
        return (a.At, b.At, done);
    }

    /// <summary>The frame of its last key.</summary>
    public float End => _keys[^1].Frame;

    public float LastCut => _keys.FindLast(key => key.Arrival == Arrival.Cut).Frame;

    /// <summary>The frame of the last cut before this one, and what the camera has followed since then.</summary>
    public (float Since, Subject? On) Shot(float frame)
    {
        Key cut = _keys.FindLast(key => key.Arrival == Arrival.Cut && key.Frame <= frame);
        return (cut.Frame, cut.On);
    }

    /// <summary>The weight at a key without numbers: 1 in the fight's own view.</summary>
    public float AtHome(float frame)
    {
        var (from, to, done) = Around(frame);
        return (from.Length == 0 ? 1 - done : 0) + (to.Length == 0 ? done : 0);
    }

    public float[] At(float frame)
    {
        var (from, to, done) = Around(frame);
        return [.. from.Zip(to, (a, b) => a + (b - a) * done)];
    }
}

/// <summary>The head or hand that the camera follows in a close-up.</summary>
public sealed record Subject(bool IsRivals, int Bone)
{
    /// <param name="words">As clips write it: BONE, or rival BONE.</param>
    public static Subject Read(string[] words) =>
        words[0] == "rival" ? new(true, Rig.Find(string.Join(' ', words[1..]))) : new(false, Rig.Find(string.Join(' ', words)));
}
