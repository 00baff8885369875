using System.Diagnostics.CodeAnalysis;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility;

/// <summary>Older names for a robot in the ring, and the mind of a rival.</summary>
public static class RobotNames
{
    const float Apart = 1.5f;

    extension(RobotData robot)
    {
        public AnimationEvents m_animevent => robot.m_goRobot.Own<AnimationEvents>();
        public SpecialCamera m_objSPCam => robot.m_acRobot.MySpecialCamera;
        public Node m_goSPCam => robot.m_objSPCam.Node.Parent!;
    }

    extension(AnimationController robot)
    {
        public eCharacterState State => robot.state;
        public bool IsInAction() => robot.state.IsBlow();
        public bool IsInLPAttack() => robot.state.IsLight();
        public bool IsInHPAttack() => robot.state.IsHeavy();
        public bool IsInReaction() => robot.state.IsHitReaction();
        public bool IsInSpecialMoveAction() => robot.state.IsSpecial();
        public bool IsInSpecialMoveReaction() => robot.state.IsSpecialReaction();
        public bool IsInSpecial() => robot.state.IsOfSpecial() || robot.IsInSpecialMoveFail();
        public bool IsInGetUp() => robot.state.IsGetUp();
        public bool IsInBlock() => robot.state.IsGuard();
        public bool ShouldTakeBlockDamage() => robot.state.IsGuardedHit();
        public bool IsInBlockReaction() => robot.state == UpperBlockReaction;
        public void UniqueReactionInfoLoader(RobotConfig rival) => robot.PrepareFor(rival);
        public void InvokeTimeScale() { }       // each change ends by itself
        public void ResetTimeScale() { }
        public void SetSwipeReferences() { }      // the input is always that of the robot in the ring
        public bool bInSpecialBlock => robot.ShareOfSpecial < 1;
        public ref float specialBlockMulFac => ref robot.ShareOfSpecial;
        public bool bUnBlockableSpecial { get => Attached.Get(robot, false); set => Attached.Set(robot, value); }
        public void SetSpecialBlock(float factor) => robot.ShareOfSpecial = factor;
        public void ResetSpecialBlock() => robot.ShareOfSpecial = 1;
        public void ProcessQTE(string key, float lifeTime, float speed) => robot.Fight.QuickTime.Begin(robot, key, lifeTime);      // qte.csv has the speed
        public ref Vector3 myPos => ref robot.Footwork.Home;
        public ref Quaternion myRot => ref robot.Footwork.HomeTurn;
        public void InitRobotVerticalPosition(eRobotCardName name)
        {
            StructRobotBasicInfo body = name.Info;
            (robot.Footwork.Height, robot.Footwork.Fall) = (body.NodeHeight, body.FallHeight);
            robot.Footwork.ResetHeight();
        }
        public void Tag_Setup() { }        // it is complete when it is made
        public void UniqueAnimInfoLoader() => robot.AnimationInfoLoader();
        public void RePositionForRingCollision() => robot.Footwork.StepUp();
        public bool InDistanceForAutoAlign(out Vector3 way, float distance) => (way = robot.Footwork.WayFromRival()).Length() < distance;
        public RobotHitReachType HitReachType { get => robot.Card.HitReach; set => robot.Card.m_eRobotHitReach = value; }
        public RobotHitReachType m_hitReachType { get => robot.HitReachType; set => robot.HitReachType = value; }
        public NewAIController? AIHandler => robot.m_objAIComponent;
        public float dist_between_on_state_change => robot.Footwork.DistanceToRival;
        public bool IsAttackAbleToHit => robot.Footwork.DistanceToRival <= robot.Frames.hitRange;
        /// <summary>The ring is flat: only the ground plan counts.</summary>
        public static float capsuleHeight => 2.4f;
        public SpecialCamera? m_objSpecialCamera => robot.MySpecialCamera;
        public Camera? MySPCam => robot.MySpecialCamera.MySpCam;
        public Camera? m_camSpCam => robot.MySPCam;
        public Light_State LState => robot.Node.Own<Lamps>().State;
        public void SetLightState(Light_State next) => robot.Lamps.Switch(next);
        public void ShowPointEffect(float seconds, Vector4 color) => robot.Lamps.Light(seconds, color);
        public void ShowSP_OverKillEffect(float seconds) => BuffEffects.Show(eBuffs.SP_OVERKILL, robot, seconds);
        public void ShowDoyble_ThreatEffect(float seconds) => BuffEffects.Show(eBuffs.DOUBLE_THREAT, robot, seconds);
        public void ShowDiminisherEffect() => BuffEffects.Show(eBuffs.DIMINISHER, robot);
        public void Showlethal_strikeEffect() => BuffEffects.Show(eBuffs.LETHAL_STRIKE, robot);
        public void ShowThung_WaysEffect() => BuffEffects.Show(eBuffs.THUG_WAYS, robot);
        public float m_fPointEffectTime => robot.Node.Own<Lamps>().Seconds;
        public void InitSwipeSystem() => robot.SetSwipeReferences();
        public eCharacterState GetNextState => robot.Frames.nextState;
        public void UpdateAnimationSpeed(StructAnimationSpeed? speeds) { }
        public bool IsThisAction(eCharacterState s) => s.IsAction();
        public bool IsThisLP(eCharacterState s) => s.IsLight();
        public bool IsThisHP(eCharacterState s) => s.IsHeavy();
        public bool IsThisReaction(eCharacterState s) => s.IsReaction();
        public bool IsThisActionReaction(eCharacterState s) => s.IsDeed();
        public bool IsThisSpecialMoveAction(eCharacterState s) => s.IsSpecial();
        public bool IsInSpecialMoveFail() => robot.state is SP1Fail or SP2Fail;
        public bool IsThisSpecialMoveReaction(eCharacterState s) => s.IsSpecialReaction();
        public bool IsInGetInGetOut() => robot.state.IsTagging();
        public bool IsThisGetInGetOut(eCharacterState s) => s.IsTagging();
        public bool IsThisGetIn(eCharacterState s) => s == GetIn;
        public bool IsThisGetOut(eCharacterState s) => s.IsGetOut();
        public bool IsThisDead(eCharacterState s) => s.IsCorpse();
        public bool isThisCommonMove(eCharacterState s) => s.IsCommon();
        public bool IsInUpperBlock() => robot.state.IsGuard();
        public bool IsThisBlockReaction(eCharacterState s) => s == UpperBlockReaction;
        public bool IsInSpecialMoveBlockReaction() => robot.IsInBlockReaction();
        public bool IsInMovement() => robot.IsInDash();
        public bool IsInBackward() => false;
        public bool IsInMovementSingleStep() => false;
        public eCharacterState PrevState => robot.prevState;
        public eCharacterState PrevActionReactionState => robot.prevActionReactionState;
        public ClipRun? AnimState => robot.animState;
        public SpecialPowerMeter? SpecialMeter => robot.specialMeter;
        public RobotConfig? RobotConfiguration => robot.robotConfiguration;
        public RobotHealthSystem HealthSystemReference { get => robot.m_objHealthSystem; set => robot.m_objHealthSystem = value; }
        public Node? myPivot => robot.robotConfiguration.Pelvis;
        public Node? MyPivot => robot.myPivot;
        public RootMotionComputer rootMotionComputer => robot.Node.GetOrAdd<RootMotionComputer>();
        public float dist_between => robot.Footwork.DistanceToRival;
        public float angle_between => robot.Footwork.AngleToRival;
        /// <summary>The last robot of its side lies still.</summary>
        public bool WinScreenCalled => robot.Phase == RobotPhase.Out && !robot.Team.HasReserve;
        /// <summary>The winner has cheered.</summary>
        public bool ShowWinScreen => robot.state == Win && robot.Fight.IsOver;
        public void CheckForHitFrame() { }      // a blow lands by itself
        public bool IsOpponentInRange(eCharacterState attack) => robot.Footwork.DistanceToRival <= robot.FramesOf(attack).hitDist;
        public bool IsOpponentSufficientlyAligned() => robot.Footwork.AngleToRival < Globals.MaxAngleAllowed;
        public bool CheckIfHealthIsZeroInSetState(ref eCharacterState next)
        {
            if (robot.Fight.IsOver)
                return false;

            if (next.IsReaction() && !robot.IsAlive)
                next = FallDown;
            return true;
        }
        public bool IsInSpecialBlock => robot.bInSpecialBlock;
        public float SpecialBlockMulFac => robot.specialBlockMulFac;
        public bool IsSpecialUnblockable { get => robot.bUnBlockableSpecial; set => robot.bUnBlockableSpecial = value; }
        public bool PerformSpecialMove(eCharacterState special) => robot.Special.Try(special);
        public void SuccessfulSpecialMove(eCharacterState special) => robot.Special.Begin(special);
        /// <summary>Changes how far a state moves the robot backwards; negative: forwards.</summary>
        public void SetDashBackDistance(eCharacterState of, float distance) => robot.animInfoList[(int)of]?.dashBackDistance = distance;
        public void ModifyAnimOverTime(int frameAdvantage) => robot.ReadyTime = (robot.animState?.Clip.Length ?? 0) - frameAdvantage / FrameData.FramesPerSecond;
        public bool bCallbackAdded => robot.Fight.QuickTime.IsActive;
        public void CheckForQTE(string key) => robot.Fight.QuickTime.Begin(robot, key);
        public void AddCallBacks() { }       // who asks for an event hears of it
        public void RemoveCallBacks() { }
        public ref float capsuleRadius => ref robot.Footwork.Radius;
        public ref float defaultCapsuleRadius => ref robot.Footwork.UsualRadius;
        public ref Vector3 dashBackValue => ref robot.Footwork.Push;
        public ref float dashBackRate => ref robot.Footwork.SlideSpeed;
        public float dashBackTime => Footwork.SlideSeconds;
        public ref float m_fRobotHeightOffset => ref robot.Footwork.Height;
        public ref float m_fRobotFallOffset => ref robot.Footwork.Fall;
        public void MovementUsingRootMotion() => robot.Footwork.Step();
        public Vector3 RestrictBound(Vector3 way, eCharacterState during) => robot.Footwork.AboveFloor(way, during);
        public void SetDefaultCapsuleRadius() => robot.Footwork.MakeSolid(true);
        public void ReduceCapsuleRadius() => robot.Footwork.MakeSolid(false);
        public bool WillCollideRing() => robot.Footwork.IsRingBehind;
        public bool HasDoneIntro() => true;
        public bool CheckForWinSkip() => robot.animState?.Time >= 1 && App.Current.Input.PressedAny;
        public float GetDistanceBetweenToRobots() => robot.Footwork.WayFromRival().Length();
        public bool IsInDash() => robot.state == DashForward;
        public eCharacterState GetOpponenetReactionState(eCharacterState attack) => robot.animInfoList[(int)attack]?.opponentReactionState ?? None;
        public eCharacterState GetOpponenetBlockReactionState(eCharacterState attack) => robot.animInfoList[(int)attack]?.opponentBlockReactionState ?? None;
        public eCharacterState GetOpponenetCounterBlockReactionState(eCharacterState attack) => robot.animInfoList[(int)attack]?.oppoentCounterBlockReactionState ?? None;
        public eCharacterState GetState => robot.state;
        public bool IsReadyToAct { get => robot.bIsReadyToAct; set => robot.bIsReadyToAct = value; }
        public float qteAnimSpeed => robot.Fight.QuickTime.IsRunning ? robot.CurrentAnimSpeed : 0;
        public void OnQTEStarted(string key) => InGameController.InScene?.Arrows.ShowQTE(key);
        public void OnQTEStopped(string key) => robot.Fight.QuickTime.ExitQTE();
        public bool m_isPointEffectOn => robot.Node.Own<Lamps>().Seconds > 0;

