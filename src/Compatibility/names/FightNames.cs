using System.ComponentModel;
using System.Numerics;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for a fight and its display.</summary>
[EditorBrowsable(Never)]
public static class FightNames
{
    extension(FightAnalysisData it)
    {
        [EditorBrowsable(Never)] public bool IsHeavyAttackUsedToFinishOpp() => it.m_bHPUsedFinishOPP;
        [EditorBrowsable(Never)] public void SetTotalBlocked() => it.SetBlocked();
        [EditorBrowsable(Never)] public void SetFightTime(float seconds) => it.m_fFightTime = seconds;
        [EditorBrowsable(Never)] public bool IsLightAttackUsedToFinishOpp() => it.m_bLPUsedFinishOPP;
        [EditorBrowsable(Never)] public bool IsSpecialOneUsedFinishOpp() => it.m_bSpecialOneUsedFinishOPP;
        [EditorBrowsable(Never)] public bool IsSpecialTwoUsedFinishOpp() => it.m_bSpecialTwoUsedFinishOPP;
        [EditorBrowsable(Never)] public bool IsSpecialThreeUsedFinishOpp() => it.m_bSpecialThreeUsedFinishOPP;
        [EditorBrowsable(Never)] public bool IsOppHealthRemainingSatisfy(float percent) => Array.Exists([0, 1, 2], special => it.IsOppHealthRemainingSPSatisfy(percent, special));
        [EditorBrowsable(Never)] public void DebugRobotData() { }
    }

    extension(RobotFightAnalysis it)
    {
        [EditorBrowsable(Never)] public int TotalSPBlocked() => it.SPDataList.Sum(special => special.m_iSPBlocked);
    }

    extension(RobotData robot)
    {
        [EditorBrowsable(Never)] public float SPPRegenUnit { get => robot.unit_spp; set => robot.unit_spp = value; }
        [EditorBrowsable(Never)] public float HealthRegenUnit { get => robot.unit_health; set => robot.unit_health = value; }
        [EditorBrowsable(Never)] public List<PassiveSkill> passiveSkills => PassiveSkills.Instance.activeSkills.FindAll(skill => skill.Player == robot);
        [EditorBrowsable(Never)] public TagData? tagData => AITaggingController.Instance.JobOf(robot);
    }

    extension(TagData job)
    {
        [EditorBrowsable(Never)] public RobotData opponent => job.player.Team.Rivals.InRing;
        [EditorBrowsable(Never)] public void Init(RobotData robot, RobotData rival) => job.player = robot;
    }

    extension(TagTeamController fight)
    {
        RingView? Ring => fight.View as RingView;

        [EditorBrowsable(Never)] public InitGame? m_objInitGame => Node.Named("InitGame")?.Get<InitGame>();
        [EditorBrowsable(Never)] public InGameController? m_objIGMenu => fight.Ring?.Screens;
        [EditorBrowsable(Never)] public HUDScreen? m_objHud => fight.Ring?.Hud;
        [EditorBrowsable(Never)] public GameCamera? m_objGameCamera => fight.Ring?.Camera;
        [EditorBrowsable(Never)] public PostProcessing? m_PostProcessing => fight.Ring?.Picture;
        [EditorBrowsable(Never)] public IngameNotificationController? m_notificationController => fight.Ring?.Banners;
        [EditorBrowsable(Never)] public Node? m_objconsumable => fight.Ring?.Hud?.BuffPlace;

