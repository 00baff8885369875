using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The finite state machine of a robot in the ring: what it does now and what may follow. Every state is entered by <see cref="SetState"/>;
/// parts with a memory of their own are classes beside this one and are called here, in a fixed order.
/// </summary>
public sealed partial class AnimationController : Component
{
    /// <summary>The default duration of a cross-fade between two clips, in seconds.</summary>
    internal const float Blend = 0.05f;

    // set by the fight, before anything moves
    public RobotConfig robotConfiguration = null!;
    public RobotHealthSystem m_objHealthSystem = null!;
    public SpecialPowerMeter specialMeter = null!;

    /// <summary>Also has what both sides share: the player's input, the quick-time events and the display.</summary>
    public TagTeamController Fight { get; internal set; } = null!;

    /// <summary>The mind (AI) of one of the two, which watches both.</summary>
    public AnimationControllerObserver? observer;

    /// <summary>The robot's own mind (AI). The player's robots have none.</summary>
    public NewAIController? m_objAIComponent => Node.Get<NewAIController>();

    public eCharacterState state = Stance;
    public eCharacterState prevState;

    /// <summary>The last attack or reaction before the current state.</summary>
    public eCharacterState prevActionReactionState;

    /// <summary>The playback of the state's clip.</summary>
    public ClipRun? animState;

    public bool bIsReadyToAct = true;

    public AnimationController()
    {
        BlowGiven = new(this);
        BlowTaken = new(this);
        KnockOut = new(this);
        Special = new(this);
        Footwork = new(this);
        Marks = new(this);
    }

    public RobotType Side { get; internal set; }

    internal TagTeam Team => Fight.Team(Side);

    /// <summary>The robot of the other team that is in the ring now. Robots on the bench have it, too.</summary>
    public AnimationController Rival => Team.Rivals.InRing.m_acRobot;

    internal BlowGiven BlowGiven { get; }
    internal BlowTaken BlowTaken { get; }
    internal KnockOut KnockOut { get; }
    internal Special Special { get; }
    internal Footwork Footwork { get; }
    internal Marks Marks { get; }

    public RobotCardInfo Card => robotConfiguration.m_objRobotInfo;

    /// <summary>Whether it can fight, or how far its knock-out has come.</summary>
    public RobotPhase Phase => KnockOut.Phase;

    public bool IsAlive => Phase == RobotPhase.Standing;

    internal bool IsPlayers => Side == RobotType.PLAYER;
    internal bool IsInRing => Team.Current >= 0 && Team.InRing.m_acRobot == this;

    /// <summary>The last thing it did or suffered.</summary>
    internal eCharacterState Deed => state.IsDeed() ? state : prevActionReactionState;

    bool IsLooping => animState is { Clip.Loops: true };
    internal ClipPlayer Player => field ??= Node.GetOrAdd<ClipPlayer>();

    /// <summary>Sets up the robot once its frame data and its camera are loaded.</summary>
    public void Tag_Setup()
    {
        HoldBones();
        Footwork.Measure();
    }

    internal void Play(CustomTreeStructure move)
    {
        SetState(move.ActionType, Blend);
        Fight.QuickTime.Begin(this, move.QTevent);
    }

    /// <summary>Shows a banner on this robot's side; the fight's last one is centred and large.</summary>
    internal void Announce(string text, string? special, bool isLast = false) => Fight.View.Announce(this, text, special, isLast);

    protected override void OnStep()
    {
        animState ??= Player.Current;       // the stance that it opened with
        if (Fight.IsRunning && TryCollapse())
            return;

        BlowGiven.Step();
        bIsReadyToAct |= animState?.Time >= ReadyTime;
        FollowClip();
        if (IsPlayers && !Fight.IsPaused)
            PrecessSwipeInputBuffer();
    }

    protected override void OnLateStep() => Footwork.Step();

    /// <summary>Lets the robot fall if it has lost its health by something other than a blow.</summary>
    bool TryCollapse()
    {
        bool canFall = bIsReadyToAct ? IsLooping || state == UpperBlock : state.IsBlow();
        if (IsAlive || !canFall)
            return false;

        Log.Debug($"ROBOT KO {Node.Name} {state}");
        SetState(FallBackReaction, Blend);
        return true;
    }

    /// <summary>Uses only the pelvis' root motion, except in the scenes of specials and victories.</summary>
    void HoldBones()
    {
        string robot = Card.m_strRobotName;
        string[] scenes = [robot + "_sp1", robot + "_sp2", robot + "_sp3", robot + "_win"];
        foreach (Clip clip in Player.Clips)
            if (!scenes.Contains(clip.Name))
                Utility.ClearPositionCurveRecursively(Node, "", clip);
    }
}
