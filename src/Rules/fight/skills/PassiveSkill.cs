using static Clankdown.Rules.PassiveSkills;

namespace Clankdown.Rules;

/// <summary>
/// One skill of one robot in a running fight (a status effect, or a debuff for its rival): a row of content/tables/skills.csv at work.
/// "Player" is the owner and "opponent" the owner's rival, whichever team they are in.
/// </summary>
public partial class PassiveSkill(SkillInfo info, RobotData owner)
{
    public readonly SkillInfo skill = info;

    /// <summary>Real seconds in the ring since it last worked, for a skill that works at intervals; null before it is triggered.</summary>
    internal float? Interval;

    public RobotData Player { get; } = owner;
    public RobotData Opponent => Player.Team.Rivals.InRing;

    public RobotType Type => Player.IsOut ? RobotType.NONE : Player.type;
    public eRobotCardName PlayerRobotName => Player.m_objRobotInfo.m_eRobotName;

    /// <summary>Whether the skill was triggered since the last knock-out.</summary>
    public bool WasTriggered { get; set; }

    /// <summary>Whether the skill was triggered and can never be again.</summary>
    public bool IsPerformedOnce { get; internal set; }

    internal bool IsInRing => Player.m_acRobot.IsInRing;

    /// <summary>A robot that is knocked out may still help its own side, and harm the other one while both have somebody left.</summary>
    internal bool CanWork => !Player.IsOut && (Player.IsAlive || !skill.ChangesRivals || Player.Team.HasRelief && Player.Team.Rivals.HasRelief);

    /// <summary>Whether this would trigger the skill now.</summary>
    internal bool Awaits(FightEvent news) => CanWork && !IsPerformedOnce && IsTriggeredBy(news);

    /// <summary>True if the skill works now.</summary>
    internal bool Hear(FightEvent news)
    {
        bool isTriggered = Awaits(news);
        if (isTriggered && news.At != FightMoment.Start)
            Announce();
        if (!CanWork || !WorksNow(news, isTriggered))
            return false;

        Work();
        return true;
    }

    /// <summary>The periods: how often a skill works once it is triggered.</summary>
    internal virtual bool WorksNow(FightEvent news, bool isTriggered)
    {
        if (skill.period == Period.Time_Interval)
            return HasIntervalPassed(news, isTriggered);
        if (isTriggered && (skill.period == Period.Once || news.At == FightMoment.Start))
            Finish();
        return isTriggered;
    }

    /// <summary>Keeps the skill from working again; a synergy is shared by the whole team.</summary>
    internal void Finish()
    {
        IsPerformedOnce = true;
        if (skill.appliedOn != AppliedOn.Player_Team)
            return;

        foreach (PassiveSkill other in Player.m_acRobot.Fight.Skills.All)
            if (other.Player.Team == Player.Team && other.skill == skill)
                other.IsPerformedOnce = true;
    }

    internal void Announce()
    {
        WasTriggered = true;
        SkillsInFight.Triggered?.Invoke(this, skill.skill);
    }

    bool HasIntervalPassed(FightEvent news, bool isTriggered)
    {
        if (isTriggered)
            Interval ??= 0;
        if (news.At == FightMoment.Step)
            Interval += Clock.Real.Step;
        if (!(Interval >= skill.value))
            return false;

        Interval = 0;
        return true;
    }
}
