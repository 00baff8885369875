using static Clankdown.Rules.PassiveSkills;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Rules;

/// <content>
/// The periods. A skill works at once when it is triggered, or it runs: for some seconds or to the end of the fight.
/// While it runs, it works again and again, or on each hit of one side. Its clock is real time that the owner spends in the ring.
/// </content>
public sealed partial class PassiveSkill
{
    const float TickSeconds = 0.7f;

    /// <summary>How long it has been running; null: it is not.</summary>
    float? _elapsed;

    float _sinceTick;

    enum Hits
    {
        None,
        OfPlayer,
        OfOpponent,
    }

    internal bool IsRunning => _elapsed != null;

    /// <summary>Whether it can run.</summary>
    internal bool IsTimed => skill.period is Period.Time or Period.Time_Interval or >= Period.Time_Once;

    /// <summary>Whether it stops after the row's seconds. Others run to the end of the fight.</summary>
    internal bool HasEnd => skill.period is Period.Time or Period.Time_Once or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit;

    internal bool IsInterval => skill.period is Period.Time_Interval or Period.Time_Interval_On_Player_Hit or Period.Time_Interval_On_Opponent_Hit;

    /// <summary>The hits on which it works. The period says so; if it does not, the effect may.</summary>
    Hits WorksOn => (skill.period, skill.attribute) switch
    {
        (Period.Time_On_Player_Hit or Period.Time_Interval_On_Player_Hit or Period.Time_Once_On_Player_Hit, _) when IsRunning => Hits.OfPlayer,
        (Period.Time_On_Opponent_Hit or Period.Time_Interval_On_Opponent_Hit or Period.Time_Once_On_Opponent_Hit, _) when IsRunning => Hits.OfOpponent,
        (_, Attribute.Opponent_Take_Hit_Damage) => Hits.OfPlayer,
        (_, Attribute.Player_Take_Hit_Damage) => Hits.OfOpponent,
        (_, Attribute.Opponent_Take_SP_Damage) when !IsRunning => Hits.OfPlayer,
        (_, Attribute.Player_Take_SP_Damage) when !IsRunning => Hits.OfOpponent,
        _ => Hits.None,
    };

    /// <summary>Called when the skill was triggered.</summary>
    public void CheckAndProcess()
    {
        if (IsPerformedOnce || IsRunning)
            return;

        bool mayWork = skill.period switch
        {
            Period.None => false,
            Period.Count => count < (int)skill.value,
            Period.Random or Period.Random_Once => Weights.Draw() <= skill.value,
            _ => true,
        };
        if (!mayWork)
            return;

        if (skill.period is Period.Once or Period.Random_Once or Period.Time_Once or Period.Time_Once_On_Player_Hit or Period.Time_Once_On_Opponent_Hit)
            SetTeamPerformedOnce();
        if (IsTimed)
            (_elapsed, _sinceTick) = (0, 0);
        else
            ProcessAttribute();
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
        if (!IsInRing || Player.bIsDead || !Player.IsAlive)
            return;

        if (skill.bIsSpecialTrigger && !IsRunning && !IsPerformedOnce && IsHealthLow())
            Fire();
        if (IsRunning)
            Run(seconds);
    }

    internal void Stop() => _elapsed = null;

    void Run(float seconds)
    {
        _elapsed += seconds;
        _sinceTick += seconds;
        if (WorksOn == Hits.None && _sinceTick >= (HasEnd ? TickSeconds : skill.value))
        {
            _sinceTick = 0;
            ProcessAttribute();
        }
        if (!HasEnd || _elapsed < skill.value)
            return;

        Stop();
        ResetAttribute();
    }
}
