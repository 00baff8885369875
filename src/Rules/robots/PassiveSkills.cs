namespace Clankdown.Rules;

/// <summary>The robots' skills, and the synergies that a team of certain robots has.</summary>
public sealed class PassiveSkills
{
    /// <summary>The skills, in the order of skills.csv.</summary>
    public List<SkillInfo> skills = [];

    public PassiveSkills()
    {
        foreach (Row row in Table.Rows("skills"))
            if (SkillInfo.Read(row) is { } info)
                skills.Add(info);
    }

    public static PassiveSkills Instance => App.State<PassiveSkills>();

    /// <summary>A robot's own skills.</summary>
    public List<SkillInfo> SkillsOf(eRobotCardName robot) =>
        skills.FindAll(info => info.appliedOn == AppliedOn.Player && info.robotList.Contains(robot));

    /// <summary>The synergies of which all robots are there.</summary>
    public List<SkillInfo> SynergiesOf(List<eRobotCardName> robots) => skills.FindAll(info => IsSynergy(info) && info.robotList.TrueForAll(robots.Contains));

    /// <summary>What synergies make of a robot's strength, on its card and in the ring: the one of its team, and the one of its rivals.</summary>
    public APS WithSynergies(APS strength, ePassiveSkills own, ePassiveSkills rivals)
    {
        return new(Changed(strength.Armor, Attribute.Health), Changed(strength.Power, Attribute.Damage));

        float Changed(float value, Attribute what) => With(rivals, SkillTarget.Opponent_Team, what, With(own, SkillTarget.Player_Team, what, value));

        float With(ePassiveSkills synergy, SkillTarget whom, Attribute what, float value) =>
            skills.Find(info => info.skill == synergy) is { IsInStrength: true } info && info.Target == whom && info.attribute == what ? value + value * info.percentage : value;
    }

    public static bool IsSynergy(SkillInfo info) => info is { appliedOn: AppliedOn.Player_Team, robotList.Count: > 0 };


    // the words of skills.csv; PassiveSkill.cs knows what they do

    /// <summary>What triggers a skill.</summary>
    public enum AttributeTrigger
    {
        None,
        Always,
        Player_Knockdown,
        Opponent_Knockdown,
        Player_Block,
        Player_SP,
        Opponent_SP,
        Opponent_LP,
        Player_HP,
        Opponent_HP,
        Player_LP_Combo,
        Player_HP_Combo,
        Player_Tag_Out,
        Opponent_Tag_Out,
        Player_SP_1,
        Player_Team_Member_Knockdown,
        Player_Health_Percentage,
        Player_LP_HP_Combo,
        Player_SP_2_QTE_END,
    }

    /// <summary>Whom a skill changes. "Player" is the robot that has it, and "opponent" the rival that it meets, whichever side they are on.</summary>
    public enum SkillTarget
    {
        Player,
        Opponent,
        Player_Team,
        Opponent_Team,
    }

    /// <summary>What a skill changes.</summary>
    public enum Attribute
    {
        None,

        /// <summary>The power of its blows and specials.</summary>
        Damage,
        Health,

        /// <summary>Brings a beaten robot back.</summary>
        Revive,

        /// <summary>How fast it recovers on the bench.</summary>
        Health_Gain,

        /// <summary>The special meter.</summary>
        SP_Points,

        /// <summary>How fast its special meter fills on the bench.</summary>
        SP_Gain,

        /// <summary>What the blow that triggers the skill does to it.</summary>
        Take_Hit_Damage,

        /// <summary>What the special that triggers the skill does to it.</summary>
        Take_SP_Damage,
    }

    /// <summary>How often a skill works once it is triggered.</summary>
    public enum Period
    {
        None,

        /// <summary>Each time that it is triggered.</summary>
        Permanent,

        /// <summary>Each time that so many seconds have passed, to the end of the fight.</summary>
        Time_Interval,

        /// <summary>Only the first time.</summary>
        Once,
    }

    /// <summary>Who has the skill: each listed robot on its own, or a team which has them all.</summary>
    public enum AppliedOn
    {
        None,
        Player,
        Player_Team,
    }
}
