using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>A fight that needs a certain file: one of the robot, the style, the arena, the works or the language that it is named after.</summary>
sealed class SlipFight
{
    static readonly string[] Codes = ["en", "es", "it", "fr", "de", "zh", "ko", "ja", "ru", "pt"];

    static readonly Roster.Entry[] Cast = [.. Roster.Of(ContentFolder.Shipped).All];

    public SlipFight(string file)
    {
        string[] words = file.Split('/', '.', '_', '-');
        TrialFight usual = Trial = new();
        if (Array.Find(Cast, robot => words.Contains(robot.Id) || words.Contains(robot.Style)) is { } robot)
            Trial = usual with { Players = [robot.Id, .. usual.Players.Where(other => other != robot.Id).Take(2)] };
        else if (Enum.GetNames<eArena>().Where(arena => arena is not ("none" or "Loading")).FirstOrDefault(file.Contains) is { } arena
            && Enum.Parse<eArena>(arena) is > eArena.Loading_3D and < eArena.GameMenu)
            Trial = usual with { Arena = arena };
        else if (Array.Find(words, word => word is ['T', 'i', 'e', 'r', >= '1' and <= '9', ..]) is { } works)
            Trial = usual with { Tier = works["Tier".Length] - '0' };
        else if (Texts.Languages.FirstOrDefault(words.Contains) is { } language)
            Locale = Codes.First(code => Texts.LanguageOf(code) == language);
        IsOwn = Trial != usual || Locale != Codes[0];
    }

    /// <summary>Whether the file is needed for no other fight.</summary>
    public bool IsOwn { get; }

    public string Locale { get; } = Codes[0];

    public TrialFight Trial { get; }
}
