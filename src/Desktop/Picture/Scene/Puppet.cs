using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>A robot as it is drawn: it stands where its node is, and plays the clips that the rules begin, with better transitions.</summary>
sealed class Puppet
{
    const float StepsIn = 0.1f, Staggers = 0.06f, CalmsDown = 0.16f, BeginsScene = 0.3f, Jumps = 0.001f;     // seconds of a transition
    const float Greets = 1.2f;          // seconds that are skipped of a greeting before a fight, so that its end shows the face
    const string Greeting = "intro", Triumph = "triumph";       // not known to the rules: during the countdown, and when the last rival falls
    const string Awaits = "await";      // behind the title
    const string LastFall = "falldown", Headlong = "fallheadlong";
    const float Sideways = 0.5f;        // the least sideways part of its direction that tells left from right

    readonly ContentFolder _content;
    readonly Moves _moves;
    readonly Task<Fighter> _fighter;    // created on a worker, which takes some milliseconds

    float _room, _aside;                // metres that it stands back and aside for a broad rival
    float _roomShare = 1;               // how much of that applies: none in a special
    Vector3 _inside;                    // how far it was moved back into the ring

    ClipPlayer? _player;
    ClipRun? _run;                      // the clip that the rules are in
    Movement? _begun;                   // shows it
    float _sinceRun;                    // seconds since it was begun

    public Puppet(Model model, Robot robot, ContentFolder content)
    {
        (Model, _content, _moves) = (model, content, Moves.Of(content, model.Path));
        Telegraph = new(this, _moves);
        (Movement stance, string family) = (_moves["stance"], Roster.Of(content)[model.Path].Family);
        Post post = PostOf(model.Node, isMirrored: model.Node.Forward.X < -Sideways);
        _fighter = Task.Run(() => new Fighter(robot, stance, post) { Family = family });
    }

    public Model Model { get; }

    public Fighter Fighter => _fighter.GetAwaiter().GetResult();

    public bool IsReady => _fighter.IsCompleted;

    /// <summary>Shows what it will do next.</summary>
    public Telegraph Telegraph { get; }

    /// <summary>Whether the player's team has the same robot: then the rivals' one gets another paint.</summary>
    public bool IsTwin { get; set; }


    // where it stands

    /// <summary>
    /// Keeps more distance between broad robots than the rules do. Both also stand a little beside the line between them, so that they
    /// do not step on each other's feet.
    /// </summary>
    public void MakeRoom(Puppet rival, float seconds)
    {
        const float Changes = 3, Most = 0.4f, Beside = 0.65f;       // change per second; metres; share of the width of both shins
        bool isFree = !Fighter.Movement.Staged && !rival.Fighter.Movement.Staged;       // specials set the distance themselves
        _roomShare = Math.Clamp(_roomShare + (isFree ? Changes : -Changes) * seconds, 0, 1);
        float missing = Fighter.RoomFor(Fighter, rival.Fighter) - Vector3.Distance(Model.Node.World, rival.Model.Node.World);
        _room = Math.Clamp(missing / 2, 0, Most) * _roomShare;
        _aside = (Fighter.Robot.Shin + rival.Fighter.Robot.Shin) * Beside * _roomShare;
    }

    /// <summary>Moves the robot to where its node is.</summary>
    /// <param name="isCut">Whether the camera has cut since the last frame: then the robot does not glide there.</param>
    public void Place(float seconds, bool isCut)
    {
        float sideways = Model.Node.Forward.X;
        bool isMirrored = Fighter.Rival != null && MathF.Abs(sideways) > Sideways ? sideways < 0 : Fighter.Post.IsMirrored;
        Post post = PostOf(Model.Node, isMirrored);
        Vector3 aside = Vector3.Cross(post.Forward, Vector3.UnitY) * _aside;
        post = post with { Place = post.Place - post.Forward * _room + aside + StayInside(seconds) };
        if (isCut)
            Fighter.PutTo(post);
        else
            Fighter.Post = post;
    }

    /// <summary>How far a falling robot has to move so that it does not lie in the railing. The rules only keep its feet inside the ring.</summary>
    Vector3 StayInside(float seconds)
    {
        const float Border = 5.2f, Fastest = 4;         // metres from the middle; metres a second
        Vector3 wanted = default;
        if (Fighter.Movement.Falls && !Fighter.Movement.EntersOrLeaves && !Fighter.Movement.Staged)
        {
            Vector3 most = new(float.MinValue), least = new(float.MaxValue);
            Keep(Fighter.Joint(Rig.Head));
            Keep(Fighter.Joint(Rig.Foot(0)));
            Keep(Fighter.Joint(Rig.Foot(1)));
            Keep(Fighter.WillBe(Rig.Head));
            wanted.X = MathF.Min(0, Border - most.X) + MathF.Max(0, -Border - least.X);
            wanted.Z = MathF.Min(0, Border - most.Z) + MathF.Max(0, -Border - least.Z);

            void Keep(Vector3 joint)
            {
                most = Vector3.Max(most, joint - _inside);
                least = Vector3.Min(least, joint - _inside);
            }
        }
        _inside += Vector3.Clamp(wanted - _inside, new(-Fastest * seconds), new(Fastest * seconds));
        return _inside;
    }

