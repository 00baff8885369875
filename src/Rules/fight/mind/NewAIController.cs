using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI: decides what one robot of the rival's team does. Whenever the robot can act, it answers what has last happened to it,
/// or else does what comes next by its own plan. The odds are those of its works (<see cref="NewAISettings"/>). docs/rivals.md has the same rules in words.
/// </summary>
/// <param name="mind">Its row in minds.csv.</param>
public class NewAIController(AnimationController self, string mind)
{
    const float GraceSeconds = 0.2f;            // a rest lasts so much longer than the floor is green (coyote time)
    const float DrawBackSeconds = 0.25f;        // before a light combo: the blow itself is too quick to be seen coming
    const float GuardSeconds = 0.9f;            // how long its guard stays up after the last blow
    const float FarBehind = 0.4f;               // with so much less health left than the player's robot, it covers up most often
    const float MostOfCounter = 0.35f;          // the share of a robot's health that it may cost to be struck back

    public NewAISettings settings = NewAISettings.Load(mind);

    /// <summary>What it does now. When that is over, <see cref="Decide"/> says what comes next.</summary>
    internal Act Now;

    /// <summary>The last thing that has happened to it, until it answers that.</summary>
    internal Event Last;

    /// <summary>Whether it has broken off a combo since it last rested.</summary>
    bool _hasBrokenOff;

    /// <param name="Seconds">How much longer it does so.</param>
    /// <param name="Blows">Those of its combo that are still to come.</param>
    internal record struct Act(Doing Doing, float Seconds = 0, eCharacterState[]? Blows = null);

    internal enum Doing
    {
        /// <summary>Nothing that has a sequel. Next, it waits.</summary>
        Nothing,

        /// <summary>It waits for the player to strike first. Next, it begins a combo.</summary>
        Wait,

        /// <summary>It is in the middle of a combo, or draws back for it. Next, it strikes.</summary>
        Combo,

        /// <summary>Its combo or its guard is over. Next, it rests.</summary>
        End,

        /// <summary>It stands open, on a green floor, so that every light blow lands.</summary>
        Rest,
    }

    internal enum Event
    {
        Nothing,

        /// <summary>The bell rings, a robot enters the ring, it gets up, or it has come near while the player strikes.</summary>
        Exposed,

        Struck,
        GuardStruck,
        ShieldStruck,
        ComboLanded,
        ComboGuarded,
    }

    /// <summary>The robot that it moves.</summary>
    internal AnimationController Self { get; } = self;

    /// <summary>What its whole team knows of the player.</summary>
    public PlayerModel PlayerModel => Self.Fight.PlayerModel;

    /// <summary>The player's robot in the ring.</summary>
    AnimationController Player => Self.Rival;

    internal void Step()
    {
        if (!Self.Fight.IsRunning && !Self.Fight.IsPaused)
            BeginAnew(Event.Exposed);
        if (!Self.Fight.IsRunning || Self.Fight.QuickTime.IsActive || !Self.bIsReadyToAct || !Self.IsAlive || !Player.IsAlive)
            return;

        if (!IsResting || !IsLightBlowComing)       // one that has begun during a rest still lands
            Now.Seconds -= Clock.Game.Step;
        if (Self.state == DashForward && Self.Footwork.ExcessDistance < 0)
            Self.SetState(Stance, AnimationController.Blend);

        if (Now.Seconds <= 0 || IsGuarding)        // a guard always watches for a gap
            Now = Decide();
    }


    // what happens to it

    /// <summary>Its robot has entered another state.</summary>
    internal void Follow(eCharacterState state)
    {
        bool hasComeNear = state == Stance && Self.prevState == DashForward && !IsResting;
        if (state.IsGetUp() || hasComeNear && Player.state.IsBlow())
            BeginAnew(Event.Exposed);
    }

    /// <summary>A blow or a special of one of the two robots has landed or missed.</summary>
    internal void Hear(Attack attack)
    {
        eCharacterState reaction = attack.Reaction;
        bool isMissed = reaction == None, isOwnSpecial = attack.By == Self && attack.Move.IsSpecial();
        if (isMissed || isOwnSpecial)
            return;

        if (attack.By == Self)
            Last = reaction == UpperBlockReaction ? Event.ComboGuarded : Event.ComboLanded;
        else if (reaction == UpperBlockReaction)
            BeginAnew(Event.GuardStruck);
        else if (reaction == CounterBlock)
            BeginAnew(Event.ShieldStruck);
        else if (IsResting)
            (Now.Seconds, Last) = (Math.Min(Now.Seconds, GraceSeconds), Event.Struck);      // there is still time for the next blow of a combo
        else
            BeginAnew(Event.Struck);
    }

