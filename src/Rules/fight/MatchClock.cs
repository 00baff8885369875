namespace Clankdown.Rules;

/// <summary>The time of a fight. Some fights have a limit, some challenges ask for speed; the others count in silence.</summary>
public sealed class MatchClock
{
    const float LongestStep = 1;        // a stall of the machine costs no more

    /// <summary>Real time when it was looked at last.</summary>
    public double prevTime = Clock.Real.Now;

    /// <summary>Holds the clock up, whatever the fight does.</summary>
    public bool pauseTimer;

    public MatchClock()
    {
        if (GameModifier.InForce(eGameModifiers.COUNT_DOWN_TIMER) is { } limit)
            (HasLimit, Seconds, Limit) = (true, limit.param, StatsData.Instance.m_TimeLimit = limit.param);
        IsForChallenge = !HasLimit && GameModifier.InForce(eGameModifiers.DEFEAT_ENEMY_IN_SEC) != null
            || Globals.CurrentGameMode == eGameModes.CHALLENGES && Categories.Instance.GetChallengeCurrentFightData()?.m_rewards
                .Exists(reward => reward.m_eCondition is eRewardConditions.SURVIVE_X_SECONDS or eRewardConditions.DEFEAT_OPP_IN_TIME_X) == true;
    }

    /// <summary>What is left of the limit, else what has been counted since the start.</summary>
    public float Seconds { get; private set; }

    public float Limit { get; }
    public bool HasLimit { get; }

    /// <summary>A challenge judges the time.</summary>
    public bool IsForChallenge { get; }

    /// <summary>Whether the clock runs: neither a pause nor the last fall holds it up.</summary>
    public bool IsRunning { get; private set; }

    public bool IsOver => HasLimit && Seconds <= 0;

    /// <summary>How long the fight has taken.</summary>
    public float Played => HasLimit ? Limit - Seconds : Seconds;

    /// <summary>A limit goes by real time, also in slow motion.</summary>
    public void Step(bool isRunning)
    {
        IsRunning = isRunning && !pauseTimer;
        if (IsRunning)
            Seconds = HasLimit ? Math.Max(0, Seconds - Math.Min(Clock.Real.Since(prevTime), LongestStep)) : Seconds + Clock.Game.Step;
        prevTime = Clock.Real.Now;
    }
}
