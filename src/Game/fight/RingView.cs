namespace Clankdown.Game;

/// <summary>Shows a fight in its arena: passes each event of the rules on to the part of the display that it concerns.</summary>
public sealed partial class RingView : FightView
{
    static readonly eSpCameraState[] Scenes = [eSpCameraState.SP1, eSpCameraState.SP2, eSpCameraState.SP3];

    TagTeamController _fight = null!;

    // the scene's, as far as it has them
    public HUDScreen? Hud { get; private set; }
    public GameCamera? Camera { get; private set; }
    public PostProcessing? Picture { get; private set; }
    public InGameController? Screens { get; private set; }
    public IngameNotificationController? Banners { get; private set; }

    public override void Begin(TagTeamController fight)
    {
        _fight = fight;
        Herald.Listen();
        Node? root = Content.Make("Prefabs/UI Root");
        Banners = root?.Search("IngameNotification")?.Get<IngameNotificationController>();
        Screens = InGameController.InScene;
        Screens?.Begin(fight);
        QTEManager.Instance?.Begin(fight);
        Camera = GameCamera.InScene;
        Picture = Camera?.Node.Get<PostProcessing>();
        floatingText.ClearAll();
    }

    public override void Add(RobotData robot)
    {
        robot.m_goRobot.Add<AnimationEvents>();
        robot.m_goRobot.Add<Lamps>();
        string side = robot.type == RobotType.OPPONENT ? "Opponent" : "Player";
        robot.m_goRobot.Add<Filmed>().By = SpecialCamera.Make($"{side}SPCam_{robot.m_objRobotInfo.m_strRobotName}");
    }

    public override void Prepare(RobotData robot)
    {
        robot.m_acRobot.m_animEvent.Tag_Setup();
        SpecialCamera camera = robot.m_acRobot.MySpecialCamera!;
        camera.Node.Parent!.MoveTo(robot.m_goParent);
        camera.LoadCameraAnimations(robot.m_objRobotConfig);
        if ((robot.type == RobotType.PLAYER ? _fight.Terms.PlayersSynergy : _fight.Terms.RivalsSynergy) != ePassiveSkills.None)
            robot.m_objRobotConfig.EnableSynergyVFX();
        RingSounds.Prepare(robot.m_objRobotInfo.m_strRobotName, robot.m_objRobotInfo.RobotSoundType);
    }

    public override void Face(RobotData robot) => robot.m_acRobot.m_animEvent.NameMoveSounds();

    public override void Enter(RobotData player, RobotData opponent)
    {
        Camera?.Robot1 = player.m_goRobot;
        Camera?.Robot2 = opponent.m_goRobot;
        if (Hud == null)
            (Hud = Screens?.m_objHUDScreen)?.Begin(_fight);
    }

    public override void Cut() => Camera?.Snap();

    public override void TagItself() => RingSounds.PlayTag();

    public override void Use(Buff buff, AnimationController robot)
    {
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        switch (buff.m_eBuffType)
        {
            case eBuffs.SP_OVERKILL:
                robot.ShowSP_OverKillEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DOUBLE_THREAT:
                robot.ShowDoyble_ThreatEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DIMINISHER:
                Hud?.Rival.Health.FlashLoss();
                robot.ShowDiminisherEffect();
                break;
            case eBuffs.LETHAL_STRIKE:
                robot.Showlethal_strikeEffect();
                break;
            case eBuffs.THUG_WAYS:
                robot.ShowThung_WaysEffect();
                Hud?.Stolen.Fly();
                break;
        }
    }

    public override void BeginSpecial(AnimationController robot, eCharacterState special)
    {
        Clear();
        robot.MySpecialCamera?.SPCamState = Scenes[special.SpecialNumber() - 1];
        robot.MySpecialCamera?.CameraSpeed = robot.DefaultAnimSpeed;
        if (robot.IsPlayers)
            FtueIngame.InScene?.BeginSpecial();
    }

    public override void EndSpecial(AnimationController robot)
    {
        robot.MySpecialCamera?.SPCamState = eSpCameraState.None;
        Banners?.EndSpecial();
        Clear();
    }

    public override void Shield(AnimationController robot, bool isUp)
    {
        if (isUp)
            robot.robotConfiguration.EnableShield();
        else
            robot.robotConfiguration.DisableShield();
    }

    public override void AskFor(AnimationController robot, string key)
    {
        EndWords();         // the arrow comes where they stand
        eQTEType type = robot.IsPlayers ? eQTEType.DAMAGE_QTE : eQTEType.DEFENCE_QTE;
        QTEManager.Instance?.ShowQTE(key, type);
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera?.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySlowMotion(robot);
        QTEManager.Instance?.OpenBar(type);
    }

    public override void StopAsking(AnimationController robot)
    {
        QTEManager.Instance?.HideQTE();
        if (!robot.state.IsSpecial())
            return;

        robot.MySpecialCamera?.CameraSpeed = robot.CurrentAnimSpeed;
        RingSounds.PlaySpecial(robot);
        QTEManager.Instance?.CloseBar();
    }

    public override void AskAgain()
    {
        QTEManager.Instance?.ShowAgain();
        FtueIngame.InScene?.ExplainArrow();
    }

    public override void Announce(AnimationController robot, string text, string? special, bool isLast)
    {
        EndWords();         // what was said before, such as "Hit now!", is no longer true
        if (robot.IsPlayers)
            Banners?.TriggerLeftSideNotification(text, special, isLast);
        else
            Banners?.TriggerRightSideNotification(text, special, isLast);
    }

    public override void LastFall(AnimationController robot) => Game.LastFall.Begin(robot, Banners);
    public override void TimeUp() => Screens?.MatchTimeUp();

    public override void Decide(AnimationController winner)
    {
        Sounds.Play(RingSounds.Crowd, "crowd_roar");
        MenuSounds.Play(eSoundName.X5_sfx_game_end_slam);
    }

    public override void Celebrate(AnimationController winner)
    {
        Banners?.EndLastCall();
        winner.MySpecialCamera?.SPCamState = eSpCameraState.Win;
    }

    public override void End() => Screens?.ShowWinScreen();
    public override void Clear() => floatingText.ClearAll();
}