        [EditorBrowsable(Never)] public ref float temp_sec => ref fight.Recovery.Seconds;
        [EditorBrowsable(Never)] public void RefillElements() => fight.Recovery.Step();
        [EditorBrowsable(Never)] public RobotData GetOpponent(int index) => fight.m_objOpponentRobots[index];
        [EditorBrowsable(Never)] public bool AreAllDead(RobotType side) => fight.Team(side).IsBeaten;
        [EditorBrowsable(Never)] public void SetSwapTime(RobotType side, float seconds) => fight.Team(side).Lock(seconds);
        [EditorBrowsable(Never)] public List<RobotData> GetOpponentList() => fight.Team(RobotType.OPPONENT).Robots;
        [EditorBrowsable(Never)] public bool IsThisAction(eCharacterState state) => state.IsBlow();
        [EditorBrowsable(Never)] public bool IsThisSpecial(eCharacterState state) => state.IsSpecial() || state.IsFailedSpecial() || state.IsSpecialReaction();
        [EditorBrowsable(Never)] public bool IsThisHp(eCharacterState state) => state.IsHeavy();
        [EditorBrowsable(Never)] public ref int previousOppenentIndex => ref fight.Team(RobotType.OPPONENT).Previous;
        [EditorBrowsable(Never)] public ref float playerSwapLockTime => ref fight.Team(RobotType.PLAYER).LockSeconds;
        [EditorBrowsable(Never)] public ref float opponentSwapLockTime => ref fight.Team(RobotType.OPPONENT).LockSeconds;
        [EditorBrowsable(Never)] public ref double playerPrevSwapTime => ref fight.Team(RobotType.PLAYER).LockCountedAt;
        [EditorBrowsable(Never)] public ref double opponentPrevSwapTime => ref fight.Team(RobotType.OPPONENT).LockCountedAt;
        [EditorBrowsable(Never)] public List<RobotData> GetPlayerList() => fight.Team(RobotType.PLAYER).Robots;
        [EditorBrowsable(Never)] public int GetCurrentOpponentIndex() => fight.Team(RobotType.OPPONENT).Current;
        [EditorBrowsable(Never)] public int GetPrevPlayerIndex() => fight.Team(RobotType.PLAYER).Previous;
        [EditorBrowsable(Never)] public int GetPrevOpponentIndex() => fight.Team(RobotType.OPPONENT).Previous;

        [EditorBrowsable(Never)] public static StructAnimationSpeed? LoadRobotSpeedData(RobotType side, string robot) => StructAnimationSpeed.Load(side, robot);
        [EditorBrowsable(Never)] public static TagTeamController? GetInstance() => TagTeamController.Instance_TagteamController;
        [EditorBrowsable(Never)] public void OnPassiveSkillTriggered(PassiveSkill skill, ePassiveSkills id) => FightReporter.OnPassiveSkillTriggered(skill, id);
        [EditorBrowsable(Never)] public void OnRobotKnockDown(RobotData? player, RobotData? opponent, ePassiveSkills id) => FightReporter.OnRobotKnockDown(player, opponent, id);
    }

    extension(InitGame arena)
    {
        [EditorBrowsable(Never)] public void LoadTagteamSoundSFX() => arena.m_objIGMenu?.ShowTeams();
    }

    extension(HUDScreen hud)
    {
        [EditorBrowsable(Never)] public void ShowWinScreen() => InGameController.InScene?.ShowWinScreen();
        [EditorBrowsable(Never)] public void HideHUDForWinanimation() => hud.DisablePauseButton();

        [EditorBrowsable(Never)] public void ShowBattleMeterSparkEffect(int type) { }
        [EditorBrowsable(Never)] public void ShowHealthBarSparkEffect(int type) { }
        [EditorBrowsable(Never)] public void UnhideHUDAfterSpecialMove() { }
        [EditorBrowsable(Never)] public void OpponentSpBtnPressed(Node button) { }
        [EditorBrowsable(Never)] public float GetMatchTimer => hud.m_objMatchTimer;
    }

    extension(InGameController it)
    {
        [EditorBrowsable(Never)] public InitGame? m_objInitGame => Node.Named("InitGame")?.Get<InitGame>();
        [EditorBrowsable(Never)] public static void PlayActionSound() => Sounds.Music.Play("ACTION");
        [EditorBrowsable(Never)] public static void PlayWinSound() => Sounds.Music.Play("WIN");
        [EditorBrowsable(Never)] public static void PlayLooseSound() => Sounds.Music.Play("LOSE");

