using System.Globalization;
using static Clankdown.Rules.PassiveSkills;

namespace Clankdown.Rules;

/// <summary>A skill or synergy: a row of skills.csv.</summary>
public sealed class SkillInfo
{
    public ePassiveSkills skill = ePassiveSkills.None;

    /// <summary>A single robot, or a team that has all the robots of <see cref="robotList"/>: a synergy.</summary>
    public AppliedOn appliedOn;
    public List<eRobotCardName> robotList = [];

    /// <summary>When it works.</summary>
    public AttributeTrigger trigger;

    /// <summary>The share of health for the trigger Player_Health_Percentage.</summary>
    public float triggerPercentage;

    /// <summary>Whom and what it changes.</summary>
    public SkillTarget Target;
    public PassiveSkills.Attribute attribute;

    /// <summary>By how much: a number of special points, or a share of anything else.</summary>
    public float percentage;

    /// <summary>How often it works.</summary>
    public Period period;

    /// <summary>The seconds of the period Time_Interval.</summary>
    public float value;

    /// <summary>Null if the row has a mistake.</summary>
    internal static SkillInfo? Read(Row row)
    {
        SkillInfo info = new();
        bool isGood = row.Enum("id", out info.skill)
            & row.Enum("when", out info.trigger)
            & row.Share("below", out info.triggerPercentage, otherwise: 0)
            & row.Enum("whom", out info.Target)
            & row.Enum("changes", out info.attribute)
            & row.Float("by", out info.percentage)
            & row.Enum("lasts", out info.period)
            & row.Float("seconds", out info.value)
            & row.Enums("robots", out info.robotList);
        info.appliedOn = info.robotList.Count > 1 ? AppliedOn.Player_Team : AppliedOn.Player;
        return isGood ? info : null;
    }

    /// <summary>Whether it is a synergy that changes the strength with which robots step into the ring (<see cref="PassiveSkills.WithSynergies"/>). All other skills work there.</summary>
    public bool IsInStrength => this is
    {
        appliedOn: AppliedOn.Player_Team, trigger: AttributeTrigger.Always, period: Period.Permanent,
        Target: SkillTarget.Player_Team or SkillTarget.Opponent_Team, attribute: PassiveSkills.Attribute.Health or PassiveSkills.Attribute.Damage,
    };

    bool IsInPoints => attribute == PassiveSkills.Attribute.SP_Points;

    /// <summary>
    /// Fills the table's numbers into a text about it, for <see cref="Texts.Say"/>. {0} is how much it changes, in per cent or special points,
    /// {1} the health that triggers it, {2} its seconds.
    /// </summary>
    internal string Told(string term)
    {
        float change = Math.Abs(percentage) * (IsInPoints ? 1 : 100);
        return $"{term}|{Texts.Number(change)}|{Texts.Number(triggerPercentage * 100)}|{Texts.Number(value)}";
    }

    public override string ToString()
    {
        string robots = robotList.Count == 0 ? "all" : string.Concat(robotList.Select(robot => robot + ","));
        return string.Format(CultureInfo.InvariantCulture,
            "skill {0} appliedOn {1} atribute {2} trigger {3} triggerPerc {4} percentage {5} calculateBasedOn {6} Period {7} Value {8} robotList {9}",
            skill, appliedOn, $"{Target}_{attribute}", trigger, triggerPercentage, percentage, IsInPoints ? "Min" : "Current", period, value, robots);
    }
}
