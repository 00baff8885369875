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
    const float ComesDown = 0.5f;       // the same for a robot that was hit in a handstand
    const float Dangles = 0.15f;        // seconds in which the hands of a struck robot follow its body
    const float Glides = 0.1f;          // metres in a frame; a robot that moves farther was thrown or placed there
    const int TrailParts = 5;           // positions of a blade in each frame, for a smooth trail

    readonly Posture _pose = new(), _struck = new();
    readonly Stride _stride;
    readonly Transition _transition;
    readonly Idling _idling;
    readonly FollowThrough _followThrough;
    readonly HitStop _hitStop = new();

    readonly Skeleton _body;
    readonly Aim _aim;
    readonly Grasp _grasp;
    readonly PersonalSpace _space;
    readonly Legs _legs;
    readonly Arms _arms;
    readonly JumpIn _entrance;
    readonly Glance _glance;
    readonly LooseParts _looseParts;
    readonly Impact _impact;
    readonly BladeTrail _trail = new();
    readonly FloorImpact _landing = new();

    Post _post;
    float _yields = 1;                  // how far a blow pushes it, relative to its clip

    public Fighter(Robot robot, Movement stance, Post post)
    {
        (Robot, Movement, _post) = (robot, stance, post);
        Time = post.IsMirrored ? 1.7f : 0;              // so that two robots do not breathe in step
        World = new Matrix4x4[robot.Bones];
        Palette = new Vector4[robot.Bones * 3];
        Body = new(robot, bone => World[bone]);

        _body = new Skeleton(robot);
        _aim = new Aim(this, _body);
        _stride = new Stride(this, _aim);
        _transition = new Transition(robot.Leg);
        _idling = new Idling(Time);
        _followThrough = new FollowThrough(robot.Leg);
        _grasp = new Grasp(this, _body);
        _space = new PersonalSpace(this, _body, _aim);
        _legs = new Legs(_body, _aim, _space);
        _arms = new Arms(_body, _aim, _grasp, _space, new OpenFace(this, _body));
        _entrance = new JumpIn(this, _body, _arms);
        _glance = new Glance(this, _body);
        _looseParts = new LooseParts(_body);
        _impact = new Impact(this, _body);
        Held = new HeldBody(_body);
        Forecast = new TrunkForecast(this, _body);
        for (int i = 0; i < RestSteps; i++)             // loose parts come to rest
        {
            Step(1 / 60f);
            Front = Front.With(Body, Post);
        }
    }

    public Robot Robot { get; }

    public Fighter? Rival { get; set; }

    public Looks Looks { get; set; } = Looks.New;

    /// <summary>The family of materials that the robot is made of; its effects take their colours from it.</summary>
    public string Family { get; set; } = "grungy";

    public Movement Movement { get; private set; }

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
                _body.Shift(-way);
                _aim.StayBehind(way);
            }
            else if (IsAtEase && way.Length() < Glides)
                _legs.StayBehind(way);
            _transition.Move(way, isSeen: !_hitStop.IsRunning);
            _post = value;
        }
    }

    public float Frame => Time * Movement.FramesPerSecond;
    public bool Guards => Movement.Name.StartsWith("upperblock", StringComparison.Ordinal);
    public bool IsAtEnd => !Movement.Loop && Frame >= Movement.Length;

    /// <summary>The bones in the ring.</summary>
    public Matrix4x4[] World { get; }

    /// <summary>The bones for the shader, with the squash of blows.</summary>
    public Vector4[] Palette { get; }

    public Body Body { get; }

    internal float Time { get; private set; }           // of the movement, in seconds
    internal float Apart => Rival == null ? 2 : Vector3.Distance(Rival.Post.Place, Post.Place);
    internal Front Front { get; }
    internal HeldBody Held { get; }
    internal TrunkForecast Forecast { get; }

    bool IsHitUpsideDown => Movement.IsAnswer && IsUpsideDown;

    /// <summary>Whether it is idle.</summary>
    bool IsAtEase => Movement is { Loop: true, Walks: false } or { Rests: true } && !Guards;

    /// <summary>Transforms from the fighter's own space to the ring's.</summary>
    internal Matrix4x4 ToRing => Held.ToRing(Post);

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
        _entrance.Plan();
        if (movement.IsBeforeBlows(Frame))              // a robot that strikes back at once needs the time for its step
            _hitStop.End();
        _yields = movement.IsAnswer && Rival is { } rival ? Weight.Yields(Robot, rival.Robot) : 1;
        if (IsHitUpsideDown)
            blend = ComesDown;
        BlendFromShown(blend, hands: movement.Name.EndsWith("reaction", StringComparison.Ordinal) ? Dangles : 0);
    }

    /// <summary>Shows the movement without blending from the old pose.</summary>
    public void Cut() => _transition.Cut();

    /// <summary>Takes a blow: joints give way in its direction, and hit-stop freezes the fighter. While guarding, its arms yield first.</summary>
    public void Take(Strike blow, Vector3 direction)
    {
        const float Pressed = 1 / Movement.FramesPerSecond;
        if (Guards)
            Advance(MathF.Max(Time, Pressed), Pressed);
        _followThrough.Yield(blow, Post.ToOwnWay(direction));
        _hitStop.BeginShaken(blow.StopFrames);
    }

    /// <summary>Called when it has landed a blow: hit-stop freezes this fighter, too. If the rival guards, the fist first follows its arms.</summary>
    public void Stop(int frames)
    {
        if (Rival is { Guards: true })
            Advance(Time, 1 / 60f, isOnWay: false);
        _hitStop.Begin(frames);
    }

    public void Step(float dt) => StepTo(Time + dt * (Movement.Loop ? Robot.Tempo : 1), dt);

    /// <summary>Shows the movement at this time, <paramref name="dt"/> seconds after the last frame.</summary>
    public void StepTo(float time, float dt)
    {
        if (_transition.StayBehind(Movement))
            BlendFromShown(_transition.Seconds, isPut: true);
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

    /// <param name="hands">Seconds for the hands, if they need longer.</param>
    /// <param name="longest">Seconds until the body has to be at its place.</param>
    /// <param name="isPut">Whether the rules have moved the fighter, so that the body need not be in time for a blow.</param>
    void BlendFromShown(float seconds, float hands = 0, float longest = float.MaxValue, bool isPut = false)
    {
        ReadMovement();
        if (!isPut && Movement.IsBeforeBlows(Frame))    // the body has to be at its place before the blow
            longest = MathF.Min(longest, MathF.Max(seconds, Movement.Lunges[0].First / Movement.FramesPerSecond - Time));
        _transition.Begin(_pose, seconds, MathF.Max(seconds, hands), longest, Movement.IsScene);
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
        _entrance.KeepBack(_pose);
    }

    /// <summary>Samples the movement. How far a blow pushes the robot depends on the weights of both.</summary>
    internal void Sample(float time, Posture pose)
    {
        Movement.Sample(time, pose);
        if (_yields != 1)
        {
            Movement.Sample(0, _struck);
            pose.Stretch(_struck, _yields);
        }
        if (Movement is { IsScene: false, Falls: false, FacesAhead: false })
            OpenChest.Turn(pose, Robot);
    }

    /// <summary>Computes a frame: the clip's pose, blended with the last one, plus procedural movement.</summary>
    /// <param name="isOnWay">False: only the limbs move on, because the body has already moved in this frame.</param>
    void Advance(float time, float dt, bool isOnWay = true)
    {
        Time = time;
        _idling.Step(Movement, dt * Robot.Tempo);
        if (isOnWay)
            _transition.Step(dt);
        if (_hitStop.Step(dt))
        {
            if (_hitStop.IsShaken && !Movement.Staged)
                GiveWay(dt);
            Show();
            return;
        }
        if (_hitStop.Ended)                             // blends to the pose that the clip has reached meanwhile; a slower transition that was under way goes on
        {
            _transition.Stand();
            float seconds = IsHitUpsideDown ? ComesDown : CatchesUp;
            BlendFromShown(seconds, longest: MathF.Max(seconds, _transition.SecondsOfWay));
        }
        ReadMovement();
        _transition.Blend(_pose);
        _idling.Breathe(_pose);
        _followThrough.Swing(_pose, _idling.Look(Post.IsMirrored ? 1000 : 0), dt);
        Solve(dt);
        _landing.Follow(_body.Trunk.Height(), dt);
        Show();
        if (Blow is { } blow)
            _impact.Follow(blow, dt);
    }

    /// <summary>Moves a struck robot out of its rival during the hit-stop.</summary>
    void GiveWay(float dt)
    {
        Vector3 ahead = new(0, 0, _space.Recoil(dt));
        _looseParts.StayBehind(ahead);
        _body.Shift(-ahead);
        _transition.Move(ahead, isSeen: false);
        if (_arms.GiveWay(dt))
            PlaceAddOns(0);
    }

    /// <summary>Turns the pose into bones: the trunk first, then the limbs.</summary>
    void Solve(float dt)
    {
        _body.Trunk.Place(_pose);
        _aim.Follow(dt);
        _space.Step(dt);
        _grasp.Lean();
        _legs.Place(_pose, IsAtEase, dt);
        _aim.Correct();                                 // the legs may have lowered the shoulders
        _arms.Place(_pose, dt);
        _space.MakeRoom(dt);
        _grasp.Carry();
        _impact.Measure(_aim);
        _glance.Turn(dt);
        _body.Trunk.KeepHeadUp();
        PlaceAddOns(dt);
        Props.Place(_body, this);
        Held.Step(dt);
    }

    /// <summary>Places the bones that no clip moves: loose parts, pistons and marks.</summary>
    void PlaceAddOns(float dt)
    {
        _looseParts.Swing(dt);
        Pistons.Place(_body);
        foreach (Mark mark in Robot.Marks)
            _body[mark.Bone] = mark.Place(_body[mark.Parent], Post.IsMirrored);
    }

    void Show()
    {
        bool isSquashed = _hitStop.IsSquashed;
        Matrix4x4 place = ToRing, pressed = isSquashed ? _hitStop.Press(place, Post.Forward) : place;
        for (int i = 0; i < World.Length; i++)
        {
            World[i] = _body[i] * place;
            BonePalette.Write(Palette, i, isSquashed ? _body[i] * pressed : World[i]);
        }
    }
}
