using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// A robot of a team, in the ring or on the bench: a finite state machine for what it does now and what may follow. Every state is entered by <see cref="SetState"/>;
/// parts with a memory of their own are classes beside this one and are called here, in a fixed order.
/// </summary>
public sealed partial class AnimationController : Component
{
    const float KnockOutSpeed = 0.3f;       // the sound last_heartbeat is as long as the fall that this makes
    const float GuardRises = 0.05f;         // so many seconds before a blow lands the guard has to begin

    /// <summary>Its place in the team.</summary>
    public readonly int robotIndex;

    public RobotConfig robotConfiguration;
    public RobotHealthSystem m_objHealthSystem;
    public SpecialPowerMeter specialMeter;

    /// <summary>The robot's mind (AI). The player's robots have none.</summary>
    public NewAIController? m_objAIComponent;

    public eCharacterState state = Stance;
    public eCharacterState prevState;

    /// <summary>The last attack or reaction before the current state.</summary>
    public eCharacterState prevActionReactionState;

    /// <summary>The playback of the state's clip.</summary>
    public ClipRun? animState;

    public bool bIsReadyToAct = true;

    /// <summary>The share of the rival's special that gets through to the robot: less than 1 if it guards that.</summary>
    public float ShareOfSpecial = 1;

    internal AnimationController(TagTeam team, RobotConfig model)
    {
        Team = team;
        robotIndex = team.Robots.Count;
        robotConfiguration = model;
        m_objHealthSystem = new(this, Fight.Rules);
        specialMeter = new(this, Fight.Rules);
        Blow = new(this);
        KnockOut = new(this);
        Special = new(this);
        Footwork = new(this);
        AnimationInfoLoader();
    }

    /// <summary>Also has what both sides share: the player's input, the quick-time events and the display.</summary>
    public TagTeamController Fight => Team.Fight;

    public TagTeam Team { get; }
    public RobotType Side => Team.Side;

    /// <summary>The robot of the other team that is in the ring now. Robots on the bench have it, too.</summary>
    public AnimationController Rival => Team.Rivals.Fighter;

    internal Blow Blow { get; }
    public KnockOut KnockOut { get; }
    public Special Special { get; }
    public Footwork Footwork { get; }

    public RobotCardInfo Card => robotConfiguration.m_objRobotInfo;

    /// <summary>How hard it strikes now: damage is a multiple of this.</summary>
    public float Power => m_objHealthSystem.m_objAPS.Power;

    /// <summary>The share of its full health that it has left.</summary>
    public float Health => m_objHealthSystem.GetHealthProgress();

    /// <summary>Whether it can fight, or how far its knock-out has come.</summary>
    public RobotPhase Phase => KnockOut.Phase;

    public bool IsAlive => Phase == RobotPhase.Standing;

    /// <summary>Its part of the fight's record.</summary>
    internal RobotFightAnalysis Record => (IsPlayers ? Fight.Report.Players : Fight.Report.Opponents)[robotIndex];

    /// <summary>Whether its guard is up.</summary>
    internal bool IsGuarding => state is UpperBlock or UpperBlockReaction;

    public bool IsPlayers => Side == RobotType.PLAYER;
    internal bool IsInRing => Team.Current == robotIndex;

    /// <summary>Whether it is in the ring, or on its way out. Others do nothing. Its camera is hidden with it.</summary>
    internal bool IsShown { get => Node.Parent!.On; set => Node.Parent!.On = value; }

    /// <summary>The last thing it did or suffered.</summary>
    internal eCharacterState Deed => state.IsDeed() ? state : prevActionReactionState;

    internal bool IsLooping => animState is { Clip.Loops: true };
    public ClipPlayer ClipPlayer => field ??= Node.GetOrAdd<ClipPlayer>();

    /// <summary>The frame data of each clip, indexed by state.</summary>
    public AnimationInfo?[] animInfoList = new AnimationInfo?[(int)Last];

    /// <summary>From this time of the state's clip on the robot may act again. A hit can leave it less time than its frame data say, or more.</summary>
    public float ReadyTime { get; set; }

    /// <summary>The current speed of the state's clip.</summary>
    public float CurrentAnimSpeed { get => animState?.Speed ?? 0; set => animState?.Speed = value; }

    /// <summary>The normal speed of the state's clip.</summary>
    public float DefaultAnimSpeed => Phase == RobotPhase.Falling ? KnockOutSpeed : Frames.Speed;