        [EditorBrowsable(Never)] public void HideHud() => it.m_objHUDScreen?.Node.On = false;

        [EditorBrowsable(Never)] public FadeInOut? FadeHandle() => it.m_objFadeComponent;
        [EditorBrowsable(Never)] public void ShowNavigationControl() => it.m_transAnalogButton?.On = true;
        [EditorBrowsable(Never)] public void ShowLPButtons() => it.m_transLPButton?.On = true;
        [EditorBrowsable(Never)] public void ShowHPButtons() => it.m_transHPButton?.On = true;
        [EditorBrowsable(Never)] public void ShowBlockButton() => it.m_transBlockButton?.On = true;

        [EditorBrowsable(Never)] public void HideNavigationControl() => it.m_transAnalogButton?.On = false;
        [EditorBrowsable(Never)] public void HideLPButtons() => it.m_transLPButton?.On = false;
        [EditorBrowsable(Never)] public void HideHPButtons() => it.m_transHPButton?.On = false;
        [EditorBrowsable(Never)] public void HideBlockButtons() => it.m_transBlockButton?.On = false;
    }

    extension(PassiveSkill skill)
    {
        [EditorBrowsable(Never)] public void OnHitPalyerSetState(eCharacterState state, bool afterEvent) => skill.Hear(state, isOwn: true, afterEvent);
        [EditorBrowsable(Never)] public void OnHitOpponentSetState(eCharacterState state) => skill.Hear(state, isOwn: false, afterEvent: false);
        [EditorBrowsable(Never)] public void OnHitPlayerTeamMemberSetState() => skill.HearFromBench();
        [EditorBrowsable(Never)] public void OnHitOpponentTeamMemberSetState() => skill.HearFromBench();
        [EditorBrowsable(Never)] public RobotData player => skill.Player;
        [EditorBrowsable(Never)] public RobotData opponent => skill.Opponent;
        [EditorBrowsable(Never)] public RobotType robotType => skill.Type;
        [EditorBrowsable(Never)] public bool bIsTriggered => skill.IsTriggered;
        [EditorBrowsable(Never)] public bool bWasTriggered { get => skill.WasTriggered; set => skill.WasTriggered = value; }
        [EditorBrowsable(Never)] public bool bIsPerformedOnce => skill.IsPerformedOnce;
        [EditorBrowsable(Never)] public int RobtoIndex => skill.robotIndex;
        [EditorBrowsable(Never)] public eRobotCardName OpponentRobotName => skill.Opponent.m_objRobotInfo.m_eRobotName;
    }

    extension(GameCamera camera)
    {
        [EditorBrowsable(Never)] public Vector3 GetCurrentLookAtPt() => camera.LookAtPoint;
    }

    extension(SpecialCamera camera)
    {
        [EditorBrowsable(Never)] public FadeInOut? FadeHandle { get => camera.m_objCameraFade; set => camera.m_objCameraFade = value; }
        [EditorBrowsable(Never)] public void SetCameraSpeed(float speed) => camera.CameraSpeed = speed;
        [EditorBrowsable(Never)] public void AddFadeEventsToIntro() { }
    }

    extension(AnimationEvents it)
    {
        [EditorBrowsable(Never)] public AnimationController? GetOpponentAnimCntr() => it.opponentAnimController;
    }

    extension(FtueController lessons)
    {
        [EditorBrowsable(Never)] public InGameController? m_InGameController => InGameController.InScene;
    }

    extension(AnimationEventList it)
    {
        [EditorBrowsable(Never)] public void Clear() => it.list.Clear();
    }

    extension(GameStateMachine)
    {
        [EditorBrowsable(Never)] public static GameState GetState() => GameStateMachine.State;
    }

