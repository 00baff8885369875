using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>What a fight and its display could be asked as well, and nobody asks.</summary>
public static class FightNames
{
    extension(FightAnalysisData it)
    {
        public bool IsHeavyAttackUsedToFinishOpp() => it.m_bHPUsedFinishOPP;
        public void SetTotalBlocked() => it.SetBlocked();
        public void SetFightTime(float seconds) => it.m_fFightTime = seconds;
        public bool IsLightAttackUsedToFinishOpp() => it.m_bLPUsedFinishOPP;
        public bool IsSpecialOneUsedFinishOpp() => it.m_bSpecialOneUsedFinishOPP;
        public bool IsSpecialTwoUsedFinishOpp() => it.m_bSpecialTwoUsedFinishOPP;
        public bool IsSpecialThreeUsedFinishOpp() => it.m_bSpecialThreeUsedFinishOPP;
        public bool IsOppHealthRemainingSatisfy(float percent) => Array.Exists([0, 1, 2], special => it.IsOppHealthRemainingSPSatisfy(percent, special));
        public void DebugRobotData() { }
    }

    extension(RobotFightAnalysis it)
    {
        public int TotalSPBlocked() => it.SPDataList.Sum(special => special.m_iSPBlocked);
    }

    extension(RobotData robot)
    {
        public float SPPRegenUnit { get => robot.unit_spp; set => robot.unit_spp = value; }
        public float HealthRegenUnit { get => robot.unit_health; set => robot.unit_health = value; }
        public List<PassiveSkill> passiveSkills => PassiveSkills.Instance.activeSkills.FindAll(skill => skill.Player == robot);
        public TagData? tagData => AITaggingController.Instance.JobOf(robot);

        public void AddPassiveSkill(PassiveSkill? skill)
        {
            if (skill != null)
                PassiveSkills.Instance.AddPassiveSkill(skill);
        }
    }

    extension(TagData job)
    {
        public RobotData opponent => job.player.Team.Rivals.InRing;
        public void Init(RobotData robot, RobotData rival) => job.player = robot;
    }

    extension(TagTeamController fight)
    {
        RingView? Ring => fight.View as RingView;

        public InitGame? m_objInitGame => Node.Named("InitGame")?.Get<InitGame>();
        public InGameController? m_objIGMenu => fight.Ring?.Screens;
        public HUDScreen? m_objHud => fight.Ring?.Hud;
        public GameCamera? m_objGameCamera => fight.Ring?.Camera;
        public PostProcessing? m_PostProcessing => fight.Ring?.Picture;
        public IngameNotificationController? m_notificationController => fight.Ring?.Banners;
        public Node? m_objconsumable => fight.Ring?.Hud?.BuffPlace;

        /// <summary>One for each of the player's robots; null where it has no buff.</summary>
        public Node?[]? m_ptrConsumableButtons =>
            BuffSystem.Instance.m_ActiveBuffList?.Select(buff => fight.m_objconsumable?.Find(buff.m_iIndex.ToString(Globals.ci))).ToArray();

        public ref float temp_sec => ref fight.Recovery.Seconds;
        public void RefillElements() => fight.Recovery.Step();
        public List<RobotData> GetOpponentList() => fight.Team(RobotType.OPPONENT).Robots;
        public bool IsThisAction(eCharacterState state) => state.IsBlow();
        public bool IsThisSpecial(eCharacterState state) => state.IsSpecial() || state.IsFailedSpecial() || state.IsSpecialReaction();
        public bool IsThisHp(eCharacterState state) => state.IsHeavy();
        public ref int previousOppenentIndex => ref fight.Team(RobotType.OPPONENT).Previous;
        public ref float playerSwapLockTime => ref fight.Team(RobotType.PLAYER).LockSeconds;
        public ref float opponentSwapLockTime => ref fight.Team(RobotType.OPPONENT).LockSeconds;
        public ref double playerPrevSwapTime => ref fight.Team(RobotType.PLAYER).LockCountedAt;
        public ref double opponentPrevSwapTime => ref fight.Team(RobotType.OPPONENT).LockCountedAt;
        public List<RobotData> GetPlayerList() => fight.Team(RobotType.PLAYER).Robots;
        public int GetCurrentOpponentIndex() => fight.Team(RobotType.OPPONENT).Current;
        public int GetPrevPlayerIndex() => fight.Team(RobotType.PLAYER).Previous;
        public int GetPrevOpponentIndex() => fight.Team(RobotType.OPPONENT).Previous;

