namespace Clankdown.Tools;

/// <summary>The asset pipeline: writes all files that are made from the design tables.</summary>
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

    /// <summary>Reports the first file that does not match the tables, and where.</summary>
    public static IEnumerable<string> FindOutdated(DesignTables tables) => Files(tables).Where(file => !file.IsWritten).Take(1)
        .Select(file => $"content/{file.Path}:{file.Changed}: {file.Source} says something else here. Change it there, then: dotnet run -c Release --project tools/Content -- write");

    /// <summary>Warns whoever is about to play or measure without the latest change in a table.</summary>
    public static void TellIfDue()
    {
        string tables = Path.Combine(ContentFolder.Shipped.Place, "tables");
        FileInfo written = new(Path.Combine(tables, "../../tools/Content/obj/tables.written"));
        DateTime changed = new DirectoryInfo(tables).EnumerateFiles().Max(table => table.LastWriteTimeUtc);
        if (written.Exists && changed <= written.LastWriteTimeUtc)
            return;

        DesignTables now = new(ContentFolder.Shipped);
        if (!TableCheck.Find(now).Any() && Files(now).All(file => file.IsWritten))
        {
            written.Open(FileMode.OpenOrCreate).Dispose();
            written.LastWriteTimeUtc = changed;         // a git clone or pull: the tables have new dates, and their data came along
        }
        else
            Console.Error.WriteLine("A table in content/tables has changed since the game's data was written. Without tools/follow-tables the change has no effect here.");
    }

    public static IEnumerable<string> Run(string[] args)
    {
        DesignTables tables = new(ContentFolder.Shipped);
        List<string> mistakes = [.. TableCheck.Find(tables)];
        if (mistakes.Count > 0)
            return mistakes;

        MadeFile[] all = [.. Files(tables)], changed = [.. all.Where(file => !file.IsWritten)];
        foreach (MadeFile file in HandEdits.Among(changed))
            Console.WriteLine($"content/{file.Path}:{file.Changed}: was edited by hand, and is now made anew. Change {file.Source} instead.");
        Array.ForEach(changed, file => file.Write());
        HandEdits.Forget();
        Console.WriteLine($"{changed.Length} of {all.Length} files changed");
        return [];
    }
}
