using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.FightMoment;
using static Clankdown.Rules.PassiveSkills;
using static Clankdown.Rules.PassiveSkills.Attribute;
using static Clankdown.Rules.PassiveSkills.AttributeTrigger;

namespace Clankdown.Compatibility;

/// <summary>
/// A skill with all triggers, periods, effects and bases that a table can name. Those of the game's own table need none of this.
/// Whoever brings another table calls <see cref="Allow"/> before the fight.
/// </summary>
public sealed class OlderSkill(SkillInfo info, RobotData owner) : PassiveSkill(info, owner)
{
    const float TickSeconds = 0.7f;

    /// <summary>How long it has been running; null: it is not.</summary>
    float? _elapsed;

    float _sinceTick;

    /// <summary>How often it was triggered for the owner's next special, and what it adds to that.</summary>
    int _count;
    float _specialDamage;

    /// <summary>The hits on which a skill works.</summary>
    enum Hits
    {
        None,
        OfPlayer,
        OfOpponent,
    }

    internal bool IsRunning => _elapsed != null;
    internal int Count => _count;

    /// <summary>Whether it runs once it is triggered, for some seconds or to the end of the fight: it works again and again, or on each hit of one side.</summary>
    internal bool IsTimed => skill.period is Period.Time or Period.Time_Interval or >= Period.Time_Once;

    internal bool IsInterval => skill.period is Period.Time_Interval or Period.Time_Interval_On_Player_Hit or Period.Time_Interval_On_Opponent_Hit;

    /// <summary>Whether it changes the strength of which later skills take a share, not only that of the moment.</summary>
    bool ChangesStart => skill.trigger == Always && skill.period != Period.Count && !IsTimed;

    /// <summary>Whether it is triggered only when the fight begins. All others that "always" work are triggered by whatever happens in the ring.</summary>
    internal bool BeginsWithFight => skill.trigger == Always && skill.attribute switch
    {
        Player_SP_1_Filled or Player_SP_2_Filled => true,
        Player_SP_Gain or Opponent_SP_Gain or Player_Health_Gain or Opponent_Health_Gain or Player_Stop_Health_Gain or Opponent_Stop_Health_Gain => !IsInterval,
        Player_Damage or Opponent_Damage or Player_Health or Opponent_Health => IsInterval,
        _ => ChangesTeam,
    };

    bool ChangesTeam => skill.Target is SkillTarget.Team or SkillTarget.RivalTeam;

    bool IsAboutEvents => skill.trigger is Player_SP_1_QTE_END or Player_SP_2_QTE_END or Player_SP_1_SP_2_QTE_END;

    bool HasEnd => skill.period is Period.Time or Period.Time_Once or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit;

    /// <summary>The period says so; if it does not, the effect may.</summary>
    Hits WorksOn => (skill.period, skill.attribute) switch
    {
        (Period.Time_On_Player_Hit or Period.Time_Interval_On_Player_Hit or Period.Time_Once_On_Player_Hit, _) when IsRunning => Hits.OfPlayer,
        (Period.Time_On_Opponent_Hit or Period.Time_Interval_On_Opponent_Hit or Period.Time_Once_On_Opponent_Hit, _) when IsRunning => Hits.OfOpponent,
        (_, Opponent_Take_Hit_Damage) => Hits.OfPlayer,
        (_, Player_Take_Hit_Damage) => Hits.OfOpponent,
        (_, Opponent_Take_SP_Damage) when !IsRunning => Hits.OfPlayer,
        (_, Player_Take_SP_Damage) when !IsRunning => Hits.OfOpponent,
        _ => Hits.None,
    };

    /// <summary>From now on the fights' skills know all words.</summary>
    public static void Allow() => SkillsInFight.Make = (info, owner) => new OlderSkill(info, owner);

    internal override bool IsTriggeredBy(FightEvent news)
    {
        eCharacterState state = news.State;
        bool isOwner = news.Robot == Player.m_acRobot;
        bool isRival = IsInRing && news.Robot == Opponent.m_acRobot;
        return (news.At, skill.trigger) switch
        {
            (Step, _) when IsRunning => false,
            (Beaten, _) when IsTimed => false,
            (_, _) when IsRunning && IsHit(news) => false,       // it works without
            (Start, Always) => BeginsWithFight,
            (Deed, Always) => !BeginsWithFight && (WorksOn == Hits.None || IsHit(news) && IsOfItsKind(state)),
            (Step, Opponent_Health_Percentage) => IsLow(Opponent),
            (Deed, Player_LP) => isOwner && state.IsLight(),
            (Deed, Player_LP_HP) => isOwner && state.IsBlow(),
            (Deed, Player_Combos_SP) => isOwner && (state is LP4 or HP3 || state.IsSpecial()),
            (Deed, Player_SP_2) => isOwner && state == SP2,
            (Deed, Player_SP_3) => isOwner && state == SP3,
            (Deed, Opponent_Block) => isRival && state.IsGuardedHit(),
            (Deed, Opponent_LP_HP) => isRival && state.IsBlow(),
            (Deed, Opponent_LP_Combo) => isRival && state.IsLight() && state != LP1,
            (Deed, Opponent_HP_Combo) => isRival && state.IsHeavy() && state != HP1,
            (Deed, Opponent_LP_HP_Combo) => isRival && state is LP4 or HP3,
            (Deed, Opponent_Combos_SP) => isRival && (state is LP4 or HP3 || state.IsSpecial()),
            (QuickTimeEnd, Player_SP_1_QTE_END) => isOwner && state == SP1,
            (QuickTimeEnd, Player_SP_1_SP_2_QTE_END) => isOwner && state is SP1 or SP2,
            (Beaten, Opponent_Team_Member_Knockdown) => news.Robot?.Side != Player.type,
            _ => base.IsTriggeredBy(news),
        };
    }

