namespace Clankdown.Rules;

/// <summary>
/// One skill of one robot in a running fight: a status effect for its owner or, as a debuff, for its rival.
/// "Player" is the owner and "opponent" the owner's rival, whichever team they are in.
/// </summary>
public sealed partial class PassiveSkill
{
    public int robotIndex;
    public readonly SkillInfo skill;

    /// <summary>Whether its effect lasts for a while or is repeated.</summary>
    public bool bTimeBased;

    public PassiveSkill(SkillInfo info, RobotData owner)
    {
        skill = info;
        Player = owner;
        robotIndex = owner.robotIndex;
        Type = owner.type;
        bTimeBased = info.period is PassiveSkills.Period.Time or PassiveSkills.Period.Time_Interval or >= PassiveSkills.Period.Time_Once;
        PassiveSkills.OnHitAnimSetState += OnHitAnimSetState;
    }

    public RobotData Player { get; private set; } = null!;
    public RobotData Opponent => Player.Team.Rivals.InRing;
    public RobotType Type { get; private set; }
    public eRobotCardName PlayerRobotName => Player.m_objRobotInfo.m_eRobotName;

    /// <summary>Whether the skill was triggered and has not finished.</summary>
    public bool IsTriggered { get; private set; }

    /// <summary>Whether the skill was triggered since the last knock-out.</summary>
    public bool WasTriggered { get; set; }

    /// <summary>Whether the skill was triggered and can never be again.</summary>
    public bool IsPerformedOnce { get; private set; }

    internal bool IsOff => robotIndex < 0 || Type == RobotType.NONE;

    bool IsInRing => Player.Team.Current == robotIndex;

    public void Clear()
    {
        PassiveSkills.OnHitAnimSetState -= OnHitAnimSetState;
        Reset();
        SetNotInUse();
        Player = null!;
        _amounts = [];
    }

    public void Reset()
    {
        count = 0;
        IsPerformedOnce = bStartContiniousTimerInterval = bStartTimer = bIsReadyToExecute = bSkipTrigger = false;
        bTimeBased = IsTriggered = WasTriggered = false;
        _mode = Mode.None;
    }

    public void SetNotInUse()
    {
        robotIndex = -1;
        Type = RobotType.NONE;
    }

    /// <summary>Whether it can work at all now.</summary>
    public bool CheckPlayerData(bool bSkipDeathCheck) => !IsOff && (bSkipDeathCheck || CheckCanProcessBeforeDie()) && !Player.bIsDead;

    /// <summary>A robot that is knocked out may still help its own side, and harm the other one while both have somebody left.</summary>
    public bool CheckCanProcessBeforeDie() =>
        !IsOff && (Player.IsAlive || !SkillEffect.Of(skill.attribute).IsForOthers || Player.Team.HasRelief && Player.Team.Rivals.HasRelief);

    bool IsOwnSide(AnimationController robot) => robot.Side == Type;
}
