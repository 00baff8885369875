namespace Clankdown.Art;

/// <summary>One advance on the rival and back, in frames, with one or more blows. The hips are farthest back at both ends.</summary>
/// <param name="Start">Where the body stands at its first frame; <paramref name="Struck"/> at the first blow, <paramref name="End"/> at its last frame.</param>
public sealed record Lunge(float From, float Until, IReadOnlyList<Strike> Strikes,
    FollowingSteps Out, FollowingSteps Back, Footing Start, Footing Struck, Footing End)
{
    const float SameAdvance = 24;       // frames between two blows

    public float First => Strikes[0].Frame;
    public float Last => Strikes[^1].Frame;

    /// <summary>Blows that follow each other closely share one advance. It begins and ends where the hips are farthest back.</summary>
    public static List<Lunge> Find(Movement movement)
    {
        List<Lunge> found = [];
        Footing At(float frame) => Footing.Of(movement, frame / Movement.FramesPerSecond);
        float Hips(int frame) => movement.Hips(frame / Movement.FramesPerSecond).Forward;
        int Valley(float from, float to) => Enumerable.Range((int)from, Math.Max(1, (int)to - (int)from)).MinBy(Hips);

        List<Strike> strikes = movement.Strikes.FindAll(s => s.With != StrikeWith.Prop);
        for (int i = 0, last; i < strikes.Count; i = last + 1)
        {
            last = i;
            while (last + 1 < strikes.Count && strikes[last + 1].Frame - strikes[last].Frame <= SameAdvance)
                last++;
            int first = (int)strikes[i].Frame, final = (int)strikes[last].Frame;
            int from = Valley(i == 0 ? 0 : strikes[i - 1].Frame, first);
            int until = last + 1 == strikes.Count ? (int)movement.Length : Valley(final, strikes[last + 1].Frame);
            float start = Hips(from), strike = Hips(first), end = Hips(until);
            FollowingSteps outward = new(from, first, frame => Progress(Hips(frame), start, strike, 1));
            FollowingSteps back = new(final, until, frame => 1 - Progress(Hips(frame), end, strike, 0));
            found.Add(new Lunge(from, until, strikes[i..(last + 1)], outward, back, At(from), At(strikes[i].Frame), At(until)));
        }
        return found;
    }

    /// <summary>Whether a frame lies between the first blow and the last.</summary>
    public bool IsStriking(float frame) => frame >= First && frame <= Last;

    /// <summary>The blow that the fighter is stepping up for.</summary>
    public Strike Next(float frame)
    {
        int next = 0;
        while (next + 1 < Strikes.Count && Strikes[next].Frame <= frame)
            next++;
        return Strikes[next];
    }

    /// <summary>The progress from one position to another, from 0 to 1.</summary>
    /// <param name="otherwise">The result if both are the same.</param>
    public static float Progress(float now, float from, float to, float otherwise) =>
        MathF.Abs(to - from) < 0.02f ? otherwise : Math.Clamp((now - from) / (to - from), 0, 1);
}

/// <summary>How far forward hips and feet are, in legs.</summary>
public readonly record struct Footing(float Hips, float Left, float Right)
{
    public static Footing Of(Movement movement, float time) => new(movement.Hips(time).Forward, movement.Foot(0, time).Forward, movement.Foot(1, time).Forward);
}
