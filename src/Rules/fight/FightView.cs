namespace Clankdown.Game;

/// <summary>
/// Whoever shows a fight. The rules tell it what has happened and never ask it anything: without one, as here, a fight ends the same way.
/// </summary>
public class FightView
{
    /// <summary>The running fight's.</summary>
    public static FightView Now => App.State<Place>().View;

    // a fight is built, in this order
    public virtual void Begin(TagTeamController fight) { }
    public virtual void Add(RobotData robot) { }
    public virtual void Prepare(RobotData robot, AnimationController rival) { }

    /// <summary>Two robots are each other's rivals now: told once for each of them, before they enter.</summary>
    public virtual void Face(RobotData robot, RobotData rival) { }

    /// <summary>Tells which two robots are in the ring, at the fight's start and after each tag.</summary>
    public virtual void Enter(RobotData player, RobotData opponent) { }

    /// <summary>Tells that both robots stand somewhere else at once: the camera does not travel.</summary>
    public virtual void Cut() { }

    // the bench
    /// <summary>A robot has come in; the next may follow after this many seconds.</summary>
    public virtual void Tag(RobotType side, int index, float lockSeconds) { }

    /// <summary>The player's team has tagged by itself, because a rule of the fight wants it.</summary>
    public virtual void TagItself() { }

    /// <summary>The player may tag again.</summary>
    public virtual void Unlock() { }

    /// <summary>A robot on the bench has recovered a little.</summary>
    public virtual void Rest(RobotData robot) { }

    // buffs
    /// <summary>Tells that the buff of the player's robot in this place can be used.</summary>
    public virtual void OfferBuff(int index) { }

    public virtual void Use(Buff buff, AnimationController robot) { }

    /// <summary>Stolen special points fly over; whoever shows it says when they have arrived.</summary>
    public virtual void Carry(Action arrived) => arrived();

    // blows
    /// <summary>Told in the moment in which a blow lands, or should have.</summary>
    public virtual void Judge(AnimationController attacker, BlowOutcome outcome) { }

    // specials
    public virtual void BeginSpecial(AnimationController robot, eCharacterState special) { }
    public virtual void EndSpecial(AnimationController robot) { }
    public virtual void RipOff() { }

    /// <summary>The special waits for its quick-time event: its clip, its camera and its effects keep one pace.</summary>
    public virtual void Slow(AnimationController robot, float pace) { }

    /// <summary>Tells that the robot's clip goes on as fast as before.</summary>
    public virtual void Resume(AnimationController robot) { }

    /// <summary>A robot holds its guard against a special, or no longer.</summary>
    public virtual void Shield(AnimationController robot, bool isUp) { }

    // quick-time events
    public virtual void AskFor(string key, eQTEType type) { }
    public virtual void StopAsking() { }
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

    /// <summary>A limit of time has run out, and the player has lost.</summary>
    public virtual void TimeUp() { }

    /// <summary>The end has come: once the last fall has been seen, the winner celebrates.</summary>
    public virtual void Decide(bool isWon)
    {
        if (TagTeamController.Instance_TagteamController is { } fight)
            (isWon ? fight.GetCurrentPlayer() : fight.GetCurrentOpponent()).m_acRobot.CelebrateSoon();
    }

    public virtual void Celebrate(AnimationController winner) { }

    /// <summary>The winner has celebrated: the result can be shown.</summary>
    public virtual void End() { }

    /// <summary>The fight is gone, over or not.</summary>
    public virtual void Clear() { }

    internal void Take() => App.State<Place>().View = this;

    sealed class Place
    {
        public FightView View = new();
    }
}
