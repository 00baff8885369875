using System.Globalization;
using static Clankdown.Rules.PassiveSkills;
using static Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <summary>A skill or synergy: a row of skills.csv.</summary>
public sealed class SkillInfo
{
    public ePassiveSkills skill = ePassiveSkills.None;
    public AppliedOn appliedOn;
    public AttributeTrigger trigger;
    public PassiveSkills.Attribute attribute;
    public CalculateBasedOn calculateBasedOn;
    public Period period;
    public List<eRobotCardName> robotList = [];
    public float triggerPercentage;
    public float percentage;
    public float value;
    public bool bIsValidForAll;

    /// <summary>Null if the row has a mistake.</summary>
    internal static SkillInfo? Read(Row row)
    {
        SkillInfo info = new();
        bool isGood = row.Enum("id", out info.skill)
            & row.Enum("when", out info.trigger)
            & row.Float("below", out info.triggerPercentage, otherwise: 0)
            & row.Enum("changes", out info.attribute)
            & row.Float("by", out info.percentage)
            & row.Enum("lasts", out info.period)
            & row.Float("seconds", out info.value)
            & row.Enums("robots", out info.robotList);
        info.appliedOn = info.robotList.Count > 1 ? AppliedOn.Player_Team : AppliedOn.Player;
        info.calculateBasedOn = row["changes"].EndsWith("_SP_Points", StringComparison.Ordinal) ? CalculateBasedOn.Min : CalculateBasedOn.Current;
        return isGood ? info : null;
    }

    /// <summary>Whether it is a synergy that changes the strength with which robots step into the ring (<see cref="PassiveSkills.WithSynergies"/>). All other skills work there.</summary>
    internal bool IsInStrength => this is
    {
        appliedOn: AppliedOn.Player_Team, trigger: AttributeTrigger.Always, period: Period.Permanent, calculateBasedOn: CalculateBasedOn.Current,
        attribute: Player_Team_Health or Player_Team_Damage or Opponent_Team_Health or Opponent_Team_Damage,
    };

    // the attributes' names say whom they change
    internal bool ChangesRivals => attribute.ToString().StartsWith("Opponent_", StringComparison.Ordinal);
    internal bool ChangesTeam => attribute.ToString().Contains("_Team_", StringComparison.Ordinal);

    /// <summary>
    /// Fills the table's numbers into a text about it, for <see cref="Texts.Say"/>. {0} is how much it changes, in per cent or special points,
    /// {1} the health that triggers it, {2} its seconds.
    /// </summary>
    internal string Told(string term)
    {
        float change = Math.Abs(percentage) * (calculateBasedOn == CalculateBasedOn.Min ? 1 : 100);
        return $"{term}|{Texts.Number(change)}|{Texts.Number(triggerPercentage * 100)}|{Texts.Number(value)}";
    }

    public override string ToString()
    {
        string robots = robotList.Count == 0 ? "all" : string.Concat(robotList.Select(robot => robot + ","));
        return string.Format(CultureInfo.InvariantCulture,
            "skill {0} appliedOn {1} atribute {2} trigger {3} triggerPerc {4} percentage {5} calculateBasedOn {6} Period {7} Value {8} robotList {9}",
            skill, appliedOn, attribute, trigger, triggerPercentage, percentage, calculateBasedOn, period, value, robots);
    }
}
