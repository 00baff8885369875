namespace Clankdown.Game;

/// <summary>Two teams, and who of them is in the ring.</summary>
public sealed partial class TagTeamController
{
    const float AlignSeconds = 2;
    const float AlignDelay = 4;
    const float TagBlock = 0.5f;

    public List<RobotData> m_objPlayerRobots = [];
    public List<RobotData> m_objOpponentRobots = [];
    public int currentPlayerIndex = -1, currentOpponenetIndex = -1;
    public int previousPlayerIndex = -1, previousOppenentIndex = -1;
    public HUDScreen? m_objHud;
    public GameCamera? m_objGameCamera;
    public AutoAlignManager? m_autoAlignManager;
    public IngameNotificationController? m_notificationController;
    public Dictionary<eRobotCardName, StructAnimationSpeed> m_objPlayerAnimationSpeed = [];
    public Dictionary<eRobotCardName, StructAnimationSpeed> m_objOpponentAnimationSpeed = [];

    /// <summary>Both teams stand ready.</summary>
    public static ref bool b_LoadingCompleted => ref App.State<Data>().LoadingCompleted;

    public static ref TagTeamController? Instance_TagteamController => ref App.State<Data>().Instance;

    /// <summary>Builds both teams where the nodes "Player" and "Opponent" stand.</summary>
    public TagTeamController(List<TagRobotInfo> players, List<TagRobotInfo> opponents)
    {
        FightAnalysisData.Instance.ResetAnalysisData();
        b_LoadingCompleted = false;
        Instance_TagteamController = this;
        QTEventManager.Init();
        Node teams = new("TagTeam");
        LoadSpeeds(players, m_objPlayerAnimationSpeed, "player");
        LoadSpeeds(opponents, m_objOpponentAnimationSpeed, "opponent");
        Build(players, m_objPlayerRobots, new Node("Players", teams));
        Build(opponents, m_objOpponentRobots, new Node("Opponents", teams));
        m_objPlayerRobots.ForEach(robot => Wire(robot, m_objOpponentRobots, Node.Named("Player")!));
        m_objOpponentRobots.ForEach(robot => Wire(robot, m_objPlayerRobots, Node.Named("Opponent")!));
        foreach (RobotData robot in m_objPlayerRobots.Concat(m_objOpponentRobots))
            robot.m_goParent.On = false;
    }

    public void InitTeam(int player, int opponent)
    {
        (currentPlayerIndex, currentOpponenetIndex) = (player, opponent);
        GetCurrentPlayer().m_goParent.On = GetCurrentOpponent().m_goParent.On = true;
        Link();
        foreach (RobotData robot in (RobotData[])[GetCurrentPlayer(), GetCurrentOpponent()])
        {
            robot.m_acRobot.specialMeter!.InitParam(robot);
            robot.m_acRobot.InitRobotVerticalPosition(robot.m_objRobotInfo.m_eRobotName);
            robot.m_objRobotConfig.ShowHideMoveSpecificWeaponForRobot(robot.m_objRobotInfo.m_eRobotName, MoveType.LP_HP_MOVE);
        }
        Node us = GetCurrentPlayer().m_goRobot, them = GetCurrentOpponent().m_goRobot;
        them.World = (us.World + us.Forward * m_autoAlignManager!.m_minDistanceFactor) with { Y = them.World.Y };
    }

    public RobotData GetPlayer(int index) => m_objPlayerRobots[index];
    public RobotData GetOpponent(int index) => m_objOpponentRobots[index];
    public RobotData GetCurrentPlayer() => GetPlayer(currentPlayerIndex);
    public RobotData GetCurrentOpponent() => GetOpponent(currentOpponenetIndex);

    public StructAnimationSpeed? GetAnimationSpeed(RobotType side, eRobotCardName robot) => side switch
    {
        RobotType.PLAYER => m_objPlayerAnimationSpeed.GetValueOrDefault(robot),
        RobotType.OPPONENT => m_objOpponentAnimationSpeed.GetValueOrDefault(robot),
        _ => null,
    };

