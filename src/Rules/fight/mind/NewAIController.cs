using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI: decides what one robot of the rival's team does. It is a finite state machine: whenever the robot can act, it answers what has
/// happened to it (<see cref="Cue"/>), or goes on with what it was doing (<see cref="Phase"/>). docs/rivals.md has the same rules in words.
/// </summary>
/// <param name="settings">Its odds.</param>
public class NewAIController(AnimationController self, NewAISettings settings)
{
    const float GraceSeconds = 0.2f;            // a rest lasts so much longer than the floor is green (coyote time)
    const float DrawBackSeconds = 0.25f;        // before a light combo: the blow itself is too quick to be seen coming
    const float GuardSeconds = 0.9f;            // how long its guard stays up after the last blow
    const float FarBehind = 0.4f;               // with so much less health left than the player's robot, it covers up most often
    const float MostOfCounter = 0.35f;          // the share of a robot's health that it may cost to be struck back

    static readonly eCharacterState[] Light = [LP1, LP2, LP3, LP4], Heavy = [HP1, HP2, HP3];

    public NewAISettings settings = settings;

    /// <summary>
    /// What it does now. When it can act again, <see cref="Decide"/> says what it does next. What happens to it changes this at once, because a hit ends its combo;
    /// only the states that it enters by its own decision do not count.
    /// </summary>
    internal Act Now;

    /// <summary>Whether it has broken off a combo since it last rested.</summary>
    bool _hasBrokenOff;

    /// <param name="Seconds">How much longer it goes on like this before it decides anew.</param>
    /// <param name="Blows">Those of its combo that are still to come.</param>
    internal record struct Act(Phase Phase = Phase.Free, float Seconds = 0, eCharacterState[]? Blows = null, Cue Cue = Cue.None);

    /// <summary>What it is doing.</summary>
    internal enum Phase
    {
        /// <summary>Nothing special, or it guards. Next, it waits; after a guard, it rests.</summary>
        Free,

        /// <summary>It waits, so that the player can strike first. Next, it begins a combo.</summary>
        Wait,

        /// <summary>It is in the middle of a combo, or draws back for it. Next, it strikes.</summary>
        Combo,

        /// <summary>Its combo or its guard is over. Next, it rests.</summary>
        Ended,

        /// <summary>It rests: it stands open, on a green floor, so that every light blow lands. Next, it waits.</summary>
        Rest,
    }

    /// <summary>What has just happened to it, and how it may answer.</summary>
    internal enum Cue
    {
        None,

        /// <summary>The bell rings, a robot enters the ring, it gets up, or it has come near while the player strikes. It covers up or guards.</summary>
        Exposed,

        /// <summary>The player has hit it. It may cover up.</summary>
        Struck,

        /// <summary>The player has hit its guard or its shield. It may strike back, and after a shield it always does.</summary>
        Blocked,

        /// <summary>The last blow of its combo has hit the player. It may cover up.</summary>
        Landed,

        /// <summary>The player has guarded a blow of its combo. It may break off.</summary>
        Guarded,
    }

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self { get; } = self;

    /// <summary>What its whole team knows of the player.</summary>
    private protected PlayerModel PlayerModel => Self.Fight.PlayerModel;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;

    internal void Step()
    {
        if (!Self.Fight.IsRunning && !Self.Fight.IsPaused)
            Now = new(Cue: Cue.Exposed);
        if (!Self.Fight.IsRunning || Self.Fight.QuickTime.IsActive || !Self.bIsReadyToAct || !Self.IsAlive || !Player.IsAlive)
            return;

        if (Now.Phase != Phase.Rest || !IsLightBlowComing)       // one that has begun during a rest still lands
            Now.Seconds -= Clock.Game.Step;
        if (Self.state == DashForward && Self.Footwork.ExcessDistance < 0)
            Self.SetState(Stance);

        if (Now.Seconds <= 0 || Self.IsGuarding)        // a guard always watches for a gap
            Now = Decide(Now);
    }


    // what happens to it

    /// <summary>Its robot has entered another state.</summary>
    internal void Follow(eCharacterState state)
    {
        bool hasComeNear = state == Stance && Self.prevState == DashForward && Now.Phase != Phase.Rest;
        if (state.IsGetUp() || hasComeNear && Player.state.IsBlow())
            Now = new(Cue: Cue.Exposed);
    }

