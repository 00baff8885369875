using System.Numerics;

namespace Clankdown.Art;

/// <summary>Two fighters. When a blow lands, the frame data says how the rival reacts.</summary>
public sealed class Bout
{
    public readonly Fighter[] Fighters;

    /// <summary>For sparks, sound and the camera.</summary>
    public event Action<Hit>? Landed;

    /// <summary>Effects, sounds and jolts that a clip asks for.</summary>
    public event Action<Fighter, Cue>? Cued;

    /// <summary>Below 1 while a clip wants slow motion: of everything, so whoever counts the time multiplies by it.</summary>
    public float Tempo => Fighters.SelectMany(f => f.Movement.Slow.Where(s => f.Frame >= s.From && f.Frame < s.Until).Select(s => s.Tempo)).Append(1).Min();

    public Viewpoint Filmed(Viewpoint fight) => Fighters.Aggregate(fight, (camera, f) => f.Filmed(camera));

    public Bout(Robot left, Dictionary<string, Movement> leftClips, Robot right, Dictionary<string, Movement> rightClips, float apart)
    {
        Fighters = [new Fighter(left, leftClips, -apart / 2, false), new Fighter(right, rightClips, apart / 2, true)];
        (Fighters[0].Rival, Fighters[1].Rival) = (Fighters[1], Fighters[0]);
    }

    /// <summary>The distance at which two robots come to rest.</summary>
    public static float RestDistance(Robot a, Robot b) => .62f + a.Outer + b.Outer;

    public void Attack(int who, string move, bool guarded = false)
    {
        (Fighter attacker, Fighter rival) = (Fighters[who], Fighters[1 - who]);
        if (guarded) rival.Play("upperblock");
        attacker.Play(move);
        if (!attacker.Movement.Staged) return;
        float more = (attacker.Movement.Data!.HitDistance - MathF.Abs(rival.X - attacker.X)) / 2 * MathF.Sign(rival.X - attacker.X);
        (attacker.X, rival.X) = (attacker.X - more, rival.X + more);
        rival.Play(attacker.Reaction, .3f);             // from another style's guard it may be a long way
    }

    public void Step(float dt)
    {
        ReadOnlySpan<int> order = Fighters[0].Movement.Grips.Count > 0 ? [1, 0] : [0, 1];        // who holds the other one has to know where it is now
        foreach (int i in order)
        {
            Fighter f = Fighters[i];
            (Movement clip, float before) = (f.Movement, f.Frame);
            f.Step(dt);
            if (f.Movement != clip) continue;
            foreach (Cue cue in clip.Cues) if (cue.Frame >= before && cue.Frame < f.Frame) Cued?.Invoke(f, cue);
            foreach (Strike strike in clip.Strikes)
                if (before < strike.Frame - .01f && f.Frame >= strike.Frame - .01f) Land(f, Fighters[1 - i], strike);
        }
    }

    void Land(Fighter attacker, Fighter victim, Strike strike)
    {
        Movement clip = attacker.Movement;
        Vector3 direction = attacker.StrikeDirection;
        bool guarded = victim.Guards;
        if (clip.Data != null && !clip.Staged) victim.Play(guarded ? "upperblockreaction" : clip.Data.Reaction, .05f);
        victim.Take(strike, direction, (guarded ? clip.Data?.GuardedPushBack : clip.Data?.PushBack) ?? 0);
        attacker.Stop(strike.StopFrames);
        Landed?.Invoke(new Hit(attacker.StrikePoint, direction, strike.StopFrames / 4f));
    }
}