        public Dictionary<eRobotCardName, StructAnimationSpeed?> m_objPlayerAnimationSpeed => SpeedsOf(fight.m_objPlayerRobots);
        public Dictionary<eRobotCardName, StructAnimationSpeed?> m_objOpponentAnimationSpeed => SpeedsOf(fight.m_objOpponentRobots);

        public StructAnimationSpeed? GetAnimationSpeed(RobotType side, eRobotCardName robot) => SpeedsOf(fight.Team(side).Robots).GetValueOrDefault(robot);

        public static StructAnimationSpeed? LoadRobotSpeedData(RobotType side, string robot) => StructAnimationSpeed.Load(side, robot);
        public static TagTeamController? GetInstance() => TagTeamController.Instance_TagteamController;
        public void OnPassiveSkillTriggered(PassiveSkill skill, ePassiveSkills id) => FightReporter.OnPassiveSkillTriggered(skill, id);
        public void OnRobotKnockDown(RobotData? player, RobotData? opponent, ePassiveSkills id) => FightReporter.OnRobotKnockDown(player, opponent, id);
    }

    extension(InitGame arena)
    {
        public void LoadTagteamSoundSFX() => arena.m_objIGMenu?.ShowTeams();
    }

    extension(HUDScreen hud)
    {
        public void ShowWinScreen() => InGameController.InScene?.ShowWinScreen();
        public void HideHUDForWinanimation() => hud.DisablePauseButton();
        public void HudRobotSetDecal2D(Node shown, float decal)
        {
            string picture = $"robots/hud_robots/{shown.Name}/hud_{shown.Name}_0".Trim();
            if (Sprite.Exists(picture) && shown.Get<Model>()?.Materials.FirstOrDefault() is { } material)
                material.Pictures["_MainTex"] = picture;
        }

        public void ShowBattleMeterSparkEffect(int type) { }
        public void ShowHealthBarSparkEffect(int type) { }
        public void UnhideHUDAfterSpecialMove() { }
        public void OpponentSpBtnPressed(Node button) { }
        public float GetMatchTimer => hud.m_objMatchTimer;
    }

    extension(InGameController it)
    {
        public InitGame? m_objInitGame => Node.Named("InitGame")?.Get<InitGame>();
        public static void PlayActionSound() => Sounds.Music.Play("ACTION");
        public static void PlayWinSound() => Sounds.Music.Play("WIN");
        public static void PlayLooseSound() => Sounds.Music.Play("LOSE");

        public void HideHud() => it.m_objHUDScreen?.Node.On = false;

        /// <summary>Leaves the fight for the shop, which is a page of the menu.</summary>
        public void OpenStoreFromIGMenu(int screen)
        {
            Globals.gInAppScreen = screen;
            (LastScreenInfo.Contoller, LastScreenInfo.Index, LastScreenInfo.SubIndex) = (0, 0, 0);
            (Globals.NextLeveltoLoad, Globals.MenuScreenToShow) = ($"{eArena.GameMenu}", MenuScreenNames.SHOP_SCREEN);
            Globals.m_eFightEndStatus = eFightEndStatus.FIGHT_QUIT;
            GameStateMachine.SetState(GameState.Init);
            App.Current.Load("Loading");
        }

        /// <summary>A cover that fades, and controls drawn on the screen.</summary>
        public ref FadeInOut? m_objFadeComponent => ref App.State<OnScreen>().Cover;
        public ref Node? m_transAnalogButton => ref App.State<OnScreen>().Stick;
        public ref Node? m_transLPButton => ref App.State<OnScreen>().Light;
        public ref Node? m_transHPButton => ref App.State<OnScreen>().Heavy;
        public ref Node? m_transBlockButton => ref App.State<OnScreen>().Guard;

