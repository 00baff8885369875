using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it does, in the order of <see cref="Decide"/>. Where chance has a say, the odds are those of its works.</content>
public partial class NewAIController
{
    const float GatherSeconds = 0.25f;  // a light blow is too quick to be seen: the robot gathers itself first
    const float GuardSeconds = 0.9f;    // its guard stays up if nobody strikes it
    static readonly (float, float) ShieldSeconds = (0.45f, 0.8f);       // the same for its shield: by chance, so that nobody knows when its combo comes
    const int BlowsUntilShield = 3;     // a whole combo on its guard: the arrow behind it meets a shield
    const float MostReturned = 0.35f;   // of a robot's health, by a combo from a guard or a shield: mostly it cannot be guarded

    /// <summary>Goes on with its combo, as long as that reaches the player's robot. If the last blow has met a guard, it may break it off for a special or a shield: once, then it has to rest.</summary>
    void GoOn()
    {
        if (Memory.Last == Event.ComboGuarded && !Memory.HasBrokenOff && FightChance.Percent() < settings.BreaksOff)
        {
            Memory.HasBrokenOff = true;
            Memory.Combo.Clear();
            if (!UseSpecial())
                RaiseShield();
        }
        else if (Self.Blow.Reaches(Memory.Combo[0]))
        {
            Strike();
        }
        else
        {
            Memory.Combo.Clear();
        }
    }

    /// <summary>Covers up with a shield, its guard or a special, if chance says so.</summary>
    bool CoversUp()
    {
        switch (DrawAnswer())
        {
            case Choice.Shield when !IsAttacked:        // against a blow on its way nobody could have seen the shield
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

    /// <summary>
    /// How it covers up: with a shield, its guard, a special or not at all. A guard that is up strikes back instead.
    /// Against a player who never pauses it always chooses the shield.
    /// </summary>
    Choice DrawAnswer() => Habits.Unpaused >= settings.Forgives ? Choice.Shield : Draw(Situation.MayCoverUp);

    /// <summary>Strikes back from its guard, the more likely the more blows have met that.</summary>
    void MayStrikeBack()
    {
        Memory.Forget(but: Event.GuardUp);
        bool strikesBack = false;
        for (int blow = 0; blow < Memory.Caught; blow++)
            strikesBack |= DrawAnswer() != Choice.Nothing;
        if (strikesBack)
            StrikeBack();
    }

    /// <summary>Holds its guard until the player's combo is over.</summary>
    void KeepGuard()
    {
        if (!Player.state.IsBlow())
        {
            if (Memory.Busy <= 0)
                Enter(Stance);
            return;
        }

        Memory.Busy = Player.Frames.hitFrameTime + GuardSeconds;
        if (Memory.Caught >= BlowsUntilShield)
            RaiseShield();
        else if (ShouldComeNearer)
            ComeNearer();
    }

    /// <summary>Begins a combo at once: the player cannot guard it.</summary>
    void StrikeBack()
    {
        DrawCombo(Situation.CounterCombo);
        Strike();
    }

    void ComeNearer() => Self.Footwork.Dash(Self.Marks.ExcessDistance);

    void Rest()
    {
        Memory.Forget(but: Event.Nothing);
        Memory.Caught = 0;
        Memory.HasBrokenOff = false;
        Memory.Rest = Between(settings.IdleSeconds) + Memory.Unseen;
        Self.Fight.View.Open(Self);
    }

    void Choose()
    {
        if (IsSurprised)
            return;

        if (FightChance.Percent() < settings.Greed && UseSpecial())
            return;

        switch (Draw(IsAttacked ? Situation.PlayerStrikes : Player.state.IsGuard() ? Situation.PlayerGuards : Situation.PlayerWaits))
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
                Memory.Forget(but: Event.Waited);
                Enter(Stance, Between(settings.IdleSeconds));
                break;
            default:        // a light combo; also in place of a second wait
                Attack(Situation.LightCombo);
                break;
        }
    }

    /// <summary>Begins a combo that the player can see coming.</summary>
    protected void Attack(Situation combo)
    {
        Memory.Forget(but: Event.Nothing);
        DrawCombo(combo);
        if (NextBlow == LP1)
            Enter(Stance, GatherSeconds);
        else
            Strike();
    }

    /// <summary>Begins the next blow of its combo.</summary>
    void Strike()
    {
        eCharacterState next = Memory.Combo[0];
        Memory.Combo.RemoveAt(0);
        Enter(next);
    }

    void Guard()
    {
        Memory.Forget(but: Event.GuardUp);      // it may be up already, which is no new state
        Enter(UpperBlock, GuardSeconds);
    }

    void RaiseShield() => Enter(CounterBlock, Between(ShieldSeconds));

    /// <summary>Uses the best special that its meter holds; false if it cannot.</summary>
    bool UseSpecial()
    {
        SpecialPowerMeter meter = Self.specialMeter;
        if (!Habits.HasRecovered || !meter.IsInSpecial)
            return false;

        Self.Special.Try(meter.FullSections switch { 1 => SP1, 2 => SP2, _ => SP3 });
        return true;
    }

    /// <summary>Whether it guards the player's special, by chance: as often as it would guard without a reason.</summary>
    internal bool GuardsSpecial() => Draw(Situation.PlayerWaits) == Choice.Guard;

    /// <summary>Enters a state, to hold it for so many seconds.</summary>
    protected void Enter(eCharacterState state, float seconds = 0)
    {
        Self.SetState(state, AnimationController.Blend);
        Memory.Busy = seconds;
    }

    Choice Draw(Situation situation) => settings.Draw(situation, Memory.Mercy.Share);

    /// <summary>Plans a combo from its first move to the drawn one. A counter ends before it costs too much of a robot.</summary>
    void DrawCombo(Situation combo)
    {
        eCharacterState last = LP1 + (int)Draw(combo);
        Memory.Combo.Clear();
        for (eCharacterState move = last.IsLight() ? LP1 : HP1; move <= last; move++)
            Memory.Combo.Add(move);
        if (combo != Situation.CounterCombo)
            return;

        float most = MostReturned * Player.m_objHealthSystem.MaxHealth;
        while (Memory.Combo.Count > 1 && DamageOf(Memory.Combo) > most)
            Memory.Combo.RemoveAt(Memory.Combo.Count - 1);
    }

    float DamageOf(List<eCharacterState> combo)
    {
        float damage = 0;
        foreach (eCharacterState blow in combo)
            damage += Hit.Foresee(Player, blow);
        return damage;
    }

    static float Between((float Min, float Max) span) => float.Lerp(span.Min, span.Max, FightChance.Random.Unit());
}
