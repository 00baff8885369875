using System.ComponentModel;
using System.Numerics;
using static System.ComponentModel.EditorBrowsableState;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility;

/// <summary>Older names for a robot in the ring.</summary>
[EditorBrowsable(Never)]
public static class RobotNames
{
    extension(AnimationController robot)
    {
        [EditorBrowsable(Never)] public eCharacterState State => robot.state;
        [EditorBrowsable(Never)] public bool IsInAction() => robot.state.IsBlow();
        [EditorBrowsable(Never)] public bool IsInLPAttack() => robot.state.IsLight();
        [EditorBrowsable(Never)] public bool IsInHPAttack() => robot.state.IsHeavy();
        [EditorBrowsable(Never)] public bool IsInReaction() => robot.state.IsHitReaction();
        [EditorBrowsable(Never)] public bool IsInSpecialMoveAction() => robot.state.IsSpecial();
        [EditorBrowsable(Never)] public bool IsInSpecialMoveReaction() => robot.state.IsSpecialReaction();
        [EditorBrowsable(Never)] public bool IsInSpecial() => robot.state.IsOfSpecial();
        [EditorBrowsable(Never)] public bool IsInGetUp() => robot.state.IsGetUp();
        [EditorBrowsable(Never)] public bool IsInBlock() => robot.state.IsGuard();
        [EditorBrowsable(Never)] public bool ShouldTakeBlockDamage() => robot.state.IsGuardedHit();
        [EditorBrowsable(Never)] public bool IsInBlockReaction() => robot.state == UpperBlockReaction;
        [EditorBrowsable(Never)] public void SetSwipeReferences() => SwipeInputBuffer.Instance.Init(robot);

        [EditorBrowsable(Never)] public ref bool bInSpecialBlock => ref robot.SpecialScene.IsGuarded;
        [EditorBrowsable(Never)] public ref float specialBlockMulFac => ref robot.SpecialScene.Share;
        [EditorBrowsable(Never)] public ref bool bUnBlockableSpecial => ref robot.SpecialScene.IsUnguardable;
        [EditorBrowsable(Never)] public void SetSpecialBlock(float factor) => robot.SpecialScene.Guard(factor);
        [EditorBrowsable(Never)] public void ResetSpecialBlock() => robot.SpecialScene.DropGuard();
        [EditorBrowsable(Never)] public void ProcessQTE(string key, float lifeTime, float speed) => robot.ComboEvent.Begin(key, lifeTime, speed);
        [EditorBrowsable(Never)] public ref Vector3 myPos => ref robot.Marks.Home;
        [EditorBrowsable(Never)] public ref Quaternion myRot => ref robot.Marks.HomeTurn;
        [EditorBrowsable(Never)] public void InitRobotVerticalPosition(eRobotCardName name) => robot.Footwork.Stand(name);
        [EditorBrowsable(Never)] public void RePositionForRingCollision() => robot.Marks.StepUp();
        [EditorBrowsable(Never)] public bool InDistanceForAutoAlign(out Vector3 way, float distance) => (way = robot.Marks.WayFromRival()).Length() < distance;
        [EditorBrowsable(Never)] public RobotHitReachType m_hitReachType { get => robot.HitReachType; set => robot.HitReachType = value; }
        [EditorBrowsable(Never)] public NewAIController? AIHandler => robot.m_objAIComponent;
        [EditorBrowsable(Never)] public Node? Opponent => robot.opponent;

        /// <summary>The ring is flat: only the ground plan counts.</summary>
        [EditorBrowsable(Never)] public static float capsuleHeight => 2.4f;

        [EditorBrowsable(Never)] public SpecialCamera? m_objSpecialCamera => robot.MySpecialCamera;
        [EditorBrowsable(Never)] public Camera? m_camSpCam => robot.MySPCam;
        [EditorBrowsable(Never)] public Light_State LState => robot.Node.Own<Lamps>().State;
        [EditorBrowsable(Never)] public float m_fPointEffectTime => robot.Node.Own<Lamps>().Seconds;

        [EditorBrowsable(Never)] public void InitSwipeSystem() => robot.SetSwipeReferences();

        [EditorBrowsable(Never)] public eCharacterState GetNextState => robot.Row.nextState;
        [EditorBrowsable(Never)] public void UpdateAnimationSpeed(StructAnimationSpeed? speeds) { }

