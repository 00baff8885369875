using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it does, in the order of <see cref="Decide"/>.</content>
public partial class NewAIController
{
    const float DrawBackSeconds = 0.25f;        // before a light combo: the blow itself is too quick to be seen coming
    const float GuardSeconds = 0.9f;            // how long its guard stays up if nobody strikes it
    static readonly (float, float) ShieldSeconds = (0.45f, 0.8f);       // the same for its shield, by chance
    const int BlowsUntilShield = 3;             // on its guard
    const float MostCounterDamage = 0.35f;      // of a combo from a guard or a shield, as a share of a robot's health

    /// <summary>
    /// Goes on with its combo, as long as that reaches the player's robot. If the last blow has met a guard, it may break the combo off
    /// for a special or a shield, but only once until it rests.
    /// </summary>
    void GoOn()
    {
        if (Memory.Last == Event.ComboGuarded && !Plan.HasBrokenOff && FightChance.Percent() < settings.BreakOffPercent)
        {
            Plan.HasBrokenOff = true;
            Plan.Combo.Clear();
            if (!UseSpecial())
                RaiseShield();
        }
        else if (Self.Blow.Reaches(Plan.Combo[0]))
        {
            Strike();
        }
        else
        {
            Plan.Combo.Clear();
        }
    }

    /// <summary>Covers up with a shield, its guard or a special, or does not, by chance. Returns whether it does.</summary>
    bool CoversUp()
    {
        switch (PickCover())
        {
            case Choice.Shield when !IsAttacked:        // the player has to see a shield before the blow begins
                RaiseShield();
                return true;
            case Choice.Shield or Choice.Guard:
                Guard();
                return true;
            case Choice.Special:
                return UseSpecial();
            default:
                return false;
        }
    }

    /// <summary>Against a player who strikes without a pause, it always covers up.</summary>
    Choice PickCover() => PlayerModel.CombosWithoutPause >= settings.Patience ? Choice.Shield : Pick(Situation.MayCoverUp);

    /// <summary>Each blow that its guard has caught is a chance to strike back: as large as that to cover up.</summary>
    void MayStrikeBack()
    {
        Memory.Last = Event.GuardUp;
        bool strikesBack = false;
        for (int blow = 0; blow < Memory.BlowsOnGuard; blow++)
            strikesBack |= PickCover() != Choice.Nothing;
        if (strikesBack)
            StrikeBack();
    }

    /// <summary>Holds its guard until the player's combo is over.</summary>
    void KeepGuard()
    {
        if (!Player.state.IsBlow())
        {
            if (Plan.BusySeconds <= 0)
                Enter(Stance);
            return;
        }

        Plan.BusySeconds = Player.Frames.hitFrameTime + GuardSeconds;
        if (Memory.BlowsOnGuard >= BlowsUntilShield)
            RaiseShield();
        else if (ShouldComeNearer)
            ComeNearer();
    }

    /// <summary>Begins a combo at once: the player cannot guard it.</summary>
    void StrikeBack()
    {
        PlanCombo(Situation.CounterCombo);
        Strike();
    }

    void ComeNearer() => Self.Footwork.Dash(Self.Marks.ExcessDistance);

    void Rest()
    {
        Plan.OwesRest = false;
        Memory.BlowsOnGuard = 0;
        Plan.HasBrokenOff = false;
        Plan.RestSeconds = RandomBetween(settings.IdleSeconds) + Plan.GraceSeconds;
        Self.Fight.View.Open(Self);
    }

    void Choose()
    {
        if (IsLightBlowComing)
            return;

        if (FightChance.Percent() < settings.SpecialPercent && UseSpecial())
            return;

        Situation now = IsAttacked ? Situation.PlayerStrikes : Player.state.IsGuard() ? Situation.PlayerGuards : Situation.PlayerWaits;
        switch (Pick(now))
        {
            case Choice.HeavyCombo:
                Attack(Situation.HeavyCombo);
                break;
            case Choice.Shield:
                RaiseShield();
                break;
            case Choice.Guard:
                Guard();
                break;
            case Choice.Wait when Memory.Last != Event.Waited:
                Memory.Last = Event.Waited;
                Enter(Stance, RandomBetween(settings.IdleSeconds));
                break;
            default:        // a light combo; also in place of a second wait
                Attack(Situation.LightCombo);
                break;
        }
    }

    /// <summary>Begins a combo that the player can see coming.</summary>
    protected void Attack(Situation combo)
    {
        Memory.Last = Event.Nothing;
        PlanCombo(combo);
        if (NextBlow == LP1)
            Enter(Stance, DrawBackSeconds);
        else
            Strike();
    }

    /// <summary>Begins the next blow of its combo.</summary>
    void Strike()
    {
        eCharacterState next = Plan.Combo[0];
        Plan.Combo.RemoveAt(0);
        Enter(next);
    }

    void Guard()
    {
        Memory.Last = Event.GuardUp;      // a guard that is up already enters no new state, which would note this
        Enter(UpperBlock, GuardSeconds);
    }

    void RaiseShield() => Enter(CounterBlock, RandomBetween(ShieldSeconds));

    /// <summary>Uses the best special for which it has the points; false if it has too few, or the player has not recovered.</summary>
    bool UseSpecial()
    {
        SpecialPowerMeter meter = Self.specialMeter;
        if (!PlayerModel.HasRecovered || !meter.IsInSpecial)
            return false;

        Self.Special.Try(meter.FullSections switch { 1 => SP1, 2 => SP2, _ => SP3 });
        return true;
    }

    /// <summary>Decides by chance whether it guards the player's special, as often as it raises its guard while the player waits.</summary>
    internal bool GuardsSpecial() => Pick(Situation.PlayerWaits) == Choice.Guard;

    /// <summary>Enters a state, to hold it for so many seconds.</summary>
    protected void Enter(eCharacterState state, float seconds = 0)
    {
        Self.SetState(state, AnimationController.Blend);
        Plan.BusySeconds = seconds;
    }

    Choice Pick(Situation situation) => settings.Pick(situation, Memory.Mercy.Share);

    /// <summary>Picks the last blow of a combo, and plans all blows up to that one. A combo from a guard or a shield ends before it costs too much health.</summary>
    void PlanCombo(Situation combo)
    {
        eCharacterState last = LP1 + (int)Pick(combo);
        Plan.Combo.Clear();
        for (eCharacterState blow = last.IsLight() ? LP1 : HP1; blow <= last; blow++)
            Plan.Combo.Add(blow);
        if (combo != Situation.CounterCombo)
            return;

        float most = MostCounterDamage * Player.m_objHealthSystem.MaxHealth;
        while (Plan.Combo.Count > 1 && DamageOf(Plan.Combo) > most)
            Plan.Combo.RemoveAt(Plan.Combo.Count - 1);
    }

    float DamageOf(List<eCharacterState> combo)
    {
        float damage = 0;
        foreach (eCharacterState blow in combo)
            damage += Hit.Foresee(Player, blow);
        return damage;
    }

    static float RandomBetween((float Min, float Max) span) => float.Lerp(span.Min, span.Max, FightChance.Random.Unit());
}
