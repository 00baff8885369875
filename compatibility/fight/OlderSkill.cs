using static Clankdown.Compatibility.FightMoment;
using static Clankdown.Compatibility.OlderWords;
using static Clankdown.Compatibility.OlderWords.Attribute;
using static Clankdown.Compatibility.OlderWords.AttributeTrigger;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Compatibility;

/// <summary>A skill that the game's own table could not describe. It hears what happens in the fight, as the game's skills do, and stands behind one of them that keeps still.</summary>
sealed class OlderSkill(PassiveSkill skill, OlderSkillRow row)
{
    const float TickSeconds = 0.7f;

    readonly float _percentage = skill.skill.percentage, _value = skill.skill.value;

    /// <summary>How long it has been running; null: it is not.</summary>
    float? _elapsed;

    float _sinceTick;

    /// <summary>How often it was triggered for the owner's next special, and what it adds to that.</summary>
    int _count;
    float _specialDamage;

    /// <summary>The hits on which a skill works.</summary>
    enum Hits { None, OfPlayer, OfOpponent }

    internal bool IsRunning => _elapsed != null;
    internal int Count => _count;

    /// <summary>Whether it runs once it is triggered, for some seconds or to the end of the fight: it works again and again, or on each hit of one side.</summary>
    internal bool IsTimed => row.Period is Period.Time or Period.Time_Interval or >= Period.Time_Once;

    internal bool IsInterval => row.Period is Period.Time_Interval or Period.Time_Interval_On_Player_Hit or Period.Time_Interval_On_Opponent_Hit;

    /// <summary>Whether it is triggered only when the fight begins. All others that "always" work are triggered by whatever happens in the ring.</summary>
    internal bool BeginsWithFight => row.Trigger == Always && row.Attribute switch
    {
        Player_SP_1_Filled or Player_SP_2_Filled => true,
        Player_SP_Gain or Opponent_SP_Gain or Player_Health_Gain or Opponent_Health_Gain or Player_Stop_Health_Gain or Opponent_Stop_Health_Gain => !IsInterval,
        Player_Damage or Opponent_Damage or Player_Health or Opponent_Health => IsInterval,
        _ => ChangesTeam,
    };

    AnimationController Player => skill.Player;
    AnimationController Opponent => skill.Opponent;
    bool IsInRing => Player.Team.Fighter == Player;

    List<AnimationController> Targets => row.Attribute == Opponent_Stop_Health_Gain ? [Opponent] : skill.Targets;

    /// <summary>Whether it changes the strength of which later skills take a share, not only that of the moment.</summary>
    bool ChangesStart => row.Trigger == Always && row.Period != Period.Count && !IsTimed;

    bool ChangesTeam => skill.skill.Target is PassiveSkills.SkillTarget.Player_Team or PassiveSkills.SkillTarget.Opponent_Team;

    bool IsAboutEvents => row.Trigger is Player_SP_1_QTE_END or Player_SP_2_QTE_END or Player_SP_1_SP_2_QTE_END;

    bool HasEnd => row.Period is Period.Time or Period.Time_Once or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit;

    /// <summary>The period says so; if it does not, the effect may.</summary>
    Hits WorksOn => (row.Period, row.Attribute) switch
    {
        (Period.Time_On_Player_Hit or Period.Time_Interval_On_Player_Hit or Period.Time_Once_On_Player_Hit, _) when IsRunning => Hits.OfPlayer,
        (Period.Time_On_Opponent_Hit or Period.Time_Interval_On_Opponent_Hit or Period.Time_Once_On_Opponent_Hit, _) when IsRunning => Hits.OfOpponent,
        (_, Opponent_Take_Hit_Damage) => Hits.OfPlayer,
        (_, Player_Take_Hit_Damage) => Hits.OfOpponent,
        (_, Opponent_Take_SP_Damage) when !IsRunning => Hits.OfPlayer,
        (_, Player_Take_SP_Damage) when !IsRunning => Hits.OfOpponent,
        _ => Hits.None,
    };

    /// <summary>From now on, each skill with this row of the game's table is an older one.</summary>
    internal static void Add(SkillInfo info, OlderSkillRow row)
    {
        Attached.Set(info, row, nameof(OlderSkillRow));
        SkillsInFight.Told.Listeners -= TellAll;
        SkillsInFight.Told.Listeners += TellAll;
    }

