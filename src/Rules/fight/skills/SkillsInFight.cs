namespace Clankdown.Rules;

/// <summary>The skills of a fight. They are told what happens, and each checks whether that is its trigger.</summary>
public sealed class SkillsInFight
{
    /// <summary>The skills in the order in which they work: the player's robots one by one, their synergies, then the opponent's.</summary>
    public readonly List<PassiveSkill> All = [];

    /// <summary>Raised when a skill is triggered.</summary>
    public static readonly Signal<PassiveSkill, ePassiveSkills> Triggered = new();

    // for other people's scripts
    /// <summary>Raised with all that happens, just before the skills hear of it.</summary>
    public static readonly Signal<SkillsInFight, RingEvent> Told = new();

    /// <summary>Raised when a skill has worked.</summary>
    public static readonly Signal<PassiveSkill, ePassiveSkills> Worked = new();

    /// <summary>Adds those of a team, except for what is included in its robots' strength.</summary>
    internal void Add(TagTeam team)
    {
        PassiveSkills table = PassiveSkills.Instance;
        foreach (AnimationController robot in team.Robots)
            All.AddRange(table.SkillsOf(robot.Card.m_eRobotName).Select(info => new PassiveSkill(info, team, robot)));
        List<SkillInfo> synergies = table.SynergiesOf([.. team.Robots.Select(robot => robot.Card.m_eRobotName)]);
        All.AddRange(synergies.Where(info => !info.IsInStrength).Select(info => new PassiveSkill(info, team)));
    }

    internal void Hear(RingEvent news)
    {
        Told.Send(this, news);
        foreach (PassiveSkill skill in All)
            if (news.At != RingMoment.Step || skill.IsInRing && skill.Player.IsAlive)
                skill.Hear(news);
    }

    /// <summary>What skills add to the damage of a blow, as a share. Nothing happens to them: they hear of a blow when it has landed.</summary>
    internal float ShareOfBlow(AnimationController hurt, RingEvent blow)
    {
        float share = 0;
        foreach (PassiveSkill skill in All)
            if (skill.ChangesBlowsTo(hurt) && skill.Answers(blow))
                share += skill.skill.percentage;
        return share;
    }

    /// <summary>Uses up the skill that waits for a special to hurt this robot. Returns what it adds to the damage, as a share.</summary>
    internal float SpendOnSpecial(AnimationController hurt)
    {
        foreach (PassiveSkill skill in All)
            if (skill.ChangesSpecial(hurt))
                return skill.skill.percentage;
        return 0;
    }
}
