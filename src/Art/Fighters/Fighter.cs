using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Procedural animation: a robot as it is drawn in the ring. The rules only know which clip it plays, and nothing here affects them.
/// For each frame <see cref="Advance"/> takes the movement's pose, and <see cref="Solve"/> turns it into bones by inverse kinematics.
/// </summary>
public sealed partial class Fighter
{
    const int RestSteps = 90;
    const float CatchesUp = 0.13f;      // seconds of the blend after a hit-stop
    const float Glides = 0.1f;          // metres in a frame; a robot that moves farther was thrown or placed there
    const float LeastPush = 0.65f, MostPush = 1.25f;        // how far a blow pushes a much heavier or lighter robot, compared with one of the same weight
    const float LandsBack = 0.6f;       // metres by which it jumps less far into the ring, so that its arms and weapon do not go through the rival
    const int TrailParts = 5;           // positions of a blade in each frame, for a smooth trail

    readonly Posture _pose = new();
    readonly Stride _stride;
    readonly Transition _transition;
    readonly Idling _idling;
    readonly FollowThrough _followThrough;
    readonly HitStop _hitStop = new();
    readonly Aim _aim;
    readonly PersonalSpace _space;
    readonly Legs _legs;
    readonly Arms _arms;
    readonly Glance _glance;
    readonly LooseParts _looseParts;
    readonly Impact _impact;
    readonly BladeTrail _trail = new();
    readonly FloorImpact _landing = new();

    Post _post;

    public Fighter(Robot robot, Movement stance, Post post)
    {
        (Robot, Movement) = (robot, stance);
        World = new Matrix4x4[robot.Bones];
        Body = new(robot, bone => World[bone]);
        Skeleton = new Skeleton(robot);
        Forecast = new TrunkForecast(this, Skeleton);
        _post = post;
        Time = post.IsMirrored ? 1.7f : 0;              // so that two robots do not breathe in step
        Palette = new Vector4[robot.Bones * 3];

        _aim = new Aim(this, Skeleton);
        _stride = new Stride(this, _aim);
        _transition = new Transition(robot.Leg);
        _idling = new Idling(Time);
        _followThrough = new FollowThrough();
        _space = new PersonalSpace(this, Skeleton);
        _legs = new Legs(Skeleton, _aim);
        _arms = new Arms(Skeleton, _aim, _space, new OpenFace(this, Skeleton));
        _glance = new Glance(this, Skeleton);
        _looseParts = new LooseParts(Skeleton);
        _impact = new Impact(this, Skeleton);
        for (int i = 0; i < RestSteps; i++)             // loose parts come to rest
        {
            Step(1 / 60f);
            Front = Front.With(Body, Post);
        }
    }

    public Looks Looks { get; set; } = Looks.New;

    /// <summary>The family of materials that the robot is made of; its effects take their colours from it.</summary>
    public string Family { get; set; } = "grungy";

    /// <summary>Where it stands. When that changes, loose parts and feet follow with a delay.</summary>
    public Post Post
    {
        get => _post;
        set
        {
            Vector3 way = value.ToOwnWay(value.Place - _post.Place);
            _looseParts.StayBehind(way);
            if (_hitStop.IsRunning)                     // the body stays where it is until the hit-stop is over
            {
                Skeleton.Shift(-way);
                _aim.StayBehind(way);
            }
            else if (IsAtEase && way.Length() < Glides)
                _legs.StayBehind(way);
            _transition.Move(way, isSeen: !_hitStop.IsRunning);
            _post = value;
        }
    }

    public bool IsAtEnd => !Movement.Loop && Frame >= Movement.Length;

    /// <summary>The bones for the shader; they tremble when a blow lands.</summary>
    public Vector4[] Palette { get; }

    /// <summary>Where the weapon's edge was in the last moments, newest first.</summary>
    public IReadOnlyList<BladeTrail.Piece> Trail => _trail.Pieces;

    /// <summary>The props of its special that are in the ring now.</summary>
    public IEnumerable<Prop> Things => Props.InRing(this);

    /// <summary>Whether one of them is a painted backdrop, so that the arena's own foreground has to be hidden.</summary>
    public bool HasBackdrop => Things.Any(thing => Robot.Box[thing.Bone].Half.Z > Props.Backdrop);

    /// <summary>The tint that covers it: linear colour, and how much of it.</summary>
    public Vector4 Coat => Looks.IsSecret ? Looks.Night : Movement.CoatAt(Frame);

    /// <summary>The blow that is under way, or has just landed.</summary>
    public Strike? Blow => _aim.Blow;

    /// <summary>The speed at which its trunk has just hit the floor, in metres a second; 0 if it has not.</summary>
    public float Landed => _landing.Speed;

    /// <summary>Whether it stands on its hands, or turns over in the air.</summary>
    public bool IsUpsideDown => Joint(Rig.Head).Y < Joint(Rig.Pelvis).Y - 0.3f;

    /// <summary>Where the knuckles, the sole or the edge of the weapon touch.</summary>
    public Vector3 StrikePoint => _impact.Point;
    public Vector3 StrikeDirection => _impact.Direction;

    /// <summary>By how many metres the last blow missed its mark.</summary>
    public float Miss => _impact.Miss;