    /// <summary>The one behind a skill of the game's; null if there is none.</summary>
    internal static OlderSkill? Behind(PassiveSkill skill)
    {
        if (Attached.Get<OlderSkillRow?>(skill.skill, name: nameof(OlderSkillRow)) is not { } row)
            return null;
        if (Attached.Get<OlderSkill?>(skill) is { } known)
            return known;

        OlderSkill made = new(skill, row);
        Attached.Set(skill, made);
        return made;
    }

    internal void Hear(RingEvent today)
    {
        if (FightEvent.Of(today) is not { } news)
            return;
        if (news.At == Step && !(IsInRing && Player.IsAlive) || news is { At: Beaten, Robot.IsAlive: true })      // another skill has saved it
            return;

        bool isTriggered = skill.CanWork && !skill.IsPerformedOnce && IsTriggeredBy(news);
        if (isTriggered && news.At != Start)
            skill.Announce();
        if (skill.CanWork && WorksNow(news, isTriggered))
            Work();
    }

    internal bool WorksNow(FightEvent news, bool isTriggered)
    {
        if (IsInRing && news.At is Deed or QuickTimeEnd)
            ChangeOwnSpecial();
        if (isTriggered && news.At == Start && ChangesTeam)
            FinishAlike();
        if (IsTimed)
            return Run(news, isTriggered);

        bool works = isTriggered && row.Period switch
        {
            Period.None => false,
            Period.Count => _count < (int)_value,
            Period.Random or Period.Random_Once => 100 * App.Current.Random.NextSingle() <= _value,
            _ => true,
        };
        if (works && (row.Period is Period.Once or Period.Random_Once || news.At == Start))
            skill.IsPerformedOnce = true;
        return works;
    }

    internal void Work()
    {
        if (row.Attribute is Player_Take_SP_Damage or Opponent_Take_SP_Damage)
        {
            skill.AwaitsDamage = true;
            return;
        }
        foreach (AnimationController robot in Targets)
            if (robot.IsAlive || row.Attribute == Player_Revive)
                Change(robot);
        SkillsInFight.Worked.Send(skill, skill.skill.skill);
    }

    /// <summary>Applies what has been waiting for a special of the owner's.</summary>
    internal void ChangeOwnSpecial()
    {
        eCharacterState state = Player.state;
        bool isMeant = row.Attribute switch
        {
            Player_SP_Damage => state.IsSpecial(),
            Player_Unblockable_SP_1 => state == SP1,
            Player_Unblockable_SP_2 => state == SP2,
            _ => state is SP1 or SP2,
        };
        if (_count == 0 || !isMeant)
            return;

        if (row.Attribute == Player_SP_Damage)
            Opponent.m_objHealthSystem.SetDamageInflicted(_specialDamage, eDamageType.special, bShowDamage: false);
        else
            Opponent.ShareOfSpecial = 1;
        (_count, _specialDamage) = (0, 0);
    }

    /// <summary>Its time is over: changes to the bench are undone. Everything else stays.</summary>
    internal void Stop()
    {
        _elapsed = null;
        foreach (AnimationController robot in Targets)
            switch (row.Attribute)
            {
                case Player_SP_Gain or Opponent_SP_Gain or Player_Team_SP_Gain or Opponent_Team_SP_Gain:
                    robot.specialMeter.ResetSPPRegenUnit();
                    break;
                case Player_Health_Gain or Opponent_Health_Gain or Player_Team_Health_Gain or Opponent_Team_Health_Gain
                    or Player_Stop_Health_Gain or Opponent_Stop_Health_Gain:
                    robot.m_objHealthSystem.ResetHealthRegenUnit();
                    break;
            }
    }

    static void TellAll(SkillsInFight skills, RingEvent news)
    {
        foreach (PassiveSkill skill in skills.All)
            Behind(skill)?.Hear(news);
    }

