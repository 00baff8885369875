namespace Clankdown.Game;

/// <summary>Runs one fight: two teams, who of them is in the ring, and when they may change.</summary>
public sealed partial class TagTeamController
{
    readonly TagTeam _players = new(), _opponents = new();

    // the scene's, as far as it has them
    public InitGame? m_objInitGame;
    public HUDScreen? m_objHud;
    public GameCamera? m_objGameCamera;
    public PostProcessing? m_PostProcessing;
    public InGameController? m_objIGMenu;
    public IngameNotificationController? m_notificationController;
    public AutoAlignManager? m_autoAlignManager;
    public Node? m_objconsumable;
    public Node m_transPlayerSpawnObject = null!, m_transOpponentSpawnObject = null!;

    /// <summary>Builds both teams. Nobody is to be seen before <see cref="InitTeam"/>.</summary>
    public TagTeamController(List<TagRobotInfo> players, List<TagRobotInfo> opponents, InitGame? initGame = null)
    {
        ForgetLastFight();
        Instance_TagteamController = this;
        m_objInitGame = initGame;
        if (Node.Named("Player") is not { } player || Node.Named("Opponent") is not { } opponent)
        {
            Log.Error("Current Scene does not has player/opponent game object.");
            return;
        }

        Node teams = new("TagTeam"), left = new("Players", teams), right = new("Opponents", teams);
        (m_transPlayerSpawnObject, m_transOpponentSpawnObject) = (player, opponent);
        Material.Global.Values["fPlaneLocY"] = new(player.World.Y);
        FindScene();
        LoadAnimationSpeedData(players, opponents);
        Build(players, m_objPlayerRobots, left);
        Build(opponents, m_objOpponentRobots, right);
        m_objOpponentRobots.ForEach(AddTagData);
        m_objPlayerRobots.ForEach(robot => AddControllersAndEvents(robot, m_objOpponentRobots));
        m_objOpponentRobots.ForEach(robot => AddControllersAndEvents(robot, m_objPlayerRobots));
        foreach (RobotData robot in m_objPlayerRobots.Concat(m_objOpponentRobots))
            robot.m_goParent.On = false;

        SwipeInputBuffer input = SwipeInputBuffer.Instance;
        input.m_shouldLockBuffer = input.m_shouldBlockInput = true;
        if (Globals.CurrentGameMode != eGameModes.EXHIBITION && !Globals.IsFTUEActive && !Globals.m_IsFirstFight)
            CreateBuffs();
    }

    /// <summary>Both teams stand ready.</summary>
    public static ref bool b_LoadingCompleted => ref App.State<Data>().LoadingCompleted;

    /// <summary>The running fight.</summary>
    public static ref TagTeamController? Instance_TagteamController => ref App.State<Data>().Instance;

    /// <summary>What holds the health bars of either side.</summary>
    public static ref Node? leftBar => ref App.State<Data>().LeftBar;

    public static ref Node? rightBar => ref App.State<Data>().RightBar;

    public static TagTeamController? GetInstance() => Instance_TagteamController;

    /// <summary>The fight is over or was left.</summary>
    public void Clear()
    {
        if (Instance_TagteamController != this)
            return;

        PassiveSkills.Instance.Clear();
        floatingText.ClearAll();
        PassiveSkills.OnPassiveSkillTrigger -= OnPassiveSkillTriggered;
        PassiveSkills.OnRobotKnockDown -= OnRobotKnockDown;
        Instance_TagteamController = null;
    }

    public void OnPassiveSkillTriggered(PassiveSkill skill, ePassiveSkills id)
    {
        if (skill.Type != RobotType.PLAYER)
            return;

        StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Rejuvenate, 1, id.ToString(), -1);
        StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Way_of_the_Robot_X, 1, id.ToString(), -1);
    }

    public void OnRobotKnockDown(RobotData? player, RobotData? opponent, ePassiveSkills id)
    {
        if (opponent?.type == RobotType.OPPONENT)
            StatsData.Instance.AchievementWithLevelID(ACHIEVEMENTS.Skillfull, 1, id.ToString(), -1);
    }

    internal TagTeam Team(RobotType side) => side == RobotType.PLAYER ? _players : _opponents;

    void ForgetLastFight()
    {
        Instance_TagteamController?.Clear();
        PassiveSkills.Init();
        PassiveSkills.Instance.Clear();
        PassiveSkills.OnPassiveSkillTrigger += OnPassiveSkillTriggered;
        PassiveSkills.OnRobotKnockDown += OnRobotKnockDown;
        AITaggingController.Instance.Clear();
        SmartSystem.Instance.bRecentlyChecked = false;
        StatsData.Instance.ClearPlayerFightTime();
        StatsData.Instance.ClearPlayerDamageDone();
        floatingText.ClearAll();
        FightAnalysisData.Instance.ResetAnalysisData();
        CRewardConditions.Instance.ResetReward();
        b_LoadingCompleted = false;
        AnimationEvents.Tag_eventAdddedAnimList = null;
        QTEventManager.Init();
    }

    void FindScene()
    {
        Node? root = Content.Make("Prefabs/UI Root");
        m_objconsumable = root?.Search("consumable");
        m_notificationController = root?.Search("IngameNotification")?.Get<IngameNotificationController>();
        DropDownNotificationConroller.Instance.ReloadController();
        QuestNotificationConroller.Instance.ReloadController();
        m_objIGMenu = InGameController.InScene;
        FtueController.Instance.SetInGameController(m_objIGMenu);
        m_objHud = Node.Named("nguiHUD")?.Get<HUDScreen>();
        (leftBar, rightBar) = (m_objHud?.Node.Search("Left_Hud"), m_objHud?.Node.Search("Right_Hud"));
        m_objGameCamera = GameCamera.InScene;
        m_PostProcessing = m_objGameCamera?.Node.Get<PostProcessing>();
    }

    sealed class Data
    {
        public bool LoadingCompleted;
        public TagTeamController? Instance;
        public Node? LeftBar, RightBar;
    }
}
