namespace Clankdown.Rules;

/// <summary>Health regeneration: once a second the bench of both teams recovers; two special rules change the health of the robots in the ring.</summary>
sealed class Recovery(TagTeamController fight)
{
    /// <summary>Game seconds since the last time.</summary>
    public float Seconds;

    public void Step()
    {
        Seconds += Clock.Game.Step;
        if (Seconds < 1)
            return;

        Seconds = 0;
        RestBench(fight.Players);
        if (fight.Rules.TryGetValue(SpecialRule.PlayerLosesHealth, out float loss) && CanChange(fight.Players))
        {
            LoseHealth(fight.Players.Fighter.m_objHealthSystem, loss);
            fight.Report.Wounds.Add(Wound.Time, loss);
        }
        RestBench(fight.Opponents);
        if (fight.Rules.TryGetValue(SpecialRule.RivalGainsHealth, out float gain) && CanChange(fight.Opponents))
            GainHealth(fight.Opponents.Fighter.m_objHealthSystem, gain);
    }

    /// <summary>Nobody in the ring loses or gains health during the last fall.</summary>
    static bool CanChange(TagTeam team) => team.Fighter.IsAlive && !team.Rivals.IsBeaten;

    static void RestBench(TagTeam team)
    {
        foreach (AnimationController robot in team.Robots)
            if (robot != team.Fighter && robot.IsAlive)
                Rest(robot);
    }

    static void Rest(AnimationController robot)
    {
        robot.specialMeter.SpecialPowerPoints += robot.specialMeter.unit_spp;
        RobotHealthSystem health = robot.m_objHealthSystem;
        health.Heal(health.unit_health * Math.Min(1, health.MaxHealth / Balance.BenchRepairHealth));
    }

    /// <summary>This loss alone never knocks a robot out.</summary>
    static void LoseHealth(RobotHealthSystem health, float points) =>
        health.SetDamageInflicted(Math.Min(points, health.CurrentHealth - 1), eDamageType.game_modifier_time_based_decrease, bShowDamage: true);

    static void GainHealth(RobotHealthSystem health, float points)
    {
        health.Heal(points);
        health.AnimateDamageValueOnRobot(new Damage(points, eDamageType.game_modifier_time_based_increase));
    }
}
