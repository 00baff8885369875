using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// A robot as it is seen in the ring: alive, while the rules only know which clip it plays. Nothing here flows back to them.
/// This file: which movement is shown, and how one flows into the next. Fighter.Blows.cs and Fighter.HitStop.cs give and take blows,
/// the other files turn the posture into bones.
/// </summary>
public sealed partial class Fighter
{
    const int RestSteps = 90;
    const float NeverChanged = 9;       // seconds
    const string Entrance = "getin";    // who jumps in from outside the ring does not glide there
    const float Placed = 0.25f;         // metres in one picture: nobody walks so fast, the rules have put it there
    const float Hurries = 0.26f, Crawls = 0.8f;     // seconds a metre to where it belongs, on its feet and on the floor
    internal const float TrailSeconds = 0.16f;      // that a piece of the weapon's trail is seen
    const int TrailParts = 5;           // a fast blade needs more positions than pictures

    public readonly Robot Robot;

    public Fighter? Rival;

    public Looks Looks = Looks.New;

    /// <summary>Of its material: its effects have the colours of that.</summary>
    public string Family = "grungy";

    /// <summary>Where the weapon's edge was in the last moments, newest first.</summary>
    public readonly List<(Vector3 From, Vector3 To, float Age)> Trail = [];

    readonly Posture _pose = new(), _shown = new(), _before = new();
    readonly float[] _gap = new float[Posture.Channels * Posture.Width], _gapSpeed = new float[Posture.Channels * Posture.Width];
    float _time, _life, _sinceChange = NeverChanged, _blend = 0.1f, _placeBlend = 0.1f;
    Vector3 _placed;                    // how far the rules have put it elsewhere since the last picture

    public Fighter(Robot robot, Movement stance, Post post)
    {
        (Robot, Movement, Post) = (robot, stance, post);
        World = new Matrix4x4[robot.Bones];
        Palette = new Vector4[robot.Bones * 3];
        _bone = new Matrix4x4[robot.Bones];
        _tips = new (Vector3, Vector3)[robot.LooseParts.Count];
        _time = _life = post.IsMirrored ? 1.7f : 0;     // two robots never breathe in step
        _placed = default;
        for (int i = 0; i < RestSteps; i++)             // loose parts come to rest
        {
            Step(1 / 60f);
            MeasureFront();
        }
    }

    public Movement Movement { get; private set; }

    /// <summary>Where it stands. Loose parts stay behind when that changes.</summary>
    public Post Post
    {
        get;
        set
        {
            Vector3 way = value.ToOwnWay(value.Place - field.Place);
            for (int i = 0; i < _tips?.Length; i++)
                _tips[i].At -= way;
            if (way.Length() > Placed)
                _placed += way;
            field = value;
        }
    }

    public float Frame => _time * Movement.FramesPerSecond;
    public bool Guards => Movement.Name.StartsWith("upperblock", StringComparison.Ordinal);
    public bool IsAtEnd => !Movement.Loop && Frame >= Movement.Length;

    public Vector3 Joint(int bone) => World[bone].Translation;

    /// <summary>Changes the movement. What is left of the old posture dies away within "blend" seconds.</summary>
    public void Play(Movement movement, float blend = 0.1f, float from = 0)
    {
        Movement = movement;
        _time = from;
        _lunge = null;
        StayBehind();
        FindTarget();
        StayAhead();
        BlendFromShown(blend);
    }

    public void Step(float dt) => StepTo(_time + dt * (Movement.Loop ? Robot.Tempo : 1), dt);

    /// <summary>Shows the movement at this time, so many seconds after the last picture.</summary>
    public void StepTo(float time, float dt)
    {
        if (StayBehind())
            BlendFromShown(_blend);
        for (int i = Trail.Count - 1; i >= 0; i--)
            if ((Trail[i] = Trail[i] with { Age = Trail[i].Age + dt }).Age > TrailSeconds)
                Trail.RemoveAt(i);
        if (Robot.Blade is not { } blade || Frame < Movement.Trail.From || Frame > Movement.Trail.To)
        {
            Advance(time, dt);
            return;
        }
        float from = _time;
        for (int i = 1; i <= TrailParts; i++)
        {
            Advance(float.Lerp(from, time, i / (float)TrailParts), dt / TrailParts);
            Matrix4x4 m = World[blade.Bone];
            Trail.Insert(0, (Vector3.Transform(blade.From, m), Vector3.Transform(blade.To, m), dt * (TrailParts - i) / TrailParts));
        }
    }

