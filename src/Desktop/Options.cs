using System.Globalization;
using System.Reflection;
using Clankdown.Engine;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop;

/// <summary>The command line options.</summary>
public sealed record Options
{
    static readonly string Help = $"""
        Clankdown: tag-team fights between robots that used to have other jobs.

        Usage: {(IsPackaged ? "Clankdown" : "./play")} [options]

          --windowed               run in a window (F11 or Alt+Enter toggles full screen)
          --size 1280x720          run in a window of this size
          --quality low|medium|high
                                   graphics quality; by default what your graphics card can handle
          --mute                   no sound
          --data-dir FOLDER        keep saves, settings, pictures and logs in FOLDER
          --verbose                write more details to the log
          --fight [YOURS [RIVALS]] start a single fight, apart from your saved game. A team is
                                   one to three robots: jackhammer,mrsmashy razor,myrmillo,dreadbot
          --tier 1..9              how strong both teams are in that fight
          --buffs NAME,NAME        the buffs of your robots in that fight: diminisher, lethal_strike …
          --rule NAME NUMBER       a special rule for that fight: TimeLimit 240
          --arena NAME             the arena of that fight: subway, dojo, rooftop …
          --seed NUMBER            random seed, to replay the same fight
          --picture FILE SECONDS   save a picture of the screen (PNG) after SECONDS, then quit
          --version                print the version
          --help                   print this help
        """;

    public (int Width, int Height)? Size { get; private set; }

    public bool IsWindowed { get; private set; }

    /// <summary>Null: what the graphics card can handle.</summary>
    public Quality? Quality { get; private set; }

    public bool IsMute { get; private set; }

    public bool IsVerbose { get; private set; }

    public Folders Folders { get; private set; } = Folders.OfThisSystem();

    public int Seed { get; private set; } = Random.Shared.Next();

    /// <summary>A fight without the menus before it.</summary>
    public TrialFight? Fight { get; private set; }

    public (string File, float Seconds)? Picture { get; private set; }

    /// <summary>The version number from Directory.Build.props.</summary>
    public static string Version => Assembly.GetExecutingAssembly().GetName().Version!.ToString(3);

    /// <summary>Whether this is the single-file program that players download.</summary>
    static bool IsPackaged => typeof(Options).Assembly.Location == "";

    /// <summary>Parses the command line; false if it is invalid.</summary>
    /// <param name="answer">What to print instead of starting the game: an error message, the help or the version. Otherwise empty.</param>
    public static bool Read(string[] args, out Options options, out string answer)
    {
        options = new();
        answer = "";
        Queue<string> words = new(args);
        while (words.TryDequeue(out string? word))
        {
            if (word is "--help" or "-h")
                answer = Help;
            else if (word == "--version")
                answer = Version;
            else if (!options.Take(word, words))
            {
                answer = Help.Split('\n').FirstOrDefault(line => line.StartsWith($"  {word} ")) is { } usage
                    ? $"{word} needs a value like this:\n{usage}{Choice(word)}"
                    : $"Unknown option \"{word}\". See --help.";
                return false;
            }
        }
        if (options.Fight != null)
        {
            options.Fight = options.Fight with { Repeats = true };
            options.Folders = options.Folders with { Saves = Path.Combine(options.Folders.Saves, "trial") };
        }
        return true;
    }

    /// <summary>Reads one option with its values; false if it is unknown, or they are invalid.</summary>
    bool Take(string word, Queue<string> words)
    {
        switch (word)
        {
            case "--windowed":
                IsWindowed = true;
                break;
            case "--mute":
                IsMute = true;
                break;
            case "--verbose":
                IsVerbose = true;
                break;
            case "--fight":
                return TakeTeams(words);
            default:
                return Take(word, Next(words), words);
        }
        return true;
    }

    /// <summary>Reads an option that has a value.</summary>
    bool Take(string word, string value, Queue<string> more)
    {
        TrialFight fight = Fight ?? new();
        switch (word)
        {
            case "--size" when WindowSize(value) is { } size:
                Size = size;
                IsWindowed = true;
                break;
            case "--quality" when Strings.FindMember<Quality>(value) is { } quality:
                Quality = quality;
                break;
            case "--data-dir" when value != "":
                Folders = Folders.Below(value);
                break;
            case "--seed" when Whole(value, out int seed):
                Seed = seed;
                break;
            case "--tier" when Whole(value, out int tier) && tier is >= 1 and <= Career.WorksCount:
                Fight = fight with { Tier = tier };
                break;
            case "--buffs" when BuffSystem.Read(value) is { } buffs:
                Fight = fight with { Buffs = buffs };
                break;
            case "--rule" when Strings.FindMember<SpecialRule>(value) is { } rule && Numeral.TryRead(Next(more), out float number):
                Fight = fight with { Rules = new(fight.Rules) { [rule] = number } };
                break;
            case "--arena" when Arenas.TryParse(value, out _):
                Fight = fight with { Arena = value };
                break;
            case "--picture" when value != "" && Seconds(Next(more), out float seconds):
                Picture = (value, seconds);
                IsWindowed = true;
                break;
            default:
                return false;
        }
        return true;
    }

    bool TakeTeams(Queue<string> words)
    {
        TrialFight fight = Fight ?? new();
        if (Team(words, fight.Players) is not { } own || Team(words, fight.Opponents) is not { } rivals)
            return false;

        Fight = fight with { Players = own, Opponents = rivals };
        return true;
    }

    /// <summary>One to three robots; the default team if no name follows, null if one of them is unknown.</summary>
    static IReadOnlyList<string>? Team(Queue<string> words, IReadOnlyList<string> standard)
    {
        if (!words.TryPeek(out string? next) || next.StartsWith('-'))
            return standard;

        string[] robots = words.Dequeue().Split(',');
        return robots.Length <= PlayerGameData.TeamSize && Array.TrueForAll(robots, IsKnown) ? robots : null;

        static bool IsKnown(string robot) => Enum.TryParse(robot, out eRobotCardName known) && known >= 0;
    }

    /// <summary>Reads "1280x720".</summary>
    static (int Width, int Height)? WindowSize(string text)
    {
        if (text.Split('x') is not [var wide, var high] || !Whole(wide, out int width) || !Whole(high, out int height))
            return null;
        return width > 0 && height > 0 ? (width, height) : null;
    }

    /// <summary>All values of an option that takes names, for its error message.</summary>
    static string Choice(string option) => option switch
    {
        "--arena" => $"\nArenas: {string.Join(", ", Enum.GetNames<eArena>().Where(name => Arenas.TryParse(name, out _)))}",
        "--rule" => $"\nRules: {string.Join(", ", Enum.GetNames<SpecialRule>())}",
        "--fight" => $"\nRobots: {string.Join(", ", Enum.GetValues<eRobotCardName>().Where(robot => robot is >= 0 and < eRobotCardName.max))}",
        _ => "",
    };

    static string Next(Queue<string> words) => words.TryDequeue(out string? word) ? word : "";

    static bool Whole(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    static bool Seconds(string text, out float seconds) => Numeral.TryRead(text, out seconds) && seconds >= 0;
}
