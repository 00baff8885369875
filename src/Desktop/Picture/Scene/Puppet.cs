using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>A robot of the scene as it is seen: it stands where its node stands, and moves as its clips say, only alive.</summary>
sealed partial class Puppet
{
    const float StepsIn = 0.1f, Staggers = 0.06f, CalmsDown = 0.16f, BeginsScene = 0.3f, Jumps = 0.001f;     // seconds from one movement into the next
    const float WindsUp = 0.45f;        // of the time before a blow: an arm that swings far has time to get there
    const float Greets = 1.2f;          // seconds of a greeting that a fight has no time for: its end shows the face
    const string Greeting = "intro", Triumph = "triumph";       // for the eyes only: while a fight is counted down, and when the last rival falls
    const string Awaits = "await";      // the player, before the title
    const string LastFall = "falldown", Headlong = "fallheadlong";
    const float Sideways = 0.5f;        // of its look: less says nothing about left and right

    readonly ContentFolder _content;
    readonly Moves _moves;
    readonly Task<Fighter> _fighter;    // until its loose parts rest, a new one takes some milliseconds: both of a fight come to rest at once
    ClipPlayer? _player;
    ClipRun? _run;
    float _sinceRun, _room, _aside, _roomShare = 1;
    Vector3 _inside;                    // back from the border of the ring, which the rules know for feet only

    public Puppet(Model model, Robot robot, ContentFolder content)
    {
        (Model, _content, _moves) = (model, content, Moves.Of(content, model.Path));
        (Movement stance, string family) = (_moves["stance"], Roster.Of(content)[model.Path].Family);
        Post post = PostOf(model.Node, isMirrored: model.Node.Forward.X < -Sideways);
        _fighter = Task.Run(() => new Fighter(robot, stance, post) { Family = family });
    }

    public Model Model { get; }

    public Fighter Fighter => _fighter.GetAwaiter().GetResult();

    public bool IsReady => _fighter.IsCompleted;

    /// <summary>Frames of the movement that passed in this picture: from, until.</summary>
    public (float From, float Until) Passed { get; private set; }

    /// <summary>Whether the robot has just been hit, and shows it.</summary>
    public bool IsStruck => _sinceRun < 0.08f && Fighter.Movement.Name.EndsWith("reaction", StringComparison.Ordinal);

    /// <summary>Whether the player has the same robot in the team: the rivals' one wears another paint, whoever it fights.</summary>
    public bool IsTwin { get; set; }

    /// <summary>
    /// Keeps some distance that the rules do not know: broad robots would stand in each other. Both stand a little beside
    /// the line between them, so that a robot that steps up steps past the other's feet.
    /// </summary>
    public void MakeRoom(Puppet rival, float seconds)
    {
        const float Changes = 3, Most = 0.4f, Beside = 0.65f;       // a second; metres; share of both shins
        bool isFree = !Fighter.Movement.Staged && !rival.Fighter.Movement.Staged;       // scenes of two have their own distance
        _roomShare = Math.Clamp(_roomShare + (isFree ? Changes : -Changes) * seconds, 0, 1);
        float missing = Fighter.RoomFor(Fighter, rival.Fighter) - Vector3.Distance(Model.Node.World, rival.Model.Node.World);
        _room = Math.Clamp(missing / 2, 0, Most) * _roomShare;
        _aside = (Fighter.Robot.Shin + rival.Fighter.Robot.Shin) * Beside * _roomShare;
    }

    /// <summary>A clip that the rules have begun keeps their time. One for the eyes only runs by itself: a new one has to be named here, or it stands still.</summary>
    bool RunsByItself => Fighter.Movement.Loop || Fighter.Movement.Name is Greeting or Triumph or Gathers or Rests;

    /// <summary>Whether it begins or plays its special, which is planned from where the rival stands and what that does.</summary>
    public bool PlaysSpecial => Model.Node.Get<AnimationController>() is { } robot && robot.state.IsSpecial();

    /// <summary>Until what the rules have begun is over; endless while nothing moves.</summary>
    public float SecondsLeft => _run is { Speed: > 0 } run ? (run.Clip.Length - run.Time) / run.Speed : float.PositiveInfinity;

