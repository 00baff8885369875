namespace Clankdown.Game;

/// <summary>One skill of one robot in a running fight. "Player" is its owner and "opponent" its owner's rival, whichever team the owner is in.</summary>
public sealed partial class PassiveSkill
{
    public int robotIndex;
    public RobotType robotType;
    public SkillInfo? skill;
    public RobotData? player;
    public RobotData? opponent;
    public AnimationController? animController;
    public AnimationController? oppnAnimController;

    /// <summary>When the skill was made.</summary>
    public double timeStamp;

    /// <summary>What it does lasts for a while or comes again and again.</summary>
    public bool bTimeBased;

    /// <summary>Whether the skill was set off and has not finished.</summary>
    public bool bIsTriggered;

    /// <summary>Whether the skill was set off since the last knock-out.</summary>
    public bool bWasTriggered;

    /// <summary>Whether the skill was set off and never will be again.</summary>
    public bool bIsPerformedOnce;

    public PassiveSkill(SkillInfo info, RobotData owner)
    {
        skill = info;
        Own(owner);
        timeStamp = Clock.Real.Now;
        bTimeBased = info.period is PassiveSkills.Period.Time or PassiveSkills.Period.Time_Interval or >= PassiveSkills.Period.Time_Once;
        PassiveSkills.OnHitAnimSetState += OnHitAnimSetState;
        PassiveSkills.Instance.AddPassiveSkill(this);
    }

    public RobotData? Player => player;
    public RobotData? Opponent => opponent;
    public RobotType Type => robotType;
    public eRobotCardName PlayerRobotName => player?.m_objRobotInfo.m_eRobotName ?? eRobotCardName.none;
    public bool IsTriggered => bIsTriggered;
    public bool WasTriggered { get => bWasTriggered; set => bWasTriggered = value; }
    public bool IsPerformedOnce => bIsPerformedOnce;

    internal bool IsOff => robotIndex < 0 || robotType == RobotType.NONE || skill == null;

    bool IsInRing => player?.Team.Current == robotIndex;

    /// <summary>Binds it to the robot that its owner faces now.</summary>
    public void Init(RobotData owner, RobotData rival)
    {
        Own(owner);
        (opponent, oppnAnimController) = (rival, rival.m_acRobot);
    }

    public void Clear()
    {
        PassiveSkills.OnHitAnimSetState -= OnHitAnimSetState;
        Reset();
        SetNotInUse();
        (player, opponent, animController, oppnAnimController) = (null, null, null, null);
        _amounts = [];
    }

    public void Reset()
    {
        count = 0;
        bIsPerformedOnce = bStartContiniousTimerInterval = bStartTimer = bIsReadyToExecute = bSkipTrigger = false;
        bTimeBased = bIsTriggered = bWasTriggered = false;
        _mode = Mode.None;
    }

    public void SetNotInUse() => (robotIndex, robotType) = (-1, RobotType.NONE);

    /// <summary>Whether it may act at all now.</summary>
    public bool CheckPlayerData(bool bSkipDeathCheck)
    {
        if (IsOff)
            return false;

        if (opponent == null)
            Init(player!, player!.Team.Rivals.InRing);
        return (bSkipDeathCheck || CheckCanProcessBeforeDie()) && !player!.bIsDead;
    }

    /// <summary>A robot that goes down may still help its own side, and harm the other one while both have somebody left.</summary>
    public bool CheckCanProcessBeforeDie() =>
        !IsOff && (player!.IsAlive || !SkillEffect.Of(skill!.attribute).IsForOthers || player.Team.HasRelief && player.Team.Rivals.HasRelief);

    void Own(RobotData owner) => (player, animController, robotIndex, robotType) = (owner, owner.m_acRobot, owner.robotIndex, owner.type);

    bool IsOwnSide(AnimationController robot) => robot.m_ePlayerType.Side() == robotType;
}
