using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.FightMoment;
using static Clankdown.Rules.PassiveSkills;
using static Clankdown.Rules.PassiveSkills.Attribute;
using static Clankdown.Rules.PassiveSkills.AttributeTrigger;

namespace Clankdown.Rules;

/// <summary>
/// A skill of a robot, or the synergy of a team, in a running fight (a status effect, or a debuff for the rival): a row of content/tables/skills.csv at work.
/// It hears what happens. That may trigger it, its period says whether it works then, and if so, it changes its targets.
/// "Player" is the owner and "opponent" the owner's rival, whichever team they are in.
/// </summary>
/// <param name="owner">Null for a synergy, which belongs to whoever of the team is in the ring.</param>
public sealed class PassiveSkill(SkillInfo info, TagTeam team, AnimationController? owner = null)
{
    public readonly SkillInfo skill = info;

    public AnimationController Player => owner ?? team.Fighter;
    public AnimationController Opponent => team.Rivals.Fighter;

    public RobotType Type => IsOut ? RobotType.NONE : Player.Side;
    public eRobotCardName PlayerRobotName => Player.Card.m_eRobotName;

    internal bool IsInRing => Player.IsInRing;
    internal bool IsOut => Player.Phase == RobotPhase.Out;

    /// <summary>A robot that is knocked out may still help its own side, and harm the other one while both have somebody left.</summary>
    internal bool CanWork => !IsOut && (Player.IsAlive || HelpsOwnSide || team.HasReserve && team.Rivals.HasReserve);

    internal void Hear(FightEvent news)
    {
        bool isTriggered = Answers(news);
        if (isTriggered && news.At != Start)
            Announce();
        if (CanWork && WorksNow(news, isTriggered))
            Work();
    }


    // when: the triggers

    /// <summary>Whether the skill was triggered since the last knock-out.</summary>
    public bool WasTriggered { get; set; }

    /// <summary>Whether this triggers the skill, and it can still work.</summary>
    internal bool Answers(FightEvent news) => CanWork && !IsPerformedOnce && IsTriggeredBy(news);

    /// <summary>The column "when" of the table of skills.</summary>
    bool IsTriggeredBy(FightEvent news)
    {
        eCharacterState state = news.State;
        bool isOwner = news.Robot == Player;
        bool isRival = IsInRing && news.Robot == Opponent;
        return (news.At, skill.trigger) switch
        {
            (Start, Always) => true,
            (Step, Player_Health_Percentage) => IsLow(Player),
            (Deed, Player_LP_Combo) => isOwner && state.IsLight() && state != LP1,
            (Deed, Player_HP) => isOwner && state.IsHeavy(),
            (Deed, Player_HP_Combo) => isOwner && state.IsHeavy() && state != HP1,
            (Deed, Player_LP_HP_Combo) => isOwner && state is LP4 or HP3,
            (Deed, Player_SP) => isOwner && state.IsSpecial(),
            (Deed, Player_SP_1) => isOwner && state == SP1,
            (Deed, Player_Block) => isOwner && state.IsGuardedHit(),
            (Deed, Player_Tag_Out) => isOwner && state.IsGetOut() && Player.IsAlive,
            (Deed, Opponent_LP) => isRival && state.IsLight(),
            (Deed, Opponent_HP) => isRival && state.IsHeavy(),
            (Deed, Opponent_SP) => isRival && state.IsSpecial(),
            (Deed, Opponent_Tag_Out) => isRival && state.IsGetOut() && Opponent.IsAlive,
            (QuickTimeEnd, Player_SP_2_QTE_END) => isOwner && state == SP2,
            (Beaten, Player_Knockdown) => isOwner,
            (Beaten, Player_Team_Member_Knockdown) => news.Robot?.Team == team && news.Robot != owner,
            (Beaten, Opponent_Knockdown) => isRival,
            _ => false,
        };
    }

