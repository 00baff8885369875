namespace Clankdown.Rules;

/// <summary>
/// The display of a fight. The rules tell it what has happened and never ask it anything, so a fight without a display, as here, ends the same way.
/// </summary>
public class FightView
{
    /// <summary>Something has happened in the ring, which everybody hears.</summary>
    public virtual void Hear(RingEvent news) { }

    /// <summary>A robot has gone from its previous state to another one.</summary>
    public virtual void Follow(AnimationController robot) { }

    /// <summary>The health of a robot changes. Of a blow, this is called before it takes any.</summary>
    public virtual void ShowNumber(AnimationController robot, Damage damage) { }

    /// <summary>After a tag at the edge, both robots have been moved away from it: the camera jumps instead of travelling.</summary>
    public virtual void Cut() { }

    /// <summary>In a quick-time event, the player has tapped where a swipe is expected.</summary>
    public virtual void AskAgain() { }

    /// <summary>The player has swiped in the wrong direction, or too late.</summary>
    public virtual void Miss() { }

    /// <summary>The winner has cheered.</summary>
    public virtual void ShowResult() { }
}