    public bool CanSwap(RobotType side) => Team(side).Exists(robot => robot.robotIndex != Current(side) && IsAlive(robot));
    public bool AreAllDead(RobotType side) => !Team(side).Exists(IsAlive);
    public bool IsThisReaction(eCharacterState state) => state.IsHitReaction() || state.IsSpecialReaction();
    public bool IsThisAction(eCharacterState state) => state.IsBlow();
    public bool IsThisSpecial(eCharacterState state) => state.IsSpecial() || state.IsFailedSpecial() || state.IsSpecialReaction();
    public bool IsThisHp(eCharacterState state) => state.IsHeavy();

    public int GetNextPlayerIndex()
    {
        int next = (currentPlayerIndex + 1) % m_objPlayerRobots.Count;
        return IsAlive(GetPlayer(next)) ? next : m_objPlayerRobots.Find(robot => robot.robotIndex != currentPlayerIndex && IsAlive(robot))?.robotIndex ?? currentPlayerIndex;
    }

    /// <summary>One robot leaves in this state, another one of its team comes in.</summary>
    public void SwapRobot(RobotType side, int index, eCharacterState leaving)
    {
        if (index == Current(side))
            return;

        SwipeInputBuffer input = SwipeInputBuffer.Instance;
        input.ShouldRecordTap = true;
        input.ClearAndBlockAllInputs(TagBlock);
        if (AreAllDead(side == RobotType.PLAYER ? RobotType.OPPONENT : RobotType.PLAYER))
            return;

        RobotData old = Team(side)[Current(side)], fresh = Team(side)[index];
        if (!IsAlive(old))
        {
            old.m_acRobot.m_objHealthSystem!.ResetAffectedHealth();
            old.m_acRobot.m_objHealthSystem.ResetHealthToZero();
        }
        old.m_objCapsuleCollider.Enabled = false;
        old.m_acRobot.rootMotionComputer!.Enabled = false;
        old.m_acRobot.SetState(leaving, 0);
        fresh.m_goParent.On = true;
        if (side == RobotType.PLAYER)
        {
            (previousPlayerIndex, currentPlayerIndex) = (currentPlayerIndex, index);
            fresh.m_acRobot.ChangeInputActiveIndex(index);
        }
        else
        {
            (previousOppenentIndex, currentOpponenetIndex) = (currentOpponenetIndex, index);
        }
        Link();

        AnimationController robot = fresh.m_acRobot;
        robot.RePositionForRingCollision();
        robot.rootMotionComputer!.Enabled = false;
        fresh.m_objCapsuleCollider.Enabled = true;
        robot.SetState(eCharacterState.GetIn, 0);
        robot.InvokeTimeScale();
        robot.ResetSpecialBlock();
        robot.bUnBlockableSpecial = false;
        robot.InitRobotVerticalPosition(fresh.m_objRobotInfo.m_eRobotName);
        GameStateMachine.SetState(GameState.GetIn_GetOut);
        input.UnBlockInput();
    }

    /// <summary>Hides the robot that left the ring last.</summary>
    public void DisableRobot(RobotType side)
    {
        int previous = side == RobotType.PLAYER ? previousPlayerIndex : previousOppenentIndex;
        if (previous >= 0)
            Team(side)[previous].m_goParent.On = false;
    }

    List<RobotData> Team(RobotType side) => side == RobotType.PLAYER ? m_objPlayerRobots : m_objOpponentRobots;
    int Current(RobotType side) => side == RobotType.PLAYER ? currentPlayerIndex : currentOpponenetIndex;

    static bool IsAlive(RobotData robot) => !robot.m_acRobot.m_objHealthSystem!.WillDie();

    static void Build(List<TagRobotInfo> slots, List<RobotData> team, Node parent)
    {
        foreach (TagRobotInfo slot in slots)
        {
            RobotData robot = new(slot);
            robot.AddComponents();
            robot.m_goParent = new Node(slot.index.ToString(Globals.ci), parent);
            robot.m_goRobot.MoveTo(robot.m_goParent);
            team.Add(robot);
        }
    }

