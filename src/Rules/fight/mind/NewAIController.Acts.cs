using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it does, in the order of <see cref="Decide"/>. Where chance has a say, the odds are those of its works.</content>
public sealed partial class NewAIController
{
    static readonly eCharacterState[] Answers = [CounterBlock, UpperBlock, SP1, Stance];

    /// <summary>Leaves its combo on a guard, for a special or a shield.</summary>
    void BreakOff()
    {
        m_CachedMoveList.Clear();
        if (!UseSpecial())
            RaiseShield();
    }

    /// <summary>Goes on with its combo, as long as that reaches the player's robot. Before that, it holds its shield until a blow meets it, or it sinks.</summary>
    void GoOn()
    {
        bool isShielding = Self.state == CounterBlock && _last != Event.Caught;
        if (holdTime > 0 || isShielding && IsAttacked)
            return;

        if (isShielding && NextBlow == LP1)
            Gather();       // nobody has struck its shield: what comes now has to be seen, too
        else if (Self.BlowGiven.Reaches(m_CachedMoveList[0]))
            Strike();
        else
            m_CachedMoveList.Clear();
    }

    /// <summary>Strikes back from its guard, the more likely the more blows have met that.</summary>
    void MayStrikeBack()
    {
        Settle();
        bool strikesBack = false;
        for (int blow = 0; blow < _caught; blow++)
            strikesBack |= DrawAnswer() != Stance;
        if (!strikesBack)
            return;

        DrawReturn();
        Strike();
    }

    /// <summary>Holds its guard until the player's combo is over.</summary>
    void KeepGuard()
    {
        if (!Player.state.IsBlow())
        {
            if (holdTime <= 0)
                Enter(Stance);
            return;
        }

        holdTime = Player.Row.hitFrameTime + GuardSeconds;
        if (_caught >= BlowsUntilShield && Self.Fight.FirstFight == null)
            RaiseShield();
        else if (ShouldComeNearer)
            ComeNearer();
    }

    /// <summary>Covers up with a shield, its guard or a special. If it does not, it goes on as the table of docs/rivals.md says.</summary>
    void MayCoverUp()
    {
        switch (DrawAnswer())
        {
            case CounterBlock when !IsAttacked:     // against a blow on its way nobody could have seen the shield
                RaiseShield();
                break;
            case CounterBlock or UpperBlock:
                Guard();
                break;
            case SP1 when UseSpecial():
                break;
            case var _ when _last == Event.Exposed:
                Guard();
                break;
            default:
                Settle();
                break;
        }
    }

    void ComeNearer() => Self.Footwork.Dash(WayTooLong);

    void Rest()
    {
        Settle();
        (_rest, _caught) = (Self.Fight.FirstFight is { NeedsBlow: true } ? 0 : Between(settings.IdleSeconds) + Unseen, 0);
        Self.Fight.View.Open(Self);
    }

    void Choose()
    {
        Situation situation = IsAttacked ? Situation.Attacked : Player.state.IsGuard() ? Situation.Guarded : Situation.Free;
        switch (Self.Fight.FirstFight is { NeedsBlow: true } ? eMajorChoice.HP : (eMajorChoice)Draw(situation))
        {
            case eMajorChoice.LP:
                Attack(Situation.LightCombo);
                break;
            case eMajorChoice.HP:
                Attack(Situation.HeavyCombo);
                break;
            case eMajorChoice.CounterBlock:
                RaiseShield();
                break;
            case eMajorChoice.SpecialMove:
                UseSpecial();
                break;
            case eMajorChoice.Block:
                Guard();
                break;
            case eMajorChoice.Idle when _waits < MostWaits || Self.Fight.FirstFight != null:
                _waits++;
                Enter(Stance, Between(settings.IdleSeconds));
                break;
            case eMajorChoice.Idle:
                Attack(Situation.LightCombo);
                break;
        }
    }

    /// <summary>The player is practising a combo.</summary>
    void KeepPeace()
    {
        if (Self.state == UpperBlock)
            Enter(Stance);
        StartOver(Event.Nothing);
    }

    void Attack(Situation combo)
    {
        if (!Habits.IsFree)
            return;

        DrawCombo(combo);
        if (NextBlow == HP1)        // now and then the draw for a heavy combo picks a light one
            Strike();
        else
            Gather();
    }

    /// <summary>A light blow is too quick to be seen: the robot announces it.</summary>
    void Gather() => Enter(Stance, GatherSeconds);

    /// <summary>Begins the next blow of the combo that it has drawn.</summary>
    void Strike()
    {
        eCharacterState next = m_CachedMoveList[0];
        m_CachedMoveList.RemoveAt(0);
        Enter(next);
    }

    void Guard() => Enter(UpperBlock, GuardSeconds);

    /// <summary>Raises a shield; a combo follows.</summary>
    void RaiseShield()
    {
        DrawReturn();
        Enter(CounterBlock, Between(ShieldSeconds));
    }

    /// <summary>Uses the best special that its meter holds; false if it cannot.</summary>
    bool UseSpecial()
    {
        SpecialPowerMeter meter = Self.specialMeter;
        if (!Habits.IsFree || !meter.IsInSpecial)
            return false;

        Self.Special.Try(meter.FullSections switch { 1 => SP1, 2 => SP2, _ => SP3 });
        return true;
    }

    /// <summary>Whether it guards the player's special, by chance: as often as it would guard without a reason. A full meter of its own changes nothing.</summary>
    internal bool GuardsSpecial() => Weights.Draw() < settings.Odds(Situation.Free, Ease, hasSpecial: false)[(int)eMajorChoice.Block];

    /// <summary>Enters a state, to hold it for so many seconds.</summary>
    void Enter(eCharacterState state, float seconds = 0)
    {
        Self.SetState(state, AnimationController.Blend);
        holdTime = seconds;
    }

    int Draw(Situation situation) => Weights.Column(settings.Odds(situation, Ease, Self.specialMeter.IsInSpecial));

    /// <summary>Queues a combo from its first move to the drawn one.</summary>
    void DrawCombo(Situation combo)
    {
        eCharacterState last = LP1 + Draw(combo);
        m_CachedMoveList.Clear();
        for (eCharacterState move = last.IsLight() ? LP1 : HP1; move <= last; move++)
            m_CachedMoveList.Add(move);
    }

    /// <summary>Queues the combo that returns a blow on its guard or shield. The player cannot guard it, so it ends before it costs too much of a robot.</summary>
    void DrawReturn()
    {
        DrawCombo(Situation.CounterCombo);
        while (m_CachedMoveList.Count > 1 && m_CachedMoveList.Sum(blow => Hit.OfBlow(Player, None, foreseen: blow).Damage) > MostReturned * Player.m_objHealthSystem.MaxHealth)
            m_CachedMoveList.RemoveAt(m_CachedMoveList.Count - 1);
    }

    /// <summary>
    /// How it covers up: with a shield, its guard, a special or not at all. A guard that is up strikes back instead.
    /// Against a player who never pauses it always chooses the shield.
    /// </summary>
    eCharacterState DrawAnswer() => Habits.Unpaused >= settings.Forgives ? CounterBlock : Answers[Draw(Situation.FreeAgain)];

    static float Between((float Min, float Max) span) => float.Lerp(span.Min, span.Max, FightChance.Random.Unit());
}
