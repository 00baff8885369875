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
    const int BlowsUntilShield = 3;     // a whole string: the arrow behind it meets the shield

    /// <summary>Two minds: the tier's, and that of the first fight.</summary>
    public List<NewAISettings> settingsArray = [];

    public int settingsIndex;
    public AnimationController myAnimController = null!;        // set by the fight
    public AnimationController oppAnimController = null!;
    public eRobotBehavior m_eRobotBehavior;

    // game seconds
    public float timeSinceLastUpdate;
    public float holdTime;

    /// <summary>Whether the rival has begun a blow that has not landed yet.</summary>
    public bool bOpponentAttacking;

    /// <summary>Which row of its tables holds, from 0 to 4: rises when it lands blows, and falls when it takes them. The lower, the harder it fights.</summary>
    public int smartLevel = FirstSmartLevel;

    /// <summary>Blows landed minus blows taken; heavy ones count double.</summary>
    public int hitPoints;

    /// <summary>How the player begins; the whole team remembers it.</summary>
    public PlayerModel Player = new();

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

        /// <summary>Holds its guard until the rival's combo is over.</summary>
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

    /// <summary>Whether it is visibly about to begin a light combo.</summary>
    public bool IsGathering => myAnimController.state == Stance && NextBlow == LP1;

    /// <summary>The blow with which its combo goes on.</summary>
    public eCharacterState? NextBlow => m_CachedMoveList is [var next, ..] ? next : null;

    /// <summary>Whether it does nothing, so that each light blow lands.</summary>
    public bool IsOpen => _rest > 0;

    /// <summary>Whether it is visibly resting.</summary>
    public bool IsResting => _rest > Unseen;

    /// <summary>Whether it will certainly rest as soon as it can. It waits for a rival that lies on the floor: that one could not strike.</summary>
    public bool IsSpent => _plan == Plan.Rest && !IsBeaten(oppAnimController) && IsStanding(oppAnimController);

    /// <summary>A light blow is too quick for a guard that is not up yet.</summary>
    bool IsSurprised => bOpponentAttacking && oppAnimController.state.IsLight();

    /// <summary>Its guard goes up at once: for a single picture it would look free to strike.</summary>
    bool IsAboutToCover => myAnimController.state == Stance && !IsOpen && _plan is Plan.Answer or Plan.Cover;

    /// <summary>Leaves a beaten rival alone.</summary>
    bool MayAct => GameStateMachine.State == GameState.Fight_With_AI && !QTEventManager.Instance.IsActive
        && (myAnimController.bIsReadyToAct || IsAboutToCover) && myAnimController.Fight.IsReady && !IsBeaten(myAnimController) && !IsBeaten(oppAnimController);

    public void Tag_Setup(AnimationController own, AnimationController rival)
    {
        Tag_Assign(own, rival);
        settingsArray.ForEach(settings => settings.Parse(own.HitReachType));
    }

    public void Tag_Assign(AnimationController own, AnimationController rival) => (myAnimController, oppAnimController, _rivalFree) = (own, rival, 0);

    public void SetDiffculty(int index) => settingsIndex = index;

    protected override void OnStep()
    {
        (AnimationController own, AnimationController rival) = (myAnimController, oppAnimController);
        Watch(rival);
        if (!MayAct || KeepsPeace(own, rival) || StaysOpen() || _plan is Plan.Answer or Plan.Cover && CoversUp(own))
            return;

        switch (_plan)
        {
            case Plan.Strike:
                Strike(own);
                break;
            case Plan.Shield:
                Shield();
                break;
            case Plan.Guard or Plan.Return:
                Guard(own, rival);
                break;
            case Plan.Rest when IsInPlace(own, rival):
                Rest();
                break;
            case Plan.Think when IsInPlace(own, rival) && IsOver(settings.AIUpdateStepSecs + holdTime):
                Decide();
                break;
        }
    }

    void Strike(AnimationController own)
    {
        if (!IsOver(IsGathering ? GatherSeconds : 0))
            return;

        if (NextBlow is not { } next || !own.BlowGiven.Reaches(next))
            EndCombo(own);
        else if (own.state.IsBlow() && BreaksOff())
            _ = UseSpecial() || Counter();
        else
            Begin();
    }

    void EndCombo(AnimationController own)
    {
        m_CachedMoveList.Clear();
        Follow(own.BlowGiven.HasLanded ? Plan.Answer : RestOrThink());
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

    void Guard(AnimationController own, AnimationController rival)
    {
        if (!rival.state.IsBlow())
        {
            if (IsOver(holdTime))
                Enter(Stance);
            return;
        }

        (timeSinceLastUpdate, holdTime) = (0, rival.Row.hitFrameTime + CoverSeconds);
        if (_plan == Plan.Return && SecondsLeft(rival) > own.RowOf(LP1).hitFrameTime && own.BlowGiven.Reaches(LP1) && DrawReturn())
            Begin();
        else if (_guarded >= BlowsUntilShield)
            Counter();
        else
            ClosesIn(own, rival);
    }

    /// <summary>False if it does not: then a combo of its own is followed by a rest.</summary>
    bool CoversUp(AnimationController own)
    {
        eCharacterState answer = DrawAnswer();
        if (answer == SP1 && UseSpecial() || answer == CounterBlock && !bOpponentAttacking && Counter())        // a shield that nobody could have seen would only punish
            return true;

        if (_plan == Plan.Cover || answer is UpperBlock or CounterBlock)
        {
            Block(CoverSeconds);
            return true;
        }
        Follow(own.Deed.IsBlow() ? RestOrThink() : Plan.Think);
        return false;
    }

    void Rest()
    {
        Follow(Plan.Think);
        (_rest, _brokenOff, _guarded) = (FightLessons.NeedsBlow ? 0 : Between(settings.IdleHoldMinMax) + Unseen, 0, 0);
        RobotView.Now.Open(myAnimController);
    }

    /// <summary>True while its rest lasts; a light blow that has begun in time always lands, a heavy one only if the robot still looks open then.</summary>
    bool StaysOpen()
    {
        if (IsOpen && !IsSurprised)
            _rest -= Clock.Game.Step;
        return bOpponentAttacking && !IsSurprised ? IsResting : IsOpen;
    }

    /// <summary>True while the player is practising a combo.</summary>
    bool KeepsPeace(AnimationController own, AnimationController rival)
    {
        if (!FightLessons.NeedsPeace(rival))
            return false;

        m_CachedMoveList.Clear();
        Follow(Plan.Think);
        if (own.state == UpperBlock)
            Enter(Stance);
        return true;
    }

    /// <summary>Whether both stand, and near enough. Comes nearer if not.</summary>
    bool IsInPlace(AnimationController own, AnimationController rival) => own.state != None && IsStanding(own) && IsStanding(rival) && !ClosesIn(own, rival);

    /// <summary>True if it was busy coming nearer. It also does while the rival beats the air: else two robots that never stop striking would do that for minutes.</summary>
    bool ClosesIn(AnimationController own, AnimationController rival)
    {
        float excess = own.Marks.WayFromRival().Length() - own.Marks.SafeDistance;
        if (own.state == DashForward && excess < 0)
            own.SetState(Stance, AnimationController.Blend);
        bool beatsTheAir = rival.state.IsBlow() && !bOpponentAttacking && !rival.BlowGiven.Reaches(rival.state);
        if (excess <= Marks.WorthADash || !own.CanAutoAlign() && !beatsTheAir)
            return false;

        own.Footwork.Dash(excess);
        return true;
    }

    /// <summary>True if the plan has gone on for so many seconds.</summary>
    bool IsOver(float seconds)
    {
        timeSinceLastUpdate += Clock.Game.Step;
        return timeSinceLastUpdate > seconds;
    }

    void Follow(Plan next) => (_plan, timeSinceLastUpdate, holdTime) = (next, 0, 0);

    /// <summary>Enters a state, to hold it for so many seconds.</summary>
    void Enter(eCharacterState state, float seconds = 0)
    {
        (timeSinceLastUpdate, holdTime) = (0, seconds);
        myAnimController.SetState(state, AnimationController.Blend);
    }
}