    extension(CustomQueueStructure it)
    {
        [EditorBrowsable(Never)] public string GetQueueContents() => string.Concat(it.Select(move => $"{move.SwipeDirection},"));
    }

    extension(GameCamera it)
    {
        [EditorBrowsable(Never)] public void ShakeArena() => it._shake.Start(it.Node.World, intensity: 0.3f, decay: 0.004f);
    }

    extension(InGameScreenNames)
    {
        [EditorBrowsable(Never)] public static string NONE => "";
        [EditorBrowsable(Never)] public static string INGAME_TUTORIAL_SCREEN => "IngameTutorialScreen";
        [EditorBrowsable(Never)] public static string TAPPABLE_BUFF_POPUP_SCREEN => "tappableBuffPopUpScreen";
        [EditorBrowsable(Never)] public static string GCHELPSCREEN => "gameControllerHelpScreen";
        [EditorBrowsable(Never)] public static string REWARDSCREEN => "RewardScreen";
    }

    extension(AITaggingController)
    {
        [EditorBrowsable(Never)] public static void Init() => _ = AITaggingController.Instance;
    }

    extension(AnimationInfo it)
    {
        [EditorBrowsable(Never)] public eCharacterState state { get => Attached.Get(it, default(eCharacterState)); set => Attached.Set(it, value); }
    }

    extension(AutoAlignManager it)
    {
        [EditorBrowsable(Never)] public float m_initialDelay { get => Attached.Get(it, default(float)); set => Attached.Set(it, value); }
    }

    extension(BasicGesturesSample it)
    {
        [EditorBrowsable(Never)] public void OnDoubleTap() => it.Send(SwipeDirection.Tap);
    }

    extension(InputTreeLoader it)
    {
        [EditorBrowsable(Never)] public bool HasChildrenInputs(string node) => InputTreeLoader.FirstChild(it.Element(node)) != null;
    }

    extension(RobotFightAnalysis.SPData it)
    {
        [EditorBrowsable(Never)] public int m_iSPMissed { get => Attached.Get(it, default(int)); set => Attached.Set(it, value); }
    }

    extension(SwipeInputBuffer it)
    {
        [EditorBrowsable(Never)] public bool ShouldUpdateBuffers { get => Attached.Get(it, true); set => Attached.Set(it, value); }
    }

    extension(TagTeamController it)
    {
        [EditorBrowsable(Never)] public bool IsRobotAlive(RobotType side, int index) => it.Team(side).Robots[index].IsAlive;
    }

    extension(GameCalculation balance)
    {
        [EditorBrowsable(Never)] public int GetBatteryRegenTime => balance.batteryRegenerationSec;
        [EditorBrowsable(Never)] public int GetFightLostInRow => balance.fightLostInRow;
        [EditorBrowsable(Never)] public int GetCooldownPeriod => balance.cooldownPeriod;
        [EditorBrowsable(Never)] public List<eSmartSystemConditions> GetSmartSystemPriorities => balance.smartSystemPriotities;
        [EditorBrowsable(Never)] public float SPP_ActionPoints => balance.SPP_ActionIncrValue;
        [EditorBrowsable(Never)] public float SPP_ReactionPoints => balance.SPP_ReactionIncrValue;
        [EditorBrowsable(Never)] public float SPP_SpecialReactionPoints => balance.SPP_SpecialReactionIncrValue;
        [EditorBrowsable(Never)] public float SPP_PER_SEC => balance.unit_spp_per_sec;
        [EditorBrowsable(Never)] public float HEALTH_PER_SEC => balance.unit_health_per_sec;
        [EditorBrowsable(Never)] public float DistanceBetweenRobots => balance.distanceBetweenRobots;
    }

    extension(GameCalculation)
    {
        [EditorBrowsable(Never)] public static void ClearInstance() => Single<GameCalculation>.It = null;
    }
}
