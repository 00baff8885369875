using System.Numerics;
using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>The names by which the rest of the game asks a robot, each with the place that knows the answer.</content>
public sealed partial class AnimationController
{
    public AnimationController? OppAnimController => opponentAnimController;
    public Node? Opponent => opponent;
    public eCharacterState State => state;
    public eCharacterState GetState => state;
    public eCharacterState PrevState => prevState;
    public eCharacterState PrevActionReactionState => prevActionReactionState;
    public ClipRun? AnimState => animState;
    public bool IsReadyToAct { get => bIsReadyToAct; set => bIsReadyToAct = value; }
    public SpecialPowerMeter? SpecialMeter => specialMeter;
    public RobotConfig? RobotConfiguration => robotConfiguration;
    public RobotHealthSystem? HealthSystemReference { get => m_objHealthSystem; set => m_objHealthSystem = value; }
    public Node? MyPivot => myPivot;
    public ePlayerType PlayerType => m_ePlayerType;

    // the player's input
    void SetSwipeReferences() => SwipeInputBuffer.Instance.Init(this);
    public void InitSwipeSystem() => SetSwipeReferences();

    /// <summary>Tells the input buffer which robot fights, after a tag.</summary>
    public void ChangeInputActiveIndex(int slot) => GetSwipeInputBuffer().ActiveIndex = slot;

    public SwipeInputBuffer GetSwipeInputBuffer()
    {
        SetSwipeReferences();
        return SwipeInputBuffer.Instance;
    }

    // blows and knock-outs
    public ref float dist_between => ref BlowGiven.Distance;
    public ref float angle_between => ref BlowGiven.Angle;
    public ref bool WinScreenCalled => ref KnockOut.IsAnnounced;
    public void CheckForHitFrame() => BlowGiven.Step();
    public bool IsOpponentInRange(eCharacterState attack) => BlowGiven.Reaches(attack);
    public bool IsOpponentSufficientlyAligned() => BlowGiven.IsAimed();
    public void UpdateDamageOccured(float forced) => Blows.Settle(forced);
    public eCharacterState GetOpponenetReactionState(eCharacterState attack) => AnswerTo(attack, Stance);
    public eCharacterState GetOpponenetBlockReactionState(eCharacterState attack) => AnswerTo(attack, UpperBlock);
    public eCharacterState GetOpponenetCounterBlockReactionState(eCharacterState attack) => AnswerTo(attack, CounterBlock);
    public bool CheckIfHealthIsZeroInSetState(ref eCharacterState next) => KnockOut.Allows(ref next);

    // specials
    public ref bool bInSpecialBlock => ref SpecialScene.IsGuarded;
    public ref float specialBlockMulFac => ref SpecialScene.Share;
    public ref bool bUnBlockableSpecial => ref SpecialScene.IsUnguardable;
    public bool IsInSpecialBlock => bInSpecialBlock;
    public float SpecialBlockMulFac => specialBlockMulFac;
    public bool IsSpecialUnblockable { get => bUnBlockableSpecial; set => bUnBlockableSpecial = value; }
    public void SetSpecialBlock(float factor) => (bInSpecialBlock, specialBlockMulFac) = (true, Math.Max(0, factor));
    public void ResetSpecialBlock() => (bInSpecialBlock, specialBlockMulFac) = (false, 1);
    public void PerformSpecialMove(eCharacterState special) => SpecialScene.Try(special);
    public void SuccessfulSpecialMove(eCharacterState special) => SpecialScene.Begin(special);
    public void PerformRipOffOnQTESuccess() => SpecialScene.RipOff();
    public void MissedSpecialMove(eCharacterState special) => SpecialScene.Fail(special, isGuarded: false);
    public void BlockedSpecialMove(eCharacterState special) => SpecialScene.Fail(special, isGuarded: true);

    // quick-time events inside a combo
    public ref float qteAnimSpeed => ref ComboEvent.Speed;
    public ref bool bCallbackAdded => ref ComboEvent.IsFollowed;
    public void CheckForQTE(string key) => ComboEvent.Begin(key);
    public void ProcessQTE(string key, float lifeTime, float speed) => ComboEvent.Begin(key, lifeTime, speed);
    public void OnQTEStarted(string key) => ComboEvent.Show(key);
    public void OnQTEStopped(string key) => ComboEvent.Hide(key);
    public void StopQTE() => ComboEvent.Miss();
    public void AskAgain() => RobotView.Now.AskAgain();
    public void ExecuteQTE(eCharacterState action) => ComboEvent.Strike(action);
    public void AddCallBacks() => ComboEvent.Follow();
    public void RemoveCallBacks() => ComboEvent.Leave();

    // movement
    public const float capsuleHeight = 2.4f;        // the ring is flat: only the ground plan counts
    public ref float capsuleRadius => ref Footwork.Radius;
    public ref float defaultCapsuleRadius => ref Footwork.UsualRadius;
    public ref Vector3 dashBackValue => ref Footwork.Push;
    public ref float dashBackRate => ref Footwork.SlideSpeed;
    public float dashBackTime => Footwork.SlideSeconds;
    public ref float m_fRobotHeightOffset => ref Footwork.Height;
    public ref float m_fRobotFallOffset => ref Footwork.Fall;
    public ref Vector3 myPos => ref Marks.Home;
    public ref Quaternion myRot => ref Marks.HomeTurn;
    public void MovementUsingRootMotion() => Footwork.Step(rootMotionComputer!);
    public Vector3 RestrictBound(Vector3 way, eCharacterState during) => Footwork.AboveFloor(way, during);
    public void InitRobotVerticalPosition(eRobotCardName robot) => Footwork.Stand(robot);
    public void SetDefaultCapsuleRadius() => Footwork.MakeSolid(true);
    public void ReduceCapsuleRadius() => Footwork.MakeSolid(false);
    public void RePositionForRingCollision() => Marks.StepUp();
    public bool WillCollideRing() => Marks.IsRingBehind;

    public bool InDistanceForAutoAlign(out Vector3 way, float distance) => (way = Marks.WayFromRival()).Length() < distance;
}
