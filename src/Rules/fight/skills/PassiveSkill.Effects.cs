using static Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <content>The effects: the column "changes" of the table of skills.</content>
public partial class PassiveSkill
{
    /// <summary>Whether it changes the strength with which the robots begin the fight, not that of the moment.</summary>
    internal bool ChangesStart = info is { trigger: PassiveSkills.AttributeTrigger.Always, period: PassiveSkills.Period.Permanent };

    internal bool ChangesBlows => skill.attribute is Player_Take_Hit_Damage or Opponent_Take_Hit_Damage;

    /// <summary>Whether it changes what blows do to this robot.</summary>
    internal bool ChangesBlowsTo(AnimationController hurt) => skill.attribute switch
    {
        Player_Take_Hit_Damage => Player.m_acRobot == hurt,
        Opponent_Take_Hit_Damage => Opponent.m_acRobot == hurt,
        _ => false,
    };

    /// <summary>Whether it will change the damage of the special that has just landed.</summary>
    internal bool AwaitsDamage { get; set; }

    internal List<RobotData> Targets => (skill.ChangesTeam, skill.ChangesRivals) switch
    {
        (true, false) => Player.Team.Robots,
        (true, true) => Player.Team.Rivals.Robots,
        (false, false) => [Player],
        (false, true) => [Opponent],
    };

    /// <summary>A special hurts a robot; true if this skill changes that.</summary>
    internal bool ChangesSpecial(AnimationController hurt)
    {
        if (!AwaitsDamage || !IsInRing || !CanWork || Targets[0].m_acRobot != hurt)
            return false;

        AwaitsDamage = false;
        SkillsInFight.Worked?.Invoke(this, skill.skill);
        return true;
    }

    internal void Work()
    {
        if (skill.attribute is Player_Take_SP_Damage or Opponent_Take_SP_Damage)
        {
            AwaitsDamage = true;
            return;
        }
        foreach (RobotData robot in Targets)
            if (robot.IsAlive || skill.attribute == Player_Revive)
                Change(robot);
        SkillsInFight.Worked?.Invoke(this, skill.skill);
    }

    internal virtual void Change(RobotData robot)
    {
        float by = skill.percentage;
        RobotHealthSystem health = robot.m_acRobot.m_objHealthSystem;
        switch (skill.attribute)
        {
            case Player_Damage or Opponent_Damage or Player_Team_Damage or Opponent_Team_Damage:
                SetPower(health, health.m_objAPS.Power + by * Whole(robot).Power);
                break;
            case Player_Health or Opponent_Health or Player_Team_Health or Opponent_Team_Health:
                SetHealth(health, health.CurrentHealth + by * Whole(robot).Armor);
                break;
            case Player_Revive:
                SetHealth(health, by * Whole(robot).Armor);
                health.AnimateDamageValueOnRobot(new Damage(by * Whole(robot).Armor, eDamageType.passive_time_based_increase));
                break;
            case Player_Health_Gain or Opponent_Health_Gain or Player_Team_Health_Gain or Opponent_Team_Health_Gain:
                robot.unit_health += by * RobotData.UsualRepair;
                break;
            case Player_SP_Points or Opponent_SP_Points or Player_Team_SP_Points or Opponent_Team_SP_Points:
                robot.m_acRobot.specialMeter.SpecialPowerPoints += by;
                break;
            case Player_SP_Gain or Opponent_SP_Gain or Player_Team_SP_Gain or Opponent_Team_SP_Gain:
                robot.unit_spp += by * RobotData.UsualCharge;
                break;
        }
    }

    /// <summary>What the row's share is taken of: the robot's strength at the start of the fight.</summary>
    internal virtual APS Whole(RobotData robot) => robot.m_acRobot.m_objHealthSystem.m_initialAPS;

    void SetPower(RobotHealthSystem health, float power)
    {
        if (ChangesStart)
            health.SetInitialPower(power);
        else
            health.m_objAPS.Power = power;
    }

    void SetHealth(RobotHealthSystem health, float points)
    {
        if (ChangesStart)
            health.SetInitialHealth(points);
        else
            health.CurrentHealth = points;
    }
}
