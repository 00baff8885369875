using System.Numerics;

namespace Clankdown.Game;

/// <summary>Shows a fight in its arena: each thing that the rules tell goes to the part of the display that it concerns.</summary>
public sealed class RingView(InitGame? arena = null) : FightView
{
    const int TallScreen = 800;
    const float NumberSeconds = 0.7f, OtherSeconds = 1;
    const float NearerInScenes = 0.7f;

    static readonly eSpCameraState[] Scenes = [eSpCameraState.SP1, eSpCameraState.SP2, eSpCameraState.SP3];

    // the scene's, as far as it has them
    public InitGame? Arena { get; } = arena;
    public HUDScreen? Hud;
    public GameCamera? Camera;
    public PostProcessing? Picture;
    public InGameController? Screens;
    public IngameNotificationController? Banners;
    public Node? BuffPlace;

    /// <summary>Empty where a robot has no buff; none in fights without buffs.</summary>
    public Node?[]? BuffButtons;

    /// <summary>Health as it is, and as it was before the last blows.</summary>
    (Slider? Now, Slider? Before) _left, _right;

    public override void Begin(TagTeamController fight)
    {
        Herald.Listen();
        Node? root = Content.Make("Prefabs/UI Root");
        BuffPlace = root?.Search("consumable");
        Banners = root?.Search("IngameNotification")?.Get<IngameNotificationController>();
        DropDownNotificationConroller.Instance.ReloadController();
        QuestNotificationConroller.Instance.ReloadController();
        Screens = InGameController.InScene;
        FtueController.Instance.SetInGameController(Screens);
        Hud = Node.Named("nguiHUD")?.Get<HUDScreen>();
        (_left, _right) = (Bars("Left_Hud"), Bars("Right_Hud"));
        Camera = GameCamera.InScene;
        Picture = Camera?.Node.Get<PostProcessing>();
        SmartSystem.Instance.bRecentlyChecked = false;
        floatingText.ClearAll();
    }

    public override void Add(RobotData robot)
    {
        robot.m_goRobot.Add<AnimationEvents>();
        bool isOpponent = robot.type == RobotType.OPPONENT;
        SpecialCamera camera = SpecialCamera.Make($"{(isOpponent ? "Opponent" : "Player")}SPCam_{robot.m_strRobotFBX}");
        Cameras[robot.m_acRobot] = camera;
    }

    public readonly Dictionary<AnimationController, SpecialCamera> Cameras = [];

    public override void Prepare(RobotData robot, AnimationController rival)
    {
        robot.m_animevent.Tag_Setup(robot.m_acRobot, rival);
        robot.m_goSPCam.MoveTo(robot.m_goParent);
        robot.m_objSPCam.LoadCameraAnimations(robot.m_objRobotConfig);
    }

    public override void Face(RobotData robot, RobotData rival) => robot.m_animevent.Tag_Assign(robot.m_acRobot, rival.m_acRobot);

    public override void Enter(RobotData player, RobotData opponent)
    {
        Screens?.Tag_Assign(player, opponent);
        Arena?.LoadTagteamSoundSFX();
    }

    public override void Follow(RobotData player, RobotData opponent)
    {
        if (Camera != null)
            (Camera.Robot1, Camera.Robot2) = (player.m_goRobot, opponent.m_goRobot);
    }

    public override void Tag(RobotType side, int index) => Hud?.SwapButton(side, index);

    public override void Leave(RobotType side, float lockSeconds)
    {
        if (side == RobotType.OPPONENT)
        {
            Hud?.HideDiminisherEffect();
            return;
        }
        Hud?.SetSwapLockTimer(lockSeconds);
        Hud?.ResetRobotPendingSwapAnimation();
    }

    public override void Unlock() => Hud?.ChangePlayerButtonAlpha(1);
    public override void Rest(RobotData robot) => Hud?.UpdateRobotBtnProgressBars(robot);
    public override void Cut() => Camera?.Snap();

    public override void OfferBuff(int index)
    {
        BuffButtons ??= MakeBuffButtons();
        for (int i = 0; i < BuffButtons.Length; i++)
            BuffButtons[i]?.On = i == index;
        BuffButtons.ElementAtOrDefault(index)?.Get<BuffAnimationController>()?.UpdateStateWhileSwap();
        if (BuffSystem.Instance.GetActiveBuff() is { IsActive: true, m_eBuffType: eBuffs.ELECTRIC_STRINGS })
            Hud?.ShowElectric_stringsEffect();
    }

    public override void Use(Buff buff, AnimationController robot)
    {
        switch (buff.m_eBuffType)
        {
            case eBuffs.SP_OVERKILL:
                robot.ShowSP_OverKillEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DOUBLE_THREAT:
                robot.ShowDoyble_ThreatEffect(buff.m_fActiveTime);
                break;
            case eBuffs.DIMINISHER:
                Hud?.ShowDiminisherEffect();
                robot.ShowDiminisherEffect();
                break;
            case eBuffs.LETHAL_STRIKE:
                robot.Showlethal_strikeEffect();
                break;
            case eBuffs.ELECTRIC_STRINGS:
                Hud?.ShowElectric_stringsEffect();
                break;
            case eBuffs.THUG_WAYS:
                robot.ShowThung_WaysEffect();
                break;
        }
    }

    public override void Carry(Action arrived)
    {
        if (Hud == null)
            arrived();
        else
            Hud.PlayThung_WaysAnimation(arrived);
    }

    public override void BeginSpecial(AnimationController robot, eCharacterState special) =>
        robot.MySpecialCamera?.SPCamState = Scenes[special.SpecialNumber() - 1];

