using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The enemy AI, for one robot of the opponent's team: a state machine. It follows one <see cref="Plan"/> at a time. Which plan follows from what it does or suffers
/// is told by <see cref="After"/>; inside a plan chance decides, with the odds of its works (NewAIController.Choices.cs).
/// </summary>
public sealed partial class NewAIController : AnimationControllerObserver
{
    const int FirstSmartLevel = 2;
    const float GatherSeconds = 0.25f;
    const float CoverSeconds = 0.9f;
    const float Unseen = 0.3f;          // so much longer than it looks does a rest last (coyote time): who strikes a moment late still finds the robot open
    const int BlowsUntilShield = 3;     // a whole combo: the arrow behind it meets the shield

    /// <summary>Two minds: the tier's, and that of the first fight.</summary>
    public List<NewAISettings> settingsArray = [];

    public int settingsIndex;
    public AnimationController myAnimController = null!;        // set by the fight
    public AnimationController oppAnimController = null!;
    public eRobotBehavior m_eRobotBehavior;

    // game seconds
    public float timeSinceLastUpdate;
    public float holdTime;

    /// <summary>Whether the player has begun a blow that has not landed yet.</summary>
    public bool bOpponentAttacking;

    /// <summary>Which row of its tables holds, from 0 to 4: rises when it lands blows, and falls when it takes them. The lower, the harder it fights.</summary>
    public int smartLevel = FirstSmartLevel;

    /// <summary>Blows landed minus blows taken; heavy ones count double.</summary>
    public int hitPoints;

    /// <summary>What the player usually does; the whole team remembers it.</summary>
    public PlayerModel Habits = new();

    /// <summary>The rest of the combo that it has begun.</summary>
    public List<eCharacterState> m_CachedMoveList = [];

    Plan _plan;
    float _rest;        // seconds left
    int _guarded;       // blows that its guard has met since it last rested or raised its shield
    int _brokenOff;     // combos, since it last rested

    enum Plan
    {
        /// <summary>Stands, and decides from time to time what to do.</summary>
        Think,

        /// <summary>Goes on with its combo. A light one shows itself before it begins.</summary>
        Strike,

        /// <summary>Holds its shield until that meets a blow or sinks; either way its combo follows.</summary>
        Shield,

        /// <summary>Holds its guard until the player's combo is over.</summary>
        Guard,

        /// <summary>The same, but strikes back as soon as there is time for it.</summary>
        Return,

        /// <summary>Was struck, or has landed a combo: perhaps it covers up before it does anything else.</summary>
        Answer,

        /// <summary>Gets up, comes in or came nearer: surely covers up.</summary>
        Cover,

        /// <summary>Its combo is over, or its guard has sunk: it rests as soon as it can, and the player should strike.</summary>
        Rest,
    }

    public NewAISettings settings => settingsArray[settingsIndex];

    /// <summary>The robot that it moves.</summary>
    AnimationController Self => myAnimController;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => oppAnimController;

    /// <summary>Whether it is visibly about to begin a light combo.</summary>
    public bool IsGathering => Self.state == Stance && NextBlow == LP1;

    /// <summary>The blow with which its combo goes on.</summary>
    public eCharacterState? NextBlow => m_CachedMoveList is [var next, ..] ? next : null;

    /// <summary>Whether it does nothing, so that every light blow lands.</summary>
    public bool IsOpen => _rest > 0;

    /// <summary>Whether it is visibly resting.</summary>
    public bool IsResting => _rest > Unseen;

    /// <summary>Whether it will certainly rest as soon as it can. While the player's robot lies on the floor it waits: nobody could use the rest.</summary>
    public bool IsSpent => _plan == Plan.Rest && !IsBeaten(Player) && IsStanding(Player);

    /// <summary>Whether a light blow is coming: too quick for a guard that is not up yet.</summary>
    bool IsSurprised => bOpponentAttacking && Player.state.IsLight();

    /// <summary>Whether its guard may go up before it is ready to act: else it would look open for a single frame.</summary>
    bool IsAboutToCover => Self.state == Stance && !IsOpen && _plan is Plan.Answer or Plan.Cover;

    bool MayAct => GameStateMachine.State == GameState.Fight_With_AI && !QTEventManager.Instance.IsActive
        && (Self.bIsReadyToAct || IsAboutToCover) && Self.Fight.IsReady && !IsBeaten(Self) && !IsBeaten(Player);

    /// <summary>Whether a blow will find it open: a light one that has begun in time always does, a heavy one only if the robot still looks open then.</summary>
    bool StaysOpen => bOpponentAttacking && !IsSurprised ? IsResting : IsOpen;

    /// <summary>By how many metres the player is too far away.</summary>
    float WayTooLong => Self.Marks.WayFromRival().Length() - Self.Marks.SafeDistance;

