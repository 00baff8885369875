namespace Clankdown.Game;

/// <content>What a blow costs.</content>
public sealed partial class AnimationController
{
    bool _isStruck;

    /// <summary>A counter is raised before the blow comes: only the blow itself counts.</summary>
    internal bool HasGuardedBlow => state == eCharacterState.UpperBlockReaction || state == eCharacterState.CounterBlock && _isStruck;

    public void TakeBlow(eCharacterState reaction, float fade)
    {
        _isStruck = true;
        SetState(reaction, fade);
        _isStruck = false;
    }

    /// <summary>After each change of state. A blow that ends the robot's fight brings its damage along.</summary>
    public void UpdateDamageOccured(float forced)
    {
        bool isGuarded = HasGuardedBlow;
        if (m_objHealthSystem is not { } health || !state.IsHitReaction() && !isGuarded && forced == 0)
            return;

        float damage = forced != 0 ? forced : Spared(BaseDamage());
        if (damage <= 0 && !isGuarded)
            return;

        health.SetDamageInflicted(damage, eDamageType.lp_hp, true);
        if (!IsPlayers)
            health.AddExtras(damage, eDamageType.lp_hp);
    }
}
