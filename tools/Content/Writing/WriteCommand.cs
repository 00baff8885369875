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

        if (Read(new(ContentFolder.Shipped), out IReadOnlyList<string> mistakes).All(file => file.IsWritten) && mistakes.Count == 0)
        {
            written.Directory!.Create();
            written.Open(FileMode.OpenOrCreate).Dispose();
            written.LastWriteTimeUtc = changed;         // a git clone or pull: the tables have new dates, and their data came along
        }
        else
            Console.Error.WriteLine("A table in content/tables has changed since the game's data was written. Without tools/follow-tables the change has no effect here.");
    }

    public static IEnumerable<string> Run(string[] args)
    {
        MadeFile[] all = Read(new(ContentFolder.Shipped), out IReadOnlyList<string> mistakes), changed = [.. all.Where(file => !file.IsWritten)];
        Array.ForEach(changed, file => file.Write());
        Console.WriteLine($"Data files changed: {changed.Length}{(mistakes.Count == 0 ? "" : $" (none from {string.Join(", ", Tables(mistakes))})")}");
        return mistakes;
    }

    /// <summary>The files of all tables that can be read. Those of a table with a mistake stay as they are until it is corrected.</summary>
    internal static MadeFile[] Read(DesignTables tables, out IReadOnlyList<string> mistakes)
    {
        List<string> found = [.. TableCheck.FindUnreadable(tables)];
        mistakes = found;
        string[] unreadable = Tables(found);
        List<MadeFile> files = [];
        foreach (Func<DesignTables, IEnumerable<MadeFile>> make in Kinds)
            try
            {
                files.AddRange(make(tables).Where(file => !unreadable.Any(file.Source.Contains)));
            }
            catch (RecipeError mistake)
            {
                found.Add(mistake.Message);         // in a clip whose blows the tables name
            }
            catch (Exception) when (unreadable.Length > 0)
            {
                // a name that stands only in the table with the mistake
            }
        return [.. files];
    }

    static string[] Tables(IEnumerable<string> mistakes) => [.. mistakes.Select(mistake => mistake.Split(':')[0]).Distinct()];
}
