using System.Numerics;

namespace Clankdown.Art;

/// <summary>
/// Procedural animation: a robot as it is drawn in the ring, alive, while the rules only know which clip it plays. Nothing here flows back to them.
/// For each picture <see cref="Advance"/> takes the movement's pose, and <see cref="Solve"/> turns it into bones by inverse kinematics.
/// </summary>
public sealed partial class Fighter
{
    const int RestSteps = 90;
    const float CatchesUp = 0.13f;      // seconds after a hit-stop
    const float ComesDown = 0.5f;       // seconds to the feet, after a hit in a handstand
    const float Dangles = 0.15f;        // seconds in which the hands of a struck body follow it
    const float Glides = 0.1f;          // metres in one picture: a robot that goes farther is thrown or put there
    const int TrailParts = 5;           // a fast blade needs more positions than pictures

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
    float _yields = 1;                  // how far it goes where a blow sends it, as a share of what its clip says

    public Fighter(Robot robot, Movement stance, Post post)
    {
        (Robot, Movement, _post) = (robot, stance, post);
        Time = post.IsMirrored ? 1.7f : 0;              // two robots never breathe in step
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

    /// <summary>Where it stands. Loose parts stay behind when that changes.</summary>
    public Post Post
    {
        get => _post;
        set
        {
            Vector3 way = value.ToOwnWay(value.Place - _post.Place);
            _looseParts.StayBehind(way);
            if (_hitStop.IsRunning)                     // a blow pushes the body away when the picture moves again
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

    /// <summary>Moves it without a transition: the picture has been cut, so nobody saw it go.</summary>
    public void PutTo(Post post) => _post = post;

    /// <summary>Changes the movement, blending from the old pose within "blend" seconds.</summary>
    public void Play(Movement movement, float blend = 0.1f, float from = 0)
    {
        (Movement, Time) = (movement, from);
        _transition.StayBehind(movement);
        _aim.FindTarget();
        _stride.Begin(_transition.Hips.Forward);
        _entrance.Plan();
        if (movement.IsBeforeBlows(Frame))              // a robot that strikes back at once needs the time to get there
            _hitStop.End();
        _yields = movement.IsAnswer && Rival is { } rival ? Weight.Yields(Robot, rival.Robot) : 1;
        if (IsHitUpsideDown)
            blend = ComesDown;
        BlendFromShown(blend, hands: movement.Name.EndsWith("reaction", StringComparison.Ordinal) ? Dangles : 0);
    }

    /// <summary>Shows the movement as it is from the first picture on: nobody has seen anything before.</summary>
    public void Cut() => _transition.Cut();

    /// <summary>Takes a blow: joints give way in its true direction, and hit-stop freezes the picture. A guard has given way by then.</summary>
    public void Take(Strike blow, Vector3 direction)
    {
        const float Pressed = 1 / Movement.FramesPerSecond;
        if (Guards)
            Advance(MathF.Max(Time, Pressed), Pressed);
        _followThrough.Yield(blow, Post.ToOwnWay(direction));
        _hitStop.BeginShaken(blow.StopFrames);
    }

    /// <summary>Has landed a blow: hit-stop freezes the picture of both fighters. The fist follows a guard that gives way.</summary>
    public void Stop(int frames)
    {
        if (Rival is { Guards: true })
            Advance(Time, 1 / 60f, isOnWay: false);
        _hitStop.Begin(frames);
    }

    public void Step(float dt) => StepTo(Time + dt * (Movement.Loop ? Robot.Tempo : 1), dt);

    /// <summary>Shows the movement at this time, <paramref name="dt"/> seconds after the last picture.</summary>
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
    /// <param name="isPut">The rules have moved it in the middle of its movement, since its rival leaves: a blow has nobody to be in time for.</param>
    void BlendFromShown(float seconds, float hands = 0, float longest = float.MaxValue, bool isPut = false)
    {
        ReadMovement();
        if (!isPut && Movement.IsBeforeBlows(Frame))    // a blow comes from where the clip says
            longest = MathF.Min(longest, MathF.Max(seconds, Movement.Lunges[0].First / Movement.FramesPerSecond - Time));
        _transition.Begin(_pose, seconds, MathF.Max(seconds, hands), longest, Movement.IsScene);
        if (Movement.IsEntrance)                        // a robot that jumps into the ring does not glide there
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

    /// <summary>The movement, adapted to these two: how far a blow sends a robot depends on both weights.</summary>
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

    /// <summary>One picture: the clip's pose, what is left of the last one, and what the body adds by itself.</summary>
    /// <param name="isOnWay">Otherwise only the limbs go on: the body has gone as far as it can in this picture.</param>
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
        if (_hitStop.Ended)                             // from a standstill catches up with the clip, all of the body at once; a longer transition keeps its pace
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

    /// <summary>A struck robot gets out of its rival, although the picture stands still.</summary>
    void GiveWay(float dt)
    {
        Vector3 ahead = new(0, 0, _space.Recoil(dt));   // from the picture to the place that the rules know
        _looseParts.StayBehind(ahead);
        _body.Shift(-ahead);
        _transition.Move(ahead, isSeen: false);
        if (_arms.GiveWay(dt))
            PlaceAddOns(0);
    }

    /// <summary>Turns the pose into bones: the trunk first, then what hangs on it.</summary>
    void Solve(float dt)
    {
        _body.Trunk.Place(_pose);
        _aim.Follow(dt);
        _space.Step(dt);
        _grasp.Lean();
        _legs.Place(_pose, IsAtEase, dt);
        _aim.Correct();                                 // the legs may have lowered the shoulders
        _arms.Place(_pose, dt);
        _space.Feel(dt);
        _grasp.Carry();
        _impact.Measure(_aim);
        _glance.Turn(dt);
        _body.Trunk.KeepHeadUp();
        PlaceAddOns(dt);
        Props.Place(_body, this);
        Held.Step(dt);
    }

    /// <summary>What hangs on the bones that clips move.</summary>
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
