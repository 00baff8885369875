using Clankdown.Desktop;
using Clankdown.Engine;
using Clankdown.Playtest;

const string Help = """
    Usage: dotnet run -c Release --project tests/Playtest -- SCRIPT... [options]

    Plays the game by scripts.

    SCRIPT is a file with one command per line. There are examples in tests/Playtest/scripts,
    and tests/Playtest/ScriptCommands.cs explains all commands.

      --seed N            random seed (default: 0)
      --speed N           multiple of real time (default: 1 in a window, otherwise as fast as possible)
      --window 1280x720   play in a window, so that scripts can take pictures
      --out FOLDER        where to save those pictures (default: the current folder)
      --renew             save new reference pictures for "expect like"
      --log info          print the game's log, too; with debug, more of it
    """;

if (PlaytestOptions.Read(args) is not { Scripts.Count: > 0 } options)
{
    Console.WriteLine(Help);
    return args is ["--help" or "-h"] ? 0 : 2;
}

using ScratchFolder scratch = new();
if (options.Window != null)
    new Preloader(scratch.Place, Console.Error.WriteLine).GoOn();    // the window appears as fast as for a player

int failed = 0;
if (options is { Window: null, Speed: null, Log: null, Scripts.Count: > 1 })       // in parallel, with the messages of each script together
    Parallel.ForEach(options.Scripts, script =>
    {
        using StringWriter told = new();
        Run(script, told);
        Console.Write(told);
    });
else
    foreach (string script in options.Scripts)
        Run(script, Console.Out);
Console.WriteLine($"{options.Scripts.Count - failed} passed, {failed} failed");
return failed == 0 ? 0 : 1;

void Run(string script, TextWriter told)
{
    using Play play = new(options, told);
    if (!new Script(script).Run(play))
        Interlocked.Increment(ref failed);
}
