using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.PassiveSkills;
using static Clankdown.Rules.SpecialPowerMeter;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <content>The effects. Most come at once; those that change specials are kept for the next one.</content>
public sealed partial class PassiveSkill
{
    /// <summary>How often it was triggered for the next special.</summary>
    public int count;

    /// <summary>What it adds to the owner's next special.</summary>
    float _specialDamage;

    List<RobotData> Targets => (skill.ChangesTeam, skill.ChangesRivals) switch
    {
        (true, false) => Player.Team.Robots,
        (true, true) => Player.Team.Rivals.Robots,
        (false, false) => [Player],
        (false, true) => [Opponent],
    };

    public void ProcessAttribute()
    {
        if (!CheckPlayerData(false))
            return;

        switch (skill.attribute)
        {
            case Attribute.Player_SP_Damage:
                _specialDamage += skill.percentage * DamageOfBlow(Opponent, Player, Power(Opponent));
                count++;
                break;
            case Attribute.Player_Unblockable_SP_1 or Attribute.Player_Unblockable_SP_2 or Attribute.Player_Unblockable_SP:
                Opponent.m_acRobot.SpecialScene.DropGuard();
                count++;
                break;
            case Attribute.Player_Take_SP_Damage or Attribute.Opponent_Take_SP_Damage:
                count++;
                break;
            default:
                Targets.ForEach(Change);
                Instance.OnPassiveSkillPerformed(this, skill);
                break;
        }
    }

    /// <summary>Applies what has been waiting for a special of its owner.</summary>
    public void ExecuteActivatedAttribute()
    {
        if (count == 0)
            return;

        eCharacterState state = Player.m_acRobot.state;
        switch (skill.attribute)
        {
            case Attribute.Player_SP_Damage when state.IsSpecial():
                Opponent.m_acRobot.m_objHealthSystem.SetDamageInflicted(_specialDamage, eDamageType.special, bShowDamage: false);
                _specialDamage = 0;
                break;
            case Attribute.Player_Unblockable_SP_1 when state == SP1:
            case Attribute.Player_Unblockable_SP_2 when state == SP2:
            case Attribute.Player_Unblockable_SP when state is SP1 or SP2:
                Opponent.m_acRobot.SpecialScene.DropGuard();
                break;
            default:
                return;
        }
        count = 0;
        Instance.OnPassiveSkillPerformed(this, skill);
    }

    /// <summary>A special has hit somebody; true if this skill changes its damage.</summary>
    public bool ProcessSPDamage(AnimationController attacker, float damage)
    {
        bool isMeant = skill.attribute == (IsOwnSide(attacker) ? Attribute.Opponent_Take_SP_Damage : Attribute.Player_Take_SP_Damage);
        if (!isMeant || !IsInRing || !CheckPlayerData(false))
            return false;
        if (count == 0)
            return true;

        count = 0;
        Targets[0].m_acRobot.m_objHealthSystem.SetDamageInflicted(skill.percentage * damage, eDamageType.passive_special, bShowDamage: false);
        Instance.OnPassiveSkillPerformed(this, skill);
        return true;
    }

    /// <summary>The time is over: changes to the bench are undone. Everything else stays.</summary>
    public void ResetAttribute()
    {
        foreach (RobotData robot in Targets)
            switch (skill.attribute)
            {
                case Attribute.Player_SP_Gain or Attribute.Opponent_SP_Gain or Attribute.Player_Team_SP_Gain or Attribute.Opponent_Team_SP_Gain:
                    robot.ResetSPPRegenUnit();
                    break;
                case Attribute.Player_Health_Gain or Attribute.Opponent_Health_Gain or Attribute.Player_Team_Health_Gain or Attribute.Opponent_Team_Health_Gain
                    or Attribute.Player_Stop_Health_Gain or Attribute.Opponent_Stop_Health_Gain:
                    robot.ResetHealthRegenUnit();
                    break;
            }
    }

