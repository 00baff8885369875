namespace Clankdown.Tools;

/// <summary>What can be asked for on the command line. A new command is a line in this table.</summary>
public static class Commands
{
    const int Fine = 0, Wrong = 1, Misunderstood = 2;

    static readonly Command[] All =
    [
        new("write", "", "writes the game's data files from the design tables (content/tables)", WriteCommand.Run),
        new("check", "", "checks all content and names what is wrong by file, line and field", CheckCommand.Run),
        new("sounds", "[PART]", "measures the sounds whose names hold PART, or all", SoundCommands.Sounds),
        new("songs", "[PART]", "measures the music", SoundCommands.Songs),
        new("listen", "NAME FILE [calm]", "writes a sound or song as WAV file", SoundCommands.Listen),
    ];

    public static int Run(string[] args)
    {
        if (args is [] or ["help" or "--help" or "-h", ..])
            return Help(Console.Out, Fine);
        if (All.FirstOrDefault(c => c.Name == args[0]) is not { } command)
        {
            Console.Error.WriteLine($"There is no command \"{args[0]}\".");
            return Help(Console.Error, Misunderstood);
        }

        int mistakes = 0;
        foreach (string mistake in command.Run(args[1..]))
        {
            Console.Error.WriteLine(mistake);
            mistakes++;
        }
        if (mistakes > 0)
            Console.Error.WriteLine(mistakes == 1 ? "1 mistake" : $"{mistakes} mistakes");
        return mistakes == 0 ? Fine : Wrong;
    }

    static int Help(TextWriter to, int code)
    {
        to.WriteLine("dotnet run --project tools/Content -- COMMAND");
        int width = All.Max(c => Usage(c).Length);
        foreach (Command command in All)
            to.WriteLine($"  {Usage(command).PadRight(width)}  {command.Help}");
        return code;
    }

    static string Usage(Command command) => $"{command.Name} {command.Arguments}".TrimEnd();
}
