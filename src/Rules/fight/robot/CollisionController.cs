using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Rules;

/// <summary>Takes the rival's blows. First the robot's hit reaction begins; once it has entered that state, <see cref="Settle"/> applies the damage.</summary>
public sealed class CollisionController : Component
{
    const float CounterSeconds = 0.5f;
    const float FirstFightShare = 0.1f;
    const float FirstFightDamage = 5;

    public AnimationController myAnimController = null!;        // set by the fight
    public AnimationController opponentAnimController = null!;
    public Node opponent = null!;

    bool _isStruck;

    /// <summary>Whether the blow met a guard. A counter is such a guard only in the moment in which the blow lands.</summary>
    internal bool IsGuarded => myAnimController.state == UpperBlockReaction || myAnimController.state == CounterBlock && _isStruck;

    /// <summary>Whether the current state was caused by a blow.</summary>
    internal bool Hurts => myAnimController.state.IsHitReaction() || IsGuarded;

    public void Tag_Setup(AnimationController own, AnimationController rival) => Tag_Assign(own, rival);

    public void Tag_Assign(AnimationController own, AnimationController rival)
    {
        myAnimController = own;
        opponentAnimController = rival;
        opponent = rival.Node;
    }

    /// <summary>The rival strikes. True if the blow landed, also if it could not move the robot.</summary>
    public bool CollisionDetection()
    {
        eCharacterState reaction = GetReactionState();
        if (reaction == None)
            return false;

        _isStruck = true;
        myAnimController.SetState(reaction, AnimationController.Blend);
        _isStruck = false;
        return true;
    }

    /// <summary>Chooses the robot's reaction to the rival's blow. A counter also blocks the player's input for a moment.</summary>
    public eCharacterState GetReactionState()
    {
        if (myAnimController.state == CounterBlock)
            SwipeInputBuffer.Instance.ClearAndBlockAllInputs(CounterSeconds);
        return PrepareReaction(opponentAnimController.Row, myAnimController.state);
    }

    /// <summary>The attacker's frame data name the reaction; it gets the distance that the robot slides and its duration.</summary>
    internal eCharacterState PrepareReaction(AnimationInfo blow, eCharacterState during)
    {
        if (during.IsTagging())
            return None;

        return during switch
        {
            UpperBlock or UpperBlockReaction =>
                myAnimController.Prepare(blow.opponentBlockReactionState, blow.blockReactionPushBackDistance, blow.opponentBlockReactionStateAnimOver),
            CounterBlock => myAnimController.Prepare(blow.oppoentCounterBlockReactionState, blow.blockReactionPushBackDistance, null),
            _ => myAnimController.Prepare(blow.opponentReactionState, blow.pushBackDistance, blow.opponentReactionStateAnimOver),
        };
    }

    /// <summary>Applies the damage to the robot's health. Called each time the robot has entered a state, whether because of a blow or not.</summary>
    /// <param name="lastBlow">The damage of a blow that has knocked the robot out, else 0.</param>
    internal void Settle(float lastBlow)
    {
        if (!Hurts && lastBlow == 0)
            return;

        float damage = lastBlow != 0 ? lastBlow : Allowed(Damage());
        if (damage <= 0 && !IsGuarded)
            return;

        myAnimController.m_objHealthSystem.SetDamageInflicted(damage, eDamageType.lp_hp, bShowDamage: true);
        myAnimController.Fight.AddExtras(myAnimController, damage, eDamageType.lp_hp);
    }

    /// <summary>The damage by the rival's power and the blow alone. Asked twice for each blow, so nothing in it may be random.</summary>
    internal float Damage()
    {
        AnimationController attacker = myAnimController.opponentAnimController;
        return GameCalculation.Instance.GetDamageValue(attacker.m_objHealthSystem.m_objAPS.Power, attacker.state, myAnimController.state.IsGuardedHit());
    }

    /// <summary>Lifesteal: how much each blow heals the rival, if a special rule says so.</summary>
    internal float HealedByRules =>
        myAnimController.IsPlayers ? 0 : GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_GAIN_HEALTH_ON_DAMAGE)?.param ?? 0;

    /// <summary>Applies the fight's special rules to the damage.</summary>
    internal float Allowed(float damage)
    {
        if (!myAnimController.IsPlayers && GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY) != null && !Handicap.LetsBlowsHurt)
            return 0;

        return ThisFight.SparesRival ? Math.Min(damage * FirstFightShare, FirstFightDamage) : damage;
    }
}
