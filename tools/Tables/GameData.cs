namespace Clankdown.Tools;

/// <summary>Makes the files in content/data from the design tables. They are for other people's scripts: the game reads the tables themselves.</summary>
public static class GameData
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
    ];

    /// <summary>Writes all files. Returns the mistakes in the tables.</summary>
    public static IReadOnlyList<string> Write()
    {
        MadeFile[] files = Read(new(ContentFolder.Shipped), out IReadOnlyList<string> mistakes);
        Array.ForEach(files, file => file.Write());
        return mistakes;
    }

    /// <summary>The files of all tables without mistakes. The others are not written until the mistakes are corrected.</summary>
    internal static MadeFile[] Read(DesignTables tables, out IReadOnlyList<string> mistakes)
    {
        List<string> found = [.. FieldCheck.FindUnreadable(tables)];
        mistakes = found;
        string[] unreadable = [.. found.Select(mistake => mistake.Split(':')[0])];
        List<MadeFile> files = [];
        foreach (Func<DesignTables, IEnumerable<MadeFile>> make in Kinds)
            try
            {
                files.AddRange(make(tables).Where(file => !unreadable.Any(file.Source.Contains)));
            }
            catch (RecipeError mistake) when (!unreadable.Contains(mistake.File))
            {
                found.Add(mistake.Message);         // in a robot's clip, or a number that is missing in balance.csv
            }
            catch (Exception) when (unreadable.Length > 0)
            {
                // this table needs a row of the one with the mistake
            }
        return [.. files];
    }
}