    internal override bool WorksNow(FightEvent news, bool isTriggered)
    {
        if (IsInRing && news.At is Deed or QuickTimeEnd)
            ChangeOwnSpecial();
        if (isTriggered && news.At == Start && ChangesTeam)
            FinishAlike();
        if (IsTimed)
            return Run(news, isTriggered);

        switch (skill.period)
        {
            case Period.None:
                return false;
            case Period.Count:
                return isTriggered && _count < (int)skill.value;
            case Period.Random or Period.Random_Once:
                bool isLucky = isTriggered && FightChance.Percent() <= skill.value;
                if (isLucky && skill.period == Period.Random_Once)
                    Finish();
                return isLucky;
            default:
                return base.WorksNow(news, isTriggered);
        }
    }

    internal override void Change(RobotData robot)
    {
        RobotHealthSystem health = robot.m_acRobot.m_objHealthSystem;
        SpecialPowerMeter meter = robot.m_acRobot.specialMeter;
        bool hasBase = skill.calculateBasedOn != CalculateBasedOn.None;
        switch (skill.attribute)
        {
            case Player_SP_Damage:
                _specialDamage += skill.percentage * GameCalculation.Instance.GetDamageValue(
                    Whole(Opponent).Power, Opponent.m_acRobot.state, Player.m_acRobot.state.IsGuardedHit());
                _count++;
                ChangeOwnSpecial();
                break;
            case Player_Unblockable_SP_1 or Player_Unblockable_SP_2 or Player_Unblockable_SP:
                Opponent.m_acRobot.Special.ShareTaken = 1;
                _count++;
                ChangeOwnSpecial();
                break;
            case Player_SP_1_Filled:
                meter.SpecialPowerPoints = hasBase ? Math.Max((int)SpecialPowerMeter.SP_LEVEL.LEVEL_1, meter.specialPowerPoints) : 0;
                break;
            case Player_SP_2_Filled:
                meter.SpecialPowerPoints = hasBase ? Math.Max((int)SpecialPowerMeter.SP_LEVEL.LEVEL_2, meter.specialPowerPoints) : 0;
                break;
            case Player_SP_Points or Opponent_SP_Points or Player_Team_SP_Points or Opponent_Team_SP_Points:
                meter.SpecialPowerPoints += skill.percentage * PointsOf(meter);
                break;
            case Player_Stop_Health_Gain or Opponent_Stop_Health_Gain:
                robot.unit_health = 0;
                break;
            case Player_Health_Gain or Opponent_Health_Gain when !hasBase:
            case Player_Health or Opponent_Health when skill.percentage < 0 && IsSpared(robot):
                break;
            case Player_Damage or Opponent_Damage or Player_Team_Damage or Opponent_Team_Damage when ChangesStart:
                health.SetInitialPower(health.m_objAPS.Power + skill.percentage * Whole(robot).Power);
                break;
            case Player_Health or Opponent_Health or Player_Team_Health or Opponent_Team_Health when ChangesStart:
                health.SetInitialHealth(health.CurrentHealth + skill.percentage * Whole(robot).Armor);
                break;
            default:
                float points = skill.percentage * Whole(robot).Armor;
                base.Change(robot);
                if (IsTimed && skill.attribute is Player_Health or Opponent_Health or Player_Team_Health or Opponent_Team_Health or Player_Revive)
                    KeepAlive(health, points);
                break;
        }
    }

    internal override APS Whole(RobotData robot) => skill.calculateBasedOn switch
    {
        CalculateBasedOn.Initial => robot.m_objRobotInfo.BaseAPS,
        CalculateBasedOn.Ingame => new(robot.m_acRobot.m_objHealthSystem.CurrentHealth, robot.m_acRobot.m_objHealthSystem.m_objAPS.Power),
        CalculateBasedOn.Max => new(APS.MaxArmor, APS.MaxPower),
        CalculateBasedOn.Min => new(1, 1),
        CalculateBasedOn.None => new(),
        _ => base.Whole(robot),
    };

