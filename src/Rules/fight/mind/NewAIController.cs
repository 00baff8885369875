using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI, for one robot of the rival's team: a decision table. The robot remembers the last thing that happened to it, its <see cref="Event"/>, and <see cref="Decide"/>
/// tells what it does about that. The odds come from the tables of its works; the numbers here are the same for all.
/// </summary>
public sealed partial class NewAIController : AnimationControllerObserver
{
    // what the player can see coming, and how long there is time to strike
    const float GatherSeconds = 0.25f;  // the robot gathers itself before a light combo
    const float GuardSeconds = 0.9f;    // its guard stays up if nobody strikes it
    static readonly (float, float) ShieldSeconds = (0.45f, 0.8f);       // the same for its shield: by chance, so that nobody knows when its combo comes
    const float Unseen = 0.2f;          // so much longer than it looks does a rest last (coyote time): who strikes a moment late still finds the robot open

    // what keeps it fair
    const int MostWaits = 3;            // in a row: then it attacks, for a player who waits for that
    const int BlowsUntilShield = 3;     // a whole combo on its guard: the arrow behind it meets a shield
    const float MostReturned = 0.35f;   // of a robot's health, by a combo that cannot be guarded

    public NewAISettings settings = new();

    /// <summary>What its team has learned of the player.</summary>
    public PlayerModel Habits = new();

    /// <summary>The rest of the combo that it has drawn.</summary>
    public List<eCharacterState> m_CachedMoveList = new(capacity: 4);

    /// <summary>Seconds for which it still guards, holds its shield, gathers itself or waits. A hit ends that.</summary>
    public float holdTime;

    float _rest;        // seconds for which it still stands open. A hit does not end that
    Event _last;        // what it has to deal with next: WatchSelf and WatchPlayer note it, Settle ends it
    int _caught;        // blows that its guard has met since it last rested or raised a shield
    int _waits;         // since it last did something else

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self => field ??= Node.Own<AnimationController>();

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;

    /// <summary>The blow with which its combo goes on.</summary>
    public eCharacterState? NextBlow => m_CachedMoveList is [var next, ..] ? next : null;

    /// <summary>Whether it is visibly about to begin a light combo.</summary>
    public bool IsGathering => Self.state == Stance && NextBlow == LP1;

    /// <summary>Whether it does nothing, so that every light blow lands.</summary>
    public bool IsOpen => _rest > 0;

    /// <summary>Whether the player sees that it can be struck: it rests, or has just struck the last blow before that.</summary>
    public bool IsResting => _rest > Unseen || IsSpent && !Self.BlowGiven.IsComing;

    /// <summary>Whether it will rest as soon as it can. While the player's robot lies on the floor it waits: nobody could use the rest.</summary>
    public bool IsSpent => NeedsRest && NextBlow == null && Player.IsAlive && IsStanding(Player);

    protected override void OnStep()
    {
        Habits.Watch(Player);
        if (!Self.Fight.IsRunning && !Self.Fight.IsPaused)
            StartOver(Event.Exposed);       // somebody comes in, or the bell has not rung yet: whoever stands there then has to be able to guard
        if (!Self.Fight.IsRunning || Self.Fight.QuickTime.IsActive || !Self.bIsReadyToAct || !Self.IsAlive || !Player.IsAlive)
            return;
        if (Self.Fight.FirstFight is { NeedsPeace: true })
        {
            KeepPeace();
            return;
        }
        if (IsOpen)
        {
            if (!IsSurprised)       // a light blow that has begun in time always lands
                _rest -= Clock.Game.Step;
            return;
        }

        holdTime -= Clock.Game.Step;
        if (Self.state == DashForward && WayTooLong < 0)
            Self.SetState(Stance, AnimationController.Blend);
        Decide();
    }

    /// <summary>The decision table: the first line that fits holds.</summary>
    void Decide()
    {
        // it has begun a combo
        if (NextBlow != null && _last == Event.Blocked && Weights.Draw() < settings.BreaksOff)
            BreakOff();
        else if (NextBlow != null)
            GoOn();

        // its guard is up
        else if (_last == Event.Caught && HasGap)
            MayStrikeBack();
        else if (Self.state is UpperBlock or UpperBlockReaction)
            KeepGuard();

        // it is free, and could be struck
        else if (_last is Event.Exposed or Event.Struck or Event.Landed)
            MayCoverUp();

        // it has time, unless somebody lies on the floor
        else if (!IsStanding(Self) || !IsStanding(Player))
            return;
        else if (ShouldComeNearer)
            ComeNearer();
        else if (NeedsRest)
            Rest();
        else if (holdTime <= 0 && !IsSurprised)
            Choose();
    }