    /// <summary>It also comes nearer while the player beats the air: else two robots that never stop striking would do that for minutes.</summary>
    bool ShouldComeNearer => WayTooLong > Marks.WorthADash
        && (Self.CanAutoAlign() || Player.state.IsBlow() && !bOpponentAttacking && !Player.BlowGiven.Reaches(Player.state));

    public void Tag_Setup(AnimationController own, AnimationController player)
    {
        Tag_Assign(own, player);
        settingsArray.ForEach(settings => settings.Parse(own.HitReachType));
    }

    public void Tag_Assign(AnimationController own, AnimationController player) => (myAnimController, oppAnimController, _playerFree) = (own, player, 0);

    public void SetDiffculty(int index) => settingsIndex = index;

    protected override void OnStep()
    {
        WatchFight();
        if (!MayAct)
            return;
        if (FightLessons.NeedsPeace(Player))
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
        switch (_plan)
        {
            case Plan.Answer or Plan.Cover:
                Answer();
                break;
            case Plan.Strike:
                Strike();
                break;
            case Plan.Shield:
                Shield();
                break;
            case Plan.Guard or Plan.Return:
                Guard();
                break;
            case Plan.Rest or Plan.Think when Self.state != None && IsStanding(Self) && IsStanding(Player):
                if (ShouldComeNearer)
                    ComeNearer();
                else if (_plan == Plan.Rest)
                    Rest();
                else if (IsOver(settings.AIUpdateStepSecs + holdTime))
                    Decide();
                break;
        }
    }

    void Strike()
    {
        if (!IsOver(IsGathering ? GatherSeconds : 0))
            return;

        if (NextBlow is not { } next || !Self.BlowGiven.Reaches(next))
            EndCombo();
        else if (Self.state.IsBlow() && MayBreakOff && Weights.Draw() < settings.BreaksOff)
            BreakOff();
        else
            Begin();
    }

    void EndCombo()
    {
        m_CachedMoveList.Clear();
        Follow(Self.BlowGiven.HasLanded ? Plan.Answer : RestOrThink());
    }

    void BreakOff()
    {
        _brokenOff++;
        if (!UseSpecial())
            Counter();
    }

    void Shield()
    {
        if (bOpponentAttacking || !IsOver(holdTime))
            return;

        if (NextBlow == LP1)
            Enter(Stance);      // nobody has struck its shield: what comes now has to be seen, too
        else
            Follow(Plan.Strike);
    }

    void Guard()
    {
        if (!Player.state.IsBlow())
        {
            if (IsOver(holdTime))
                Enter(Stance);
            return;
        }

        (timeSinceLastUpdate, holdTime) = (0, Player.Row.hitFrameTime + CoverSeconds);
        bool hasGap = SecondsLeft(Player) > Self.RowOf(LP1).hitFrameTime && Self.BlowGiven.Reaches(LP1);
        if (_plan == Plan.Return && hasGap && DrawReturn())
            Begin();
        else if (_guarded >= BlowsUntilShield)
            Counter();
        else if (ShouldComeNearer)
            ComeNearer();
    }

    void Answer()
    {
        eCharacterState answer = DrawAnswer();
        if (answer == SP1 && UseSpecial())
            return;
        if (answer == CounterBlock && !bOpponentAttacking && Counter())        // against a blow on its way nobody could have seen the shield
            return;

        if (_plan == Plan.Cover || answer is UpperBlock or CounterBlock)
            Block(CoverSeconds);
        else
            Follow(Self.Deed.IsBlow() ? RestOrThink() : Plan.Think);
    }

    void Rest()
    {
        Follow(Plan.Think);
        (_rest, _brokenOff, _guarded) = (FightLessons.NeedsBlow ? 0 : Between(settings.IdleHoldMinMax) + Unseen, 0, 0);
        RobotView.Now.Open(Self);
    }

    /// <summary>The player is practising a combo.</summary>
    void KeepPeace()
    {
        m_CachedMoveList.Clear();
        Follow(Plan.Think);
        if (Self.state == UpperBlock)
            Enter(Stance);
    }

    void ComeNearer() => Self.Footwork.Dash(WayTooLong);

    /// <summary>Whether the plan has gone on for so many seconds.</summary>
    bool IsOver(float seconds) => timeSinceLastUpdate > seconds;

    void Follow(Plan next) => (_plan, timeSinceLastUpdate, holdTime) = (next, 0, 0);

    /// <summary>Enters a state, to hold it for so many seconds.</summary>
    void Enter(eCharacterState state, float seconds = 0)
    {
        (timeSinceLastUpdate, holdTime) = (0, seconds);
        Self.SetState(state, AnimationController.Blend);
    }
}