    /// <summary>How many metres a leg is too short to reach the place of its foot.</summary>
    public float TooShort(int side) => _legs.TooShort(side);

    /// <summary>Whether it is idle.</summary>
    bool IsAtEase => Movement is { Loop: true, Walks: false } or { Rests: true } && !Guards;

    /// <summary>Gives it a rival, or another one.</summary>
    public void Face(Fighter? rival) => Rival = rival;

    /// <summary>Moves it without a transition, as after a cut of the camera.</summary>
    public void PutTo(Post post) => _post = post;

    /// <summary>Changes the movement, blending from the old pose within "blend" seconds.</summary>
    public void Play(Movement movement, float blend = 0.1f, float from = 0)
    {
        Movement = movement;
        Time = from;
        _transition.StayBehind(movement);
        _aim.FindTarget();
        _stride.Begin(_transition.Hips.Forward);
        _yields = 1;
        if (movement.IsAnswer && Rival is { } rival)
            _yields = Math.Clamp(MathF.Sqrt(rival.Robot.Weight / Robot.Weight), LeastPush, MostPush);
        BlendFromShown(blend);
    }

    /// <summary>Shows the movement without blending from the old pose.</summary>
    public void Cut() => _transition.Cut();

    /// <summary>Takes a blow: joints give way in its direction, and hit-stop freezes the fighter.</summary>
    public void Take(Strike blow, Vector3 direction)
    {
        _followThrough.Yield(blow, Post.ToOwnWay(direction));
        _hitStop.BeginShaken(blow.StopFrames);
    }

    /// <summary>Called when it has landed a blow: hit-stop freezes this fighter, too.</summary>
    public void Stop(int frames) => _hitStop.Begin(frames);

    public void Step(float dt) => StepTo(Time + dt * (Movement.Loop ? Robot.Tempo : 1), dt);

    /// <summary>Shows the movement at this time, <paramref name="dt"/> seconds after the last frame.</summary>
    public void StepTo(float time, float dt)
    {
        if (_transition.StayBehind(Movement))
            BlendFromShown(_transition.Seconds);
        _trail.Step(dt);
        _landing.Begin();
        if (Robot.Blade is not { } blade || Frame < Movement.Trail.From || Frame > Movement.Trail.To)
        {
            Advance(time, dt);
            return;
        }
        float from = Time;
        for (int i = 1; i <= TrailParts; i++)
        {
            Advance(float.Lerp(from, time, i / (float)TrailParts), dt / TrailParts);
            _trail.Add(blade, World[blade.Bone], dt * (TrailParts - i) / TrailParts);
        }
    }

    void BlendFromShown(float seconds, bool isInTime = false)
    {
        ReadMovement();
        _transition.Begin(_pose, seconds, isInTime);
        if (Movement.IsEntrance)                        // a robot jumps into the ring without a blend
            _transition.Cut();
    }

    /// <summary>The pose of this moment, in the robot's own stance, with a step that fits the distance.</summary>
    void ReadMovement()
    {
        Sample(Time, _pose);
        for (int side = 0; side < 2; side++)
            _pose.Foot(side).Side *= Robot.StanceWidth;
        _stride.Fit(_pose);
        if (Movement.IsEntrance && Rival != null)
            _pose.Shift(new(0, 0, -LandsBack / Robot.Leg));
    }

    /// <summary>Computes a frame: the clip's pose, blended with the last one, plus procedural movement.</summary>
    void Advance(float time, float dt)
    {
        Time = time;
        _transition.Step(dt);
        if (_hitStop.Step(dt))
        {
            Show();
            return;
        }
        if (_hitStop.Ended)                             // blends to the pose that the clip has reached meanwhile
            BlendFromShown(CatchesUp, isInTime: true);
        ReadMovement();
        _transition.Blend(_pose);
        _idling.Breathe(_pose, Movement, dt * Robot.Tempo);
        _followThrough.Swing(_pose, dt);
        Solve(dt);
        _landing.Follow(Skeleton.Trunk.Height(), dt);
        Show();
        if (Blow is { } blow)
            _impact.Follow(blow, dt);
    }

    /// <summary>Turns the pose into bones: the trunk first, then the limbs.</summary>
    void Solve(float dt)
    {
        Skeleton.Trunk.Place(_pose);
        _aim.Follow(dt);
        _space.KeepOut(dt);
        _legs.Place(_pose, IsAtEase, dt);
        _aim.Correct();                                 // the legs may have lowered the shoulders
        _arms.Place(_pose, dt);
        _impact.Measure(_aim);
        _glance.Turn(dt);
        Skeleton.Trunk.KeepHeadUp();
        _looseParts.Swing(dt);
        Pistons.Place(Skeleton);
        foreach (Mark mark in Robot.Marks)
            Skeleton[mark.Bone] = mark.Place(Skeleton[mark.Parent], Post.IsMirrored);
        Props.Place(Skeleton, this);
    }

    void Show()
    {
        Matrix4x4 place = Post.Matrix, trembling = Matrix4x4.CreateTranslation(Post.Forward * _hitStop.Shake);
        for (int i = 0; i < World.Length; i++)
        {
            World[i] = Skeleton[i] * place;
            BonePalette.Write(Palette, i, World[i] * trembling);
        }
    }
}
