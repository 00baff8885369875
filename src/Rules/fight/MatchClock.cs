namespace Clankdown.Rules;

/// <summary>The round timer. Some fights have a time limit, some challenges ask for speed; in the others it only counts.</summary>
public sealed class MatchClock
{
    const float LongestStep = 1;        // however long the computer stalls, the player loses no more time than this

    /// <summary>Real time when it was last updated.</summary>
    public double prevTime = Clock.Real.Now;

    /// <summary>Stops the timer, whatever the fight does.</summary>
    public bool pauseTimer;

    public MatchClock(ChosenFight terms)
    {
        if (terms.TimeLimit is { } limit)
        {
            HasLimit = true;
            Limit = Seconds = limit;
        }
        IsForChallenge = !HasLimit && terms.HasTimeGoal || IsRewardTimed(terms);
    }

    /// <summary>What is left of the time limit; without one, the time since the start.</summary>
    public float Seconds { get; private set; }

    public float Limit { get; }
    public bool HasLimit { get; }

    /// <summary>Whether a challenge judges the time.</summary>
    public bool IsForChallenge { get; }

    /// <summary>Whether the timer runs: it stops in a pause and during the last fall.</summary>
    public bool IsRunning { get; private set; }

    public bool IsOver => HasLimit && Seconds <= 0;

    /// <summary>How long the fight took.</summary>
    public float Played => HasLimit ? Limit - Seconds : Seconds;

    /// <summary>The time limit counts real time, also in slow motion.</summary>
    public void Step(bool isRunning)
    {
        IsRunning = isRunning && !pauseTimer;
        if (IsRunning && HasLimit)
            Seconds = Math.Max(0, Seconds - Math.Min(Clock.Real.Since(prevTime), LongestStep));
        else if (IsRunning)
            Seconds += Clock.Game.Step;
        prevTime = Clock.Real.Now;
    }

    /// <summary>Whether a reward of the current challenge depends on the time.</summary>
    static bool IsRewardTimed(ChosenFight terms) =>
        (terms.Info as CFight)?.m_rewards.Exists(reward => reward.m_eCondition is eRewardConditions.SURVIVE_X_SECONDS or eRewardConditions.DEFEAT_OPP_IN_TIME_X) == true;
}