        [EditorBrowsable(Never)] public bool IsThisAction(eCharacterState s) => s.IsAction();
        [EditorBrowsable(Never)] public bool IsThisLP(eCharacterState s) => s.IsLight();
        [EditorBrowsable(Never)] public bool IsThisHP(eCharacterState s) => s.IsHeavy();
        [EditorBrowsable(Never)] public bool IsThisReaction(eCharacterState s) => s.IsReaction();
        [EditorBrowsable(Never)] public bool IsThisActionReaction(eCharacterState s) => s.IsDeed();
        [EditorBrowsable(Never)] public bool IsThisSpecialMoveAction(eCharacterState s) => s.IsSpecial();
        [EditorBrowsable(Never)] public bool IsInSpecialMoveFail() => robot.state.IsFailedSpecial();
        [EditorBrowsable(Never)] public bool IsThisSpecialMoveReaction(eCharacterState s) => s.IsSpecialReaction();
        [EditorBrowsable(Never)] public bool IsInGetInGetOut() => robot.state.IsTagging();
        [EditorBrowsable(Never)] public bool IsThisGetInGetOut(eCharacterState s) => s.IsTagging();
        [EditorBrowsable(Never)] public bool IsThisGetIn(eCharacterState s) => s == GetIn;
        [EditorBrowsable(Never)] public bool IsThisGetOut(eCharacterState s) => s.IsGetOut();
        [EditorBrowsable(Never)] public bool IsThisDead(eCharacterState s) => s.IsCorpse();
        [EditorBrowsable(Never)] public bool isThisCommonMove(eCharacterState s) => s is >= GetUpBack and <= FallChestReaction;
        [EditorBrowsable(Never)] public bool IsInUpperBlock() => robot.state.IsGuard();
        [EditorBrowsable(Never)] public bool IsThisBlockReaction(eCharacterState s) => s == UpperBlockReaction;
        [EditorBrowsable(Never)] public bool IsInSpecialMoveBlockReaction() => robot.IsInBlockReaction();
        [EditorBrowsable(Never)] public bool IsInMovement() => robot.IsInDash();
        [EditorBrowsable(Never)] public bool IsInBackward() => false;
        [EditorBrowsable(Never)] public bool IsInMovementSingleStep() => false;
        [EditorBrowsable(Never)] public AnimationController? OppAnimController => robot.opponentAnimController;
        [EditorBrowsable(Never)] public eCharacterState PrevState => robot.prevState;
        [EditorBrowsable(Never)] public eCharacterState PrevActionReactionState => robot.prevActionReactionState;
        [EditorBrowsable(Never)] public ClipRun? AnimState => robot.animState;
        [EditorBrowsable(Never)] public SpecialPowerMeter? SpecialMeter => robot.specialMeter;
        [EditorBrowsable(Never)] public RobotConfig? RobotConfiguration => robot.robotConfiguration;
        [EditorBrowsable(Never)] public RobotHealthSystem HealthSystemReference { get => robot.m_objHealthSystem; set => robot.m_objHealthSystem = value; }
        [EditorBrowsable(Never)] public Node? MyPivot => robot.myPivot;
        [EditorBrowsable(Never)] public ePlayerType PlayerType => robot.m_ePlayerType;
        [EditorBrowsable(Never)] public ref float dist_between => ref robot.BlowGiven.Distance;
        [EditorBrowsable(Never)] public ref float angle_between => ref robot.BlowGiven.Angle;
        [EditorBrowsable(Never)] public ref bool WinScreenCalled => ref robot.KnockOut.IsAnnounced;
        [EditorBrowsable(Never)] public void CheckForHitFrame() => robot.BlowGiven.Step();
        [EditorBrowsable(Never)] public bool IsOpponentInRange(eCharacterState attack) => robot.BlowGiven.Reaches(attack);
        [EditorBrowsable(Never)] public bool IsOpponentSufficientlyAligned() => robot.BlowGiven.IsAimed();
        [EditorBrowsable(Never)] public void UpdateDamageOccured(float forced) => robot.BlowsTaken.Settle(forced);
        [EditorBrowsable(Never)] public bool CheckIfHealthIsZeroInSetState(ref eCharacterState next) => robot.KnockOut.Allows(ref next);
        [EditorBrowsable(Never)] public bool IsInSpecialBlock => robot.bInSpecialBlock;
        [EditorBrowsable(Never)] public float SpecialBlockMulFac => robot.specialBlockMulFac;
        [EditorBrowsable(Never)] public bool IsSpecialUnblockable { get => robot.bUnBlockableSpecial; set => robot.bUnBlockableSpecial = value; }
        [EditorBrowsable(Never)] public void SuccessfulSpecialMove(eCharacterState special) => robot.SpecialScene.Begin(special);