    /// <summary>Forgets what it was doing, and all that has happened but this.</summary>
    internal void BeginAnew(Event last = Event.Nothing) => (Now, Last) = (default, last);

    Event TakeLast()
    {
        Event last = Last;
        Last = Event.Nothing;
        return last;
    }


    // what it decides

    /// <summary>The table of docs/rivals.md, row by row: the first one that fits holds.</summary>
    private protected virtual Act Decide()
    {
        if (NextBlow != null)
            return GoOnWithCombo();
        if (IsGuarding)
            return HoldGuard();

        Event last = TakeLast();
        if (last is Event.Exposed or Event.Struck or Event.ComboLanded && WantsCover())
            return CoverUp();
        if (last == Event.Exposed)
            return Guard();
        if (last == Event.ShieldStruck)
            return StrikeBack();
        if (Now.Doing == Doing.End)
            return Rest();
        if (!IsPlayerStanding || Self.state == CounterBlock)
            return Now;
        if (ShouldComeNearer)
            return ComeNearer();
        if (!PlayerModel.HasRecovered || IsLightBlowComing)
            return Now;
        if (CanUseSpecial && Happens(settings.Special))
            return UseSpecial();
        if (IsAttacked && Happens(settings.Guard))
            return Guard();
        if (Now.Doing != Doing.Wait)
            return Wait();
        return Begin(Happens(settings.Heavy) ? PickCombo([HP1, HP2, HP3], settings.HeavyBlows) : PickCombo([LP1, LP2, LP3, LP4], settings.LightBlows));
    }

    /// <summary>
    /// Goes on as long as the next blow reaches the player's robot. If the last one has met a guard, it may break the combo off
    /// for a special or a shield, but only once until it rests.
    /// </summary>
    Act GoOnWithCombo()
    {
        if (Last == Event.ComboGuarded && !_hasBrokenOff && Happens(settings.BreakOff))
        {
            _hasBrokenOff = true;
            return CanUseSpecial ? UseSpecial() : RaiseShield();
        }
        return Self.Blow.Reaches(Now.Blows![0]) ? Strike(Now.Blows) : new(Doing.End);
    }

    /// <summary>Guards until the player's combo is over, or strikes back into a gap.</summary>
    Act HoldGuard()
    {
        bool isStruck = HasGap && TakeLast() == Event.GuardStruck;       // each gap is used once at most
        if (isStruck && (IsOutOfPatience || Happens(settings.StrikeBack)))
            return StrikeBack();
        if (Player.state.IsBlow())
            return ShouldComeNearer ? ComeNearer() : Now with { Seconds = GuardSeconds };
        if (Now.Seconds > 0)
            return Now;

        bool isExposed = Last == Event.Exposed;         // a robot has entered the ring
        return Enter(Stance, new(isExposed ? Doing.Nothing : Doing.End));
    }

    bool WantsCover() => IsOutOfPatience || Happens(float.Lerp(settings.CoverUp.Easy, settings.CoverUp.Hard, Need));

    /// <summary>Dynamic difficulty during a fight: from 0, if it has as much health left as the player's robot or more, to 1, if it is far behind.</summary>
    internal float Need => Math.Clamp((HealthOf(Player) - HealthOf(Self)) / FarBehind, 0, 1);

    static float HealthOf(AnimationController robot) => robot.m_objHealthSystem.GetHealthProgress();

    /// <summary>Whether it guards the player's special, as it would a heavy blow.</summary>
    internal bool GuardsSpecial() => Happens(settings.Guard);

    protected static bool Happens(float percent) => FightChance.Percent() < percent;


    // what it does

    /// <summary>Begins a combo that the player can see coming.</summary>
    internal Act Begin(params eCharacterState[] combo) => combo[0] == LP1 ? Enter(Stance, new(Doing.Combo, DrawBackSeconds, combo)) : Strike(combo);

