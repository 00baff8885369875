using static Clankdown.Rules.PassiveSkills;

namespace Clankdown.Rules;

/// <summary>
/// One skill of one robot in a running fight (a status effect, or a debuff for its rival): a trigger, an effect, and a period.
/// "Player" is the owner and "opponent" the owner's rival, whichever team they are in.
/// </summary>
public sealed partial class PassiveSkill(SkillInfo info, RobotData owner)
{
    public readonly SkillInfo skill = info;

    public RobotData Player { get; } = owner;
    public RobotData Opponent => Player.Team.Rivals.InRing;

    public RobotType Type => Player.bIsDead ? RobotType.NONE : Player.type;
    public eRobotCardName PlayerRobotName => Player.m_objRobotInfo.m_eRobotName;

    /// <summary>Whether the skill was triggered since the last knock-out.</summary>
    public bool WasTriggered { get; set; }

    /// <summary>Whether the skill was triggered and can never be again.</summary>
    public bool IsPerformedOnce { get; internal set; }

    /// <summary>Whether the skill was triggered and has not finished.</summary>
    public bool IsTriggered => !BeginsWithFight && (IsRunning || count > 0);

    internal bool IsInRing => Player.Team.Current == Player.robotIndex;

    /// <summary>Whether it can work at all now.</summary>
    public bool CheckPlayerData(bool bSkipDeathCheck) => !Player.bIsDead && (bSkipDeathCheck || CheckCanProcessBeforeDie());

    /// <summary>A robot that is knocked out may still help its own side, and harm the other one while both have somebody left.</summary>
    public bool CheckCanProcessBeforeDie() =>
        !Player.bIsDead && (Player.IsAlive || !skill.ChangesRivals || Player.Team.HasRelief && Player.Team.Rivals.HasRelief);

    void Fire()
    {
        Instance.OnPassiveSkillTriggered(this, skill);
        CheckAndProcess();
    }

    /// <summary>Marks skills of the whole team as finished for good.</summary>
    void MarkTeam(Predicate<PassiveSkill> which)
    {
        foreach (PassiveSkill other in Instance.activeSkills)
            if (other.Player.Team == Player.Team && which(other))
                other.IsPerformedOnce = true;
    }
}