    void Advance(float time, float dt)
    {
        _time = time;
        _life += dt * Robot.Tempo;
        _sinceChange += dt;
        if (Stopped(dt))
        {
            Place();
            return;
        }
        SampleClip(_pose);
        Blend(_pose);
        _shown.Value.CopyTo(_before.Value, 0);
        _pose.Value.CopyTo(_shown.Value, 0);
        FollowThrough(_pose, dt);
        BeShy(dt);
        Solve(_pose, dt);
    }

    /// <summary>Whom the rules put elsewhere in front of all eyes, goes there by itself. Scenes of their own begin with a cut.</summary>
    bool StayBehind()
    {
        Vector3 way = _placed / Robot.Leg;
        _placed = default;
        if (way == default || Movement.Name == Entrance || Movement.Data is { HitFrame: 0, Length: > 100 })
            return false;
        foreach (Posture pose in (ReadOnlySpan<Posture>)[_shown, _before])
        {
            (pose.Hips.Side, pose.Hips.Forward) = (pose.Hips.Side - way.X, pose.Hips.Forward - way.Z);
            for (int side = 0; side < 2; side++)
            {
                ref FootGoal foot = ref pose.Foot(side);
                (foot.Side, foot.Forward) = (foot.Side - (side == 0 ? way.X : -way.X), foot.Forward - way.Z);
            }
        }
        return true;
    }

    /// <summary>Remembers how far, and how fast, the posture on screen is away from the movement; <see cref="Blend"/> lets it fade like a damped spring.</summary>
    void BlendFromShown(float blend)
    {
        SampleClip(_pose);
        (_sinceChange, _blend) = (Movement.Name == Entrance ? NeverChanged : 0, blend);
        for (int i = 0; i < _gap.Length; i++)
        {
            int channel = i / Posture.Width, slot = i % Posture.Width;
            bool isAngle = channel < Posture.HipChannel || channel is Posture.FootChannel or Posture.FootChannel + 1 && slot == 2;
            float gap = _shown.Value[i] - _pose.Value[i];
            _gap[i] = isAngle ? gap - 360 * MathF.Round(gap / 360) : gap;       // the short way round
            _gapSpeed[i] = isAngle ? Math.Clamp((_shown.Value[i] - _before.Value[i]) * 30, -400, 400) : 0;
        }
        float far = new Vector2(_shown.Hips.Side - _pose.Hips.Side, _shown.Hips.Forward - _pose.Hips.Forward).Length() * Robot.Leg;
        _placeBlend = MathF.Max(blend, far * float.Lerp(Hurries, Crawls, Math.Clamp(_shown.Hips.Lie, 0, 1)));
        if (IsBeforeBlows(Movement))                    // a blow comes from where the clip says
            _placeBlend = MathF.Min(_placeBlend, MathF.Max(blend, Movement.Lunges[0].First / Movement.FramesPerSecond - _time));
    }

    /// <summary>What is left of a gap, and of the speed in it.</summary>
    (float Gap, float Speed) Left(float blend)
    {
        float w = 5 / blend, fall = MathF.Exp(-w * _sinceChange);
        return ((1 + w * _sinceChange) * fall, _sinceChange * fall);
    }

    /// <summary>Where the body is, not how it stands.</summary>
    static bool IsPlace(int channel, int slot) => channel == Posture.HipChannel ? slot is 0 or 2 : channel is Posture.FootChannel or Posture.FootChannel + 1 && slot < 2;

    void Blend(Posture pose)
    {
        if (_sinceChange > _placeBlend * 2.5f)
            return;
        (float Gap, float Speed) body = Left(_blend), place = Left(_placeBlend);
        for (int i = 0; i < _gap.Length; i++)
        {
            var left = IsPlace(i / Posture.Width, i % Posture.Width) ? place : body;
            pose.Value[i] += _gap[i] * left.Gap + _gapSpeed[i] * left.Speed;
        }
        for (int side = 0; side < 2; side++)            // a foot that stood elsewhere steps, it does not slide
        {
            int at = (Posture.FootChannel + side) * Posture.Width;
            float far = new Vector2(_gap[at], _gap[at + 1]).Length();
            if (far > 0.03f)
                pose.Foot(side).Lift += MathF.Min(far * 0.4f, 0.12f) * 4 * place.Gap * (1 - place.Gap);
        }
    }
}
