namespace Clankdown.Rules;

/// <summary>
/// The display of the robots in the ring. They tell it what has happened and never ask it anything, so they fight the same way without one, as here.
/// </summary>
public class RobotView
{
    /// <summary>That of the running fight.</summary>
    public static RobotView Now => App.State<Place>().View;

    /// <summary>Both robots have been moved at once: the camera jumps instead of travelling.</summary>
    public virtual void Cut() { }

    // blows
    /// <summary>Called at the moment in which a blow lands, or should have.</summary>
    public virtual void Judge(AnimationController attacker, BlowOutcome outcome) { }

    /// <summary>A rival rests after its attack, and can be hit now.</summary>
    public virtual void Open(AnimationController rival) { }

    // specials
    public virtual void BeginSpecial(AnimationController robot, eCharacterState special) { }
    public virtual void EndSpecial(AnimationController robot) { }

    /// <summary>The special waits for its quick-time event: clip, camera and effects slow down together.</summary>
    public virtual void Slow(AnimationController robot, float pace) { }

    /// <summary>The robot's clip returns to its normal speed.</summary>
    public virtual void Resume(AnimationController robot) { }

    /// <summary>A robot raises or lowers its guard against a special.</summary>
    public virtual void Shield(AnimationController robot, bool isUp) { }

    // quick-time events
    public virtual void AskFor(string key, eQTEType type) { }
    public virtual void StopAsking() { }

    /// <summary>The player has tapped where a swipe is expected.</summary>
    public virtual void AskAgain() { }

    public virtual void Miss() { }
    public virtual void Praise(eCharacterState blow) { }

    // health
    public virtual void Show(RobotHealthSystem health) { }

    /// <summary>The damage of the last blows has been applied.</summary>
    public virtual void ShowAffected(RobotHealthSystem health) { }

    public virtual void ShowNumber(RobotHealthSystem health, Damage damage) { }

    // words, and the end
    /// <summary>Shows a banner on the robot's side. A special has two texts; the fight's last call is centred and large.</summary>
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
