using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <content>What the rival's blows and specials do to the robot: how it reacts to them, and what it loses.</content>
public sealed partial class AnimationController
{
    const float CounterSeconds = 0.5f;      // so long the player can do nothing after a blow on a shield
    const float ThroughGuard = 0.7f;

    /// <summary>The share of the rival's special that gets through to the robot: less than 1 if it guards that.</summary>
    public float ShareOfSpecial = 1;

    /// <summary>The rival's blow has found the robot. Unless it goes on undisturbed, it reacts, and loses health.</summary>
    internal RingEvent TakeBlow()
    {
        eCharacterState blow = Rival.state, met = state, reaction = ReactionTo(Rival.Frames, met);
        bool wasStriking = Blow.IsComing;
        bool isTooWeak = blow is LP1 or HP1 && wasStriking && met is HP2 or HP3;      // the first blow of a combo cannot stop a heavy one
        bool isHit = !isTooWeak && MayEnter(reaction);

        if (met == CounterBlock)
            Fight.Input.Close(CounterSeconds);
        float damage = isHit ? Hit.OfBlow(this, blow, reaction) : 0;
        if (isHit)
        {
            m_objHealthSystem.SetDamageInflicted(damage, eDamageType.lp_hp, bShowDamage: true);
            React(reaction);
        }
        return Rival.News(isHit ? RingMoment.Landed : RingMoment.Missed) with { Outcome = Judge(), Met = met, Damage = damage };

        BlowOutcome Judge()
        {
            if (met == CounterBlock)
                return BlowOutcome.Countered;
            if (reaction == UpperBlockReaction && IsAlive)
                return BlowOutcome.Guarded;
            if (met.IsDown() || met.IsTagging())
                return BlowOutcome.FindsNobody;
            if (damage == 0)
                return BlowOutcome.ShruggedOff;
            return wasStriking ? BlowOutcome.Interrupts : BlowOutcome.Landed;
        }
    }

    /// <summary>How a robot takes a blow, by what it is doing.</summary>
    static eCharacterState ReactionTo(AnimationInfo blow, eCharacterState during) => during switch
    {
        _ when during.IsTagging() => None,
        UpperBlock or UpperBlockReaction => UpperBlockReaction,
        CounterBlock => CounterBlock,
        _ => blow.opponentReactionState,
    };

    /// <summary>Reacts to the rival's blow. Its frame data say how far the robot slides back, and when it may act again.</summary>
    void React(eCharacterState usual)
    {
        eCharacterState reaction = KnockOut.ReactionTo(usual);
        SetState(reaction);
        if (reaction != usual)
            return;         // it is knocked out, and falls in its own time

        AnimationInfo blow = Rival.Frames;
        if (reaction == UpperBlockReaction)
        {
            float room = Footwork.SafeDistance + Footwork.LeastDash - Footwork.DistanceToRival;      // it stays near enough for the light blow that answers
            Footwork.SlideBack(Math.Min(blow.blockReactionPushBackDistance, Math.Max(0, room)));
            BeReadyBeforeEnd(blow.opponentBlockReactionStateAnimOver);
        }
        else if (reaction == CounterBlock)
        {
            Footwork.SlideBack(blow.blockReactionPushBackDistance);
        }
        else
        {
            Footwork.SlideBack(blow.pushBackDistance);
            BeReadyBeforeEnd(blow.opponentReactionStateAnimOver);
        }
    }

    /// <summary>The rival's special begins: the robot stands on its mark and plays its part. Nobody can guard the third one.</summary>
    internal void TakeSpecial(eCharacterState special)
    {
        m_objHealthSystem.m_fDamageTakenInSpMove = 0;
        bool isGuarded = special != SP3 && m_objAIComponent?.GuardsSpecial() == true;
        ShareOfSpecial = isGuarded ? ThroughGuard : 1;
        SetState(special.SpecialReaction());
    }

    /// <summary>The rival's special hurts.</summary>
    /// <param name="inputs">How much of its quick-time event the player has done.</param>
    internal void TakeDamageOf(eCharacterState special, float inputs)
    {
        float damage = Hit.OfSpecial(this, special, inputs, Fight.Skills.SpendOnSpecial(this));
        m_objHealthSystem.SetDamageInflicted(damage, eDamageType.special, bShowDamage: true);
        if (IsPlayers)
            Fight.Report.Wounds.Add(special == SP3 ? Wound.ThirdSpecial : Wound.Special, damage);
        if (special == SP3)
            Team.HasTakenThirdSpecial = true;
    }
}