    bool IsTriggeredBy(FightEvent news) => (news.At, row.Trigger) switch
    {
        (Step, _) when IsRunning => false,
        (Beaten, _) when IsTimed => false,
        (_, _) when IsRunning && IsHit(news) => false,       // it works without
        (Start, Always) => BeginsWithFight,
        (Step, Player_Health_Percentage) => IsLow(Player),
        (Step, Opponent_Health_Percentage) => IsLow(Opponent),
        (Deed, Always) => !BeginsWithFight && (WorksOn == Hits.None || IsHit(news) && IsOfItsKind(news.State)),
        (Deed, _) => IsBySide(news) && IsDeed(news),
        (QuickTimeEnd, Player_SP_1_QTE_END) => IsBySide(news) && news.State == SP1,
        (QuickTimeEnd, Player_SP_2_QTE_END) => IsBySide(news) && news.State == SP2,
        (QuickTimeEnd, Player_SP_1_SP_2_QTE_END) => IsBySide(news) && news.State is SP1 or SP2,
        (Beaten, Player_Knockdown or Opponent_Knockdown) => IsBySide(news),
        (Beaten, Player_Team_Member_Knockdown) => news.Robot != Player && news.Robot?.Side == Player.Side,
        (Beaten, Opponent_Team_Member_Knockdown) => news.Robot?.Side != Player.Side,
        _ => false,
    };

    /// <summary>Whether the robot that the trigger names has done it: the owner, or its rival in the ring.</summary>
    bool IsBySide(FightEvent news) => $"{row.Trigger}".StartsWith("Player", StringComparison.Ordinal)
        ? news.Robot == Player
        : IsInRing && news.Robot == Opponent;

    bool IsLow(AnimationController robot) => robot.Health <= skill.skill.triggerPercentage;

    bool IsDeed(FightEvent news)
    {
        eCharacterState state = news.State;
        return row.Trigger switch
        {
            Player_Block or Opponent_Block => state.IsGuardedHit(),
            Player_SP or Opponent_SP => state.IsSpecial(),
            Player_LP_HP or Opponent_LP_HP => state.IsBlow(),
            Player_LP or Opponent_LP => state.IsLight(),
            Player_HP or Opponent_HP => state.IsHeavy(),
            Player_LP_Combo or Opponent_LP_Combo => state.IsLight() && state != LP1,
            Player_HP_Combo or Opponent_HP_Combo => state.IsHeavy() && state != HP1,
            Player_LP_HP_Combo or Opponent_LP_HP_Combo => state is LP4 or HP3,
            Player_Combos_SP or Opponent_Combos_SP => state is LP4 or HP3 || state.IsSpecial(),
            Player_Tag_Out or Opponent_Tag_Out => state.IsGetOut() && news.Robot!.IsAlive,
            Player_SP_1 => state == SP1,
            Player_SP_2 => state == SP2,
            Player_SP_3 => state == SP3,
            _ => false,
        };
    }

