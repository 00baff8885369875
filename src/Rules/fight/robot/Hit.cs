namespace Clankdown.Rules;

/// <summary>A blow that has landed: what it takes from the robot that it hits, by all rules of the fight.</summary>
/// <param name="Damage">The health that the blow itself takes.</param>
/// <param name="Extra">What buffs and rules add to it; below 0 they heal the robot.</param>
public readonly record struct Hit(float Damage, float Extra)
{
    public float Total => Damage + Extra;

    /// <param name="reaction">How the robot takes it: on its guard or not.</param>
    internal static Hit On(AnimationController hurt, eCharacterState reaction)
    {
        AnimationController attacker = hurt.Rival;
        if (!hurt.IsPlayers && Handicap.OnlySpecialsHurt)
            return default;

        bool isGuarded = reaction.IsGuardedHit();
        float damage = GameCalculation.Instance.GetDamageValue(attacker.m_objHealthSystem.m_objAPS.Power, attacker.state, isGuarded);
        if (!isGuarded)
            damage *= Strength(attacker);
        damage = ThisFight.BlowDamage(damage);
        return new(damage, hurt.Fight.ExtraDamage(hurt, damage, eDamageType.lp_hp));
    }

    /// <summary>The factor by which special rules change all blows of a robot that meet no guard. They do not change its specials.</summary>
    internal static float Strength(AnimationController attacker)
    {
        float factor = NextFight.Now.Rule(attacker.IsPlayers ? eGameModifiers.PLAYER_DAMAGE_REDUCES : eGameModifiers.OPPONENT_DAMAGE_INCREASE)?.param ?? 1;
        return NextFight.Now.Rule(eGameModifiers.FALLEN_STRENGTHEN_TEAM) is { } rule
            ? factor * MathF.Pow(rule.param, attacker.Team.CountBeaten()) : factor;
    }
}
