namespace Clankdown.Bot;

/// <summary>Robots against the same robots, as the works makes them: nothing but play decides.</summary>
public static class EqualFight
{
    static readonly string[] Robots = [.. Enumerable.Range(0, (int)eRobotCardName.max).Select(robot => $"{(eRobotCardName)robot}")];

    /// <param name="strength">By how much the rivals are tougher and hit harder all the same.</param>
    public static TrialFight Of(int tier, int seed, float strength = 1)
    {
        string[] team = Team(new Random(seed), 3);
        return new TrialFight { Players = team, Opponents = team, Tier = tier, Handicap = strength };
    }

    /// <summary>Any robots, none twice.</summary>
    public static string[] Team(Random chance, int size)
    {
        string[] names = [.. Robots];
        chance.Shuffle(names);
        return names[..size];
    }
}
