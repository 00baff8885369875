namespace Clankdown.Tools;

/// <summary>Writes all files that are made from the design tables.</summary>
public static class WriteCommand
{
    static readonly Func<DesignTables, IEnumerable<MadeFile>>[] Kinds =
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
        ServiceFiles.Make,
    ];

    public static IEnumerable<MadeFile> Files(DesignTables tables) => Kinds.SelectMany(make => make(tables));

    public static IEnumerable<string> Run(string[] args)
    {
        string content = ContentFolder.Shipped.Place;
        DesignTables tables = new(content);
        List<string> mistakes = [.. TableCheck.Find(tables)];
        if (mistakes.Count > 0)
            return mistakes;

        int written = 0, all = 0;
        foreach (MadeFile file in Files(tables))
        {
            all++;
            string path = Path.Combine(content, file.Path);
            if (File.Exists(path) && File.ReadAllText(path) == file.Text)
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, file.Text);
            written++;
        }
        Console.WriteLine($"{written} of {all} files changed");
        return [];
    }
}
