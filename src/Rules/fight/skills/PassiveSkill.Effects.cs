using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.PassiveSkills;
using static Clankdown.Rules.SpecialPowerMeter;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <content>The effects: adds up an amount for each target robot, then applies them.</content>
public sealed partial class PassiveSkill
{
    /// <summary>An amount that has not been applied yet.</summary>
    public bool bIsReadyToExecute;

    /// <summary>One amount for each target.</summary>
    float[] _amounts = [];

    /// <summary>Prepares the effect; what works at once is applied at once, and so is everything when a timer expires.</summary>
    public void ProcessAttribute(bool andExecute = false)
    {
        if (!CheckPlayerData(false))
            return;

        SkillEffect effect = SkillEffect.Of(skill.attribute);
        int targets = Targets(effect);
        if (_amounts.Length != targets)
            _amounts = new float[targets];
        for (int i = 0; i < targets; i++)
            Gather(effect, Target(effect, i), ref _amounts[i]);
        if (effect.What == SkillEffect.Kind.Unblockable)
            Opponent.m_acRobot.SpecialScene.DropGuard();

        bIsReadyToExecute = true;
        if (andExecute || !bTimeBased)
            Execute();
    }

    public void Execute()
    {
        if (!bIsReadyToExecute)
            return;

        SkillEffect effect = SkillEffect.Of(skill.attribute);
        if (effect.Waits)       // for the next special
            return;

        bIsReadyToExecute = false;
        for (int i = 0; i < _amounts.Length; i++)
        {
            Give(effect, Target(effect, i), _amounts[i]);
            _amounts[i] = 0;
        }
        if (skill.attribute != Attribute.Coins)
            count = 0;
        Complete();
    }

    /// <summary>Applies what has been waiting for a special of its owner.</summary>
    public void ExecuteActivatedAttribute()
    {
        if (!bIsReadyToExecute)
            return;

        eCharacterState state = Player.m_acRobot.state;
        switch (skill.attribute)
        {
            case Attribute.Player_SP_Damage when state.IsSpecial():
                Opponent.m_acRobot.m_objHealthSystem.SetDamageInflicted(_amounts[0], eDamageType.special, bShowDamage: false);
                _amounts[0] = 0;
                count = 0;
                break;
            case Attribute.Player_Unblockable_SP_1 when state == SP1:
            case Attribute.Player_Unblockable_SP_2 when state == SP2:
            case Attribute.Player_Unblockable_SP when state is SP1 or SP2:
                Opponent.m_acRobot.SpecialScene.DropGuard();
                break;
            default:
                return;
        }
        bIsReadyToExecute = false;
        Complete();
    }

    /// <summary>A special has hit somebody; true if this skill changes its damage.</summary>
    public bool ProcessSPDamage(AnimationController attacker, float damage)
    {
        if (!CheckPlayerData(false) || !IsInRing)
            return false;

        bool isOwn = IsOwnSide(attacker);
        if (isOwn != (skill.attribute == Attribute.Opponent_Take_SP_Damage))
            return false;
        if (!bIsReadyToExecute)
            return true;

        bIsReadyToExecute = IsTriggered = false;
        count = 0;
        (isOwn ? Opponent.m_acRobot : Player.m_acRobot).m_objHealthSystem.SetDamageInflicted(skill.percentage * damage, eDamageType.passive_special, bShowDamage: false);
        PassiveSkills.Instance.OnPassiveSkillPerformed(this, skill);
        return true;
    }

    /// <summary>The time is over: changes to the bench are undone. Everything else stays.</summary>
    public void ResetAttribute()
    {
        SkillEffect effect = SkillEffect.Of(skill.attribute);
        for (int i = 0; i < Targets(effect); i++)
            if (effect.What == SkillEffect.Kind.SpecialGain)
                Target(effect, i).ResetSPPRegenUnit();
            else if (effect.What is SkillEffect.Kind.HealthGain or SkillEffect.Kind.StopHealthGain)
                Target(effect, i).ResetHealthRegenUnit();
    }

    void Complete()
    {
        if (!bTimeBased)
            IsTriggered = false;
        PassiveSkills.Instance.OnPassiveSkillPerformed(this, skill);
    }

    int Targets(SkillEffect effect) => effect.IsForTeam ? Team(effect).Count : 1;

    RobotData Target(SkillEffect effect, int i) => effect.IsForTeam ? Team(effect)[i] : effect.IsForOthers ? Opponent : Player;

    List<RobotData> Team(SkillEffect effect) => (effect.IsForOthers ? Player.Team.Rivals : Player.Team).Robots;

    void Gather(SkillEffect effect, RobotData robot, ref float amount)
    {
        float part = skill.percentage;
        bool hasBase = skill.calculateBasedOn != CalculateBasedOn.None;
        amount = effect.What switch
        {
            SkillEffect.Kind.TakeHit => amount + part * DamageOfBlow(from: robot == Player ? Opponent : Player, to: robot, null),
            SkillEffect.Kind.SpecialDamage => amount + part * DamageOfBlow(from: Opponent, to: Player, Power(Opponent)),
            SkillEffect.Kind.Power => amount + part * Power(robot),
            SkillEffect.Kind.Health or SkillEffect.Kind.Revive => amount + part * Armor(robot),
            SkillEffect.Kind.Points => amount + part * Points(robot),
            SkillEffect.Kind.SpecialGain => amount + part * GameCalculation.Instance.unit_spp_per_sec,
            SkillEffect.Kind.HealthGain => amount + (hasBase || effect.IsForTeam ? part * GameCalculation.Instance.unit_health_per_sec : 0),
            SkillEffect.Kind.FirstFilled => hasBase ? Math.Max((int)SP_LEVEL.LEVEL_1, robot.m_acRobot.specialMeter.specialPowerPoints) : amount,
            SkillEffect.Kind.SecondFilled => hasBase ? Math.Max((int)SP_LEVEL.LEVEL_2, robot.m_acRobot.specialMeter.specialPowerPoints) : amount,
            _ => amount,
        };
    }

    static float DamageOfBlow(RobotData from, RobotData to, float? power) =>
        GameCalculation.Instance.GetDamageValue(power ?? from.m_acRobot.m_objHealthSystem.m_objAPS.Power,
            from.m_acRobot.state, to.m_acRobot.state.IsGuardedHit());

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
