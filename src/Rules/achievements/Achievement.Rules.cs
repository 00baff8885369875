using static Clankdown.Rules.ACHIEVEMENTS;

namespace Clankdown.Rules;

/// <content>What is needed for the next level. Most achievements have no rule here: they count up to the figures of the table.</content>
public sealed partial class Achievement
{
    const float Out = 0.005f;       // a robot with a smaller share of its health is knocked out

    /// <summary>Whether a report reaches the next level. All other achievements compare the reported figure with their target.</summary>
    static readonly Dictionary<ACHIEVEMENTS, Func<Achievement, Report, bool>> Rules = new()
    {
        [Neural_Linking] = (next, told) => told.Level == next.curlevel + 1 && next.Gather(told.Figure),
        [In_a_Hurry] = (next, told) => told.Figure <= next.Target,
        [Cutting_it_Close] = (next, told) => IsClose(next.Extras, told.Healths, next.Target),
        [Ultimate_Assault] = (next, told) => told.Level == next.curlevel + 1 && told.Figure >= next.Target && told.Healths is [var health, ..] && health <= Share(next.Extras),
        [Skillfull] = (next, told) => told.Figure >= next.Target && next.Extras is [var skill, ..] && told.Names.Contains(skill),
        [Robots_of_a_Feather] = (next, told) => next.Extras.Length > 0 && next.Extras.All(robot => told.Names.Any(robot.Contains)),
        [Rejuvenate] = CountsSkill,
        [Way_of_the_Robot_X] = CountsSkill,
        [An_Ancient_Conflict] = (next, told) =>
            (next.Extras, told.Names) is ([var own, var rival, ..], [var player, var opponent, ..]) && player.Contains(own) && opponent.Contains(rival),
    };

    /// <summary>What an achievement is told by the game.</summary>
    public sealed record Report(int Figure)
    {
        /// <summary>The level that it is about; -1 if it is about none.</summary>
        public int Level { get; init; } = None;

        /// <summary>Robots, or a skill.</summary>
        public string[] Names { get; init; } = [];

        /// <summary>The health that robots have left, as shares of their full health.</summary>
        public float[] Healths { get; init; } = [];
    }

    /// <summary>Its target is a time: there is nothing to count.</summary>
    public bool IsDoneAtOnce => Mission == In_a_Hurry;

    // what the next level asks for
    int Target => levelTargets[curlevel + 1];
    string[] Extras => extraTargets[curlevel + 1]?.Split('$') ?? [];

    /// <summary>Adds to the progress. True once that is enough for the next level.</summary>
    bool Gather(int amount)
    {
        curPrgress += amount;
        return curPrgress >= Target;
    }

    static bool CountsSkill(Achievement next, Report told) => next.Extras is [var skill] && told.Names.Contains(skill) && next.Gather(told.Figure);

    /// <summary>Whether this many robots are almost switched off, and all others already are.</summary>
    static bool IsClose(string[] limit, float[] shares, int robots)
    {
        float most = Share(limit);
        int close = shares.Count(left => left > Out && left < most);
        int beaten = shares.Count(left => left < Out);
        return robots == 0 ? close > 0 : close == robots && beaten == shares.Length - robots;
    }

    static float Share(string[] parts) => parts.Length > 0 ? Strings.ToFloat(parts[0]) : 0;
}
