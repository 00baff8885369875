using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI, for one robot of the rival's team: a decision table. The robot remembers the last thing that happened, its <see cref="Event"/>, and <see cref="Decide"/>
/// tells what it does about that. The odds come from the tables of its works.
/// </summary>
public sealed partial class NewAIController : AnimationControllerObserver
{
    // what the player can see coming, and how long there is time to strike
    const float GatherSeconds = 0.25f;  // the robot gathers itself before a light combo
    const float CoverSeconds = 0.9f;    // its guard stays up if nobody strikes it
    const float Unseen = 0.3f;          // so much longer than it looks does a rest last (coyote time): who strikes a moment late still finds the robot open
    const float FreeMoment = 0.2f;      // for so long the player could guard before its next combo or special begins

    // what keeps it fair
    const int MostBrokenOff = 2;        // combos on a guard; then it has to rest first
    const int BlowsUntilShield = 3;     // a whole combo on its guard: the arrow behind it meets a shield
    const float MostReturned = 0.35f;   // of a robot's health, by a combo that cannot be guarded
    const float SpecialCooldown = 20;   // seconds between two specials of its team
    const float GuardedSpecial = 0.7f;  // the share of a special's damage that gets through its guard

    public NewAISettings settings = new();

    // game seconds
    public float timeSinceLastUpdate;
    public float holdTime;

    /// <summary>Whether the player has begun a blow that has not landed yet.</summary>
    public bool bOpponentAttacking;

    /// <summary>
    /// Which of its odds hold: from 0, when it has taken many blows and fights hardest, to 4, when it has landed many and is easy to beat.
    /// How easy the first level is, says rival_begins in balance.csv.
    /// </summary>
    public int smartLevel = 2;

    /// <summary>Blows landed minus blows taken; heavy ones count double.</summary>
    public int hitPoints;

    /// <summary>What the player usually does; the whole team remembers it.</summary>
    public PlayerModel Habits = new();

    /// <summary>The rest of the combo that it has drawn.</summary>
    public List<eCharacterState> m_CachedMoveList = new(capacity: 4);

    Event _last;
    float _rest;        // seconds left
    int _caught;        // blows that its guard has met since it last rested or raised a shield
    int _brokenOff;     // combos, since it last rested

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

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self => field ??= Node.Own<AnimationController>();

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;

    /// <summary>Whether it is visibly about to begin a light combo.</summary>
    public bool IsGathering => Self.state == Stance && NextBlow == LP1;

    /// <summary>The blow with which its combo goes on.</summary>
    public eCharacterState? NextBlow => m_CachedMoveList is [var next, ..] ? next : null;

    /// <summary>Whether it does nothing, so that every light blow lands.</summary>
    public bool IsOpen => _rest > 0;

    /// <summary>Whether it is visibly resting.</summary>
    public bool IsResting => _rest > Unseen;

    /// <summary>Whether it will rest as soon as it can. While the player's robot lies on the floor it waits: nobody could use the rest.</summary>
    public bool IsSpent => NeedsRest && NextBlow == null && !IsBeaten(Player) && IsStanding(Player);

    bool NeedsRest => _last is Event.Blocked or Event.Spent;

    /// <summary>Whether a light blow is coming: too quick for a guard that is not up yet.</summary>
    bool IsSurprised => bOpponentAttacking && Player.state.IsLight();

    /// <summary>Whether its guard may go up before it is ready to act: else it would look open for a single frame.</summary>
    bool IsAboutToCover => Self.state == Stance && !IsOpen && MayCover;

    bool MayCover => _last is Event.Exposed or Event.Struck or Event.Landed;

    bool MayAct => GameStateMachine.IsRunning && !Self.Fight.QuickTime.IsActive
        && (Self.bIsReadyToAct || IsAboutToCover) && !IsBeaten(Self) && !IsBeaten(Player);

    /// <summary>Whether a blow will find it open: a light one that has begun in time always does, a heavy one only if the robot still looks open then.</summary>
    bool StaysOpen => bOpponentAttacking && !IsSurprised ? IsResting : IsOpen;

    /// <summary>By how many metres the player is too far away.</summary>
    float WayTooLong => Self.Marks.WayFromRival().Length() - Self.Marks.SafeDistance;

    /// <summary>It also comes nearer while the player beats the air: else two robots that never stop striking would do that for minutes.</summary>
    bool ShouldComeNearer => WayTooLong > Marks.WorthADash
        && (Self.CanAutoAlign() || Player.state.IsBlow() && !bOpponentAttacking && !Player.BlowGiven.Reaches(Player.state));

    /// <summary>Whether it holds a shield that nobody has struck yet.</summary>
    bool IsShielding => Self.state == CounterBlock && NextBlow != null && _last != Event.Caught;

    /// <summary>Whether it may break off its combo, for a special or a shield: only on a guard, and only so often before it rests. So whoever goes on guarding gets to strike.</summary>
    bool MayBreakOff => NextBlow != null && _brokenOff < MostBrokenOff && Player.state is UpperBlock or UpperBlockReaction;

    /// <summary>Neither a combo nor a special begins while the player has had no free moment since the last.</summary>
    bool IsPlayerFree => _playerFree > FreeMoment;

    /// <summary>Whether it has time for a blow before the player's next one.</summary>
    bool HasGap => Player.state.IsBlow() && SecondsLeft(Player) > Self.RowOf(LP1).hitFrameTime && Self.BlowGiven.Reaches(LP1);

    protected override void OnStep()
    {
        WatchFight();
        if (!MayAct)
            return;
        if (ThisFight.NeedsPeace(Player))
        {
            KeepPeace();
            return;
        }
        if (IsOpen && !IsSurprised)
            _rest -= Clock.Game.Step;
        if (StaysOpen)
            return;

        timeSinceLastUpdate += Clock.Game.Step;
        if (Self.state == DashForward && WayTooLong < 0)
            Self.SetState(Stance, AnimationController.Blend);
        Decide();
    }

    /// <summary>The decision table: the first case that fits holds. Only here does chance choose what comes next.</summary>
    void Decide()
    {
        switch (_last)
        {
            // it has begun a combo
            case var _ when IsShielding:
                KeepShield();
                break;
            case Event.Blocked when MayBreakOff && Weights.Draw() < settings.BreaksOff:
                BreakOff();
                break;
            case var _ when NextBlow != null:
                GoOn();
                break;

            // its guard is up
            case Event.Caught when HasGap:
                _last = Event.Nothing;
                if (DrawAnswer(draws: _caught) != Stance)
                    StrikeBack();
                break;
            case var _ when Self.state is UpperBlock or UpperBlockReaction:
                KeepGuard();
                break;

            // it is free, and could be struck
            case Event.Exposed:
                if (!Cover(DrawAnswer()))
                    Block(CoverSeconds);
                break;
            case Event.Struck:
                if (!Cover(DrawAnswer()))
                    _last = Event.Nothing;
                break;
            case Event.Landed:
                if (!Cover(DrawAnswer()))
                    _last = Event.Spent;
                break;

            // it has time
            case var _ when !IsStanding(Self) || !IsStanding(Player):
                break;
            case var _ when ShouldComeNearer:
                ComeNearer();
                break;
            case var _ when NeedsRest:
                _last = Event.Nothing;
                Rest();
                break;
            case var _ when IsOver(settings.AIUpdateStepSecs + holdTime):
                Do(ThisFight.NeedsBlow ? eMajorChoice.HP : DrawChoice());
                break;
        }
    }
}