    /// <summary>Whether a robot has no more than the row's share of its health left.</summary>
    internal bool IsLow(AnimationController robot) => robot.Health <= skill.triggerPercentage;

    internal void Announce()
    {
        WasTriggered = true;
        SkillsInFight.Triggered.Send(this, skill.skill);
    }


    // how often: the periods

    /// <summary>Whether the skill has worked and never will again.</summary>
    public bool IsPerformedOnce { get; internal set; }

    /// <summary>Real seconds in the ring since it last worked, for a skill that works at intervals; null before it is triggered.</summary>
    internal float? Interval;

    /// <summary>The column "lasts" of the table of skills.</summary>
    internal bool WorksNow(FightEvent news, bool isTriggered)
    {
        if (skill.period == Period.Time_Interval)
            return HasIntervalPassed(news, isTriggered);
        if (isTriggered && (skill.period == Period.Once || news.At == Start))
            IsPerformedOnce = true;
        return isTriggered;
    }

    bool HasIntervalPassed(FightEvent news, bool isTriggered)
    {
        if (isTriggered)
            Interval ??= 0;
        if (news.At == Step)
            Interval += Clock.Real.Step;
        if (Interval is not { } seconds || seconds < skill.value)
            return false;

        Interval = 0;
        return true;
    }


    // what: the effects

    internal List<AnimationController> Targets => skill.Target switch
    {
        SkillTarget.Player_Team => team.Robots,
        SkillTarget.Opponent_Team => team.Rivals.Robots,
        SkillTarget.Opponent => [Opponent],
        _ => [Player],
    };

    bool Changes(AnimationController robot) => Targets.Contains(robot);

    bool HelpsOwnSide => skill.Target is SkillTarget.Player or SkillTarget.Player_Team;

    internal void Work()
    {
        if (skill.attribute == Take_SP_Damage)
        {
            AwaitsDamage = true;
            return;
        }
        foreach (AnimationController robot in Targets)
            if (robot.IsAlive || skill.attribute == Revive)
                Change(robot);
        SkillsInFight.Worked.Send(this, skill.skill);
    }

    /// <summary>The column "changes" of the table of skills, except for the damage of blows and specials.</summary>
    void Change(AnimationController robot)
    {
        float by = skill.percentage;
        RobotHealthSystem health = robot.m_objHealthSystem;
        switch (skill.attribute)
        {
            case PassiveSkills.Attribute.Damage:
                health.m_objAPS.Power += by * health.InitialPower;
                break;
            case Health:
                health.CurrentHealth += by * health.MaxHealth;
                break;
            case Revive:
                health.CurrentHealth = by * health.MaxHealth;
                health.AnimateDamageValueOnRobot(new Damage(by * health.MaxHealth, eDamageType.passive_time_based_increase));
                break;
            case Health_Gain:
                health.unit_health += by * RobotHealthSystem.UsualRepair;
                break;
            case SP_Points:
                robot.specialMeter.SpecialPowerPoints += by;
                break;
            case SP_Gain:
                robot.specialMeter.unit_spp += by * SpecialPowerMeter.UsualCharge;
                break;
        }
    }


    // the damage of blows and specials: SkillsInFight adds up what skills change

    /// <summary>Whether it changes what blows do to this robot.</summary>
    internal bool ChangesBlowsTo(AnimationController hurt) => skill.attribute == Take_Hit_Damage && Changes(hurt);

    /// <summary>Whether it will change the damage of the special that has just landed.</summary>
    internal bool AwaitsDamage { get; set; }

    /// <summary>A special hurts a robot; true if this skill changes that.</summary>
    internal bool ChangesSpecial(AnimationController hurt)
    {
        if (!AwaitsDamage || !IsInRing || !CanWork || !Changes(hurt))
            return false;

        AwaitsDamage = false;
        SkillsInFight.Worked.Send(this, skill.skill);
        return true;
    }
}