    void Change(AnimationController robot)
    {
        RobotHealthSystem health = robot.m_objHealthSystem;
        SpecialPowerMeter meter = robot.specialMeter;
        bool hasBase = row.BasedOn != CalculateBasedOn.None;
        switch (row.Attribute)
        {
            case Player_Take_Hit_Damage or Opponent_Take_Hit_Damage when !IsSpared(robot):
                AnimationController attacker = robot.Rival;
                health.SetDamageInflicted(_percentage * DamageBy(attacker, attacker.m_objHealthSystem.m_objAPS, robot), eDamageType.passive_lp_hp, bShowDamage: false);
                break;
            case Player_SP_Damage:
                _specialDamage += _percentage * DamageBy(Opponent, Whole(Opponent), Player);
                _count++;
                ChangeOwnSpecial();
                break;
            case Player_Unblockable_SP_1 or Player_Unblockable_SP_2 or Player_Unblockable_SP:
                Opponent.ShareOfSpecial = 1;
                _count++;
                ChangeOwnSpecial();
                break;
            case Player_SP_1_Filled:
                meter.SpecialPowerPoints = hasBase ? Math.Max((int)SpecialPowerMeter.SP_LEVEL.LEVEL_1, meter.SpecialPowerPoints) : 0;
                break;
            case Player_SP_2_Filled:
                meter.SpecialPowerPoints = hasBase ? Math.Max((int)SpecialPowerMeter.SP_LEVEL.LEVEL_2, meter.SpecialPowerPoints) : 0;
                break;
            case Player_SP_Points or Opponent_SP_Points or Player_Team_SP_Points or Opponent_Team_SP_Points:
                meter.SpecialPowerPoints += _percentage * PointsOf(meter);
                break;
            case Player_SP_Gain or Opponent_SP_Gain or Player_Team_SP_Gain or Opponent_Team_SP_Gain:
                meter.unit_spp += _percentage * GameCalculation.Instance.unit_spp_per_sec;
                break;
            case Player_Stop_Health_Gain or Opponent_Stop_Health_Gain:
                health.unit_health = 0;
                break;
            case Player_Health_Gain or Opponent_Health_Gain when !hasBase:
                break;
            case Player_Health_Gain or Opponent_Health_Gain or Player_Team_Health_Gain or Opponent_Team_Health_Gain:
                health.unit_health += _percentage * GameCalculation.Instance.unit_health_per_sec;
                break;
            case Player_Damage or Opponent_Damage or Player_Team_Damage or Opponent_Team_Damage:
                float power = health.m_objAPS.Power + _percentage * Whole(robot).Power;
                if (ChangesStart)
                    health.SetInitialPower(power);
                else
                    health.m_objAPS.Power = power;
                break;
            case Player_Health or Opponent_Health when _percentage < 0 && IsSpared(robot):
                break;
            case Player_Health or Opponent_Health or Player_Team_Health or Opponent_Team_Health when ChangesStart:
                health.SetInitialHealth(health.CurrentHealth + _percentage * Whole(robot).Armor);
                break;
            case Player_Health or Opponent_Health or Player_Team_Health or Opponent_Team_Health or Player_Revive:
                ChangeHealth(health, _percentage * Whole(robot).Armor);
                break;
        }
    }

    /// <summary>Damage over time never takes the last health.</summary>
    void ChangeHealth(RobotHealthSystem health, float points)
    {
        bool isRevival = row.Attribute == Player_Revive;
        health.CurrentHealth = isRevival ? points : health.CurrentHealth + points;
        if (isRevival || IsTimed)
            health.AnimateDamageValueOnRobot(new Damage(points, points < 0 ? eDamageType.passive_time_based_decrease : eDamageType.passive_time_based_increase));
        if (IsTimed && health.CurrentHealth <= 0)
            health.CurrentHealth = 1;
    }

    /// <summary>What a robot's move does to another one.</summary>
    static float DamageBy(AnimationController attacker, APS strength, AnimationController hurt) =>
        GameCalculation.Instance.GetDamageValue(strength.Power, attacker.state, hurt.state.IsGuardedHit());

    APS Whole(AnimationController robot) => row.BasedOn switch
    {
        CalculateBasedOn.Initial => robot.Card.BaseAPS,
        CalculateBasedOn.Ingame => new(robot.m_objHealthSystem.CurrentHealth, robot.m_objHealthSystem.m_objAPS.Power),
        CalculateBasedOn.Max => new(APS.MaxArmor, APS.MaxPower),
        CalculateBasedOn.Min => new(1, 1),
        CalculateBasedOn.None => new(),
        _ => robot.m_objHealthSystem.m_initialAPS,
    };

    float PointsOf(SpecialPowerMeter meter) => row.BasedOn switch
    {
        CalculateBasedOn.None => 0,
        CalculateBasedOn.Max => (int)SpecialPowerMeter.SP_LEVEL.LEVEL_3,
        CalculateBasedOn.Min => 1,
        _ => meter.SpecialPowerPoints,
    };

    /// <summary>Runs for real time that the owner spends in the ring.</summary>
    bool Run(FightEvent news, bool isTriggered)
    {
        if (isTriggered && !IsRunning)
        {
            (_elapsed, _sinceTick) = (0, 0);
            if (row.Period is Period.Time_Once or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit)
                skill.IsPerformedOnce = true;
        }
        if (!IsRunning || news.At != Step)
            return IsRunning && !isTriggered && IsHit(news);        // what triggers it is not yet a hit on which it works

        _elapsed += Clock.Real.Step;
        _sinceTick += Clock.Real.Step;
        if (WorksOn == Hits.None && _sinceTick >= (HasEnd ? TickSeconds : _value))
        {
            _sinceTick = 0;
            Work();
        }
        if (HasEnd && _elapsed >= _value)
            Stop();
        return false;
    }