    public override void Introduce(AnimationController robot) => Hud?.ChangeScaleWhileSpecialMove(Vector3.Zero);

    public override void EndSpecial(AnimationController robot)
    {
        robot.MySpecialCamera?.SPCamState = eSpCameraState.None;
        Hud?.ChangeScaleWhileSpecialMove(Vector3.One);
        Banners?.EndSpecial();
    }

    public override void RipOff() => Screens?.HideScreen("nguiHUD");

    public override void AskFor(string key, eQTEType type) => QTEManager.Instance?.ShowQTE(key, type);
    public override void StopAsking() => QTEManager.Instance?.HideQTE();
    public override void Miss() => QTEManager.Instance?.PlayLp4MissAnimation();
    public override void Praise(eCharacterState blow) => QTEManager.Instance?.PlaySucessTextAnimation(blow);

    public override void SetPace(AnimationController robot, float pace)
    {
        robot.MySpecialCamera?.CameraSpeed = pace;
        if (pace == 1)
            robot.m_animEvent?.ResetVFXClipSpeed();
        else
            robot.m_animEvent?.ChangeVFXClipSpeed(pace);
    }

    public override void Show(RobotHealthSystem health) => Set(health, Bars(health).Now);
    public override void ShowAffected(RobotHealthSystem health) => Set(health, Bars(health).Before);

    public override void ShowNumber(RobotHealthSystem health, Damage damage)
    {
        if (health.m_objAnimController is not { } robot || robot.m_animEvent?.GetTransformForSparkEffect(SparkingPartReactant.MiddleBody) is not { } body || floatingText.Instantiate() is not { } text)
            return;

        bool isScene = robot.IsInSpecialMoveReaction(), isTall = App.Current.Host.Window.Y >= TallScreen;
        float nearness = isScene ? NearerInScenes : 1;
        Vector3 forward = robot.Node.Forward * (isTall ? 0.7f * nearness : 0), up = robot.Node.Up * ((isTall ? 0.6f : 1.2f) * nearness);
        (int size, float seconds) = Style(damage.type);
        text.FollowTarget(body, up + forward, body.World + forward, isScene ? robot.opponentAnimController?.MySPCam : Camera?.Node.Get<Camera>(), seconds, floatingText.eFloatingWith.Alpha);
        text.Text = damage.value.ToString("0", Globals.ci);
        text.Color = damage.textColor;
        text.SetGradient(damage.gradientTop, damage.gradientBottom);
        text.FontSize = size;
        text.Animate();
    }

    public override void Announce(AnimationController robot, string text, string? special, bool isLast)
    {
        if (robot.IsPlayers)
            Banners?.TriggerLeftSideNotification(text, special, isLast);
        else
            Banners?.TriggerRightSideNotification(text, special, isLast);
    }

    public override void LastFall(AnimationController robot) => Game.LastFall.Begin(robot);

    public override void TimeUp() => Screens?.MatchTimeUp();

    public override void Decide(bool isWon)
    {
        if (isWon)
            Screens?.ShowLastOppKO();
        else
            Screens?.ShowLastPlayerKO();
    }

    public override void Celebrate(AnimationController winner)
    {
        Hud?.HideHUDForWinanimation();
        Banners?.EndLastCall();
        winner.MySpecialCamera?.SPCamState = eSpCameraState.Win;
        Hud?.ChangeScaleWhileSpecialMove(Vector3.Zero);
    }

    public override void End() => Screens?.ShowWinScreen();
    public override void Clear() => floatingText.ClearAll();

    (Slider? Now, Slider? Before) Bars(RobotHealthSystem health) => health.m_objAnimController?.IsPlayers == false ? _right : _left;

    (Slider?, Slider?) Bars(string side)
    {
        Node? bars = Hud?.Node.Search(side);
        return (bars?.Search("HealthBar")?.Get<Slider>(), bars?.Search("TmpHealthBar")?.Get<Slider>());
    }

    static void Set(RobotHealthSystem health, Slider? bar)
    {
        if (bar == null)
            return;
        if (health.BarWidth == 0)
            health.BarWidth = bar.Bar?.Size.X ?? 0;
        float value = health.GetHealthProgress();
        bar.Value = value == 0 ? 0 : Math.Max(value, health.minVisibleValue);       // a robot that still lives shows a little of its bar
    }

    Node?[] MakeBuffButtons()
    {
        Buff[] buffs = BuffSystem.Instance.m_ActiveBuffList ?? [];
        Node?[] buttons = new Node?[buffs.Length];
        for (int i = 0; i < buffs.Length; i++)
            if (buffs[i].m_eBuffType != eBuffs.NONE && Content.Make("Prefabs/BuffPrefab", BuffPlace) is { } button)
            {
                string name = buffs[i].m_eBuffType.ToString().ToLowerInvariant();
                button.Name = buffs[i].m_iIndex.ToString(Globals.ci);
                (button.Position, button.Scale) = (Vector3.Zero, Vector3.One);
                (button.Get<BuffAnimationController>() ?? button.Add<BuffAnimationController>()).Show(buffs[i], name, name + "_deactive");
                button.On = false;
                buttons[i] = button;
            }
        return buttons;
    }

    static (int Size, float Seconds) Style(eDamageType type) => type switch
    {
        eDamageType.lp_hp or eDamageType.passive_lp_hp => (50, NumberSeconds),
        eDamageType.special or eDamageType.passive_special => (60, NumberSeconds),
        eDamageType.passive_time_based_increase or eDamageType.passive_time_based_decrease
            or eDamageType.game_modifier_time_based_increase or eDamageType.game_modifier_time_based_decrease => (40, NumberSeconds),
        _ => (50, OtherSeconds),
    };
}
