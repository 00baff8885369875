namespace Clankdown.Rules;

/// <summary>
/// The display of a fight. The rules tell it what has happened and never ask it anything, so a fight without a display, as here, ends the same way.
/// </summary>
public class FightView
{
    /// <summary>A fight is being built: all robots will be added to it.</summary>
    public virtual void Begin(TagTeamController fight) { }
    public virtual void Add(AnimationController robot) { }

    /// <summary>Called with the two robots in the ring, at the fight's start and after each tag.</summary>
    public virtual void Enter(AnimationController player, AnimationController opponent) { }

    /// <summary>Something has happened in the ring, which everybody hears.</summary>
    public virtual void Hear(RingEvent news) { }

    /// <summary>A robot has gone from its previous state to another one.</summary>
    public virtual void Follow(AnimationController robot) { }

    /// <summary>A rival rests after its attack, and can be hit now.</summary>
    public virtual void Open(AnimationController rival) { }

    /// <summary>The player's robot uses its buff.</summary>
    public virtual void Use(Buff buff, AnimationController robot) { }

    /// <summary>The health of a robot changes. Of a blow, this is called before it takes any.</summary>
    public virtual void ShowNumber(RobotHealthSystem health, Damage damage) { }

    /// <summary>Both robots have been moved at once: the camera jumps instead of travelling.</summary>
    public virtual void Cut() { }

    /// <summary>The winner has cheered.</summary>
    public virtual void ShowResult() { }

    /// <summary>The fight is removed, whether it was over or not.</summary>
    public virtual void Clear() { }


    // quick-time events

    /// <summary>A robot's clip waits for the player's inputs, in slow motion.</summary>
    public virtual void AskFor(AnimationController robot, string key) { }

    /// <summary>The event is over, and the clip has its normal speed again.</summary>
    public virtual void StopAsking(AnimationController robot) { }

    /// <summary>The player has tapped where a swipe is expected.</summary>
    public virtual void AskAgain() { }

    /// <summary>The player has swiped in the wrong direction, or too late.</summary>
    public virtual void Miss() { }
}
