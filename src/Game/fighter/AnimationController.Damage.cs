namespace Clankdown.Game;

/// <content>What a blow costs.</content>
public sealed partial class AnimationController
{
    /// <summary>After each change of state. A blow that ends the robot's fight brings its damage along.</summary>
    public void UpdateDamageOccured(float forced)
    {
        bool isGuarded = state.IsGuardedHit();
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