    /// <summary>The frame data of the current state.</summary>
    public AnimationInfo Frames => FramesOf(state);

    public AnimationInfo FramesOf(eCharacterState state) =>
        animInfoList[(int)state] ?? throw new InvalidOperationException($"{Node.Name} has no frame data for {state}");

    public bool IsReadyToReactState() => animState == null || animState.Time >= Frames.reactOverFrameTime;

    /// <summary>Loads the frame data of all clips.</summary>
    public void AnimationInfoLoader() => LoadFrames(StateGroups.Own, robotConfiguration);

    /// <summary>Loads how the robot takes the specials of this rival.</summary>
    public void PrepareFor(RobotConfig rival)
    {
        robotConfiguration.AddReactionsTo(rival);
        LoadFrames(StateGroups.SpecialReactions, rival);
    }

    void LoadFrames(IEnumerable<eCharacterState> states, RobotConfig owner)
    {
        foreach (eCharacterState state in states)
            animInfoList[(int)state] = FrameData.Instance.Of(owner, state);
    }

    /// <summary>The robot may act again some frames before its clip ends.</summary>
    internal void BeReadyBeforeEnd(int frames) => ReadyTime = (animState?.Clip.Length ?? 0) - frames / FrameData.FramesPerSecond;

    /// <summary>What it does to its rival now, to be told by <see cref="TagTeamController.Tell"/>.</summary>
    internal RingEvent News(RingMoment at) => new(at, Record, Rival.Record, state, Rival.state, Health, Rival.Health);

    internal void Step()
    {
        animState ??= ClipPlayer.Current;       // the stance that it opened with
        KnockOut.Step();
        Blow.Step();
        bIsReadyToAct |= animState?.Time >= ReadyTime;
        FollowClip();
        if (IsPlayers && !Fight.IsPaused)
            PrecessSwipeInputBuffer();
    }

    /// <summary>Does what the player wants, one thing at a time, as soon as the robot may act: a special comes before the guard, and that before a new combo.</summary>
    public void PrecessSwipeInputBuffer()
    {
        if (!IsInRing || !IsAlive)
            return;         // it is on its way out

        if (Fight.Input.Special is { } special)
            BeginSpecial(special, Fight.Input);
        if (bIsReadyToAct)
            SetState(NextMove(Fight.Input));
    }

    /// <summary>None: it goes on with what it does.</summary>
    eCharacterState NextMove(SwipeInputBuffer input)
    {
        eCharacterState? blow = input.NextBlow();
        if (input.WantsGuard && !FinishesCombo(blow))
        {
            input.Drop();
            return UpperBlock;
        }
        if (blow is { } next && input.Special == null && !Fight.IsTagWaiting && MayBegin(next))
            return input.TakeBlow();

        return IsGuarding && !input.HoldsGuard ? Stance : None;
    }

    /// <summary>Begins the special that was asked for, as soon as that is possible.</summary>
    void BeginSpecial(int special, SwipeInputBuffer input)
    {
        bool hasBegun = Special.Try(StateGroups.Specials[special]);
        bool isInVain = !specialMeter.IsInSpecial || state.IsSpecialReaction();
        if (hasBegun || isInVain)
            input.Special = null;
    }

    /// <summary>Whether the robot goes on with its combo before it guards: its last blow has landed, and the next one was pressed already.</summary>
    bool FinishesCombo(eCharacterState? blow) => blow is not (null or LP1 or HP1) && state.IsBlow() && Rival.state.IsHitReaction();

    /// <summary>A new combo begins only if the rival has time to guard its first blow. Otherwise combos could be chained for ever.</summary>
    bool MayBegin(eCharacterState blow)
    {
        bool isStaggered = Rival.state.IsHitReaction() && !Rival.state.IsDown();
        return blow is not (LP1 or HP1) || !isStaggered || CanRivalGuard(blow);
    }

    /// <summary>Whether the rival has time to guard a blow that begins now.</summary>
    internal bool CanRivalGuard(eCharacterState blow)
    {
        if (Rival.bIsReadyToAct || Rival.animState is not { Speed: > 0 } clip)
            return true;

        AnimationInfo frames = FramesOf(blow);
        float untilRivalIsReady = (Rival.ReadyTime - clip.Time) / clip.Speed;
        float untilBlowLands = frames.hitFrameTime / frames.Speed;
        return untilRivalIsReady + GuardRises < untilBlowLands;
    }
}
