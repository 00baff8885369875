using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>Questions about the present state.</content>
public sealed partial class AnimationController
{
    public bool IsInAction() => state.IsBlow();
    public bool IsInLPAttack() => state.IsLight();
    public bool IsInHPAttack() => state.IsHeavy();
    public bool IsInReaction() => state.IsHitReaction();
    public bool IsInSpecialMoveAction() => state.IsSpecial();
    public bool IsInSpecialMoveReaction() => state.IsSpecialReaction();
    public bool IsInSpecial() => state.IsSpecial() || state.IsFailedSpecial() || state.IsSpecialReaction();
    public bool IsInGetUp() => state.IsGetUp();
    public bool IsInBlock() => state is UpperBlock or CounterBlock;
    public bool ShouldTakeBlockDamage() => state.IsGuardedHit();
    public bool IsInBlockReaction() => state == UpperBlockReaction;
}
