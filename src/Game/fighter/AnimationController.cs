namespace Clankdown.Game;

/// <summary>One robot in the ring: what it does now, what may follow, and what it does to its rival.</summary>
public sealed partial class AnimationController : Component
{
    /// <summary>How many seconds one clip takes to pass into the next.</summary>
    internal const float Blend = 0.05f;

    public ePlayerType m_ePlayerType;

    // who it works with; set by the fight
    public Node? opponent;
    public AnimationController? opponentAnimController;
    public RobotConfig? robotConfiguration;
    public RobotHealthSystem? m_objHealthSystem;
    public SpecialPowerMeter? specialMeter;
    public NewAIController? m_objAIComponent;
    public AnimationControllerObserver? observer;
    public SpecialCamera? m_objSpecialCamera;
    public Camera? m_camSpCam;

    // found by the robot itself
    public RootMotionComputer? rootMotionComputer;
    public CollisionController? opponentCollisionController;
    public InGameController? hIGM;
    public AnimationEvents? m_animEvent;
    public Node? myPivot;

    public eCharacterState state = eCharacterState.Stance;
    public eCharacterState prevState;

    /// <summary>The last attack or reaction before the present state.</summary>
    public eCharacterState prevActionReactionState;

    /// <summary>The playing of the state's clip.</summary>
    public ClipRun? animState;

    public bool bIsReadyToAct = true;

    public AnimationController? OppAnimController => opponentAnimController;
    public Node? Opponent => opponent;
    public eCharacterState State => state;
    public eCharacterState GetState => state;
    public eCharacterState PrevState => prevState;
    public eCharacterState PrevActionReactionState => prevActionReactionState;
    public ClipRun? AnimState => animState;
    public bool IsReadyToAct { get => bIsReadyToAct; set => bIsReadyToAct = value; }
    public NewAIController? AIHandler => m_objAIComponent;
    public SpecialPowerMeter? SpecialMeter => specialMeter;
    public RobotConfig? RobotConfiguration => robotConfiguration;
    public RobotHealthSystem? HealthSystemReference { get => m_objHealthSystem; set => m_objHealthSystem = value; }
    public Camera? MySPCam => m_camSpCam;
    public Node? MyPivot => myPivot;
    public ePlayerType PlayerType => m_ePlayerType;

    public SpecialCamera? MySpecialCamera
    {
        get => m_objSpecialCamera;
        set
        {
            m_objSpecialCamera = value;
            m_camSpCam = value?.Node.Children.FirstOrDefault()?.Get<Camera>();
        }
    }

    bool IsPlayers => m_ePlayerType == ePlayerType.USER_ROBOT;

    /// <summary>Both may be down at once: whose rival was counted out first has won, and stands up again.</summary>
    bool WillDie => m_objHealthSystem?.WillDie() == true && opponentAnimController is not { WinScreenCalled: true };

    bool IsLooping => animState is { Clip.Loops: true };
    ClipPlayer Player => field ??= Node.Get<ClipPlayer>() ?? Node.Add<ClipPlayer>();

    protected override void OnEnable()
    {
        hIGM ??= InGameController.InScene;
        TakeSide();
        m_isPointEffectOn = false;
    }

    /// <summary>Once its frame data and its camera are there.</summary>
    public void Tag_Setup()
    {
        hIGM = InGameController.InScene;
        TakeSide();
        m_isPointEffectOn = false;
        HoldBones();
        myPivot = Node.Children.FirstOrDefault();
        defaultCapsuleRadius = Body?.Radius ?? 0;
        SetLightState(Light_State.Light_On);
        m_animEvent = Node.Get<AnimationEvents>();
    }

    /// <summary>At the fight's start and after each tag.</summary>
    public void InitOtherCompObject(bool isPlayer)
    {
        rootMotionComputer = Node.Get<RootMotionComputer>();
        opponentCollisionController = opponent?.Get<CollisionController>();
        if (!IsPlayers)
            return;

        InitSwipeSystem();
        QTEventManager.Instance.m_animController = this;
    }

    protected override void OnStep()
    {
        if (!TagTeamController.b_LoadingCompleted)
            return;

        animState ??= Player.Current;       // the stance that it opened with
        if (GameStateMachine.State == GameState.Fight_With_AI)
        {
            StepPointEffect();
            if (FallsWhereItStands())
                return;
        }
        CheckForHitFrame();
        if (animState != null && !bIsReadyToAct && animState.Time >= Row.animOverFrameTime)
            bIsReadyToAct = true;
        FollowClipEnd();
        if (IsPlayers && Globals.bIsSwipeInput)
            PrecessSwipeInputBuffer();
    }

    protected override void OnLateStep()
    {
        if (rootMotionComputer != null)
            MovementUsingRootMotion();
    }

    public bool IsReadyToReactState() => animState == null || animState.Time >= Row.reactOverFrameTime;

    public void UpdateAnimationSpeed(StructAnimationSpeed? speeds) { }

    /// <summary>A robot that has lost all its health otherwise than by a blow.</summary>
    bool FallsWhereItStands()
    {
        if (!WillDie || !(bIsReadyToAct ? IsLooping : state.IsBlow()))
            return false;

        Log.Info($"ROBOT KO {Node.Name} {state} {m_ePlayerType}");
        SetState(eCharacterState.FallBackReaction, Blend);
        return true;
    }

    void TakeSide() => m_ePlayerType = Node.Name.Contains("Opponent_", StringComparison.Ordinal) ? ePlayerType.OPPONENT_ROBOT : ePlayerType.USER_ROBOT;

    /// <summary>Only the pelvis moves the body, but for the scenes of specials and victories.</summary>
    void HoldBones()
    {
        string robot = robotConfiguration?.m_objRobotInfo.m_strRobotName ?? "";
        string[] scenes = [robot + "_sp1", robot + "_sp2", robot + "_sp3", robot + "_win"];
        foreach (Clip clip in Player.Clips)
            if (!scenes.Contains(clip.Name))
                Utility.ClearPositionCurveRecursively(Node, "", clip);
    }
}