    internal void Hear(RingEvent news)
    {
        if (news.At != RingMoment.Landed)
            return;

        if (news.By == Self.Record)
        {
            if (news.Reaction == UpperBlockReaction && NextBlow != null)
                Now.Cue = Cue.Guarded;
            else if (news.Reaction.IsHitReaction() && NextBlow == null)
                Now = new(Phase.Ended, Cue: Cue.Landed);
        }
        else if (news.Reaction.IsGuardedHit())
        {
            Now = new(Cue: Cue.Blocked);
        }
        else if (Now.Phase == Phase.Rest)
        {
            Now = new(Phase.Rest, Math.Min(Now.Seconds, GraceSeconds), Cue: Cue.Struck);       // leaves time for the next blow of that combo
        }
        else
        {
            Now = new(Cue: Cue.Struck);
        }
    }


    // what it decides

    /// <summary>The table of docs/rivals.md, row by row: the first one that fits holds.</summary>
    /// <param name="last">What it has done until now.</param>
    /// <returns>What it does from now on.</returns>
    private protected virtual Act Decide(Act last)
    {
        if (Self.IsGuarding)
            return HoldGuard(last);

        switch (last.Cue)
        {
            case Cue.Exposed or Cue.Struck or Cue.Landed when WantsCover():
                return CoverUp();
            case Cue.Exposed:
                return Guard();
            case Cue.Blocked:           // by its shield: HoldGuard has seen to its guard
                return StrikeBack();
            case Cue.Guarded when !_hasBrokenOff && Happens(settings.BreakOff):
                return BreakOff();
        }
        switch (last.Phase)
        {
            case Phase.Combo:
                return GoOnWithCombo(last.Blows!);
            case Phase.Ended:
                return Rest();
        }
        if (last.Phase != Phase.Wait)
            last = default;         // it has answered, or rested
        if (!IsPlayerStanding || Self.state == CounterBlock)
            return last;
        if (ShouldComeNearer)
            return ComeNearer(last);
        if (!PlayerModel.HasRecovered || IsLightBlowComing)
            return last;
        if (last.Phase != Phase.Wait)
            return Wait();
        if (Self.specialMeter.IsInSpecial && Happens(settings.Special))
            return UseSpecial();
        if (IsAttacked && Happens(settings.Guard))
            return Guard();
        return Begin(PickCombo());
    }

    /// <summary>For a special or a shield, but only once until it rests.</summary>
    Act BreakOff()
    {
        _hasBrokenOff = true;
        return Self.specialMeter.IsInSpecial ? UseSpecial() : RaiseShield();
    }

    /// <summary>As long as the next blow reaches the player's robot.</summary>
    Act GoOnWithCombo(eCharacterState[] blows) => Self.Blow.Reaches(blows[0]) ? Strike(blows) : new(Phase.Ended);

    /// <summary>Guards until the player's combo is over, or strikes back into a gap.</summary>
    Act HoldGuard(Act last)
    {
        if (last.Cue == Cue.Blocked && HasGap)
        {
            last = default;         // each gap is used once at most
            if (IsOutOfPatience || Happens(settings.StrikeBack))
                return StrikeBack();
        }
        if (Player.state.IsBlow())
            return ShouldComeNearer ? ComeNearer(default) : last with { Seconds = GuardSeconds };
        if (last.Seconds > 0)
            return last;

        return Enter(Stance, last.Cue == Cue.Exposed ? last : new(Phase.Ended));      // exposed: a robot has entered the ring
    }

    bool WantsCover() => IsOutOfPatience || Happens(float.Lerp(settings.CoverUp.Easy, settings.CoverUp.Hard, Need));

    /// <summary>Dynamic difficulty during a fight: from 0, if it has as much health left as the player's robot or more, to 1, if it is far behind.</summary>
    public float Need => Math.Clamp((Player.Health - Self.Health) / FarBehind, 0, 1);

    /// <summary>Whether it guards the player's special, as it would a heavy blow.</summary>
    internal bool GuardsSpecial() => Happens(settings.Guard);

    protected static bool Happens(float percent) => FightChance.Percent() < percent;


    // what it does

    /// <summary>Begins a combo that the player can see coming.</summary>
    internal Act Begin(params eCharacterState[] combo) => combo[0] == LP1 ? Enter(Stance, new(Phase.Combo, DrawBackSeconds, combo)) : Strike(combo);

    /// <summary>Begins a combo at once: the player cannot guard it. It has three blows, or fewer if these would cost too much health.</summary>
    Act StrikeBack()
    {
        eCharacterState[] combo = (Happens(settings.Heavy) ? Heavy : Light)[..3];
        float most = MostOfCounter * Player.m_objHealthSystem.MaxHealth;
        while (combo.Length > 1 && combo.Sum(blow => Hit.OfBlow(Player, blow)) > most)
            combo = combo[..^1];
        return Strike(combo);
    }