        public void UnblockUpperblock() { }       // the player's robot lowers its guard itself
        public bool m_bInUpperBlockReactionWhileResumeGame => false;
        public SwipeInputBuffer GetSwipeInputBuffer() => robot.Fight.Input;
        public void ExecuteQTE(eCharacterState action) => robot.SetState(action);
        public void StopQTE() => robot.Fight.View.Miss();

        /// <summary>The third special, at once and for free.</summary>
        public void PerformRipOffOnQTESuccess()
        {
            robot.Fight.Resume();
            robot.Special.Begin(SP3);
            InGameController.InScene?.HideScreen(InGameScreenNames.HUDSCREEN);
        }

        public void MissedSpecialMove(eCharacterState special) => robot.FailSpecial(special, isGuarded: false);
        /// <summary>A state to be entered as soon as the rival reels.</summary>
        public eCharacterState BufferedState { set => Attached.Set(robot, (value, Clock.Game.Now)); }

        public void ProcessBufferState()
        {
            (eCharacterState next, double at) = Attached.Get<(eCharacterState, double)>(robot, name: "BufferedState");
            if (next != None && Clock.Game.Since(at) <= 0.5 && robot.bIsReadyToAct && robot.Rival.state.IsHitReaction())
                robot.SetState(next);
        }

