using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The enemy AI, for one robot of the opponent's team. It has no behaviour tree: from time to time it draws what to do next, with odds that depend on
/// its rival and the state of the fight.
/// </summary>
public sealed partial class NewAIController : AnimationControllerObserver
{
    const float Blend = AnimationController.Blend;
    const int UsualSmartLevel = 2;
    const float PatienceSeconds = 1.7f;
    const float Half = 0.5f;

    // combo upon combo would leave the rival no chance
    const float LongestReeling = 0.5f;
    const float Chance = 0.2f;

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

    /// <summary>0 to 4: rises when it lands blows, and falls when it takes them.</summary>
    public int smartLevel = UsualSmartLevel;

    /// <summary>Blows landed minus blows taken; heavy ones count double.</summary>
    public int hitPoints;

    /// <summary>How the player begins; the whole team remembers it.</summary>
    public PlayerModel Player = new();

    /// <summary>The rest of the combo that it has begun.</summary>
    public List<eCharacterState> m_CachedMoveList = [];

    readonly SpecialAlert _specialAlert = new();
    float _stood;               // seconds since it last did more than guard
    float _reeling, _free;      // seconds that the rival has been reeling, and has been free since
    bool _hasGathered;
    bool _hasCountered;         // its shield has met a blow

    public NewAISettings settings => settingsArray[settingsIndex];

    /// <summary>Whether the robot has stood for long enough. In the first fight it never has, except for a lesson that needs a blow.</summary>
    bool IsImpatient => _stood > PatienceSeconds && (!Globals.m_IsFirstFight || FightLessons.NeedsBlow);

    /// <summary>Whether it is visibly about to begin a light combo.</summary>
    public bool IsGathering => myAnimController.state == Stance && m_CachedMoveList is [LP1, ..];

    /// <summary>The blow with which its combo goes on.</summary>
    public eCharacterState? NextBlow => m_CachedMoveList is [var next, ..] && next.IsBlow() ? next : null;

    /// <summary>The share of its health by which its team is behind.</summary>
    float Behind => myAnimController.Fight.HealthOf(RobotType.PLAYER) - myAnimController.Fight.HealthOf(RobotType.OPPONENT);

    /// <summary>A light blow is too quick for a guard that is not up yet.</summary>
    bool IsSurprised => bOpponentAttacking && oppAnimController.state.IsLight();

    /// <summary>Its guard goes up at once: for a single picture it would look free to strike.</summary>
    bool IsAboutToCover => myAnimController.state == Stance && !IsOpen && (_mayCover || _mustCover);

    /// <summary>Leaves a beaten rival alone.</summary>
    bool MayAct => GameStateMachine.State == GameState.Fight_With_AI && !QTEventManager.Instance.IsActive
        && (myAnimController.bIsReadyToAct || IsAboutToCover) && myAnimController.Fight.IsReady && !IsBeaten(myAnimController) && !IsBeaten(oppAnimController);

    public void Tag_Setup(AnimationController own, AnimationController rival)
    {
        Tag_Assign(own, rival);
        settingsArray.ForEach(settings => settings.Parse(own.HitReachType));
    }

    public void Tag_Assign(AnimationController own, AnimationController rival) => (myAnimController, oppAnimController, _free) = (own, rival, 0);

    public void SetDiffculty(int index) => settingsIndex = index;

    protected override void OnStep()
    {
        if (GameStateMachine.State == GameState.Fight_With_AI)
            WatchPlayer();
        else if (GameStateMachine.State != GameState.GamePaused && m_CachedMoveList.Count == 0)
            _mustCover = true;
        (AnimationController own, AnimationController rival) = (myAnimController, oppAnimController);
        if (IsBeaten(rival))
            m_CachedMoveList.Clear();       // the next robot could not guard the rest of a combo while it comes in
        WatchReeling(rival);
        if (!MayAct || Rests() || StrikesBack(own, rival) || m_CachedMoveList.Count == 0 && CoversUp(own))
            return;

        if (m_CachedMoveList.Count > 0)
            FollowCombo(own);
        else if (own.state != None && IsStanding(own) && IsStanding(rival) && !ClosesIn(own))
            Think(own);
    }

