namespace Clankdown.Tools;

/// <summary>What can be asked for on the command line. A new command is a line in this table.</summary>
public static class Commands
{
    const int Fine = 0, Wrong = 1, Misunderstood = 2;
    const int HelpColumn = 26;

    static readonly Command[] All =
    [
        new("write", "", "writes the game's data files from the design tables (content/tables)", WriteCommand.Run),
        new("check", "", "checks all content and names what is wrong by file, line and field", CheckCommand.Run),
        new("check-pages", "[PAGE,…] [--lang LANGUAGE,…]", "opens all pages of the interface in all languages and window shapes: room for texts, reach of the keys", PageCheck.Run),
        new("check-menu", "[--lang LANGUAGE,…]", "presses its way through the running menu and looks at each view in the same way, and for buttons that do nothing", MenuCheck.Run),
        new("pages", "FOLDER [PAGE,…] [--lang LANGUAGE,…] [--size 1280x960]", "pages of the interface with sample values, each as a sheet of all languages", PagePictures.Run),
        new("menu", "FOLDER [--lang LANGUAGE] [--size 1280x960] [--presses]", "a picture of each screen of the running menu, or of what each press brings up", MenuPictures.Run),
        new("career", "[--careers 40] [--fought 0.1]", "plays whole careers by the game's own result code, wages and prices; a share of the fights for real", CareerCommand.Run),
        new("odds", "[--fights 6] [--tier 5,7] [--players beginner,J,…] [--strength 1.3] [--ladders]", "who wins in each works, of players and of habits with eyes closed: equal teams, or (--ladders) the last fight of each ladder", Odds.Run),
        new("sounds", "[PART]", "measures the sounds whose names hold PART, or all", SoundCommands.Sounds),
        new("songs", "[PART]", "measures the music", SoundCommands.Songs),
        new("listen", "NAME FILE [calm]", "writes a sound or song as WAV file", SoundCommands.Listen),
        new("heard", "FOLDER [GROUP]", "measures what tests/Playtest has heard with --ears: places, repetition, music, silence", Heard.Run),
        new("check-moves", "[STYLE|ROBOT,…] [--against ROBOT,…]", "plays all clips on all robots that have them, and measures feet, joints, balance and blows", MoveCheck.Run),
        new("check-fights", "[NUMBER]", "plays fights by the game's rules, and measures whether drawn robots jump or stand in each other", FightCheck.Run),
        new("check-effects", "", "plays every effect: whether it ends, how much it costs, what it hides", EffectCheck.Run),
        new("fight", "FILE [--arena A] [--robots L,R] [--at SECONDS] [--special 1] …", "a picture of a fight (also: --hour --won --empty --damage --quality --scale --view x,y,z,tx,ty,tz,degrees)", FightPicture.Run),
        new("sparring", "FILE [MOVE@SECONDS,!MOVE@SECONDS] [--robots L+L+L,R+R+R] …", "a fight by the game's rules as the player sees it: given moves (!: the rival's), or a bot's (--at S,… or MOVE+S,… or --from S --every S --count N; --arena --tier --hud --countdown --quality --size 1280x960; --pace measures)", Sparring.Run),
        new("arenas", "FILE [--hour H] [--won]", "all arenas in one picture", ArenaSheet.Run),
        new("places", "FOLDER", "the arenas as small pictures, for content/portraits", Places.Run),
        new("roster", "FILE [--robots R,…] [--black]", "all robots in one picture", MoveStrips.Roster),
        new("moves", "STYLE|ROBOT CLIP,CLIP:FRAME FILE …", "clips as strips of pictures (--on ROBOT --rival ROBOT --every FRAMES --far --black --columns N)", MoveStrips.Clips),
        new("specials", "ROBOT 1,2,3 FILE [--against ROBOT] [--moments F,…|--count N]", "specials as the player sees them", SpecialSheet.Run),
        new("effects", "FILE [NAME:ROBOT,…] [--moments S,…]", "effects by name, several moments of each", EffectSheet.Run),
        new("portraits", "FOLDER|FILE.png [--robots R,…] [--size 256]", "busts on a transparent ground for content/portraits, or all of them on cards", Portraits.Busts),
        new("figures", "FOLDER|FILE.png [--robots R,…] [--size 512]", "whole robots on a transparent ground for content/figures, or all of them on cards", Portraits.Figures),
        new("icon", "FOLDER", "the game's icon for the programs of Windows, macOS and Linux", ProgramIcon.Save),
        new("speed", "[ARENA,…]", "measures what a picture costs at each quality", Speed.Run),
    ];

    public static int Run(string[] args)
    {
        if (args is [] or ["help" or "--help" or "-h", ..])
            return Help(Console.Out, Fine);
        if (!All.Any(command => command.Name == args[0]))
        {
            Console.Error.WriteLine($"There is no command \"{args[0]}\".");
            return Help(Console.Error, Misunderstood);
        }

        int mistakes = 0;
        foreach (string mistake in Mistakes(args[0], args[1..]))
        {
            Console.Error.WriteLine(mistake);
            mistakes++;
        }
        if (mistakes > 0)
            Console.Error.WriteLine(mistakes == 1 ? "1 mistake" : $"{mistakes} mistakes");
        return mistakes == 0 ? Fine : Wrong;
    }

    /// <summary>A wrong word on the command line or in a text ends the command; the message says where.</summary>
    internal static IReadOnlyList<string> Mistakes(string command, params string[] args)
    {
        try
        {
            return [.. All.Single(known => known.Name == command).Run(args)];
        }
        catch (Exception e) when (e.GetBaseException() is FormatException or InvalidOperationException or IOException)
        {
            return [e.GetBaseException().Message];
        }
    }

    static int Help(TextWriter to, int code)
    {
        to.WriteLine("dotnet run --project tools/Content -- COMMAND");
        foreach (Command command in All)
        {
            string usage = "  " + Usage(command);
            to.WriteLine(usage.Length < HelpColumn ? usage.PadRight(HelpColumn) + command.Help : $"{usage}\n{new string(' ', HelpColumn)}{command.Help}");
        }
        return code;
    }

    static string Usage(Command command) => $"{command.Name} {command.Arguments}".TrimEnd();
}
