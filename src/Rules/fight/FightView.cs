namespace Clankdown.Game;

/// <summary>
/// Whoever shows a fight. The rules tell it what has happened and never ask it anything: without one, as here, a fight ends the same way.
/// </summary>
public class FightView
{
    /// <summary>The running fight's.</summary>
    public static FightView Now => App.State<Place>().View;

    // building a fight, in this order
    public virtual void Begin(TagTeamController fight) { }
    public virtual void Add(RobotData robot) { }
    public virtual void Prepare(RobotData robot, AnimationController rival) { }
    public virtual void Face(RobotData robot, RobotData rival) { }

    // who is in the ring
    public virtual void Enter(RobotData player, RobotData opponent) { }
    public virtual void Follow(RobotData player, RobotData opponent) { }
    public virtual void Tag(RobotType side, int index) { }
    public virtual void Leave(RobotType side, float lockSeconds) { }
    public virtual void Unlock() { }
    public virtual void Rest(RobotData robot) { }
    public virtual void OfferBuff(int index) { }
    public virtual void Use(Buff buff, AnimationController robot) { }

    /// <summary>Stolen special points fly over; whoever shows it says when they have arrived.</summary>
    public virtual void Carry(Action arrived) => arrived();

    /// <summary>Both stand somewhere else at once: the camera does not travel.</summary>
    public virtual void Cut() { }

    // specials
    public virtual void BeginSpecial(AnimationController robot, eCharacterState special) { }
    public virtual void Introduce(AnimationController robot) { }
    public virtual void EndSpecial(AnimationController robot) { }
    public virtual void RipOff() { }

    // quick-time events
    public virtual void AskFor(string key, eQTEType type) { }
    public virtual void StopAsking() { }
    public virtual void Miss() { }
    public virtual void Praise(eCharacterState blow) { }

    /// <summary>A special's clip, its camera and its effects keep one pace.</summary>
    public virtual void SetPace(AnimationController robot, float pace) { }

    // health
    public virtual void Show(RobotHealthSystem health) { }
    public virtual void ShowAffected(RobotHealthSystem health) { }
    public virtual void ShowNumber(RobotHealthSystem health, Damage damage) { }

    // words, and the end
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
    public virtual void End() { }
    public virtual void Clear() { }

    internal void Take() => App.State<Place>().View = this;

    sealed class Place
    {
        public FightView View = new();
    }
}