        /// <summary>The usual reaction to an attack.</summary>
        public eCharacterState GetReactionState(eCharacterState attack) =>
            attack.IsBlow() ? attack - (LP1 - LP1Reaction) : attack.IsSpecial() ? attack.SpecialReaction() : None;

        public void BlockedSpecialMove(eCharacterState special) => robot.FailSpecial(special, isGuarded: true);

        /// <summary>The special came too late or met a guard; there is none against the third one.</summary>
        void FailSpecial(eCharacterState special, bool isGuarded)
        {
            if (isGuarded && special.IsSpecial())
                robot.Rival.SetState(special == SP3 ? SP3Reaction : UpperBlockReaction);
            robot.SetState(special == SP1 ? SP1Fail : special == SP2 ? SP2Fail : special == SP3 && isGuarded ? SP3 : None);
            if (robot.IsInSpecialMoveFail())
                robot.specialMeter.SpecialPowerPoints -= (int)(special == SP1 ? SpecialPowerMeter.SP_LEVEL.LEVEL_1 : SpecialPowerMeter.SP_LEVEL.LEVEL_2);
        }

        public bool CheckForSkipIntro()
        {
            robot.SetState(eCharacterState.Stance);
            return true;
        }

        /// <summary>Steps up to where a special wants its rival.</summary>
        public void SnapMe(eCharacterState special)
        {
            if (!special.IsSpecial())
                return;

            robot.Footwork.FaceRival();
            Vector3 way = robot.Node.Forward * (robot.Footwork.DistanceToRival - Special.Nearness * (robot.animInfoList[(int)special]?.hitDist ?? 0));
            if (!Space.Stops(robot.Node, way, robot.Footwork.UsualRadius, Footwork.RingLayer))
                robot.Node.World += way;
        }

