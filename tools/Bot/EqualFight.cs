using Clankdown.Art;

namespace Clankdown.Bot;

/// <summary>Fights between equally strong teams, in which only skill decides.</summary>
public static class EqualFight
{
    static readonly string[] Robots = [.. Enumerable.Range(0, (int)eRobotCardName.max).Select(robot => $"{(eRobotCardName)robot}")];

    /// <summary>Both teams have the same robots.</summary>
    public static TrialFight Of(int tier, int seed)
    {
        string[] team = Team(new Random(seed), 3);
        return new TrialFight { Players = team, Opponents = team, Tier = tier };
    }

    /// <summary>Robots of one style against robots of other styles and the same grades.</summary>
    public static TrialFight OfStyle(string style, int tier, int seed)
    {
        Random chance = new(seed);
        Roster.Entry[] all = [.. Roster.Of(ContentFolder.Shipped).All];
        Roster.Entry[] team = [.. Draw(all.Where(robot => robot.Style == style)).Take(3)];
        string[] rivals = [.. team.Select(own => Draw(all.Where(robot => robot.Grade == own.Grade && robot.Style != style)).First().Id)];
        return new TrialFight { Players = [.. team.Select(robot => robot.Id)], Opponents = rivals, Tier = tier };

        Roster.Entry[] Draw(IEnumerable<Roster.Entry> from)
        {
            Roster.Entry[] drawn = [.. from];
            chance.Shuffle(drawn);
            return drawn;
        }
    }

    /// <summary>Random robots, none of them twice.</summary>
    public static string[] Team(Random chance, int size)
    {
        string[] names = [.. Robots];
        chance.Shuffle(names);
        return names[..size];
    }
}