        [EditorBrowsable(Never)] public void ModifyAnimOverTime(int frameAdvantage) => robot.Row.animOverFrameTime = robot.ReadyTime(robot.state, frameAdvantage);
        [EditorBrowsable(Never)] public ref bool bCallbackAdded => ref robot.ComboEvent.IsFollowed;
        [EditorBrowsable(Never)] public void CheckForQTE(string key) => robot.ComboEvent.Begin(key);
        [EditorBrowsable(Never)] public void AddCallBacks() => robot.ComboEvent.Follow();
        [EditorBrowsable(Never)] public void RemoveCallBacks() => robot.ComboEvent.Leave();
        [EditorBrowsable(Never)] public ref float capsuleRadius => ref robot.Footwork.Radius;
        [EditorBrowsable(Never)] public ref float defaultCapsuleRadius => ref robot.Footwork.UsualRadius;
        [EditorBrowsable(Never)] public ref Vector3 dashBackValue => ref robot.Footwork.Push;
        [EditorBrowsable(Never)] public ref float dashBackRate => ref robot.Footwork.SlideSpeed;
        [EditorBrowsable(Never)] public float dashBackTime => Footwork.SlideSeconds;
        [EditorBrowsable(Never)] public ref float m_fRobotHeightOffset => ref robot.Footwork.Height;
        [EditorBrowsable(Never)] public ref float m_fRobotFallOffset => ref robot.Footwork.Fall;
        [EditorBrowsable(Never)] public void MovementUsingRootMotion() => robot.Footwork.Step(robot.rootMotionComputer);
        [EditorBrowsable(Never)] public Vector3 RestrictBound(Vector3 way, eCharacterState during) => robot.Footwork.AboveFloor(way, during);
        [EditorBrowsable(Never)] public void SetDefaultCapsuleRadius() => robot.Footwork.MakeSolid(true);
        [EditorBrowsable(Never)] public void ReduceCapsuleRadius() => robot.Footwork.MakeSolid(false);
        [EditorBrowsable(Never)] public bool WillCollideRing() => robot.Marks.IsRingBehind;
        [EditorBrowsable(Never)] public bool HasDoneIntro() => true;

        /// <summary>Whether a touch or Escape ends the victory; it can after a second.</summary>
        [EditorBrowsable(Never)]
        public bool CheckForWinSkip() =>
            robot.animState?.Time >= 1 && (App.Current.Input.Released(Key.Escape) || App.Current.Input.Touches is [{ Phase: TouchPhase.Began }, ..]);

        [EditorBrowsable(Never)] public float GetDistanceBetweenToRobots() => robot.Marks.WayFromRival().Length();

        eCharacterState AnswerTo(eCharacterState attack, eCharacterState during) =>
            robot.animInfoList[(int)attack] is { } blow ? robot.opponentAnimController.BlowsTaken.PrepareReaction(blow, during) : None;

        [EditorBrowsable(Never)] public bool IsInDash() => robot.state == DashForward;
        [EditorBrowsable(Never)] public eCharacterState GetOpponenetReactionState(eCharacterState attack) => robot.AnswerTo(attack, Stance);
        [EditorBrowsable(Never)] public eCharacterState GetOpponenetBlockReactionState(eCharacterState attack) => robot.AnswerTo(attack, UpperBlock);
        [EditorBrowsable(Never)] public eCharacterState GetOpponenetCounterBlockReactionState(eCharacterState attack) => robot.AnswerTo(attack, CounterBlock);

