using Clankdown.Art;

namespace Clankdown.Bot;

/// <summary>Robots against others that are as good, as the works makes them: nothing but play decides.</summary>
public static class EqualFight
{
    static readonly string[] Robots = [.. Enumerable.Range(0, (int)eRobotCardName.max).Select(robot => $"{(eRobotCardName)robot}")];

    /// <summary>Robots against the same robots.</summary>
    /// <param name="rivalFactor">Multiplies the rivals' health and power all the same.</param>
    public static TrialFight Of(int tier, int seed, float rivalFactor = 1)
    {
        string[] team = Team(new Random(seed), 3);
        return new TrialFight { Players = team, Opponents = team, Tier = tier, RivalFactor = rivalFactor };
    }

    /// <summary>Robots of one style against any robots of their grades.</summary>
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

    /// <summary>Any robots, none twice.</summary>
    public static string[] Team(Random chance, int size)
    {
        string[] names = [.. Robots];
        chance.Shuffle(names);
        return names[..size];
    }
}