        public FadeInOut? FadeHandle() => it.m_objFadeComponent;
        public void ShowNavigationControl() => it.m_transAnalogButton?.On = true;
        public void ShowLPButtons() => it.m_transLPButton?.On = true;
        public void ShowHPButtons() => it.m_transHPButton?.On = true;
        public void ShowBlockButton() => it.m_transBlockButton?.On = true;

        public void HideAllControls()
        {
            it.HideNavigationControl();
            it.HideLPButtons();
            it.HideHPButtons();
            it.HideBlockButtons();
        }

        public void HideNavigationControl() => it.m_transAnalogButton?.On = false;
        public void HideLPButtons() => it.m_transLPButton?.On = false;
        public void HideHPButtons() => it.m_transHPButton?.On = false;
        public void HideBlockButtons() => it.m_transBlockButton?.On = false;
    }

    extension(PauseScreen page)
    {
        /// <summary>The same fight from its start.</summary>
        public void ReloadLevel()
        {
            page.curPauseSubMenuType = ePauseSubMenuTypes.NONE;
            App.Current.Load("Loading");
            InGameController.InScene?.ShowScreen(InGameScreenNames.HUDSCREEN);
            GameStateMachine.SetState(GameState.Fight_With_AI);
        }
    }

    extension(PassiveSkill skill)
    {
        public void OnHitPalyerSetState(eCharacterState state, bool afterEvent) => skill.Hear(state, isOwn: true, afterEvent);
        public void OnHitOpponentSetState(eCharacterState state) => skill.Hear(state, isOwn: false, afterEvent: false);
        public void OnHitPlayerTeamMemberSetState() => skill.HearFromBench();
        public void OnHitOpponentTeamMemberSetState() => skill.HearFromBench();
        public RobotData player => skill.Player;
        public RobotData opponent => skill.Opponent;
        public RobotType robotType => skill.Type;
        public bool bIsTriggered => skill.IsTriggered;
        public bool bWasTriggered { get => skill.WasTriggered; set => skill.WasTriggered = value; }
        public bool bIsPerformedOnce => skill.IsPerformedOnce;
        public int RobtoIndex => skill.robotIndex;
        public eRobotCardName OpponentRobotName => skill.Opponent.m_objRobotInfo.m_eRobotName;
    }

    extension(GameCamera camera)
    {
        public Vector3 GetCurrentLookAtPt() => camera.LookAtPoint;
    }

    extension(SpecialCamera camera)
    {
        public FadeInOut? FadeHandle { get => camera.m_objCameraFade; set => camera.m_objCameraFade = value; }
        public void SetCameraSpeed(float speed) => camera.CameraSpeed = speed;
        public void AddFadeEventsToIntro() { }
    }

    extension(AnimationEvents it)
    {
        public AnimationController? GetOpponentAnimCntr() => it.opponentAnimController;
    }

    extension(FtueController lessons)
    {
        public InGameController? m_InGameController => InGameController.InScene;
    }

    static Dictionary<eRobotCardName, StructAnimationSpeed?> SpeedsOf(List<RobotData> team) =>
        team.DistinctBy(robot => robot.m_objRobotInfo.m_eRobotName)
            .ToDictionary(robot => robot.m_objRobotInfo.m_eRobotName, robot => robot.m_objRobotConfig.m_objRobotAnimationSpeedData);

    extension(AnimationEventList it)
    {
        public void Clear() => it.list.Clear();
    }

    extension(GameStateMachine)
    {
        public static GameState GetState() => GameStateMachine.State;
    }

    extension(CustomQueueStructure it)
    {
        public string GetQueueContents() => string.Concat(it.Select(move => $"{move.SwipeDirection},"));
    }

    sealed class OnScreen
    {
        public FadeInOut? Cover;
        public Node? Stick, Light, Heavy, Guard;
    }
}
