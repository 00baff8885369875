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

    /// <summary>Both robots have been moved at once: the camera jumps instead of travelling.</summary>
    public virtual void Cut() { }

    /// <summary>A robot has gone from its previous state to another one.</summary>
    public virtual void Follow(AnimationController robot) { }

    // blows
    /// <summary>Called at the moment in which a blow lands, or should have.</summary>
    public virtual void Judge(AnimationController attacker, BlowOutcome outcome) { }

    /// <summary>A rival rests after its attack, and can be hit now.</summary>
    public virtual void Open(AnimationController rival) { }

    // specials
    public virtual void BeginSpecial(AnimationController robot, eCharacterState special) { }
    public virtual void EndSpecial(AnimationController robot) { }

    /// <summary>A robot raises or lowers its guard against a special.</summary>
    public virtual void Shield(AnimationController robot, bool isUp) { }

    // quick-time events
    /// <summary>A robot's clip waits for the player's inputs, in slow motion.</summary>
    public virtual void AskFor(AnimationController robot, string key) { }

    /// <summary>The event is over, and the clip has its normal speed again.</summary>
    public virtual void StopAsking(AnimationController robot) { }

    /// <summary>The player has tapped where a swipe is expected.</summary>
    public virtual void AskAgain() { }

    public virtual void Miss() { }
    public virtual void Praise(eCharacterState blow) { }

    // health
    /// <summary>The health of a robot changes. Of a blow, this is called before it takes any.</summary>
    public virtual void ShowNumber(RobotHealthSystem health, Damage damage) { }

    // words
    /// <summary>Shows a banner on the robot's side. A special has two texts; the fight's last call is centred and large.</summary>
    public virtual void Announce(AnimationController robot, string text, string? special, bool isLast) { }

    // buffs
    public virtual void Use(Buff buff, AnimationController robot) { }

    // the end
    /// <summary>The time limit has run out, and the player has lost.</summary>
    public virtual void TimeUp() { }

    public virtual void LastFall(AnimationController robot) { }

    /// <summary>The last robot of a side lies still.</summary>
    public virtual void Decide() { }

    public virtual void Celebrate(AnimationController winner) { }

    /// <summary>The winner has cheered.</summary>
    public virtual void ShowResult() { }

    /// <summary>The fight is removed, whether it was over or not.</summary>
    public virtual void Clear() { }
}
