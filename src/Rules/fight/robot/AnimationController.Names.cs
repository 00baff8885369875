using System.Numerics;

namespace Clankdown.Game;

/// <content>The names by which the rest of the game asks a robot, each with the place that knows the answer.</content>
public sealed partial class AnimationController
{
    public eCharacterState State => state;

    // the player's input
    public void SetSwipeReferences() => SwipeInputBuffer.Instance.Init(this);

    /// <summary>Tells the input buffer which robot fights, after a tag.</summary>
    public void ChangeInputActiveIndex(int slot) => GetSwipeInputBuffer().ActiveIndex = slot;

    public SwipeInputBuffer GetSwipeInputBuffer()
    {
        SetSwipeReferences();
        return SwipeInputBuffer.Instance;
    }

    // specials
    public ref bool bInSpecialBlock => ref SpecialScene.IsGuarded;
    public ref float specialBlockMulFac => ref SpecialScene.Share;
    public ref bool bUnBlockableSpecial => ref SpecialScene.IsUnguardable;
    public void SetSpecialBlock(float factor) => (bInSpecialBlock, specialBlockMulFac) = (true, Math.Max(0, factor));
    public void ResetSpecialBlock() => (bInSpecialBlock, specialBlockMulFac) = (false, 1);
    public void PerformSpecialMove(eCharacterState special) => SpecialScene.Try(special);
    public void PerformRipOffOnQTESuccess() => SpecialScene.RipOff();
    public void MissedSpecialMove(eCharacterState special) => SpecialScene.Fail(special, isGuarded: false);

    // quick-time events inside a combo
    public void ProcessQTE(string key, float lifeTime, float speed) => ComboEvent.Begin(key, lifeTime, speed);
    public void StopQTE() => ComboEvent.Miss();
    public void AskAgain() => RobotView.Now.AskAgain();
    public void ExecuteQTE(eCharacterState action) => ComboEvent.Strike(action);

    // movement
    public ref Vector3 myPos => ref Marks.Home;
    public ref Quaternion myRot => ref Marks.HomeTurn;
    public void InitRobotVerticalPosition(eRobotCardName robot) => Footwork.Stand(robot);
    public void RePositionForRingCollision() => Marks.StepUp();

    public bool InDistanceForAutoAlign(out Vector3 way, float distance) => (way = Marks.WayFromRival()).Length() < distance;
}