    /// <summary>Begins the first of these blows.</summary>
    Act Strike(eCharacterState[] combo) => Enter(combo[0], combo is [_] ? new(Phase.Ended) : new(Phase.Combo, Blows: combo[1..]));

    Act Guard() => Enter(UpperBlock, new(Seconds: GuardSeconds));

    /// <summary>Raises a shield. But if a blow is on its way, the player could not see that in time: then it guards.</summary>
    Act CoverUp() => IsAttacked ? Guard() : RaiseShield();

    Act RaiseShield() => Enter(CounterBlock, new(Phase.Wait));        // the player has time to strike meanwhile

    /// <summary>Uses the best special for which it has the points.</summary>
    Act UseSpecial()
    {
        eCharacterState best = Self.specialMeter.FullSections switch { 1 => SP1, 2 => SP2, _ => SP3 };
        Self.Special.Try(best);
        return default;
    }

    /// <param name="then">What it does when it is near.</param>
    Act ComeNearer(Act then)
    {
        Self.Footwork.Dash(Self.Footwork.ExcessDistance);
        return then;
    }

    Act Wait() => Enter(Stance, new(Phase.Wait, PickIdleSeconds()));

    /// <summary>Stands open as soon as the player can use that: the player's robot has to stand, and to be near.</summary>
    Act Rest()
    {
        Act notYet = new(Phase.Ended);
        if (!IsPlayerStanding)
            return notYet;
        if (ShouldComeNearer)
            return ComeNearer(notYet);
        if (!IsNear)
            return notYet;

        _hasBrokenOff = false;
        Self.Fight.View.Open(Self);
        return new(Phase.Rest, PickIdleSeconds() + GraceSeconds);
    }

    float PickIdleSeconds() => float.Lerp(settings.IdleSeconds.Min, settings.IdleSeconds.Max, FightChance.Random.Unit());

    /// <summary>The first blows of a heavy or a light combo; how many is random.</summary>
    eCharacterState[] PickCombo()
    {
        (eCharacterState[] whole, var (min, max)) = Happens(settings.Heavy) ? (Heavy, settings.HeavyBlows) : (Light, settings.LightBlows);
        float count = float.Lerp(min, max + 1f, FightChance.Random.Unit());
        return whole[..Math.Clamp((int)count, 1, whole.Length)];
    }

    private protected Act Enter(eCharacterState state, Act act)
    {
        Self.SetState(state);
        return act;
    }


    // what it sees

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.Blow.IsComing;

    /// <summary>A light blow is too quick for a guard that is not up yet.</summary>
    bool IsLightBlowComing => IsAttacked && Player.state.IsLight();

    /// <summary>Against a player who strikes without a pause, it always covers up and strikes back.</summary>
    bool IsOutOfPatience => PlayerModel.CombosWithoutPause >= settings.Patience;

    /// <summary>Whether a light blow would land before the player can guard it: after the player's last blow, or while a new heavy combo begins.</summary>
    bool HasGap => Player.state.IsBlow() && (!IsAttacked || Player.state == HP1) && !Self.CanRivalGuard(LP1) && Self.Blow.Reaches(LP1);

    /// <summary>False also while the player's robot gets up or tags: a blow that lands right after that could not be guarded.</summary>
    bool IsPlayerStanding => !Player.state.IsDown() && !Player.state.IsTagging();

    /// <summary>Whether a light blow of either robot reaches the other.</summary>
    bool IsNear => Self.Footwork.ExcessDistance <= Footwork.LeastDash;

    /// <summary>Whether the player is too far away. It does not step into a blow, unless that is too short to reach it.</summary>
    protected bool ShouldComeNearer => !IsNear && (Self.CanAutoAlign() || IsPlayersBlowShort);

    bool IsPlayersBlowShort => Player.state.IsBlow() && !IsAttacked && !Player.Blow.Reaches(Player.state);


    // what others see

    /// <summary>The next blow of its combo; null if it has none left.</summary>
    public eCharacterState? NextBlow => Now.Blows is [var next, ..] ? next : null;

    public RivalIntent Intent => Now.Phase switch
    {
        Phase.Combo => NextBlow == LP1 ? RivalIntent.DrawsBack : RivalIntent.StrikesOn,
        Phase.Rest => Now.Seconds > GraceSeconds ? RivalIntent.Rests : RivalIntent.RestEnds,
        Phase.Ended when Now.Cue == Cue.Landed || Self.Blow.IsComing || !IsPlayerStanding => RivalIntent.None,       // it may cover up, or nobody could strike it yet
        Phase.Ended => IsNear && Self.state != DashForward ? RivalIntent.Rests : RivalIntent.WillRest,
        _ => RivalIntent.None,
    };
}