    void Change(RobotData robot)
    {
        float part = skill.percentage;
        bool hasBase = skill.calculateBasedOn != CalculateBasedOn.None;
        bool lives = robot.IsAlive, hasMeter = lives || robot.m_acRobot.state.IsOfSpecial();
        RobotHealthSystem health = robot.m_acRobot.m_objHealthSystem;
        SpecialPowerMeter meter = robot.m_acRobot.specialMeter;
        switch (skill.attribute)
        {
            case Attribute.Player_Take_Hit_Damage or Attribute.Opponent_Take_Hit_Damage when lives:
                RobotData striker = robot == Player ? Opponent : Player;
                float damage = part * DamageOfBlow(striker, robot, striker.m_acRobot.m_objHealthSystem.m_objAPS.Power);
                float strength = robot.m_acRobot.state.IsHitReaction() ? Hit.Strength(robot.m_acRobot.Rival) : 1;      // what changes a blow changes the skill's share of it, too
                health.SetDamageInflicted(IsSpared(robot) ? 0 : damage * strength, eDamageType.passive_lp_hp, bShowDamage: false);
                break;
            case Attribute.Player_Damage or Attribute.Opponent_Damage or Attribute.Player_Team_Damage or Attribute.Opponent_Team_Damage when lives:
                GivePower(health, part * Power(robot));
                break;
            case Attribute.Player_Health or Attribute.Opponent_Health when lives && !(part < 0 && IsSpared(robot)):
            case Attribute.Player_Team_Health or Attribute.Opponent_Team_Health when lives:
                GiveHealth(health, part * Armor(robot));
                break;
            case Attribute.Player_Revive:
                Revive(health, part * Armor(robot));
                break;
            case Attribute.Player_SP_Points or Attribute.Opponent_SP_Points or Attribute.Player_Team_SP_Points or Attribute.Opponent_Team_SP_Points when hasMeter:
                meter.SpecialPowerPoints += part * Points(robot);
                break;
            case Attribute.Player_SP_1_Filled when hasMeter:
                meter.SpecialPowerPoints = hasBase ? Math.Max((int)SP_LEVEL.LEVEL_1, meter.specialPowerPoints) : 0;
                break;
            case Attribute.Player_SP_2_Filled when hasMeter:
                meter.SpecialPowerPoints = hasBase ? Math.Max((int)SP_LEVEL.LEVEL_2, meter.specialPowerPoints) : 0;
                break;
            case Attribute.Player_SP_Gain or Attribute.Opponent_SP_Gain or Attribute.Player_Team_SP_Gain or Attribute.Opponent_Team_SP_Gain when lives:
                robot.unit_spp += part * GameCalculation.Instance.unit_spp_per_sec;
                break;
            case Attribute.Player_Health_Gain or Attribute.Opponent_Health_Gain when lives && hasBase:
            case Attribute.Player_Team_Health_Gain or Attribute.Opponent_Team_Health_Gain when lives:
                robot.unit_health += part * GameCalculation.Instance.unit_health_per_sec;
                break;
            case Attribute.Player_Stop_Health_Gain or Attribute.Opponent_Stop_Health_Gain when lives:
                robot.unit_health = 0;
                break;
        }
    }

    /// <summary>Whether the skill changes the robot's base values: it lasts from the fight's start on. Others change the current values.</summary>
    bool ChangesBase => skill is { trigger: AttributeTrigger.Always, period: not Period.Count } && !IsTimed;

    /// <summary>Whether a robot is spared by the rule that only specials hurt the rivals.</summary>
    bool IsSpared(RobotData robot)
    {
        bool isSetOffBySpecial = IsAboutEvents || skill.trigger is AttributeTrigger.Player_SP or AttributeTrigger.Opponent_SP
            or AttributeTrigger.Player_Combos_SP or AttributeTrigger.Opponent_Combos_SP
            or AttributeTrigger.Player_SP_1 or AttributeTrigger.Player_SP_2 or AttributeTrigger.Player_SP_3;
        return robot.type == RobotType.OPPONENT && !isSetOffBySpecial && Handicap.OnlySpecialsHurt;
    }

    void GivePower(RobotHealthSystem health, float amount)
    {
        if (ChangesBase)
            health.SetInitialPower(health.m_objAPS.Power + amount);
        else
            health.m_objAPS.Power += amount;
    }

    void GiveHealth(RobotHealthSystem health, float amount)
    {
        if (ChangesBase)
            health.SetInitialHealth(health.m_fCurrentHealth + amount);
        else
            health.CurrentHealth += amount;
        if (!IsTimed)
            return;

        health.AnimateDamageValueOnRobot(new Damage(amount, amount < 0 ? eDamageType.passive_time_based_decrease : eDamageType.passive_time_based_increase));
        KeepAlive(health);
    }

    void Revive(RobotHealthSystem health, float amount)
    {
        if (ChangesBase)
            health.SetInitialHealth(amount);
        else
            health.CurrentHealth = amount;
        health.AnimateDamageValueOnRobot(new Damage(amount, eDamageType.passive_time_based_increase));
        health.ResetDamageInflected();
        if (IsTimed)
            KeepAlive(health);
    }

    /// <summary>Damage over time never takes the last health.</summary>
    static void KeepAlive(RobotHealthSystem health)
    {
        if (health.m_fCurrentHealth <= 0)
            health.CurrentHealth = 1;
    }

    static float DamageOfBlow(RobotData from, RobotData to, float power) =>
        GameCalculation.Instance.GetDamageValue(power, from.m_acRobot.state, to.m_acRobot.state.IsGuardedHit());

    // what the row's share is taken of
    float Power(RobotData robot) => skill.calculateBasedOn switch
    {
        CalculateBasedOn.Initial => robot.m_objRobotInfo.BaseAPS.Power,
        CalculateBasedOn.Current => robot.m_acRobot.m_objHealthSystem.m_initialAPS.Power,
        CalculateBasedOn.Ingame => robot.m_acRobot.m_objHealthSystem.m_objAPS.Power,
        CalculateBasedOn.Max => APS.MaxPower,
        CalculateBasedOn.Min => 1,
        _ => 0,
    };

    float Armor(RobotData robot) => skill.calculateBasedOn switch
    {
        CalculateBasedOn.Initial => robot.m_objRobotInfo.BaseAPS.Armor,
        CalculateBasedOn.Current => robot.m_acRobot.m_objHealthSystem.m_initialAPS.Armor,
        CalculateBasedOn.Ingame => robot.m_acRobot.m_objHealthSystem.m_fCurrentHealth,
        CalculateBasedOn.Max => APS.MaxArmor,
        CalculateBasedOn.Min => 1,
        _ => 0,
    };

    float Points(RobotData robot) => skill.calculateBasedOn switch
    {
        CalculateBasedOn.None => 0,
        CalculateBasedOn.Max => (int)SP_LEVEL.LEVEL_3,
        CalculateBasedOn.Min => 1,
        _ => robot.m_acRobot.specialMeter.specialPowerPoints,
    };
}
