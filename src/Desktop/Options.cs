using System.Globalization;
using System.Reflection;
using Clankdown.Desktop.Picture;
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
          --rule NAME NUMBER       a special rule for that fight: COUNT_DOWN_TIMER 240
          --arena NAME             the arena of that fight: subway, dojo, rooftop …
          --seed NUMBER            random seed, to replay the same fight
          --picture FILE SECONDS   save a picture of the screen (PNG) after SECONDS, then quit
          --scene NAME             start in this scene: GameMenu, subway …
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

    public string Scene { get; private set; } = "";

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
            case "--size" when Next(words).Split('x') is [var wide, var high] && Whole(wide, out int width) && Whole(high, out int height) && width > 0 && height > 0:
                (Size, IsWindowed) = ((width, height), true);
                break;
            case "--quality" when Enum.TryParse(Next(words), true, out Quality quality) && Enum.IsDefined(quality):
                Quality = quality;
                break;
            case "--data-dir" when Next(words) is not "" and var folder:
                Folders = Folders.Below(folder);
                break;
            case "--seed" when Whole(Next(words), out int seed):
                Seed = seed;
                break;
            case "--scene" when Next(words) is not "" and var scene:
                Scene = scene;
                break;
            case "--fight" when Team(words, new TrialFight().Players) is { } own && Team(words, new TrialFight().Opponents) is { } rivals:
                Fight = (Fight ?? new()) with { Players = own, Opponents = rivals };
                break;
            case "--tier" when Whole(Next(words), out int tier) && tier is >= 1 and <= Globals.MAX_TIERS:
                Fight = (Fight ?? new()) with { Tier = tier };
                break;
            case "--buffs" when Buffs.Read(Next(words)) is { } buffs:
                Fight = (Fight ?? new()) with { Buffs = buffs };
                break;
            case "--rule" when Rule(words) is { } rule:
                Fight = (Fight ?? new()) with { Modifiers = [.. Fight?.Modifiers ?? [], rule] };
                break;
            case "--arena" when Next(words) is var arena && Rings.TryParse(arena, out _):
                Fight = (Fight ?? new()) with { Arena = arena };
                break;
            case "--picture" when Next(words) is not "" and var file && Seconds(Next(words), out float seconds):
                (Picture, IsWindowed) = ((file, seconds), true);
                break;
            default:
                return false;
        }
        return true;
    }

    /// <summary>One to three robots; the default team if no name follows, null if one of them is unknown.</summary>
    static IReadOnlyList<string>? Team(Queue<string> words, IReadOnlyList<string> standard)
    {
        if (!words.TryPeek(out string? next) || next.StartsWith('-'))
            return standard;

        string[] robots = words.Dequeue().Split(',');
        return robots.Length <= Globals.MAX_PLAYERS_IN_EACH_TEAM && Array.TrueForAll(robots, IsKnown) ? robots : null;

        static bool IsKnown(string robot) => Enum.TryParse(robot, out eRobotCardName known) && known >= 0;
    }

    static GameModifier? Rule(Queue<string> words) =>
        Enum.TryParse(Next(words), true, out eGameModifiers rule) && rule is >= 0 and < eGameModifiers.MAX && Numeral.TryRead(Next(words), out float value)
            ? new() { gameModifier = rule, param = value } : null;

    /// <summary>All values of an option that takes names, for its error message.</summary>
    static string Choice(string option) => option switch
    {
        "--arena" => $"\nArenas: {string.Join(", ", Enum.GetNames<eArena>().Where(name => Rings.TryParse(name, out _)))}",
        "--rule" => $"\nRules: {string.Join(", ", Enum.GetValues<eGameModifiers>().Where(rule => rule is >= 0 and < eGameModifiers.MAX))}",
        "--fight" => $"\nRobots: {string.Join(", ", Enum.GetValues<eRobotCardName>().Where(robot => robot is >= 0 and < eRobotCardName.max))}",
        _ => "",
    };

    static string Next(Queue<string> words) => words.TryDequeue(out string? word) ? word : "";

    static bool Whole(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    static bool Seconds(string text, out float seconds) => Numeral.TryRead(text, out seconds) && seconds >= 0;
}
