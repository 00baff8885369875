namespace Clankdown.Tools;

/// <summary>The tables in the formats of earlier versions. They are for other people's scripts, which find them in content/data: the game reads the tables themselves.</summary>
static class OlderFiles
{
    static readonly Func<IEnumerable<MadeFile>>[] Kinds =
    [
        BalanceFiles.Make,
        RobotFiles.Make,
        FrameFiles.Make,
        ClipFiles.Make,
        ClipEventFiles.Make,
        InputFiles.Make,
        MindFiles.Make,
        SkillFiles.Make,
        CareerFiles.Make,
        RewardFiles.Make,
        CardFiles.Make,
        ShopFiles.Make,
        PackFiles.Make,
        ChallengeFiles.Make,
        QuestFiles.Make,
        AchievementFiles.Make,
        CameraFiles.Make,
        ReelFiles.Make,
    ];

    /// <summary>The command "older-files". If the tables have mistakes, it returns them and writes nothing.</summary>
    public static IEnumerable<string> Write(string[] args)
    {
        string folder = new Arguments(args, "").Word(0) ?? Path.Combine(ContentFolder.Shipped.Place, "data");
        using HeadlessHost host = new();
        using App game = new(host);
        TableReading.Run();
        if (host.Errors.Count > 0)
            return host.Errors.Distinct();

        foreach (MadeFile file in Make())
        {
            string place = Path.Combine(folder, file.Path);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.WriteAllText(place, file.Text);
        }
        return [];
    }

    public static MadeFile[] Make() => [.. Kinds.SelectMany(make => make())];
}
