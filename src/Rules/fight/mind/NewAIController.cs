using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>
/// The opponent AI: decides what one robot of the rival's team does. Whenever the robot can act, it answers what has last happened to it,
/// or else does what comes next by its own plan. The odds are those of its works (<see cref="NewAISettings"/>). docs/rivals.md has the same rules in words.
/// </summary>
public class NewAIController(AnimationController self) : AnimationControllerObserver
{
    const float GraceSeconds = 0.2f;            // a rest lasts so much longer than the floor is green (coyote time)
    const float DrawBackSeconds = 0.25f;        // before a light combo: the blow itself is too quick to be seen coming
    const float GuardSeconds = 0.9f;            // how long its guard stays up after the last blow
    const float ShieldSeconds = 0.6f;           // how long its shield stays up if nobody strikes it
    const float FarBehind = 0.4f;               // with so much less health left than the player's robot, it covers up most often
    const float MostOfCounter = 0.35f;          // the share of a robot's health that it may cost to be struck back

    public NewAISettings settings = NewAISettings.Load(self.Fight.Terms.Mind);

    /// <summary>The last thing that has happened to it, until it answers that.</summary>
    internal Event Last;

    /// <summary>The blows of its combo that are still to come.</summary>
    internal List<eCharacterState> Combo = new(capacity: 4);

    /// <summary>What comes next if there is nothing to answer.</summary>
    internal Turn Next;

    /// <summary>How much longer it waits, guards, holds its shield or draws back.</summary>
    internal float BusySeconds;

    /// <summary>How much longer it rests: it does nothing, so that every light blow lands.</summary>
    float _restSeconds;

    /// <summary>Whether it has broken off a combo since it last rested.</summary>
    bool _hasBrokenOff;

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

    internal enum Turn
    {
        /// <summary>It waits for a moment, so that the player can strike first.</summary>
        Wait,

        Attack,

        /// <summary>It stands open, on a green floor: after each combo, and after a guard.</summary>
        Rest,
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

        BusySeconds -= Clock.Game.Step;
        if (!IsLightBlowComing)         // one that has begun during a rest still lands
            _restSeconds -= Clock.Game.Step;
        if (Self.state == DashForward && Self.Footwork.ExcessDistance < 0)
            Self.SetState(Stance, AnimationController.Blend);

        if (!IsResting && (BusySeconds <= 0 || IsGuarding))        // a guard always watches for a gap
            Decide();
    }


    // what happens to it

    public override void StateSet(eCharacterState state, AnimationController robot)
    {
        if (robot != Self)
            return;

        BusySeconds = 0;
        if (state.IsReaction() || state.IsDown())
            Interrupt(state);
        bool hasComeNear = state == Stance && Self.prevState == DashForward;
        if (state.IsGetUp() || hasComeNear && Player.state.IsBlow())
            (Last, Next) = (Event.Exposed, Turn.Wait);
    }

    /// <summary>A blow of one of the two robots has landed or missed.</summary>
    public override void OnHitFrame(AnimationController robot)
    {
        Attack blow = robot.Blow.Last;
        bool isPlayers = robot == Player;
        if (isPlayers && blow.Move is LP1 or HP1)
            PlayerModel.CountCombo();
        if (blow.Reaction == CounterBlock)
            Last = Event.ShieldStruck;
        else if (blow.Reaction == UpperBlockReaction)
            Last = isPlayers ? Event.GuardStruck : Event.ComboGuarded;
        else if (blow.Reaction.IsHitReaction())
            (Last, Next) = (isPlayers ? Event.Struck : Event.ComboLanded, Turn.Wait);       // it may cover up before it rests
    }

    /// <summary>It is hit or falls: that ends all that it was about to do.</summary>
    void Interrupt(eCharacterState reaction)
    {
        Combo.Clear();
        Next = Turn.Wait;
        bool isStanding = reaction.IsHitReaction() && !reaction.IsDown();
        _restSeconds = isStanding ? Math.Min(_restSeconds, GraceSeconds) : 0;       // there is still time for the next blow of a combo
    }

    /// <summary>Forgets what it was about to do, and all that has happened but this.</summary>
    internal void BeginAnew(Event last = Event.Nothing)
    {
        Combo.Clear();
        (Next, Last) = (Turn.Wait, last);
        _restSeconds = BusySeconds = 0;
    }

    Event TakeLast()
    {
        Event last = Last;
        Last = Event.Nothing;
        return last;
    }


    // what it decides

    /// <summary>The table of docs/rivals.md, row by row: the first one that fits holds.</summary>
    protected virtual void Decide()
    {
        if (NextBlow != null)
        {
            GoOnWithCombo();
            return;
        }
        if (IsGuarding)
        {
            HoldGuard();
            return;
        }

        Event last = TakeLast();
        if (Next == Turn.Rest)
            Rest();         // whatever else it could do: the floor may be green already
        else if (last is Event.Exposed or Event.Struck or Event.ComboLanded && WantsCover())
            CoverUp();
        else if (last == Event.ComboLanded)
            Rest();
        else if (last == Event.Exposed)
            Guard();
        else if (last == Event.ShieldStruck)
            StrikeBack();
        else if (!IsPlayerStanding || Self.state == CounterBlock && IsAttacked)
            return;
        else if (ShouldComeNearer)
            ComeNearer();
        else if (!PlayerModel.HasRecovered || IsLightBlowComing)
            return;
        else if (CanUseSpecial && Happens(settings.Special))
            UseSpecial();
        else if (IsAttacked && Happens(settings.Guard))
            Guard();
        else if (Next == Turn.Wait)
            Wait();
        else if (Happens(settings.Heavy))
            Begin(PickCombo([HP1, HP2, HP3], settings.HeavyBlows));
        else
            Begin(PickCombo([LP1, LP2, LP3, LP4], settings.LightBlows));
    }

