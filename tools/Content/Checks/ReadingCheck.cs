namespace Clankdown.Tools;

/// <summary>Starts the game and a fight in each works. Every warning in the log is a mistake.</summary>
static class ReadingCheck
{
    /// <summary>Until both teams are in the ring.</summary>
    const float SecondsToRing = 0.1f;

    static readonly string[] Robots = [.. Enumerable.Range(0, (int)eRobotCardName.max).Select(robot => $"{(eRobotCardName)robot}")];

    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App game = new(host);
        Boot.Start(game);
        for (int tier = 0; tier < Career.WorksCount; tier++)
            Fight(tier);
        return [.. host.Lines.Where(line => line.Level >= LogLevel.Warning).Select(line => line.Text).Distinct()];
    }

    /// <summary>Starts a fight, which reads moves, clip events, camera flights and AI settings. The fights of all works include every robot.</summary>
    static void Fight(int tier)
    {
        string[] fighters = [.. Enumerable.Range(2 * PlayerGameData.TeamSize * tier, 2 * PlayerGameData.TeamSize).Select(i => Robots[i % Robots.Length])];
        new TrialFight { Players = fighters[..PlayerGameData.TeamSize], Opponents = fighters[PlayerGameData.TeamSize..], Tier = tier + 1 }.Start();
        ((HeadlessHost)App.Current.Host).Run(App.Current, SecondsToRing);
    }
}