    static void Wire(RobotData robot, List<RobotData> rivals, Node marker)
    {
        AnimationController controller = robot.m_acRobot, rival = rivals[0].m_acRobot;
        foreach (RobotData other in rivals)
        {
            robot.m_objRobotConfig.LoadUniqueReactionInfo(other.m_objRobotConfig);
            robot.m_objRobotConfig.LoadUniqueReactions();
        }
        (controller.opponent, controller.opponentAnimController) = (rival.Node, rival);
        controller.m_objHealthSystem!.InitHealthSystemSpecs(robot.m_objRobotInfo, (ePlayerType)robot.type);
        controller.specialMeter!.Tag_Setup(controller, rival);
        controller.specialMeter.InitParam(robot);
        controller.m_hitReachType = robot.m_objRobotInfo.m_eRobotHitReach;
        controller.AnimationInfoLoader();
        controller.Tag_Setup();
        robot.m_objCc.Tag_Setup(controller, rival);

        RootMotionComputer motion = robot.m_goRobot.Get<RootMotionComputer>()!;
        (motion.rootNode, motion.anim, motion.pelvis) = (robot.m_goRobot, robot.m_goRobot.Get<ClipPlayer>(), robot.m_goRobot.Children[0]);
        motion.computationMode = RootMotionComputationMode.XZTranslation;
        controller.InitOtherCompObject(false);
        motion.Tag_Setup();
        (robot.m_goRobot.World, robot.m_goRobot.WorldRotation) = (controller.myPos, controller.myRot) = (marker.World, marker.WorldRotation);
    }

    /// <summary>Makes the two robots in the ring each other's rivals.</summary>
    void Link()
    {
        RobotData player = GetCurrentPlayer(), opponent = GetCurrentOpponent();
        Face(player, opponent);
        Face(opponent, player);
        player.m_acRobot.InitOtherCompObject(true);
        opponent.m_acRobot.InitOtherCompObject(false);
        (FightAnalysisData.Instance.m_iSelectedPlayerRobotIdx, FightAnalysisData.Instance.m_iSelectedOppRobotIdx) = (currentPlayerIndex, currentOpponenetIndex);
        (Globals.playerRobot, Globals.opponentRobot) = (player.m_objRobotInfo, opponent.m_objRobotInfo);

        m_autoAlignManager ??= Component.One<AutoAlignManager>("AutoAlignManager");
        m_autoAlignManager.Init(player.m_acRobot, AlignDelay, player.m_objRobotInfo.m_fOuterRadious + opponent.m_objRobotInfo.m_fOuterRadious);
        m_autoAlignManager.m_alignTimer = AlignSeconds;

        static void Face(RobotData own, RobotData rival)
        {
            (own.m_acRobot.opponent, own.m_acRobot.opponentAnimController) = (rival.m_goRobot, rival.m_acRobot);
            own.m_objRobotConfig.LoadUniqueReactionInfo(rival.m_objRobotConfig);
            own.m_acRobot.UniqueReactionInfoLoader(rival.m_objRobotConfig);
            own.m_objCc.Tag_Assign(own.m_acRobot, rival.m_acRobot);
            own.m_acRobot.specialMeter!.Tag_Assign(own.m_acRobot, rival.m_acRobot);
        }
    }

    static void LoadSpeeds(List<TagRobotInfo> slots, Dictionary<eRobotCardName, StructAnimationSpeed> speeds, string side)
    {
        foreach (TagRobotInfo slot in slots)
            if (speeds.TryAdd(slot.robotInfo.m_eRobotName, new StructAnimationSpeed()))
                foreach (TableRow row in GameTable.Open($"AnimationSpeed/{side}/{slot.robotInfo.m_eRobotName}.txt").Rows(untilEnd: true))
                    if (row.Float(1, "speed", out float speed))
                        speeds[slot.robotInfo.m_eRobotName].m_objRobotSpeedList[row[0]] = speed;
    }

    sealed class Data
    {
        public bool LoadingCompleted;
        public TagTeamController? Instance;
    }
}
