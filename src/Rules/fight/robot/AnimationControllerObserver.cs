namespace Clankdown.Rules;

/// <summary>Observes what the robots in the ring do. The opponent's mind is one; scripts can bring their own.</summary>
public abstract class AnimationControllerObserver : Component
{
    public abstract void StateSet(eCharacterState state, AnimationController robot);

    /// <summary>A robot was stopped on its way.</summary>
    public virtual void Collided() { }

    /// <summary>An attack is at the moment in which it lands or misses.</summary>
    public abstract void OnHitFrame(AnimationController robot);
}