    /// <summary>Begins a combo at once: the player cannot guard it. It has three blows, or fewer if these would cost too much health.</summary>
    Act StrikeBack()
    {
        eCharacterState[] combo = Happens(settings.Heavy) ? [HP1, HP2, HP3] : [LP1, LP2, LP3];
        float most = MostOfCounter * Player.m_objHealthSystem.MaxHealth;
        while (combo.Length > 1 && combo.Sum(blow => Hit.OfBlow(Player, blow)) > most)
            combo = combo[..^1];
        return Strike(combo);
    }

    /// <summary>Begins the first of these blows.</summary>
    Act Strike(eCharacterState[] combo)
    {
        Last = Event.Nothing;
        return Enter(combo[0], combo is [_] ? new(Doing.End) : new(Doing.Combo, Blows: combo[1..]));
    }

    Act Guard() => Enter(UpperBlock, new(Doing.Nothing, GuardSeconds));

    /// <summary>Raises a shield. But if a blow is on its way, the player could not see that in time: then it guards.</summary>
    Act CoverUp() => IsAttacked ? Guard() : RaiseShield();

    Act RaiseShield() => Enter(CounterBlock, new(Doing.Wait));        // the player has time to strike meanwhile

    /// <summary>Uses the best special for which it has the points.</summary>
    Act UseSpecial()
    {
        eCharacterState best = Self.specialMeter.FullSections switch { 1 => SP1, 2 => SP2, _ => SP3 };
        Self.Special.Try(best);
        return default;
    }

    /// <summary>Also while its guard is up, or before it rests.</summary>
    Act ComeNearer()
    {
        Self.Footwork.Dash(Self.Footwork.ExcessDistance);
        return Now with { Seconds = 0 };
    }

    Act Wait() => Enter(Stance, new(Doing.Wait, PickIdleSeconds()));

    /// <summary>Stands open as soon as the player can use that: the player's robot has to stand, and to be near.</summary>
    Act Rest()
    {
        if (!IsPlayerStanding)
            return Now;
        if (ShouldComeNearer)
            return ComeNearer();
        if (!IsNear)
            return Now;

        _hasBrokenOff = false;
        Self.Fight.View.Open(Self);
        return new(Doing.Rest, PickIdleSeconds() + GraceSeconds);
    }

    float PickIdleSeconds() => float.Lerp(settings.IdleSeconds.Min, settings.IdleSeconds.Max, FightChance.Random.Unit());

    /// <summary>The first blows of a combo; how many is random.</summary>
    static eCharacterState[] PickCombo(eCharacterState[] whole, (int Min, int Max) blows)
    {
        float count = float.Lerp(blows.Min, blows.Max + 1f, FightChance.Random.Unit());
        return whole[..Math.Clamp((int)count, 1, whole.Length)];
    }

    private protected Act Enter(eCharacterState state, Act act)
    {
        Self.SetState(state, AnimationController.Blend);
        return act;
    }


    // what it sees

    bool IsGuarding => Self.state is UpperBlock or UpperBlockReaction;

    /// <summary>Whether a blow of the player is on its way.</summary>
    public bool IsAttacked => Player.Blow.IsComing;

    /// <summary>A light blow is too quick for a guard that is not up yet.</summary>
    bool IsLightBlowComing => IsAttacked && Player.state.IsLight();

    /// <summary>Against a player who strikes without a pause, it always covers up and strikes back.</summary>
    bool IsOutOfPatience => PlayerModel.CombosWithoutPause >= settings.Patience;

    bool CanUseSpecial => PlayerModel.HasRecovered && Self.specialMeter.IsInSpecial;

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

    /// <summary>Whether it draws back for a light combo, so that the player sees that coming.</summary>
    public bool IsAboutToStrike => Self.state == Stance && NextBlow == LP1;

    public bool IsResting => Now is { Doing: Doing.Rest, Seconds: > 0 };

    /// <summary>Whether its combo or its guard is over, and it has decided to rest. While the player's robot lies on the floor, that does not count yet.</summary>
    public bool WillRest => Now.Doing == Doing.End && Last != Event.ComboLanded && !Self.Blow.IsComing && IsPlayerStanding;

    /// <summary>Whether the floor is green: it rests, or will and need not come nearer first.</summary>
    public bool IsOpen => IsResting && Now.Seconds > GraceSeconds || WillRest && IsNear && Self.state != DashForward;
}
