namespace Clankdown.Tools;

/// <summary>Reads all data with the game's own code. Every warning in the log is a mistake.</summary>
static class ReadingCheck
{
    /// <summary>Until both teams are in the ring.</summary>
    const float SecondsToRing = 0.1f;

    static readonly string[] Robots = [.. Enumerable.Range(0, (int)eRobotCardName.max).Select(robot => $"{(eRobotCardName)robot}")];

    static readonly Action[] Readers =
    [
        () => _ = GameCalculation.Instance,
        () => _ = PassiveSkills.Instance,
        () => _ = FightRewardSystem.Instance,
        () => _ = RobotCatalogue.Instance,
        () => _ = Career.AllWorks,
        () => _ = SupportCardInfo.Instance,
        () => _ = ShopData.Instance,
        () => _ = PlayerGameData.Instance,
        () => _ = BuffSystem.Instance,
        () => _ = new QTEAnalyser(),
        () => CustomTreeStructure.Load(),
        () => _ = PlayerGameData.Instance.Robots,
        () => _ = PackTable.Instance,
        () => _ = Categories.Instance,
        () => _ = GachaSystem.Instance,
        () => _ = new DailyCalendar(),
        () => EachTier(Fight),
    ];

    public static IEnumerable<string> Find()
    {
        using HeadlessHost host = new();
        using App game = new(host);
        Boot.Start(game);
        foreach (Action read in Readers)
            read();
        return [.. host.Lines.Where(line => line.Level >= LogLevel.Warning).Select(line => line.Text).Distinct()];
    }

    /// <summary>Starts a fight, which reads moves, clip events, camera flights and AI settings. The fights of all works include every robot.</summary>
    static void Fight(int tier)
    {
        string[] fighters = [.. Enumerable.Range(2 * PlayerGameData.TeamSize * tier, 2 * PlayerGameData.TeamSize).Select(i => Robots[i % Robots.Length])];
        new TrialFight { Players = fighters[..PlayerGameData.TeamSize], Opponents = fighters[PlayerGameData.TeamSize..], Tier = tier + 1 }.Start();
        ((HeadlessHost)App.Current.Host).Run(App.Current, SecondsToRing);
    }

    static void EachTier(Action<int> read)
    {
        for (int tier = 0; tier < Career.WorksCount; tier++)
            read(tier);
    }
}
