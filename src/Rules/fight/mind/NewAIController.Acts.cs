using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What it does. Nothing is decided here.</content>
public partial class NewAIController
{
    const float DrawBackSeconds = 0.25f;        // before a light combo: the blow itself is too quick to be seen coming
    const float GuardSeconds = 0.9f;            // how long its guard stays up after the last blow
    const float ShieldSeconds = 0.6f;           // how long its shield stays up if nobody strikes it

    /// <summary>Begins a combo that the player can see coming.</summary>
    protected void Begin(List<eCharacterState> combo)
    {
        Plan.Combo = combo;
        if (NextBlow == LP1)
            Enter(Stance, DrawBackSeconds);
        else
            Strike();
    }

    /// <summary>Begins a combo at once: the player cannot guard it.</summary>
    void StrikeBack()
    {
        Plan.Combo = PickCounter();
        Strike();
    }

    /// <summary>Begins the next blow of its combo.</summary>
    void Strike()
    {
        eCharacterState next = Plan.Combo[0];
        Plan.Combo.RemoveAt(0);
        Enter(next);
    }

    void Guard() => Enter(UpperBlock, GuardSeconds);

    /// <summary>Raises a shield. But if a blow is on its way, the player could not see that in time: then it guards.</summary>
    void CoverUp()
    {
        if (IsAttacked)
            Guard();
        else
            RaiseShield();
    }

    void RaiseShield() => Enter(CounterBlock, ShieldSeconds);

    /// <summary>Uses the best special for which it has the points.</summary>
    void UseSpecial() => Self.Special.Try(Self.specialMeter.FullSections switch { 1 => SP1, 2 => SP2, _ => SP3 });

    void ComeNearer() => Self.Footwork.Dash(Self.Marks.ExcessDistance);

    void Wait()
    {
        Plan.Next = Turn.Attack;
        Enter(Stance, PickIdleSeconds());
    }

    /// <summary>Stands open, so that the player can strike.</summary>
    void Rest()
    {
        Plan.Next = Turn.Wait;
        Memory.HasBrokenOff = false;
        Plan.RestSeconds = PickIdleSeconds() + Plan.GraceSeconds;
        Self.Fight.View.Open(Self);
    }

    float PickIdleSeconds() => float.Lerp(settings.IdleSeconds.Min, settings.IdleSeconds.Max, FightChance.Random.Unit());

    /// <summary>Enters a state, to hold it for so many seconds.</summary>
    protected void Enter(eCharacterState state, float seconds = 0)
    {
        Self.SetState(state, AnimationController.Blend);
        Plan.BusySeconds = seconds;
    }
}
