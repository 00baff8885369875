using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>The commands of this tool. To add one, add a line to the table.</summary>
public static class Commands
{
    const int Fine = 0, Wrong = 1, Misunderstood = 2;
    const int HelpColumn = 26;
    static readonly string NextLine = "\n" + new string(' ', HelpColumn);

    static readonly Command[] All =
    [
        new("check", "", "checks all content; names the file, line and field of each mistake", CheckCommand.Run),
        new("tables", "", "checks only the tables; each build does so, and shows the mistakes as warnings", _ => TableCheck.Find()),
        new("check-pages", "[PAGE,…] [--lang LANGUAGE,…]",
            "opens all pages in all languages and in three window sizes, and checks that texts fit and that the arrow keys reach every control", PageCheck.Run),
        new("check-menu", "[--lang LANGUAGE,…]", "clicks through the running menu, checks each view in the same way, and looks for buttons that do nothing",
            MenuCheck.Run),
        new("texts", "[COMMIT]", "lists the translations that did not change with their English text since the last commit, or since COMMIT", OldTranslations.Run),
        new("pages", "FOLDER [PAGE,…] [--lang LANGUAGE,…] [--size 1280x960]",
            "pictures of the pages with sample values, one sheet of all languages per page", PagePictures.Run),
        new("odds", "[--fights 100] [--tier 5,7] [--players beginner,KKQ@6+,…] [--styles]",
            "simulates fights between equally strong teams, and prints how many each kind of player wins in each works, or with robots of each style (--styles)."
            + NextLine + "KKQ@6+ is a button masher: these keys in turn, one every 6 steps, with quick-time events (+)."
            + NextLine + "The players (by default, beginner and practised):"
            + string.Concat(Players.Help.Select(player => $"{NextLine}- {player}")), Odds.Run),
        new("careers", "[--careers 5] [--tier 5,7] [--players beginner,…]",
            "simulates whole careers, with dynamic difficulty, and prints for each ladder how many fights each kind of player (see odds) wins, and what it pays."
            + NextLine + "health %: remaining health, compared with the rivals'; rivals %: how much stronger they were than in fights.csv."
            + NextLine + "With --tier, only these works are played; the earlier ones are won at once.", Careers.Run),
        new("sounds", "[PART]", "measures all sounds and songs, or those with PART in their name", SoundCommands.Measure),
        new("listen", "NAME FILE", "writes a sound or song to a WAV file", SoundCommands.Listen),
        new("check-moves", "[STYLE|ROBOT,…] [--against ROBOT,…]",
            "plays all clips on all robots that use them, and finds sliding feet, bent joints, bad balance, blows that miss and badly filmed specials", MoveCheck.Run),
        new("check-fights", "[NUMBER] [--from SEED]",
            "plays fights, and finds robots that jump from one frame to the next or stand inside each other", FightCheck.Run),
        new("sparring", "FILE [MOVE@SECONDS,!MOVE@SECONDS] [--robots L+L+L,R+R+R] …",
            "pictures of a real fight as the player sees it: with the given moves (!: the rival's), or played by a bot "
            + "(--at S,… or MOVE+S,… or --from S --every S --count N; --fight NUMBER: one of check-fights; "
            + "--arena --tier --hud --quality --size 1280x960)", Sparring.Run),
        new("arenas", "FILE [ARENA,…] [--hour H | --ladders PERCENT] [--won]", "a picture of arenas, by default of all", ArenaSheet.Run),
        new("moves", "STYLE|ROBOT,…|all CLIP,CLIP:FRAME FILE …",
            "clips as strips of pictures (--on ROBOT --rival ROBOT --every FRAMES --far --black)", MoveStrips.Run),
        new("specials", "ROBOT 1,2,3 FILE [--against ROBOT] [--arena A] [--moments F,…|--count N]", "specials as the player sees them", SpecialSheet.Run),
        new("effects", "FILE [NAME:ROBOT,…] [--moments S,…]", "the named effects, at several moments each", EffectSheet.Run),
        new("portraits", "[ROBOT|ARENA,…]", "new pictures for content/portraits and content/figures; without names, of all robots and arenas", Portraits.Renew),
        new("seal", "APP", "signs a macOS application, so that a Mac does not call it damaged after the download", MacSeal.Run),
        new("check-package", "FILE…", "checks archives for players: programs, content, licences and the macOS signature", PackageCheck.Run),
        new("icon", "FOLDER", "writes the game's icon for Windows, macOS and Linux", ProgramIcon.Save),
        new("speed", "[ARENA,…]", "measures how long a frame takes at each quality", Speed.Run),
    ];

    public static int Run(string[] args)
    {
        if (args is [] or ["help" or "--help" or "-h", ..])
            return Help(Console.Out, Fine, All);

        Command[] called = [.. All.Where(command => command.Name == args[0])];
        if (called is [])
        {
            Console.Error.WriteLine($"Unknown command \"{args[0]}\".");
            return Help(Console.Error, Misunderstood, All);
        }
        if (args.Contains("--help") || args.Contains("-h"))
            return Help(Console.Out, Fine, called);

        int mistakes = 0;
        foreach (string mistake in Mistakes(args[0], args[1..]))
        {
            Console.Error.WriteLine(mistake);
            mistakes++;
        }
        if (mistakes > 0)
            Console.Error.WriteLine(mistakes == 1 ? "1 mistake" : $"{mistakes} mistakes");
        else if (args[0].StartsWith("check", StringComparison.Ordinal))
            Console.WriteLine("No mistakes found.");
        return mistakes == 0 ? Fine : Wrong;
    }

    /// <summary>Runs a command and returns its mistakes. An invalid argument or content file ends the command, and is the only mistake then.</summary>
    internal static IReadOnlyList<string> Mistakes(string command, params string[] args)
    {
        try
        {
            return [.. All.Single(known => known.Name == command).Run(args)];
        }
        catch (Exception e) when (e.GetBaseException() is FormatException or InvalidOperationException or IOException)
        {
            return [ContentError.Name(e)];
        }
    }

    static int Help(TextWriter to, int code, Command[] commands)
    {
        to.WriteLine("Usage: dotnet run -c Release --project tools/Content -- COMMAND\n");
        foreach (Command command in commands)
        {
            string usage = "  " + Usage(command);
            to.WriteLine(usage.Length < HelpColumn ? usage.PadRight(HelpColumn) + command.Help : usage + NextLine + command.Help);
        }
        return code;
    }

    static string Usage(Command command) => $"{command.Name} {command.Arguments}".TrimEnd();
}

/// <summary>A command of the tool.</summary>
/// <param name="Run">Returns the mistakes that it has found, as "file:line: field: what is wrong (what to write)".</param>
public sealed record Command(string Name, string Arguments, string Help, Func<string[], IEnumerable<string>> Run);
