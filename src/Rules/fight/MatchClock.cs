namespace Clankdown.Rules;

/// <summary>The round timer. Some fights have a time limit, some challenges ask for speed; in the others it only counts.</summary>
public sealed class MatchClock(ChosenFight fight)
{
    /// <summary>Null if the player may take any time.</summary>
    public float? Limit { get; } = fight.Rules.TryGetValue(SpecialRule.TimeLimit, out float seconds) ? seconds : null;

    /// <summary>What is left of the time limit; without one, the time since the start.</summary>
    public float Seconds { get; private set; } = fight.Rules.GetValueOrDefault(SpecialRule.TimeLimit);

    /// <summary>Whether a challenge judges the time.</summary>
    public bool IsForChallenge { get; } = fight is ChallengeFight { JudgesTime: true };

    /// <summary>Whether the timer runs: it stops in a pause and during the last fall.</summary>
    public bool IsRunning { get; private set; }

    public bool IsOver => Limit != null && Seconds <= 0;

    /// <summary>How long the fight took.</summary>
    public float Played => Limit is { } limit ? limit - Seconds : Seconds;

    /// <summary>The time limit counts real time, also in slow motion.</summary>
    public void Step(bool isRunning)
    {
        IsRunning = isRunning;
        if (IsRunning)
            Seconds = Limit == null ? Seconds + Clock.Game.Step : Math.Max(0, Seconds - Clock.Real.Step);
    }
}