        public bool InDistance(out Vector3 way) => robot.InDistanceForAutoAlign(out way, Apart);

        /// <summary>Keeps the player's robot off its rival.</summary>
        public void EnsureMPDistance(Vector3 position)
        {
            if (robot.IsPlayers && Vector3.Distance(position, robot.Rival.Node.World) < Apart)
                robot.Node.World = robot.Rival.Node.World - robot.Node.Forward * Apart;
        }
    }

    extension(AutoAlignManager it)
    {
        public float AlignTimer { set => it.m_alignTimer = value; }
        /// <summary>The robot itself decides when to come nearer: what a script writes is not kept.</summary>
        public bool ShouldAlignPlayer { get => it.m_playerAnimaton.Footwork.ExcessDistance > Footwork.LeastDash; set { } }
        public bool IsAligningPlayer => it.m_playerAnimaton.IsInDash();
        public float m_minDistanceFactor => it.m_playerAnimaton.Footwork.SafeDistance;
        public float MinimunSafeDistance => it.m_minDistanceFactor;

        public bool m_shouldAlighPlayer { get => it.ShouldAlignPlayer; set => it.ShouldAlignPlayer = value; }
        public bool m_isAligningPlayer => it.IsAligningPlayer;
        public bool m_canUpdate => true;
        public double m_alignCounter => 0;
        public float m_initialDelay => 0;
        public AnimationController m_playerAnimaton => Fights.Running!.Players.Fighter;
        public void ResetAlignTimer() { }

        public void ResetAutoAlignStatus()
        {
            if (it.m_playerAnimaton is { state: not UpperBlock } player)
                player.SetState(Stance);
            Fights.Running!.Input.ClearInputBuffer();
        }
    }

    extension(RobotConfig robot)
    {
        public Node? Neck => robot.Torso?.Search("Robot Neck");
        public Node? L_Arm => robot.Torso?.Search("Robot L Clavicle");
        public Node? R_Arm => robot.Torso?.Search("Robot R Clavicle");
        public Node? L_Leg => robot.Torso?.Search("Robot L Thigh");
        public Node? R_Leg => robot.Torso?.Search("Robot R Thigh");

