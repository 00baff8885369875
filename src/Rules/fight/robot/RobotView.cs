namespace Clankdown.Rules;

/// <summary>
/// Whoever shows the robots in the ring. They tell it what has happened and never ask it anything: without one, as here, they fight the same way.
/// </summary>
public class RobotView
{
    /// <summary>The running fight's.</summary>
    public static RobotView Now => App.State<Place>().View;

    /// <summary>Tells that both robots stand somewhere else at once: the camera does not travel.</summary>
    public virtual void Cut() { }

    // blows
    /// <summary>Told in the moment in which a blow lands, or should have.</summary>
    public virtual void Judge(AnimationController attacker, BlowOutcome outcome) { }

    // specials
    public virtual void BeginSpecial(AnimationController robot, eCharacterState special) { }
    public virtual void EndSpecial(AnimationController robot) { }

    /// <summary>The special waits for its quick-time event: its clip, its camera and its effects keep one pace.</summary>
    public virtual void Slow(AnimationController robot, float pace) { }

    /// <summary>Tells that the robot's clip goes on as fast as before.</summary>
    public virtual void Resume(AnimationController robot) { }

    /// <summary>A robot holds its guard against a special, or no longer.</summary>
    public virtual void Shield(AnimationController robot, bool isUp) { }

    // quick-time events
    public virtual void AskFor(string key, eQTEType type) { }
    public virtual void StopAsking() { }

    /// <summary>The player has tapped where a swipe is asked for.</summary>
    public virtual void AskAgain() { }

    public virtual void Miss() { }
    public virtual void Praise(eCharacterState blow) { }

    // health
    public virtual void Show(RobotHealthSystem health) { }

    /// <summary>What the last blows have cost is settled.</summary>
    public virtual void ShowAffected(RobotHealthSystem health) { }

    public virtual void ShowNumber(RobotHealthSystem health, Damage damage) { }

    // words, and the end
    /// <summary>A banner on the robot's side. A special has two texts; the fight's last call is in the middle, and large.</summary>
    public virtual void Announce(AnimationController robot, string text, string? special, bool isLast) { }

    public virtual void LastFall(AnimationController robot) { }

    public virtual void Celebrate(AnimationController winner) { }

    /// <summary>The winner has celebrated: the result can be shown.</summary>
    public virtual void End() { }

    internal void Take() => App.State<Place>().View = this;

    sealed class Place
    {
        public RobotView View = new();
    }
}
