namespace Clankdown.Rules;

/// <summary>
/// The display of a fight. The rules tell it what has happened and never ask it anything, so a fight without a display, as here, ends the same way.
/// </summary>
public class FightView : RobotView
{
    // a fight is built, in this order
    /// <param name="home">Where the player's robots come in.</param>
    public virtual void Begin(Node home) { }
    public virtual void Add(RobotData robot) { }
    public virtual void Prepare(RobotData robot) { }

    /// <summary>A robot has another rival now. Called before either of them enters.</summary>
    public virtual void Face(RobotData robot) { }

    /// <summary>Called with the two robots in the ring, at the fight's start and after each tag.</summary>
    public virtual void Enter(RobotData player, RobotData opponent) { }

    // the bench
    /// <summary>A robot has come in; the next one may follow after this many seconds.</summary>
    public virtual void Tag(RobotType side, int index, float lockSeconds) { }

    /// <summary>The player's team has tagged automatically, because of a special rule.</summary>
    public virtual void TagItself() { }

    /// <summary>The player may tag again.</summary>
    public virtual void Unlock() { }

    /// <summary>A robot on the bench has recovered a little.</summary>
    public virtual void Rest(RobotData robot) { }

    // buffs
    /// <summary>Shows the buff of the player's robot at this index, and whether it can be used.</summary>
    public virtual void OfferBuff(int index) { }

    public virtual void Use(Buff buff, AnimationController robot) { }

    /// <summary>Stolen special points fly across; the display calls back when they have arrived.</summary>
    public virtual void Carry(Action arrived) => arrived();

    // the end
    /// <summary>The time limit has run out, and the player has lost.</summary>
    public virtual void TimeUp() { }

    /// <summary>The last robot of a side lies still.</summary>
    public virtual void Decide(AnimationController winner) { }

    /// <summary>The fight is removed, whether it was over or not.</summary>
    public virtual void Clear() { }
}