    /// <summary>Applies what has been waiting for a special of the owner's.</summary>
    internal void ChangeOwnSpecial()
    {
        eCharacterState state = Player.m_acRobot.state;
        bool isMeant = skill.attribute switch
        {
            Player_SP_Damage => state.IsSpecial(),
            Player_Unblockable_SP_1 => state == SP1,
            Player_Unblockable_SP_2 => state == SP2,
            _ => state is SP1 or SP2,
        };
        if (_count == 0 || !isMeant)
            return;

        if (skill.attribute == Player_SP_Damage)
            Opponent.m_acRobot.m_objHealthSystem.SetDamageInflicted(_specialDamage, eDamageType.special, bShowDamage: false);
        else
            Opponent.m_acRobot.Special.ShareTaken = 1;
        (_count, _specialDamage) = (0, 0);
    }

    /// <summary>Its time is over: changes to the bench are undone. Everything else stays.</summary>
    internal void Stop()
    {
        _elapsed = null;
        foreach (RobotData robot in Targets)
            switch (skill.attribute)
            {
                case Player_SP_Gain or Opponent_SP_Gain or Player_Team_SP_Gain or Opponent_Team_SP_Gain:
                    robot.ResetSPPRegenUnit();
                    break;
                case Player_Health_Gain or Opponent_Health_Gain or Player_Team_Health_Gain or Opponent_Team_Health_Gain
                    or Player_Stop_Health_Gain or Opponent_Stop_Health_Gain:
                    robot.ResetHealthRegenUnit();
                    break;
            }
    }

    /// <summary>Runs for real time that the owner spends in the ring.</summary>
    bool Run(FightEvent news, bool isTriggered)
    {
        if (isTriggered && !IsRunning)
        {
            (_elapsed, _sinceTick) = (0, 0);
            if (skill.period is Period.Time_Once or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit)
                Finish();
        }
        if (!IsRunning || news.At != Step)
            return IsRunning && !isTriggered && IsHit(news);        // what triggers it is not yet a hit on which it works

        _elapsed += Clock.Real.Step;
        _sinceTick += Clock.Real.Step;
        if (WorksOn == Hits.None && _sinceTick >= (HasEnd ? TickSeconds : skill.value))
        {
            _sinceTick = 0;
            Work();
        }
        if (HasEnd && _elapsed >= skill.value)
            Stop();
        return false;
    }

    /// <summary>At the start of a fight a team gets each effect once, whatever rows it comes from.</summary>
    void FinishAlike()
    {
        foreach (PassiveSkill other in Player.m_acRobot.Fight.Skills.All)
            if (other.Player.Team == Player.Team && other.skill.attribute == skill.attribute)
                other.IsPerformedOnce = true;
    }

    /// <summary>Whether this is a hit on which the skill works. A guarded hit is reported by the robot that guards.</summary>
    bool IsHit(FightEvent news) => (news.At == Deed || news.At == QuickTimeEnd && IsAboutEvents) && IsInRing && (WorksOn, news.Robot == Player.m_acRobot) switch
    {
        (Hits.OfPlayer, true) or (Hits.OfOpponent, false) => news.State.IsAction(),
        (Hits.OfOpponent, true) => news.State.IsGuardedHit() && Opponent.m_acRobot.state.IsAction(),
        _ => false,
    };

    /// <summary>A skill that changes the damage of specials waits for a special, or for a guard.</summary>
    bool IsOfItsKind(eCharacterState hit) =>
        skill.attribute is not (Player_Take_SP_Damage or Opponent_Take_SP_Damage) || hit.IsSpecial() || hit.IsGuardedHit();

    float PointsOf(SpecialPowerMeter meter) => skill.calculateBasedOn switch
    {
        CalculateBasedOn.None => 0,
        CalculateBasedOn.Max => (int)SpecialPowerMeter.SP_LEVEL.LEVEL_3,
        CalculateBasedOn.Min => 1,
        _ => meter.specialPowerPoints,
    };

    /// <summary>Whether a robot is spared by the rule that only specials hurt the rivals.</summary>
    bool IsSpared(RobotData robot) => robot.type == RobotType.OPPONENT && ChosenFight.Now.Terms.OnlySpecialsHurt && !IsAboutEvents
        && skill.trigger is not (Player_SP or Opponent_SP or Player_Combos_SP or Opponent_Combos_SP or Player_SP_1 or Player_SP_2 or Player_SP_3);

    /// <summary>Damage over time never takes the last health.</summary>
    static void KeepAlive(RobotHealthSystem health, float points)
    {
        health.AnimateDamageValueOnRobot(new Damage(points, points < 0 ? eDamageType.passive_time_based_decrease : eDamageType.passive_time_based_increase));
        if (health.CurrentHealth <= 0)
            health.CurrentHealth = 1;
    }
}
