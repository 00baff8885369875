namespace Clankdown.Game;

/// <content>Once a second: the bench recovers, and two rules of a fight cost or give health.</content>
public sealed partial class TagTeamController
{
    /// <summary>
    /// The balance's recovery is meant for a robot with this much health.
    /// Smaller ones recover in proportion, or they would be whole again before their rivals are tired.
    /// </summary>
    const float GrownHealth = 2500;

    /// <summary>Game seconds since the last time.</summary>
    public float temp_sec;

    public void RefillElements()
    {
        temp_sec += Clock.Game.Step;
        if (temp_sec < 1)
            return;

        temp_sec = 0;
        Refill(RobotType.PLAYER, eGameModifiers.PLAYER_TEAM_TIMELY_LOSE_HEALTH, LoseHealth);
        Refill(RobotType.OPPONENT, eGameModifiers.OPPONENT_TEAM_TIMELY_GAIN_HEALTH, GainHealth);
    }

    void Refill(RobotType side, eGameModifiers ruleOfRing, Action<RobotHealthSystem, float> act)
    {
        TagTeam team = Team(side);
        foreach (RobotData robot in team.Robots)
        {
            if (!robot.IsAlive)
                continue;

            if (robot != team.InRing)
                Rest(robot);
            else if (GameModifier.InForce(ruleOfRing) is { } rule)
                act(robot.m_acRobot.m_objHealthSystem!, rule.param);
        }
    }

    void Rest(RobotData robot)
    {
        if (Globals.m_IsFirstFight)
            robot.unit_spp = 0;
        robot.m_acRobot.specialMeter!.SpecialPowerPoints += robot.unit_spp;
        RobotHealthSystem health = robot.m_acRobot.m_objHealthSystem!;
        health.CurrentHealth += robot.unit_health * Math.Min(1, health.MaxHealth / GrownHealth);
        View.Rest(robot);
    }

    /// <summary>The loss itself never ends a robot's fight.</summary>
    static void LoseHealth(RobotHealthSystem health, float points)
    {
        if (health.EffectiveHealth - points < RobotHealthSystem.DeadBelow)
            health.CurrentHealth = Math.Min(health.m_fCurrentHealth, health.m_fDamageInflicted + 1);
        else
            health.SetDamageInflicted(points, eDamageType.game_modifier_time_based_decrease, true);
    }

    static void GainHealth(RobotHealthSystem health, float points)
    {
        health.CurrentHealth += points;
        health.AnimateDamageValueOnRobot(new Damage(points, eDamageType.game_modifier_time_based_increase));
    }
}
