using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>Two fighters without the game's rules: all blows land, and the rival reacts according to the frame data.</summary>
sealed class Bout
{
    const float PushDecay = 7;

    readonly Moves[] _moves;
    readonly float[] _push = new float[2];

    public Bout(Robot left, Moves leftMoves, Robot right, Moves rightMoves, float apart)
    {
        _moves = [leftMoves, rightMoves];
        Fighters =
        [
            new Fighter(left, leftMoves["stance"], Post.InLine(-apart / 2, facesLeft: false)),
            new Fighter(right, rightMoves["stance"], Post.InLine(apart / 2, facesLeft: true)),
        ];
        Fighters[0].Face(Fighters[1]);
        Fighters[1].Face(Fighters[0]);
    }

    /// <summary>Called when a blow lands.</summary>
    public event Action<Hit>? Landed;

    /// <summary>Called for each effect and shake of a clip.</summary>
    public event Action<Fighter, Cue>? Cued;

    public Fighter[] Fighters { get; }

    /// <summary>The usual distance between two robots.</summary>
    public static float RestDistance(Robot a, Robot b) => 0.62f + a.Outer + b.Outer;

    public Viewpoint Filmed(Viewpoint fight) => Fighters.Aggregate(fight, (camera, f) => f.Filmed(camera));

    public void Play(int who, string move, float blend = 0.1f) => Fighters[who].Play(_moves[who][move], blend);

    public void Attack(int who, string move)
    {
        (Fighter attacker, Fighter rival) = (Fighters[who], Fighters[1 - who]);
        Play(who, move);
        if (!attacker.Movement.Staged)
            return;

        Vector3 between = rival.Post.Place - attacker.Post.Place,
            more = Vector3.Normalize(between) * ((attacker.Movement.Data!.HitDistance - between.Length()) / 2);
        attacker.Post = attacker.Post with { Place = attacker.Post.Place - more };
        rival.Post = rival.Post with { Place = rival.Post.Place + more };
        rival.Play(_moves[who][attacker.Movement.Data.Reaction], 0.3f);     // a longer transition, as it may start from another style's guard
    }

    public void Step(float dt)
    {
        for (int who = 0; who < 2; who++)
        {
            Fighter f = Fighters[who];
            (Movement clip, float before) = (f.Movement, f.Frame);
            Slide(who, dt);
            Move(who, dt);
            if (f.Movement != clip)
                continue;
            foreach (Cue cue in clip.Cues)
                if (cue.Frame >= before && cue.Frame < f.Frame)
                    Cued?.Invoke(f, cue);
            foreach (Strike strike in clip.Strikes)
                if (before < strike.Frame - 0.01f && f.Frame >= strike.Frame - 0.01f)
                    Land(who, strike);
        }
    }

    void Move(int who, float dt)
    {
        Fighter f = Fighters[who];
        Movement clip = f.Movement;
        if (clip.Loop || clip.Holds || f.Frame + dt * Movement.FramesPerSecond < clip.Length)
        {
            f.Step(dt);
            return;
        }
        Play(who, clip.Next, 0.16f);
        f.StepTo(0, dt);
    }

    void Slide(int who, float dt)
    {
        Post post = Fighters[who].Post;
        Fighters[who].Post = post with { Place = post.Place - post.Forward * (_push[who] * dt) };
        _push[who] *= MathF.Exp(-PushDecay * dt);
    }

    void Land(int who, Strike strike)
    {
        (Fighter attacker, Fighter victim) = (Fighters[who], Fighters[1 - who]);
        Movement clip = attacker.Movement;
        Vector3 direction = attacker.StrikeDirection;
        bool guarded = victim.Guards;
        if (clip.Data != null && !clip.Staged)
        {
            Play(1 - who, guarded ? "upperblockreaction" : clip.Data.Reaction, 0.05f);
            victim.Step(1 / 60f);       // shows the blow's effect during the hit-stop
        }
        victim.Take(strike, direction);
        _push[1 - who] += PushDecay * ((guarded ? clip.Data?.GuardedPushBack : clip.Data?.PushBack) ?? 0);
        attacker.Stop(strike.StopFrames);
        Landed?.Invoke(new Hit(attacker.StrikePoint, direction, strike.StopFrames / 4f));
    }
}

/// <summary>A blow that has landed, with its place, direction and strength (0 to 1).</summary>
readonly record struct Hit(Vector3 At, Vector3 Direction, float Power);
