using System.Numerics;

namespace Clankdown.Art;

/// <summary>A robot in the ring. This file: which clip plays, and how one clip flows into the next.
/// Fighter.Blows.cs and Fighter.HitStop.cs give and take blows, the other files turn the pose into bones.</summary>
public sealed partial class Fighter
{
    public readonly Robot Robot;
    public readonly bool FacesLeft;
    public float X;                                     // place in the ring
    public Fighter? Rival;
    public float Damage;                                // how battered it looks: 0 fresh from the workshop, 1 hardly standing

    readonly Dictionary<string, Movement> _clips;
    readonly Posture _pose = new(), _shown = new(), _before = new();
    readonly float[] _gap = new float[Posture.Channels * Posture.Width], _gapSpeed = new float[Posture.Channels * Posture.Width];
    float _time, _life, _sinceChange = 9, _blend = .1f;

    public Fighter(Robot robot, Dictionary<string, Movement> clips, float x, bool facesLeft)
    {
        (Robot, _clips, X, FacesLeft, Movement) = (robot, clips, x, facesLeft, clips["stance"]);
        World = new Matrix4x4[robot.Bones];
        Palette = new Vector4[robot.Bones * 3];
        _bone = new Matrix4x4[robot.Bones];
        _tips = new (Vector3, Vector3)[robot.LooseParts.Count];
        _time = _life = facesLeft ? 1.7f : 0;           // two robots never breathe in step
        for (int i = 0; i < 90; i++) Step(1 / 60f);     // loose parts come to rest
    }

    public Movement Movement { get; private set; }

    /// <summary>What the victim of a special plays, whatever its own style: both clips were made for each other.</summary>
    public Movement Reaction => _clips[Movement.Data!.Reaction];

    public float Frame => _time * 30;
    public bool Guards => Movement.Name.StartsWith("upperblock");
    public Vector3 Joint(int bone) => World[bone].Translation;

    public void Play(string name, float blend = .1f) => Play(_clips[name], blend);

    /// <summary>Changes the clip. What is left of the old pose dies away within "blend" seconds.</summary>
    public void Play(Movement clip, float blend = .1f)
    {
        Movement = clip;
        _time = 0;
        _lunge = null;
        BlendFromShown(blend);
    }

    /// <summary>Remembers how far, and how fast, the pose on screen is away from the clip; Advance lets it fade like a damped spring.</summary>
    void BlendFromShown(float blend)
    {
        SampleClip(_pose);
        bool elsewhere = MathF.Abs(_shown.Hips.Forward - _pose.Hips.Forward) > 1.2f;    // jumps in from outside the ring: a cut
        (_sinceChange, _blend) = (elsewhere ? 9 : 0, blend);
        for (int i = 0; i < _gap.Length; i++)
        {
            int channel = i / Posture.Width, slot = i % Posture.Width;
            bool angle = channel < Posture.HipChannel || channel is Posture.FootChannel or Posture.FootChannel + 1 && slot == 2;
            float gap = _shown.Value[i] - _pose.Value[i];
            _gap[i] = angle ? gap - 360 * MathF.Round(gap / 360) : gap;                         // the short way round
            _gapSpeed[i] = angle ? Math.Clamp((_shown.Value[i] - _before.Value[i]) * 30, -400, 400) : 0;
        }
    }

    void Blend(Posture pose)
    {
        if (_sinceChange > _blend * 2.5f) return;
        float w = 5 / _blend, fall = MathF.Exp(-w * _sinceChange), left = (1 + w * _sinceChange) * fall, speed = _sinceChange * fall;
        for (int i = 0; i < _gap.Length; i++) pose.Value[i] += _gap[i] * left + _gapSpeed[i] * speed;
        for (int side = 0; side < 2; side++)            // a foot that stood elsewhere steps, it does not slide
        {
            int at = (Posture.FootChannel + side) * Posture.Width;
            float far = new Vector2(_gap[at], _gap[at + 1]).Length();
            if (far > .03f) pose.Foot(side).Lift += MathF.Min(far * .4f, .12f) * 4 * left * (1 - left);
        }
    }

    /// <summary>Where the weapon's edge was in the last moments, newest first.</summary>
    public readonly List<(Vector3 From, Vector3 To, float Age)> Trail = [];

    public void Step(float dt)
    {
        for (int i = Trail.Count - 1; i >= 0; i--)
            if ((Trail[i] = Trail[i] with { Age = Trail[i].Age + dt }).Age > .15f) Trail.RemoveAt(i);
        if (Robot.Blade is not { } blade || Frame < Movement.Trail.From || Frame > Movement.Trail.To) { Advance(dt); return; }
        const int Parts = 5;                            // a fast blade needs more positions than pictures
        for (int i = 1; i <= Parts; i++)
        {
            Advance(dt / Parts);
            Matrix4x4 m = World[blade.Bone];
            Trail.Insert(0, (Vector3.Transform(blade.From, m), Vector3.Transform(blade.To, m), dt * (Parts - i) / Parts));
        }
    }

    void Advance(float dt)
    {
        _time += dt * (Movement.Loop ? Robot.Tempo : 1); _life += dt * Robot.Tempo; _sinceChange += dt;
        Slide(dt);
        if (!Movement.Loop && !Movement.Holds && Frame >= Movement.Length) Play(Movement.Next, .16f);
        if (Stopped(dt)) { Place(); return; }
        SampleClip(_pose);
        Blend(_pose);
        _shown.Value.CopyTo(_before.Value, 0);
        _pose.Value.CopyTo(_shown.Value, 0);
        FollowThrough(_pose, dt);
        Solve(_pose, dt);
    }
}