        /// <summary>The clips of the robot's own moves.</summary>
        public Dictionary<eCharacterState, string> UniqueAnimNames => ClipsOf(robot, Stance, UpperBlockReaction);

        /// <summary>The clips in which it takes its rival's specials.</summary>
        public Dictionary<eCharacterState, string> UniqueReactionNames =>
            Fights.Running?.Robots.FirstOrDefault(known => known.robotConfiguration == robot) is { } fighter
                ? ClipsOf(fighter.Rival.robotConfiguration, SP1Reaction, SP3Reaction) : [];
        public void LoadUniqueReactionInfo(RobotConfig rival) => robot.AddReactionsTo(rival);
        public void LoadUniqueReactions() { }       // they are loaded together with their names
        public RobotCardInfo RobotInformation => robot.m_objRobotInfo;
        public bool m_bIsshieldEnable => robot.m_objMaterialList.Exists(material => material.Keywords.Contains(RobotPaint.Shield) || material.Keywords.Contains(RobotPaint.Synergy));
        public Light? Player_effect_light => robot.Torso?.Find<Light>("effect_light");
        public Light? Opponent_effect_light => robot.Player_effect_light;
        public Dictionary<string, string> LightAnimNames =>
            Enum.GetNames<Light_State>().ToDictionary(state => state, state => robot.m_objRobotInfo.m_strRobotName + state["Light".Length..].ToLowerInvariant());
        public List<Material> m_objWeaponMaterialList => [.. robot.m_objMaterialList.Where(material => material.Name.Contains("_weapon_mat", StringComparison.Ordinal))];
        /// <summary>How far the weapons have come into being, 0 to 1.</summary>
        public void UpdateWeaponDesolvedValue(float amount) =>
            robot.m_objWeaponMaterialList.ForEach(material => material.Values["_DissolveAmount"] = new Vector4(amount));
        public void GetMaterialPointersForArmorMode() { }        // they are found when asked for

        /// <summary>Lets the armour reflect an arena.</summary>
        public void AttachCubMapto3DRobot(string cubeMap, string blurredCubeMap)
        {
            foreach (Material material in robot.m_objMaterialList.Where(material => !material.Name.Contains("_glow_mat", StringComparison.Ordinal)))
                (material.Pictures["_Cube"], material.Pictures["_CubePlain"]) = (blurredCubeMap, cubeMap);
        }

        public void SetRobotLightProbes(Node? model, bool enable)
        {
            foreach (Material material in model?.All<Model>(off: true).SelectMany(part => part.Materials) ?? [])
                material.Switch("LIGHT_PROBES", enable);
        }

        /// <summary>How fast its clips play. The fight reads that from its frame data.</summary>
        public StructAnimationSpeed m_objRobotAnimationSpeedData => StructAnimationSpeed.Load(robot.m_objRobotInfo.m_eRobotName);

        /// <summary>An older set of moves that all robots shared.</summary>
        public void LoadActionAnimations()
        {
            Dictionary<string, float> speeds = robot.m_objRobotAnimationSpeedData.m_objRobotSpeedList;
            string folder = Globals.m_animationType switch { 1 => "unique", 2 => "unique1", _ => "action" };
            foreach (string name in GameTable.Open("config/animation/actions.txt").Rows().Select(row => row[0]))
            {
                Add($"robots/animation/{folder}/robot@{name}", name);
                Add($"robots/animation/reaction/robot@{name}reaction", name + "reaction");
            }

            void Add(string path, string name)
            {
                if (AssetBundles.LoadAnimClipFromAssetBunddle(path, name) is { } clip)
                    robot.Torso?.Get<ClipPlayer>()?.Add(clip, speeds.GetValueOrDefault(name, 1));
            }
        }
    }