    /// <summary>
    /// Goes on as long as the next blow reaches the player's robot. If the last one has met a guard, it may break the combo off
    /// for a special or a shield, but only once until it rests.
    /// </summary>
    void GoOnWithCombo()
    {
        if (Last == Event.ComboGuarded && !_hasBrokenOff && Happens(settings.BreakOff))
        {
            _hasBrokenOff = true;
            Combo.Clear();
            if (CanUseSpecial)
                UseSpecial();
            else
                RaiseShield();
        }
        else if (Self.Blow.Reaches(Combo[0]))
        {
            Strike();
        }
        else
        {
            Combo.Clear();
        }
    }

    /// <summary>Guards until the player's combo is over, or strikes back into a gap.</summary>
    void HoldGuard()
    {
        bool isStruck = HasGap && TakeLast() == Event.GuardStruck;       // each gap is used once at most
        if (isStruck && (IsOutOfPatience || Happens(settings.StrikeBack)))
        {
            StrikeBack();
        }
        else if (Player.state.IsBlow())
        {
            BusySeconds = GuardSeconds;
            if (ShouldComeNearer)
                ComeNearer();
        }
        else if (BusySeconds <= 0)
        {
            bool isExposed = Last == Event.Exposed;         // a robot has entered the ring
            Enter(Stance, next: isExposed ? Turn.Wait : Turn.Rest);
        }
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
    internal void Begin(List<eCharacterState> combo)
    {
        Combo = combo;
        if (NextBlow == LP1)
            Enter(Stance, next: Turn.Attack, DrawBackSeconds);
        else
            Strike();
    }

    /// <summary>Begins a combo at once: the player cannot guard it. It has three blows, or fewer if these would cost too much health.</summary>
    void StrikeBack()
    {
        Combo = Happens(settings.Heavy) ? [HP1, HP2, HP3] : [LP1, LP2, LP3];
        float most = MostOfCounter * Player.m_objHealthSystem.MaxHealth;
        while (Combo.Count > 1 && Combo.Sum(blow => Hit.OfBlow(Player, blow)) > most)
            Combo.RemoveAt(Combo.Count - 1);
        Strike();
    }

    /// <summary>Begins the next blow of its combo.</summary>
    void Strike()
    {
        eCharacterState blow = Combo[0];
        Combo.RemoveAt(0);
        Last = Event.Nothing;
        Enter(blow, next: Turn.Rest);
    }

    void Guard() => Enter(UpperBlock, next: Turn.Wait, GuardSeconds);

    /// <summary>Raises a shield. But if a blow is on its way, the player could not see that in time: then it guards.</summary>
    void CoverUp()
    {
        if (IsAttacked)
            Guard();
        else
            RaiseShield();
    }

    void RaiseShield() => Enter(CounterBlock, next: Turn.Attack, ShieldSeconds);        // the player has time to strike meanwhile

    /// <summary>Uses the best special for which it has the points.</summary>
    void UseSpecial()
    {
        eCharacterState best = Self.specialMeter.FullSections switch { 1 => SP1, 2 => SP2, _ => SP3 };
        if (Self.Special.Try(best))
            Next = Turn.Wait;
    }

    void ComeNearer() => Self.Footwork.Dash(Self.Footwork.ExcessDistance);

    void Wait() => Enter(Stance, next: Turn.Attack, PickIdleSeconds());

    /// <summary>Stands open as soon as the player can use that: the player's robot has to stand, and to be near.</summary>
    void Rest()
    {
        Next = Turn.Rest;
        if (!IsPlayerStanding)
            return;
        if (ShouldComeNearer)
            ComeNearer();
        else if (IsNear)
            StandOpen();
    }

    void StandOpen()
    {
        Next = Turn.Wait;
        _hasBrokenOff = false;
        _restSeconds = PickIdleSeconds() + GraceSeconds;
        Self.Fight.View.Open(Self);
    }

    float PickIdleSeconds() => float.Lerp(settings.IdleSeconds.Min, settings.IdleSeconds.Max, FightChance.Random.Unit());

    /// <summary>The first blows of a combo; how many is random.</summary>
    static List<eCharacterState> PickCombo(eCharacterState[] whole, (int Min, int Max) blows)
    {
        float count = float.Lerp(blows.Min, blows.Max + 1f, FightChance.Random.Unit());
        return [.. whole.Take(Math.Max(1, (int)count))];
    }

    /// <summary>Enters a state, holds it for so many seconds, and then does what comes next.</summary>
    private protected void Enter(eCharacterState state, Turn next, float seconds = 0)
    {
        Self.SetState(state, AnimationController.Blend);
        (Next, BusySeconds) = (next, seconds);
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
    public eCharacterState? NextBlow => Combo is [var next, ..] ? next : null;

    /// <summary>Whether it draws back for a light combo, so that the player sees that coming.</summary>
    public bool IsAboutToStrike => Self.state == Stance && NextBlow == LP1;

    public bool IsResting => _restSeconds > 0;

    /// <summary>Whether its combo or its guard is over, and it has decided to rest. While the player's robot lies on the floor, that does not count yet.</summary>
    public bool WillRest => Next == Turn.Rest && NextBlow == null && !Self.Blow.IsComing && IsPlayerStanding;

    /// <summary>Whether the floor is green: it rests, or will and need not come nearer first.</summary>
    public bool IsOpen => _restSeconds > GraceSeconds || WillRest && IsNear && Self.state != DashForward;
}