    /// <summary>At the start of a fight a team gets each effect once, whatever rows it comes from.</summary>
    void FinishAlike()
    {
        foreach (PassiveSkill other in Player.Fight.Skills.All)
            if (other.Player.Team == Player.Team && other.skill.Target == skill.skill.Target && other.skill.attribute == skill.skill.attribute)
                other.IsPerformedOnce = true;
    }

    /// <summary>Whether this is a hit on which the skill works. A guarded hit is reported by the robot that guards.</summary>
    bool IsHit(FightEvent news) => (news.At == Deed || news.At == QuickTimeEnd && IsAboutEvents) && IsInRing && (WorksOn, news.Robot == Player) switch
    {
        (Hits.OfPlayer, true) or (Hits.OfOpponent, false) => news.State.IsAction(),
        (Hits.OfOpponent, true) => news.State.IsGuardedHit() && Opponent.state.IsAction(),
        _ => false,
    };

    /// <summary>A skill that changes the damage of specials waits for a special, or for a guard.</summary>
    bool IsOfItsKind(eCharacterState hit) =>
        row.Attribute is not (Player_Take_SP_Damage or Opponent_Take_SP_Damage) || hit.IsSpecial() || hit.IsGuardedHit();

    /// <summary>Whether a robot is spared by the rule that only specials hurt the rivals.</summary>
    bool IsSpared(AnimationController robot) => robot.Side == RobotType.OPPONENT && Fights.Chosen!.Rules.ContainsKey(SpecialRule.OnlySpecialsHurt) && !IsAboutEvents
        && row.Trigger is not (Player_SP or Opponent_SP or Player_Combos_SP or Opponent_Combos_SP or Player_SP_1 or Player_SP_2 or Player_SP_3);
}

/// <summary>What older skills hear: a robot has done something. If it has caught a blow with its guard, that is the deed, not the blow.</summary>
readonly record struct FightEvent(FightMoment At, AnimationController? Robot = null, eCharacterState State = eCharacterState.None)
{
    /// <summary>Null if older skills hear nothing of it.</summary>
    public static FightEvent? Of(RingEvent news) => news.At switch
    {
        RingMoment.Start => new(FightMoment.Start),
        RingMoment.Step => new(FightMoment.Step),
        RingMoment.Landed when news.Reaction.IsGuardedHit() => new(FightMoment.Deed, RobotOf(news.On), news.Reaction),
        RingMoment.Landed or RingMoment.Tagged => new(FightMoment.Deed, RobotOf(news.By), news.Move),
        RingMoment.QuickTime => new(FightMoment.QuickTimeEnd, RobotOf(news.By), news.Move),
        RingMoment.Felled => new(FightMoment.Beaten, RobotOf(news.On)),
        RingMoment.KnockedOut => new(FightMoment.Deed, RobotOf(news.On), eCharacterState.GetOutBack),
        _ => null,
    };

    /// <summary>The same for today's skills.</summary>
    public static RingEvent Today(AnimationController robot, eCharacterState state, bool afterEvent) =>
        afterEvent ? News(robot, RingMoment.QuickTime) with { Move = state }
        : state.IsGuardedHit() ? News(robot.Rival, RingMoment.Landed) with { Reaction = state }
        : News(robot, state.IsGetOut() ? RingMoment.Tagged : RingMoment.Landed) with { Move = state, Reaction = eCharacterState.None };

    /// <summary>What a robot does to its rival now.</summary>
    public static RingEvent News(AnimationController robot, RingMoment at) =>
        new(at, RecordOf(robot), RecordOf(robot.Rival), robot.state, robot.Rival.state, robot.Health, robot.Rival.Health);

    static RobotFightAnalysis RecordOf(AnimationController robot) => (robot.IsPlayers ? robot.Fight.Report.Players : robot.Fight.Report.Opponents)[robot.robotIndex];

    static AnimationController RobotOf(RobotFightAnalysis record) => Fights.Running!.Robots.First(robot => RecordOf(robot) == record);
}

enum FightMoment { Start, Step, Deed, QuickTimeEnd, Beaten }
