using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>Questions about states: "This" asks about the given one, the others about the present one.</content>
public sealed partial class AnimationController
{
    public bool IsInAction() => state.IsBlow();
    public bool IsThisAction(eCharacterState s) => s.IsAction();
    public bool IsThisLP(eCharacterState s) => s.IsLight();
    public bool IsInLPAttack() => state.IsLight();
    public bool IsThisHP(eCharacterState s) => s.IsHeavy();
    public bool IsInHPAttack() => state.IsHeavy();
    public bool IsInReaction() => state.IsHitReaction();
    public bool IsThisReaction(eCharacterState s) => s.IsReaction();
    public bool IsThisActionReaction(eCharacterState s) => s.IsDeed();
    public bool IsThisSpecialMoveAction(eCharacterState s) => s.IsSpecial();
    public bool IsInSpecialMoveAction() => state.IsSpecial();
    public bool IsInSpecialMoveFail() => state.IsFailedSpecial();
    public bool IsThisSpecialMoveReaction(eCharacterState s) => s.IsSpecialReaction();
    public bool IsInSpecialMoveReaction() => state.IsSpecialReaction();
    public bool IsInSpecial() => state.IsSpecial() || state.IsFailedSpecial() || state.IsSpecialReaction();
    public bool IsInGetInGetOut() => state.IsTagging();
    public bool IsThisGetInGetOut(eCharacterState s) => s.IsTagging();
    public bool IsThisGetIn(eCharacterState s) => s == GetIn;
    public bool IsThisGetOut(eCharacterState s) => s.IsGetOut();
    public bool IsInGetUp() => state.IsGetUp();
    public bool IsThisDead(eCharacterState s) => s.IsCorpse();
    public bool isThisCommonMove(eCharacterState s) => s is >= GetUpBack and <= FallChestReaction;
    public bool IsInBlock() => state is UpperBlock or CounterBlock;
    public bool IsInUpperBlock() => IsInBlock();
    public bool ShouldTakeBlockDamage() => state.IsGuardedHit();
    public bool IsThisBlockReaction(eCharacterState s) => s == UpperBlockReaction;
    public bool IsInBlockReaction() => state == UpperBlockReaction;
    public bool IsInSpecialMoveBlockReaction() => IsInBlockReaction();
    public bool IsInDash() => state == DashForward;
    public bool IsInMovement() => IsInDash();
    public bool IsInBackward() => false;
    public bool IsInMovementSingleStep() => false;
}
