using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.PassiveSkills;
using static Clankdown.Rules.PassiveSkills.Attribute;
using static Clankdown.Rules.PassiveSkills.AttributeTrigger;
using static Clankdown.Rules.RingMoment;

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
    bool IsOut => Player.Phase == RobotPhase.Out;

    /// <summary>A robot that is knocked out may still help its own side, and harm the other one while both have somebody left.</summary>
    public bool CanWork => !IsOut && (Player.IsAlive || HelpsOwnSide || team.HasReserve && team.Rivals.HasReserve);

    public void Hear(RingEvent news)
    {
        bool isTriggered = Answers(news);
        if (isTriggered && news.At != Start)
            Announce();
        if (CanWork && WorksNow(news, isTriggered))
            Work();
        if (news.At == Felled)
            TakeCredit();
    }


    // when: the triggers

    /// <summary>Whether the skill was triggered since the last knock-out.</summary>
    public bool WasTriggered { get; set; }

    /// <summary>Whether this triggers the skill, and it can still work.</summary>
    internal bool Answers(RingEvent news) => CanWork && !IsPerformedOnce && IsTriggeredBy(news);

    /// <summary>The column "when" of the table of skills.</summary>
    bool IsTriggeredBy(RingEvent news)
    {
        eCharacterState move = news.Move;
        bool isOwners = news.By == Player.Record, isRivals = IsInRing && news.By == Opponent.Record;
        return (news.At, skill.trigger) switch
        {
            (Start, Always) => true,
            (Step, Player_Health_Percentage) => IsLow(Player),
            (Landed, Player_Block) => news.On == Player.Record && news.Reaction.IsGuardedHit(),
            (Landed, _) when news.Reaction.IsGuardedHit() => false,
            (Landed, Player_LP_Combo) => isOwners && move.IsLight() && move != LP1,
            (Landed, Player_HP) => isOwners && move.IsHeavy(),
            (Landed, Player_HP_Combo) => isOwners && move.IsHeavy() && move != HP1,
            (Landed, Player_LP_HP_Combo) => isOwners && move is LP4 or HP3,
            (Landed, Player_SP) => isOwners && move.IsSpecial(),
            (Landed, Player_SP_1) => isOwners && move == SP1,
            (Landed, Opponent_LP) => isRivals && move.IsLight(),
            (Landed, Opponent_HP) => isRivals && move.IsHeavy(),
            (Landed, Opponent_SP) => isRivals && move.IsSpecial(),
            (Tagged, Player_Tag_Out) => isOwners,
            (Tagged, Opponent_Tag_Out) => isRivals,
            (QuickTime, Player_SP_2_QTE_END) => isOwners && move == SP2,
            (Felled, Player_Knockdown) => Lies(Player),
            (Felled, Player_Team_Member_Knockdown) => Lies(team.Fighter) && team.Fighter != owner,
            (Felled, Opponent_Knockdown) => IsInRing && Lies(Opponent),
            _ => false,
        };

        // another skill may have saved it just now
        bool Lies(AnimationController robot) => news.On == robot.Record && !robot.IsAlive;
    }

    /// <summary>Whether a robot has no more than the row's share of its health left.</summary>
    bool IsLow(AnimationController robot) => robot.Health <= skill.triggerPercentage;

    public void Announce()
    {
        WasTriggered = true;
        if (Type == RobotType.PLAYER)
            Player.Fight.Report.Skills.Add(skill.skill);
        SkillsInFight.Triggered.Send(this, skill.skill);
    }

    /// <summary>A robot has fallen. If the skill was triggered since the last fall, it had a part in this one.</summary>
    void TakeCredit()
    {
        if (WasTriggered && Type == RobotType.PLAYER && !Opponent.IsAlive)
            Player.Fight.Report.KnockOutSkills.Add(skill.skill);
        WasTriggered = false;
    }


    // how often: the periods

    /// <summary>Whether the skill has worked and never will again.</summary>
    public bool IsPerformedOnce { get; set; }

    /// <summary>Real seconds in the ring since it last worked, for a skill that works at intervals; null before it is triggered.</summary>
    float? _interval;

    /// <summary>The column "lasts" of the table of skills.</summary>
    bool WorksNow(RingEvent news, bool isTriggered)
    {
        if (skill.period == Period.Time_Interval)
            return HasIntervalPassed(news, isTriggered);
        if (isTriggered && (skill.period == Period.Once || news.At == Start))
            IsPerformedOnce = true;
        return isTriggered;
    }

    bool HasIntervalPassed(RingEvent news, bool isTriggered)
    {
        if (isTriggered)
            _interval ??= 0;
        if (news.At == Step)
            _interval += Clock.Real.Step;
        if (_interval is not { } seconds || seconds < skill.value)
            return false;

        _interval = 0;
        return true;
    }


    // what: the effects

    public List<AnimationController> Targets => skill.Target switch
    {
        SkillTarget.Player_Team => team.Robots,
        SkillTarget.Opponent_Team => team.Rivals.Robots,
        SkillTarget.Opponent => [Opponent],
        _ => [Player],
    };

    bool Changes(AnimationController robot) => Targets.Contains(robot);

    bool HelpsOwnSide => skill.Target is SkillTarget.Player or SkillTarget.Player_Team;

    public void Work()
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
    public bool AwaitsDamage { get; set; }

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
