namespace Clankdown.Game;

/// <summary>The mind of a robot of the opponent's team.</summary>
public sealed partial class NewAIController : AnimationControllerObserver
{
    /// <summary>The rest of a string that it has begun.</summary>
    public List<eCharacterState> m_CachedMoveList = [];

    public override void StateSet(eCharacterState state, AnimationController robot) { }
    public override void Collided() { }
    public override void OnHitFrame(AnimationController robot) { }
    public override bool RipCondition() => false;
}