    void WatchPlayer()
    {
        _specialAlert.Watch(oppAnimController, myAnimController);
        eCharacterState state = oppAnimController.state;
        Player.Watch(SwipeInputBuffer.Instance.Presses,
            isResting: !QTEventManager.Instance.IsActive && state is not (UpperBlock or UpperBlockReaction) && !state.IsHitReaction() && !state.IsDown());
    }

    void WatchReeling(AnimationController rival)
    {
        if (rival.state.IsHitReaction())
            (_reeling, _free) = (_reeling + Clock.Game.Step, 0);
        else if (IsStanding(rival) && (_free += Clock.Game.Step) > Chance)
            _reeling = 0;
    }

    void Think(AnimationController own)
    {
        if (FightLessons.NeedsPeace(own.opponentAnimController))
        {
            if (own.state == UpperBlock)
                own.SetState(Stance, Blend);
            return;
        }

        if (_isSpent)
        {
            BeginRest();
            return;
        }
        timeSinceLastUpdate += Clock.Game.Step;
        _stood += Clock.Game.Step;
        if (timeSinceLastUpdate < settings.AIUpdateStepSecs + holdTime && !IsImpatient)
            return;

        timeSinceLastUpdate = holdTime = 0;
        if (IsImpatient)
            Attack(isHeavy: FightChance.Random.Unit() < Half);
        else
            Decide();
    }

    void FollowCombo(AnimationController own)
    {
        timeSinceLastUpdate += Clock.Game.Step;
        if (timeSinceLastUpdate <= holdTime)
            return;

        eCharacterState next = m_CachedMoveList[0];
        if (next.IsBlow() && !own.BlowGiven.Reaches(next) || next is LP1 or HP1 && _reeling > LongestReeling)
        {
            m_CachedMoveList.Clear();       // the rival has been pushed away: better to go after it; or has been struck for long enough
            return;
        }
        if (!own.state.IsBlow() && next.IsBlow() && IsTooLateFor(next))
        {
            m_CachedMoveList.Clear();
            Block();
            return;
        }
        if (own.state.IsBlow() && next.IsBlow() && BreaksOff())
        {
            m_CachedMoveList.Clear();
            if (!UseSpecial())
                Counter();
            return;
        }
        if (next == LP1 && !_hasGathered && !_hasCountered)
        {
            Gather();       // nobody has struck its shield: what comes now has to be seen, too
            return;
        }
        m_CachedMoveList.RemoveAt(0);
        own.SetState(next, Blend);
        timeSinceLastUpdate = holdTime = 0;
    }

    /// <summary>Whether a heavy blow is on its way that would land before this one.</summary>
    bool IsTooLateFor(eCharacterState blow) =>
        bOpponentAttacking && oppAnimController is { IsAttackAbleToHit: true, animState: { Speed: > 0 } run } rival && rival.state.IsHeavy()
        && (rival.Row.hitFrameTime - run.Time) / run.Speed < myAnimController.RowOf(blow).hitFrameTime;

    /// <summary>True if it was busy coming nearer.</summary>
    bool ClosesIn(AnimationController own)
    {
        float excess = own.Marks.WayFromRival().Length() - own.Marks.SafeDistance;
        if (own.state == DashForward && excess < 0)
            own.SetState(Stance, Blend);
        if (excess <= Marks.WorthADash || !own.CanAutoAlign() && !IsRivalBeatingTheAir(own))
            return false;

        own.Footwork.Dash(excess);
        return true;
    }

    /// <summary>When to step in; otherwise two robots that never stop striking would beat the air for minutes.</summary>
    bool IsRivalBeatingTheAir(AnimationController own) => own.state == Stance && oppAnimController.state.IsBlow() && !bOpponentAttacking && _inVain > 0;

    /// <summary>A robot that gets up is left alone: a blow timed for that moment could not be guarded.</summary>
    static bool IsStanding(AnimationController robot) => !robot.state.IsDown() && !robot.state.IsTagging();

    static bool IsBeaten(AnimationController robot) => robot.m_objHealthSystem.WillDie();
}
