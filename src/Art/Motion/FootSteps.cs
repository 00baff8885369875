namespace Clankdown.Art;

/// <summary>Foot planting: a foot that changes its place between two keys on the floor steps there in an arc, so there is no foot sliding.</summary>
static class FootSteps
{
    public const float Longest = 8;                     // frames of a step

    // The keys in between, as shares of the step's time, length and height.
    static readonly (float Time, float Way, float Lift)[] Arc = [(0.2f, 0.06f, 0.6f), (0.5f, 0.5f, 1), (0.8f, 0.94f, 0.6f)];

    /// <summary>How high a foot is lifted for a step of this length; both in legs.</summary>
    public static float Height(float far) => Math.Clamp(MathF.Abs(far) * 0.28f, 0.03f, 0.13f);

    /// <summary>A long step becomes a leap: for a moment both feet are in the air.</summary>
    public static float LeapHeight(float far) => Height(far) + MathF.Max(0, MathF.Abs(far) - 0.3f) * 0.25f;

    public static void Add(List<Keyframe> keys, int side)
    {
        for (int i = 1; i < keys.Count; i++)
            i += AddStep(keys, i, side);
    }

    /// <summary>In a long interval the left foot, the front one, goes first.</summary>
    static int AddStep(List<Keyframe> keys, int i, int side)
    {
        Keyframe a = keys[i - 1], b = keys[i];
        FootGoal from = Posture.As<FootGoal>(a.At), to = Posture.As<FootGoal>(b.At);
        float frames = b.Frame - a.Frame;
        float x = to.Side - from.Side, z = to.Forward - from.Forward, far = MathF.Sqrt(x * x + z * z);
        bool slides = to.Drag > 0, inTheAir = from.Lift > 0.01f || to.Lift > 0.01f;
        if (far < 0.02f || slides || inTheAir)
            return 0;

        float spare = MathF.Max(0, frames - Longest), start = a.Frame + spare * (side == 0 ? 0.2f : 0.7f);
        List<Keyframe> added = [];
        if (spare > 0)
            added.Add(new Keyframe { Frame = start, At = a.At });
        foreach (var (time, way, lift) in Arc)
        {
            var middle = new float[Posture.Width];
            for (int k = 0; k < middle.Length; k++)
                middle[k] = a.At[k] + (b.At[k] - a.At[k]) * way;
            ref FootGoal foot = ref Posture.As<FootGoal>(middle);
            foot.Lift = Height(far) * lift;
            foot.Drag = 0;
            added.Add(new Keyframe { Frame = start + (frames - spare) * time, At = middle });
        }
        if (spare > 0)
            added.Add(new Keyframe { Frame = start + Longest, At = b.At });
        keys.InsertRange(i, added);
        return added.Count;
    }
}
