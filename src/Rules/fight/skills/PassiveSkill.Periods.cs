using static Clankdown.Rules.PassiveSkills;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <content>How often and how long it works once it was triggered. Its timers run in real time, while its owner is in the ring.</content>
public sealed partial class PassiveSkill
{
    const float TickSeconds = 0.7f;

    /// <summary>The amounts since it was last applied.</summary>
    public int count;

    /// <summary>Whether the skill is repeated until the end of the fight.</summary>
    public bool bStartContiniousTimerInterval;

    /// <summary>Whether the skill lasts for a limited time.</summary>
    public bool bStartTimer;

    float continiousTimeElapsed, timeElapsed, tempDeltaSec;
    Mode _mode;

    /// <summary>What happens when the running timer expires.</summary>
    enum Mode
    {
        None,
        Periodically,
        OnPlayerHits,
        OnOpponentHits,
    }

    bool IsInterval => skill.period is Period.Time_Interval or Period.Time_Interval_On_Player_Hit or Period.Time_Interval_On_Opponent_Hit;

    bool IsAboutHits => _mode is Mode.OnPlayerHits or Mode.OnOpponentHits;

    /// <summary>Whether the skill's timer is running, and it works at each hit meanwhile.</summary>
    bool ActsOnHits => bTimeBased && (bStartTimer || bStartContiniousTimerInterval) && IsAboutHits;

    /// <summary>Called when the skill was triggered.</summary>
    public void CheckAndProcess()
    {
        if (IsPerformedOnce)
            return;

        switch (skill.period)
        {
            case Period.Permanent:
                ProcessAttribute();
                break;
            case Period.Count when count < (int)skill.value:
                count++;
                ProcessAttribute();
                break;
            case Period.Random when Weights.Draw() <= skill.value:
                ProcessAttribute();
                break;
            case Period.Once:
            case Period.Random_Once when Weights.Draw() <= skill.value:
                SetTeamPerformedOnce();
                ProcessAttribute();
                break;
            case Period.Time or Period.Time_On_Player_Hit or Period.Time_On_Opponent_Hit when !bStartTimer:
                StartClock();
                break;
            case Period.Time_Once or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit when !bStartTimer:
                StartClock();
                SetTeamPerformedOnce();
                break;
            case Period.Time_Interval or Period.Time_Interval_On_Player_Hit or Period.Time_Interval_On_Opponent_Hit when !bStartContiniousTimerInterval:
                StartClock();
                break;
        }
    }

    /// <summary>Keeps the skill from working again; a synergy is shared by the whole team.</summary>
    public void SetTeamPerformedOnce()
    {
        IsPerformedOnce = true;
        if (skill.appliedOn == AppliedOn.Player_Team)
            MarkTeam(other => other.skill.appliedOn == AppliedOn.Player_Team && other.skill.skill == skill.skill);
    }

    public void Upadte(float seconds)
    {
        if (!IsInRing || !CheckPlayerData(true) || !Player.IsAlive)
            return;

        bool isRunning = bStartTimer || bStartContiniousTimerInterval;
        if (skill.bIsSpecialTrigger && !isRunning && !IsPerformedOnce && IsHealthLow())
            Fire();
        if (bStartContiniousTimerInterval)
            RunInterval(seconds);
        else if (bStartTimer)
            RunWindow(seconds);
    }

    void RunInterval(float seconds)
    {
        if (skill.period != Period.Time_Interval)
            return;

        continiousTimeElapsed += seconds;
        if (continiousTimeElapsed < skill.value)
            return;

        continiousTimeElapsed = 0;
        if (_mode == Mode.Periodically)
            ProcessAttribute(andExecute: true);
    }

    void RunWindow(float seconds)
    {
        if (skill.period is not (Period.Time or Period.Time_Once
            or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit))
            return;

        timeElapsed += seconds;
        tempDeltaSec += seconds;
        if (tempDeltaSec >= TickSeconds)
        {
            tempDeltaSec = 0;
            if (_mode == Mode.Periodically)
                ProcessAttribute(andExecute: true);
        }
        if (timeElapsed < skill.value)
            return;

        bStartTimer = false;
        timeElapsed = tempDeltaSec = 0;
        _mode = Mode.None;
        ResetAttribute();
        IsTriggered = false;
    }

    bool IsHealthLow()
    {
        RobotHealthSystem health = (skill.trigger == AttributeTrigger.Player_Health_Percentage ? Player : Opponent).m_acRobot.m_objHealthSystem;
        return health.m_fCurrentHealth <= health.m_initialAPS.Armor * skill.triggerPercentage;
    }

    void StartClock()
    {
        bStartTimer = !IsInterval;
        bStartContiniousTimerInterval = IsInterval;
        _mode = ModeOfClock();
        continiousTimeElapsed = timeElapsed = tempDeltaSec = 0;
    }

    /// <summary>The period says which hits count; if it does not, the attribute may.</summary>
    Mode ModeOfClock() => (skill.period, skill.attribute) switch
    {
        (Period.Time_On_Player_Hit or Period.Time_Once_On_Player_Hit or Period.Time_Interval_On_Player_Hit, _) => Mode.OnPlayerHits,
        (Period.Time_On_Opponent_Hit or Period.Time_Once_On_Opponent_Hit or Period.Time_Interval_On_Opponent_Hit, _) => Mode.OnOpponentHits,
        (_, Attribute.Opponent_Take_Hit_Damage) => Mode.OnPlayerHits,
        (_, Attribute.Player_Take_Hit_Damage) => Mode.OnOpponentHits,
        _ => Mode.Periodically,
    };
}