    /// <summary>Where the robot stands: on the floor, at any height of its node.</summary>
    static Post PostOf(Node node, bool isMirrored)
    {
        Vector3 forward = node.Forward with { Y = 0 };
        return new(node.World with { Y = 0 }, forward.LengthSquared() > 0.01f ? Vector3.Normalize(forward) : Vector3.UnitZ, isMirrored);
    }


    // which clip it plays

    /// <summary>The frames of the clip that were played in this step.</summary>
    public (float From, float Until) Passed { get; private set; }

    /// <summary>Whether the robot has just been hit, and shows it.</summary>
    public bool IsStruck => _sinceRun < 0.08f && Fighter.Movement.IsReaction;

    /// <summary>Whether it plays its special. Such a robot is updated last, as the clip depends on where the rival is and what it does.</summary>
    public bool PlaysSpecial => Model.Node.Get<AnimationController>() is { } robot && robot.state.IsSpecial();

    /// <summary>Seconds until the rules' clip is over; infinite while it is paused.</summary>
    public float SecondsLeft => _run is { Speed: > 0 } run ? (run.Clip.Length - run.Time) / run.Speed : float.PositiveInfinity;

    /// <summary>Whether the clip runs by itself: a loop, or one that the rules have not begun.</summary>
    bool RunsByItself => Fighter.Movement.Loop || Fighter.Movement != _begun;

    /// <summary>Begins the clip that the rules have begun. All robots have to be in their places.</summary>
    public void Begin(float seconds)
    {
        _player ??= Model.Node.Get<ClipPlayer>();
        Fighter.Looks = RobotLooks.Of(Model, Fighter.Looks, seconds, IsTwin);
        _sinceRun += seconds;
        ClipRun? run = _player?.Current;
        if (run != _run && run != null)
            Begin(run);
        else if (run == null)
            KeepCompany();
        _run = run;
        Telegraph.ShowNext(_begun, run);
    }

    void Begin(ClipRun run)
    {
        float from = run.Time;
        Movement next = _moves.Follow(Fighter.Rival?.Movement.Strikes.FirstOrDefault(), MovementOf(run.Clip));
        _begun = next;
        if (Telegraph.HasShown(next))
        {
            _sinceRun = 0;
            return;
        }
        if (_run == null && next is { Loop: true, FacesAhead: false, Name: not Awaits })         // a fight begins
            (next, from) = (_moves[Greeting], Greets);
        else if (next.Name == LastFall && Fighter.IsUpsideDown)         // it need not get up first to be knocked out
            _begun = next = _moves[Headlong];
        float blend = run.IsCut ? Jumps
            : next.Loop ? CalmsDown
            : next.IsScene ? BeginsScene
            : next.IsReaction ? Staggers
            : next.Strikes.Count > 0 ? MathF.Max(StepsIn, Telegraph.SecondsToWindUp(next))
            : StepsIn;
        Fighter.Play(next, blend, from);
        if (_run == null && run.IsCut)
            Fighter.Cut();
        _sinceRun = 0;
    }

    /// <summary>The movement of a clip. The victim of a special plays a clip of its rival.</summary>
    Movement MovementOf(Clip clip)
    {
        string owner = RobotClip.Owner(clip.Name);
        Moves moves = owner == "" || owner == Model.Path ? _moves : Moves.Of(_content, owner);
        string move = owner == "" ? clip.Name : clip.Name[(owner.Length + 1)..];
        return moves[RobotClip.Source(moves, move)];
    }

    public void Move(float seconds)
    {
        float before = Fighter.Frame;
        if (Fighter.Movement.Name == Greeting && !Fighter.Post.IsMirrored && _sinceRun < Opening.Second)
            Fighter.StepTo(Greets, seconds);    // the rival greets first
        else if (Telegraph.IsAhead)
            Fighter.StepTo(Telegraph.WoundUp, seconds);
        else if (_run is { } run && !RunsByItself)
            Fighter.StepTo(MathF.Max(run.Time, Telegraph.WoundUp), seconds);
        else
            Fighter.Step(seconds);
        if (_sinceRun == 0 && Fighter.Movement.Name != Greeting)
            before = -1;                        // it has just begun: its first frame counts, too
        Passed = Telegraph.IsAhead ? default : (before, Fighter.Frame);
        if (Fighter.Movement.Name == Greeting && Fighter.IsAtEnd)
            Fighter.Play(_moves["stance"], BeginsScene);
    }

    /// <summary>In the showroom, robots greet the player now and then, but not all at the same time.</summary>
    void KeepCompany()
    {
        const float Patience = 3.2f;                    // seconds
        if (!Fighter.Movement.Loop || _sinceRun < Patience * (1 + Model.Path.Length % 3))
            return;

        Fighter.Play(_moves[Greeting], BeginsScene);
        _sinceRun = Opening.Second;
    }

    /// <summary>Celebrates while the last rival falls, unless another clip is playing.</summary>
    public void Rejoice()
    {
        if (Fighter.Movement.Loop)
            Fighter.Play(_moves[Triumph], BeginsScene);
    }
}