    /// <param name="isCut">The view has jumped since the last picture: a robot that was put elsewhere appears there at once.</param>
    public void Place(float seconds, bool isCut)
    {
        bool isMirrored = Fighter.Rival != null && MathF.Abs(Model.Node.Forward.X) > Sideways ? Model.Node.Forward.X < 0 : Fighter.Post.IsMirrored;
        Post post = PostOf(Model.Node, isMirrored);
        post = post with { Place = post.Place - post.Forward * _room + Vector3.Cross(post.Forward, Vector3.UnitY) * _aside + StayInside(seconds) };
        if (isCut)
            Fighter.PutTo(post);
        else
            Fighter.Post = post;
    }

    /// <summary>Begins what the rules have begun. All have to be in their places.</summary>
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
        ShowIntent();
    }

    public void Move(float seconds)
    {
        float before = Fighter.Frame;
        if (Fighter.Movement.Name == Greeting && !Fighter.Post.IsMirrored && _sinceRun < Opening.Second)
            Fighter.StepTo(Greets, seconds);    // the rival greets first
        else if (_nextBlow != null)
            Fighter.StepTo(_woundUp, seconds);
        else if (_run is { } run && !RunsByItself)
            Fighter.StepTo(MathF.Max(run.Time, _woundUp), seconds);
        else
            Fighter.Step(seconds);
        Passed = _nextBlow != null ? default : (_sinceRun == 0 && Fighter.Movement.Name != Greeting ? -1 : before, Fighter.Frame);
        if (Fighter.Movement.Name == Greeting && Fighter.IsAtEnd)
            Fighter.Play(_moves["stance"], BeginsScene);
    }

    /// <summary>A robot that has nobody to fight greets the player now and then; never two at once.</summary>
    void KeepCompany()
    {
        const float Patience = 3.2f;                    // seconds
        if (!Fighter.Movement.Loop || _sinceRun < Patience * (1 + Model.Path.Length % 3))
            return;

        Fighter.Play(_moves[Greeting], BeginsScene);
        _sinceRun = Opening.Second;
    }

    /// <summary>The last rival falls: nobody has to stay on guard any longer.</summary>
    public void Rejoice()
    {
        if (Fighter.Movement.Loop)
            Fighter.Play(_moves[Triumph], BeginsScene);
    }

    /// <summary>Keeps a falling robot inside the ring: it lies before the railing, not through it.</summary>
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
            wanted = new Vector3(MathF.Min(0, Border - most.X) + MathF.Max(0, -Border - least.X), 0,
                MathF.Min(0, Border - most.Z) + MathF.Max(0, -Border - least.Z));

            void Keep(Vector3 joint) => (most, least) = (Vector3.Max(most, joint - _inside), Vector3.Min(least, joint - _inside));
        }
        return _inside += Vector3.Clamp(wanted - _inside, new(-Fastest * seconds), new(Fastest * seconds));
    }

    void Begin(ClipRun run)
    {
        float from = run.Time;
        Movement next = _moves.Follow(Fighter.Rival?.Movement.Strikes.FirstOrDefault(), MovementOf(run.Clip));
        if (IsShown(next))
        {
            _sinceRun = 0;
            return;
        }
        if (_run == null && next is { Loop: true, FacesAhead: false, Name: not Awaits })         // a fight begins
            (next, from) = (_moves[Greeting], Greets);
        else if (next.Name == LastFall && Fighter.IsUpsideDown)         // nobody gets to their feet to be knocked out
            next = _moves[Headlong];
        float blend = run.IsCut ? Jumps
            : next.Loop ? CalmsDown
            : next.IsScene ? BeginsScene
            : next.Name.EndsWith("reaction", StringComparison.Ordinal) ? Staggers
            : next.Strikes.Count > 0 ? MathF.Max(StepsIn, SecondsToWindUp(next))
            : StepsIn;
        Fighter.Play(next, blend, from);
        if (_run == null && run.IsCut)
            Fighter.Cut();
        _sinceRun = 0;
    }

    /// <summary>The victim of a special plays the clips of the robot that shows it.</summary>
    Movement MovementOf(Clip clip)
    {
        string owner = RobotClip.Owner(clip.Name);
        Moves moves = owner == "" || owner == Model.Path ? _moves : Moves.Of(_content, owner);
        return moves[RobotClip.Source(moves, owner == "" ? clip.Name : clip.Name[(owner.Length + 1)..])];
    }

    /// <summary>Where the fighter stands: on the floor, whatever the height of its node. How long its legs are, the robot knows itself.</summary>
    static Post PostOf(Node node, bool isMirrored)
    {
        Vector3 forward = node.Forward with { Y = 0 };
        return new(node.World with { Y = 0 }, forward.LengthSquared() > 0.01f ? Vector3.Normalize(forward) : Vector3.UnitZ, isMirrored);
    }
}
