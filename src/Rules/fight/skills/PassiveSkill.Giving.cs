/*
 * Applies an amount that is already worked out to one robot: its health, its power, its special
 * meter or its gain rates. Give picks the case by the kind of effect and leaves health and power
 * to helpers. These write either the robot's initial values or its current ones, as IsFromStart
 * decides. Health that changes over time also shows a number and is kept above zero.
 */
using static Clankdown.Rules.PassiveSkills;

namespace Clankdown.Rules;

/// <content>Applies an amount to a robot.</content>
public sealed partial class PassiveSkill
{
    /// <summary>Whether the skill changes the robot's base values: it lasts from the fight's start on. Others change the current values.</summary>
    bool IsFromStart => skill is { trigger: AttributeTrigger.Always, period: not Period.Count } && !bTimeBased;

    bool IsSetOffBySpecial => skill.trigger is AttributeTrigger.Player_SP or AttributeTrigger.Opponent_SP
        or AttributeTrigger.Player_Combos_SP or AttributeTrigger.Opponent_Combos_SP
        or AttributeTrigger.Player_SP_1 or AttributeTrigger.Player_SP_2 or AttributeTrigger.Player_SP_3
        || IsAboutEvents;

    /// <summary>
    /// The amount is signed, and a kind without a matching case changes nothing. A robot without
    /// health is skipped, except by Revive and, while its state is one of a special, by the kinds
    /// that change meter points.
    /// </summary>
    void Give(SkillEffect effect, RobotData robot, float amount)
    {
        bool lives = robot.IsAlive;
        RobotHealthSystem health = robot.m_acRobot.m_objHealthSystem;
        SpecialPowerMeter meter = robot.m_acRobot.specialMeter;
        switch (effect.What)
        {
            case SkillEffect.Kind.TakeHit when lives:
                // A sparing rule turns the damage into 0, but the call is still made. Otherwise 20
                // at a strength of 1.5 becomes 30.
                health.SetDamageInflicted(IsSpared(robot) ? 0 : amount * Strength(robot.m_acRobot), eDamageType.passive_lp_hp, bShowDamage: false);
                break;
            case SkillEffect.Kind.Power when lives:
                GivePower(health, amount);
                break;
            case SkillEffect.Kind.Health when lives:
                // Only a loss from an effect that is not for the team can be spared: -50 becomes
                // 0, while +50 stays.
                GiveHealth(health, !effect.IsForTeam && amount < 0 && IsSpared(robot) ? 0 : amount);
                break;
            case SkillEffect.Kind.Revive:
                Revive(health, amount);
                break;
            case SkillEffect.Kind.Points when lives || robot.m_acRobot.state.IsOfSpecial():
                meter.SpecialPowerPoints += amount;
                break;
            // These replace the points instead of adding to them; the meter's setter clamps both
            // to 0 and max_spp.
            case SkillEffect.Kind.FirstFilled or SkillEffect.Kind.SecondFilled when lives || robot.m_acRobot.state.IsOfSpecial():
                meter.SpecialPowerPoints = amount;
                break;
            case SkillEffect.Kind.SpecialGain when lives:
                robot.unit_spp += amount;
                break;
            case SkillEffect.Kind.HealthGain when lives:
                robot.unit_health += amount;
                break;
            // Clears the rate gathered so far; a later HealthGain adds to it again from 0.
            case SkillEffect.Kind.StopHealthGain when lives:
                robot.unit_health = 0;
                break;
        }
    }

    /// <summary>Whether a robot is spared by the rule that only specials hurt the rivals.</summary>
    bool IsSpared(RobotData robot) => robot.type == RobotType.OPPONENT && !IsSetOffBySpecial
        && GameModifier.InForce(eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY) != null;

    /// <summary>What changes the damage of a blow changes the skill's share of it, too.</summary>
    static float Strength(AnimationController hurt) => hurt.state.IsHitReaction() ? Hit.Strength(hurt.Rival) : 1;

    void GivePower(RobotHealthSystem health, float amount)
    {
        if (IsFromStart)
            health.SetInitialPower(health.m_objAPS.Power + amount);
        else
            health.m_objAPS.Power += amount;
    }

    void GiveHealth(RobotHealthSystem health, float amount)
    {
        if (IsFromStart)
            health.SetInitialHealth(health.m_fCurrentHealth + amount);
        else
            health.CurrentHealth += amount;
        // IsFromStart excludes time-based skills, so what follows only ever concerns current
        // health.
        if (!bTimeBased)
            return;

        health.AnimateDamageValueOnRobot(new Damage(amount, amount < 0 ? eDamageType.passive_time_based_decrease : eDamageType.passive_time_based_increase));
        KeepAlive(health);
    }

    /// <summary>
    /// The amount becomes the new health; it is not added to the old.
    /// </summary>
    void Revive(RobotHealthSystem health, float amount)
    {
        if (IsFromStart)
            health.SetInitialHealth(amount);
        else
            health.CurrentHealth = amount;
        health.AnimateDamageValueOnRobot(new Damage(amount, eDamageType.passive_time_based_increase));
        health.ResetDamageInflected();
        if (bTimeBased)
            KeepAlive(health);
    }

    /// <summary>Damage over time never takes the last health.</summary>
    static void KeepAlive(RobotHealthSystem health)
    {
        // A tick of -8 at 5 health leaves 1.
        if (health.m_fCurrentHealth <= 0)
            health.CurrentHealth = 1;
    }
}