        [EditorBrowsable(Never)] public eCharacterState GetState => robot.state;
        [EditorBrowsable(Never)] public bool IsReadyToAct { get => robot.bIsReadyToAct; set => robot.bIsReadyToAct = value; }
        [EditorBrowsable(Never)] public ref float qteAnimSpeed => ref robot.ComboEvent.Speed;
        [EditorBrowsable(Never)] public void OnQTEStarted(string key) => robot.ComboEvent.Show(key);
        [EditorBrowsable(Never)] public void OnQTEStopped(string key) => robot.ComboEvent.Hide(key);
    }

    extension(AnimationEventDetail it)
    {
        [EditorBrowsable(Never)] public string EventName => it.eventName;
        [EditorBrowsable(Never)] public float EventTime => it.eventTime;
        [EditorBrowsable(Never)] public string StringParam => it.param;
    }

    extension(AutoAlignManager it)
    {
        [EditorBrowsable(Never)] public float AlignTimer { set => it.m_alignTimer = value; }
        [EditorBrowsable(Never)] public bool ShouldAlignPlayer { get => it.m_shouldAlighPlayer; set => it.m_shouldAlighPlayer = value; }
        [EditorBrowsable(Never)] public bool IsAligningPlayer => it.m_isAligningPlayer;
        [EditorBrowsable(Never)] public float MinimunSafeDistance => it.m_minDistanceFactor;
    }

    extension(RobotConfig robot)
    {
        [EditorBrowsable(Never)] public RobotCardInfo RobotInformation => robot.m_objRobotInfo;

        [EditorBrowsable(Never)] public List<Material> m_objWeaponMaterialList => RobotPaint.Materials(robot, "_weapon_mat");

        /// <summary>How far the weapons have come into being, 0 to 1.</summary>
        [EditorBrowsable(Never)]
        public void UpdateWeaponDesolvedValue(float amount) =>
            robot.m_objWeaponMaterialList.ForEach(material => material.Values["_DissolveAmount"] = new Vector4(amount));
    }

    extension(RobotHealthSystem health)
    {
        [EditorBrowsable(Never)] public float m_fMaxHealth { get => health.MaxHealth; set => health.MaxHealth = value; }
        [EditorBrowsable(Never)] public APS APS_Actual => health.m_objAPS;
        [EditorBrowsable(Never)] public float StartHealth => health.m_fStartHealth;

        /// <summary>No buff defends a robot.</summary>
        [EditorBrowsable(Never)] public bool IS_DEFENSE_BUFF_BeingUsed => false;
        [EditorBrowsable(Never)] public float DEFENSE_Buff_reductionfactor => 0;
        [EditorBrowsable(Never)] public float DamageCoefficient => 0;

        [EditorBrowsable(Never)] public APS ASP_Initial => health.m_initialAPS;
        [EditorBrowsable(Never)] public bool isDead() => health.m_fDamageInflicted == 0 && health.m_fCurrentHealth == 0 && health.m_fDamageTakenInSpMove == 0;

        /// <summary>Cancels damage that has not drained yet, or the next to come.</summary>
        [EditorBrowsable(Never)] public void AddHealthPoints(float points) => health.m_fDamageInflicted -= points;

        [EditorBrowsable(Never)] public void ResetHealthFrameByFrame(float seconds) => health.m_fCurrentHealth = Math.Min(health.m_fStartHealth, health.m_fCurrentHealth + seconds * health.m_fHealthReductionRate);
    }

    extension(SpecialPowerMeter meter)
    {
        [EditorBrowsable(Never)] public void Reset() => meter.SpecialPowerPoints = 0;
        [EditorBrowsable(Never)] public SpecialPowerMeter.SP_LEVEL SpecialPowerLevel { get => meter.sp_level; set => meter.sp_level = value; }
        [EditorBrowsable(Never)] public float GetMax_SPP => meter.max_spp;
        [EditorBrowsable(Never)] public ref bool play_electric_strings_Effect => ref meter.IsFillingUp;
        [EditorBrowsable(Never)] public ref bool play_thung_ways_Effect => ref meter.IsTakingStolen;
        [EditorBrowsable(Never)] public void IncrementSPP(float points) => meter.SpecialPowerPoints += points;
    }

    extension(StructAnimationSpeed it)
    {
        [EditorBrowsable(Never)] public void clearAnimationSpeedList() => it.m_objRobotSpeedList.Clear();
        [EditorBrowsable(Never)] public void printData() { }
    }
}
