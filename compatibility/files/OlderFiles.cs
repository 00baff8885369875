namespace Clankdown.Compatibility.Files;

/// <summary>The tables in the formats of earlier versions. They are for other people's scripts, which find them in content/data: the game reads the tables themselves.</summary>
public static class OlderFiles
{
    public static MadeFile[] Make() =>
    [
        .. BalanceFiles.Make(), .. RobotFiles.Make(), .. FrameFiles.Make(), .. ClipFiles.Make(), .. ClipEventFiles.Make(), .. InputFiles.Make(),
        .. MindFiles.Make(), .. SkillFiles.Make(), .. CareerFiles.Make(), .. RewardFiles.Make(), .. CardFiles.Make(), .. ShopFiles.Make(), .. PackFiles.Make(),
        .. ChallengeFiles.Make(), .. QuestFiles.Make(), .. AchievementFiles.Make(), .. CameraFiles.Make(), .. ReelFiles.Make(),
    ];

    /// <summary>Writes them to a folder. If the tables have mistakes, it returns them and writes nothing.</summary>
    public static IReadOnlyCollection<string> Write(string folder)
    {
        using HeadlessHost host = new();
        using App game = new(host);
        MadeFile[] files = Make();
        if (host.Errors.Count > 0)
            return host.Errors;

        foreach (MadeFile file in files)
        {
            string place = Path.Combine(folder, file.Path);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.WriteAllText(place, file.Text);
        }
        return [];
    }
}