    /// <summary>Whether it has time for a blow before the player can act again.</summary>
    bool HasGap => !IsAttacked && Player is { bIsReadyToAct: false, animState: { Speed: > 0 } run } && Player.state.IsBlow()
        && (Player.ReadyTime - run.Time) / run.Speed > Self.RowOf(LP1).hitFrameTime && Self.BlowGiven.Reaches(LP1);

    /// <summary>It also comes nearer while the player beats the air: else two robots that never stop striking would do that for minutes.</summary>
    bool ShouldComeNearer => WayTooLong > Marks.WorthADash
        && (Self.CanAutoAlign() || Player.state.IsBlow() && !IsAttacked && !Player.BlowGiven.Reaches(Player.state));

    bool NeedsRest => _last is Event.Blocked or Event.Spent;

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.BlowGiven.IsComing;

    /// <summary>Whether a light blow is coming: too quick for a guard that is not up yet.</summary>
    bool IsSurprised => IsAttacked && Player.state.IsLight();

    /// <summary>By how many metres the player is too far away.</summary>
    float WayTooLong => Self.Marks.WayFromRival().Length() - Self.Marks.SafeDistance;

    /// <summary>A robot that gets up is left alone: a blow timed for that moment could not be guarded.</summary>
    static bool IsStanding(AnimationController robot) => !robot.state.IsDown() && !robot.state.IsTagging();

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (robot == Player)
            WatchPlayer(state);
        else if (robot == Self)
            WatchSelf(state);
    }

    public override void OnHitFrame(AnimationController robot)
    {
        if (robot == Player && robot.state is LP1 or HP1)
            Habits.BeginCombo();
    }

    void WatchSelf(eCharacterState state)
    {
        if (state.IsReaction() || state.IsTagging() || state == DashForward)
            m_CachedMoveList.Clear();       // who comes in, or nearer, covers up first
        if (state != UpperBlock)
            holdTime = IsGathering ? GatherSeconds : 0;
        if (state != Stance)
        {
            _waits = 0;
            _rest = state.IsHitReaction() && !state.IsDown() ? Math.Min(_rest, Unseen) : 0;     // also slow hands have time for a whole combo
        }
        _caught = state == UpperBlockReaction ? _caught + 1 : state == CounterBlock ? 0 : _caught;
        _last = Meaning(state);
        Count(-Worth(state));
    }

    /// <summary>What has happened to it, now that it enters this state.</summary>
    Event Meaning(eCharacterState state) => state switch
    {
        _ when Self.BlowTaken.IsGuarded => Event.Caught,
        _ when state.IsHitReaction() => Event.Struck,
        _ when state.IsGetUp() || state.IsTagging() => Event.Exposed,
        _ when state.IsBlow() => Event.Spent,       // until it lands
        Stance when Self.prevState == DashForward && Player.state.IsBlow() => Event.Exposed,
        Stance when Self.prevState is UpperBlock or UpperBlockReaction => Event.Spent,
        Stance or DashForward or UpperBlock => _last,
        _ => Event.Nothing,
    };

    void WatchPlayer(eCharacterState state)
    {
        if (state.IsBlow())
        {
            if (NextBlow == null)
                holdTime = 0;       // it no longer waits
        }
        else if (Self.state.IsBlow())
        {
            _last = state == UpperBlockReaction ? Event.Blocked : state.IsHitReaction() ? Event.Landed : _last;
        }
        Count(Worth(state));
    }

    /// <summary>Has dealt with the last event. After a combo that has hurt the player's robot, it still has to rest.</summary>
    void Settle() => _last = _last == Event.Landed ? Event.Spent : Event.Nothing;

    /// <summary>Forgets its combo and all that has happened but this.</summary>
    void StartOver(Event first)
    {
        m_CachedMoveList.Clear();
        _last = first;
    }

    /// <summary>The last thing that happened, if the robot has not dealt with it yet.</summary>
    enum Event
    {
        Nothing,

        /// <summary>It gets up, comes in, or has come near while the player strikes.</summary>
        Exposed,

        /// <summary>A blow has hurt it.</summary>
        Struck,

        /// <summary>Its guard or shield has met a blow.</summary>
        Caught,

        /// <summary>Its blow has hurt the player's robot.</summary>
        Landed,

        /// <summary>Its blow has met the player's guard.</summary>
        Blocked,

        /// <summary>Its blow has met nobody, or its guard has sunk: nothing is left to do but rest.</summary>
        Spent,
    }
}