    extension(RobotHealthSystem health)
    {
        public float m_fMaxHealth { get => health.MaxHealth; set => health.MaxHealth = value; }
        public APS APS_Actual => health.m_objAPS;
        public float StartHealth => health.m_fStartHealth;
        /// <summary>No buff defends a robot.</summary>
        public bool IS_DEFENSE_BUFF_BeingUsed => false;
        public float DEFENSE_Buff_reductionfactor => 0;
        public float DamageCoefficient => 0;
        public APS m_initialAPS => new(health.MaxHealth, health.InitialPower);
        public APS ASP_Initial => health.m_initialAPS;
        public bool IsZeroHealth() => health.WillDie();
        public bool isDead() => health.WillDie();
        public float m_fCurrentHealth { get => health.CurrentHealth; set => health.CurrentHealth = value; }
        public void ResetHealthToZero() => health.CurrentHealth = 0;
        public void AddHealthPoints(float points) => health.Heal(points);

        /// <summary>Damage had to drain before it counted; now only the bar drains.</summary>
        public float m_fDamageInflicted => 0;
        public float EffectiveHealth => health.CurrentHealth;
        public bool WillDieWith(float damage) => health.CurrentHealth - damage < 0.5f && !(Fights.Chosen!.Rules.ContainsKey(SpecialRule.PlayerIsSpared) && health.Robot.IsPlayers);
        public void ResetDamageInflected() => health.m_fDamageTakenInSpMove = 0;
        public void ReduceHealthFrameByFrame(float seconds) { }
        public float m_fHealthReductionRate { get => Attached.Get(health, 0f); set => Attached.Set(health, value); }
        public void ResetHealthFrameByFrame(float seconds) =>
            health.CurrentHealth = Math.Min(health.m_fStartHealth, health.CurrentHealth + seconds * health.m_fHealthReductionRate);
    }

    extension(SpecialPowerMeter meter)
    {
        public static int[] levelPoints => [0, 100, 100, 100];
        public int robotIndex => meter.Robot.robotIndex;
        public void InitParam(RobotData robot) => meter.SetMaxSpp(robot.m_objRobotInfo.m_objSpecialPower.MaxSPUnlockLevel);
        public void Reset() => meter.SpecialPowerPoints = 0;
        public SpecialPowerMeter.SP_LEVEL SpecialPowerLevel { get => meter.sp_level; set => meter.SpecialPowerPoints = (int)value; }
        public float GetMax_SPP => meter.max_spp;
        public int MaxLevel => (int)meter.max_spp;
        public bool play_electric_strings_Effect => meter.IsFilling;
        public bool play_thung_ways_Effect => meter.IsFilling;
        public float spp_incremnt_value { get => Attached.Get(meter, 0f); set => Attached.Set(meter, value); }
        public float SPP_Steal_Value { get => Attached.Get(meter, 0f); set => Attached.Set(meter, value); }
        public void Set_SPP_StealValue(float points) => meter.SPP_Steal_Value = points;
        public void IncrementSPP_OnThungWays() => meter.TakeStolen(meter.SPP_Steal_Value);
        public float qteAnimSpeed => meter.Robot.qteAnimSpeed;
        public float[] minMaxDamage
        {
            get
            {
                int special = meter.Robot.state == SP1 ? 0 : 1;
                return GameCalculation.Instance.GetSP_MinMaxDamage(meter.Robot.Power, (eSpecialPowerType)special, meter.Robot.Card.m_objSpecialPower.GetDamageLevel(special));
            }
        }
        public void ProcessSpecialPowerQTE(string key, float qteTime, float animSpeed) => meter.Robot.ProcessQTE(key, qteTime, animSpeed);
        public void OnQTEStarted(string key) => meter.Robot.OnQTEStarted(key);
        public void OnQTEStopped(string key) => meter.Robot.OnQTEStopped(key);
        public static ref Action<eQTEType>? OnSpecialQTEStarted => ref QuickTimeWatcher.Instance.SpecialStarted;
        public static ref Action<string>? OnSpecialQTEStopped => ref QuickTimeWatcher.Instance.SpecialStopped;
        public void IncrementSPP(float points) => meter.SpecialPowerPoints += points;
        public void DecreamentSPP(float points) => meter.SpecialPowerPoints -= points;
        public float specialPowerPoints { get => meter.SpecialPowerPoints; set => meter.SpecialPowerPoints = value; }
    }

