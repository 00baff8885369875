namespace Clankdown.Rules;

/// <summary>The skills of a fight. They are told what happens, and each checks whether that is its trigger.</summary>
public sealed class SkillsInFight
{
    /// <summary>The skills in the order in which they work: the player's robots one by one, their synergies, then the opponent's.</summary>
    public readonly List<PassiveSkill> All = [];

    /// <summary>Raised when a skill is triggered.</summary>
    public static readonly Signal<PassiveSkill, ePassiveSkills> Triggered = new();

    /// <summary>Raised when a skill's owner, its owner's rival, or both are knocked out, and the skill had a part in it.</summary>
    public static readonly Signal<AnimationController?, AnimationController?, ePassiveSkills> KnockedOut = new();

    // for other people's scripts
    /// <summary>Raised with all that happens, just before the skills hear of it.</summary>
    public static readonly Signal<SkillsInFight, FightEvent> Told = new();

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

    internal void Tell(FightEvent news)
    {
        if (news.Robot is { Fight.IsRunning: false })
            return;

        Told.Send(this, news);
        foreach (PassiveSkill skill in All)
            if (news.At != FightMoment.Step || skill.IsInRing && skill.Player.IsAlive)
                skill.Hear(news);
    }

    /// <summary>A robot without health is about to get up: a skill may save it.</summary>
    internal void TellKnockOut(AnimationController robot)
    {
        if (!robot.Fight.IsRunning)
            return;

        FightEvent news = new(FightMoment.Beaten, robot);
        Told.Send(this, news);
        foreach (PassiveSkill skill in All)
        {
            if (!robot.IsAlive)         // no other skill has saved it
                skill.Hear(news);
            if (skill.WasTriggered)
                Credit(skill);
            skill.WasTriggered = false;
        }
    }

    /// <summary>What skills add to the damage of a blow, as a share. Nothing happens to them: they hear of a blow when it has landed.</summary>
    internal float ShareOfBlow(AnimationController hurt, FightEvent blow)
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

    /// <summary>Reports a knock-out in which the skill had a part, for the achievement.</summary>
    internal static void Credit(PassiveSkill skill)
    {
        (AnimationController? owner, AnimationController? rival) = (Beaten(skill.Player), Beaten(skill.Opponent));
        if (!skill.IsOut && (owner ?? rival) != null)
            KnockedOut.Send(owner, rival, skill.skill.skill);
    }

    static AnimationController? Beaten(AnimationController robot) => robot.IsAlive ? null : robot;
}