    extension(NewAIController mind)
    {
        public eRobotBehavior RobotBehavior { get => mind.m_eRobotBehavior; set => mind.m_eRobotBehavior = value; }
        /// <summary>From 0, the hardest, to 4, the easiest: a rival that is far behind does its best.</summary>
        public int SmartLevel
        {
            get
            {
                return (int)MathF.Round((NewAISettings.MAX_SMART_LEVEL - 1) * (1 - mind.Need));
            }
        }
        public int smartLevel => mind.SmartLevel;
        public int hitPoints { get => Attached.Get(mind, 0); set => Attached.Set(mind, value); }
        public float holdTime { get => Attached.Get(mind, 0f); set => Attached.Set(mind, value); }
        public List<eCharacterState> m_CachedMoveList { get => Attached.Get<List<eCharacterState>>(mind, []); set => Attached.Set(mind, value); }
        public bool IsOpponentAttacking => mind.IsAttacked;
        public bool bOpponentAttacking => mind.IsAttacked;
        public float timeSinceLastUpdate => mind.myAnimController.animState?.Time ?? 0;
        public int GetDifficulty() => mind.settingsIndex;
        public bool RipOff() => mind.RipCondition();

        public bool RipCondition()
        {
            mind.myAnimController.PerformRipOffOnQTESuccess();
            return true;
        }
    }

    static string ClipOf(RobotConfig robot, eCharacterState state) => state.IsCommon() ? state.Word() : $"{robot.m_objRobotInfo.m_strRobotName}_{state.Word()}";

    static Dictionary<eCharacterState, string> ClipsOf(RobotConfig robot, eCharacterState first, eCharacterState last) =>
        Enumerable.Range((int)first, last - first + 1).ToDictionary(state => (eCharacterState)state, state => ClipOf(robot, (eCharacterState)state));
}

public sealed class NormalRobotConfig : RobotConfig
{
    public NormalRobotConfig(RobotCardInfo card, eGameAnimationCategoryMode mode, Node? parent = null) : base(card, parent)
    {
        if (mode == eGameAnimationCategoryMode.NORMAL_GAMEPLAY)
            LoadFightClips();
        else if (mode == eGameAnimationCategoryMode.DEALER)
            LoadShowcaseClip();
    }
}

/// <summary>What a robot model is loaded for.</summary>
public enum eGameAnimationCategoryMode { NONE, NORMAL_GAMEPLAY, TIER_VICTORY_SCENE, GARAGE, DEALER }

/// <summary>A place in a team. <see cref="TagTeamController"/> only needs its card.</summary>
public sealed record TagRobotInfo(int index, RobotType type, RobotCardInfo robotInfo)
{
    public static implicit operator RobotCardInfo(TagRobotInfo slot) => slot.robotInfo;
}

/// <summary>The older record of a robot in a team. The robot itself has all of this now.</summary>
public sealed record RobotData(AnimationController m_acRobot)
{
    public RobotType type => m_acRobot.Side;
    public int robotIndex => m_acRobot.robotIndex;
    public RobotCardInfo m_objRobotInfo => m_acRobot.Card;
    public string m_strRobotFBX => m_acRobot.Card.m_strRobotName;
    public RobotConfig m_objRobotConfig => m_acRobot.robotConfiguration;
    public Node m_goRobot => m_acRobot.Node;
    public Node m_goParent => m_acRobot.Node.Parent!;
    public Capsule m_objCapsuleCollider => m_acRobot.Node.Own<Capsule>();
    public ref float unit_spp => ref m_acRobot.specialMeter.unit_spp;
    public ref float unit_health => ref m_acRobot.m_objHealthSystem.unit_health;
    public ref float SPPRegenUnit => ref m_acRobot.specialMeter.unit_spp;
    public ref float HealthRegenUnit => ref m_acRobot.m_objHealthSystem.unit_health;
    public bool bIsDead => m_acRobot.Phase == RobotPhase.Out;
    public void ResetSPPRegenUnit() => m_acRobot.specialMeter.ResetSPPRegenUnit();
    public void ResetHealthRegenUnit() => m_acRobot.m_objHealthSystem.ResetHealthRegenUnit();

    [return: NotNullIfNotNull(nameof(robot))]
    public static implicit operator RobotData?(AnimationController? robot) => robot == null ? null : new(robot);
    public static implicit operator AnimationController(RobotData robot) => robot.m_acRobot;
}
