using Clankdown.Desktop;
using Clankdown.Engine;
using Clankdown.Playtest;
using Clankdown.Tools;

const string Help = """
    Usage: dotnet run -c Release --project tests/Playtest -- SCRIPT... [options]
           dotnet run -c Release --project tests/Playtest -- careers [options]

    Plays whole games without a player.

    SCRIPT is a file with one command per line (see tests/Playtest/scripts; ScriptCommands.cs explains them all).
    Each command prints a line; the last line is "N passed, N failed".

      --seed N            random seed (default: 0)
      --speed N           times real time (default: as fast as possible; in a window 1)
      --window 1280x720   play in a window, so that scripts can take pictures
      --out FOLDER        where those pictures go (default: the current folder)
      --renew             what is seen is right: becomes the reference picture of each "expect like"
      --log info          print the game's log, too; debug prints details

    careers plays whole careers through the real menus, and prints who wins where and how much is new in each hour.

      --players A,B       kinds of players: beginner, practised, expert (default: these three), slow, late, hammers, careful
      --lives N           careers per kind (default: 3)
      --works N           stop after so many works
      --fights N          stop after so many fights
      --diary             print every fight
    """;

if (args is ["careers", .. var words])
    try
    {
        return Careers.Run(words);
    }
    catch (FormatException mistake)         // a wrong word
    {
        Console.Error.WriteLine(mistake.Message);
        return 2;
    }
if (PlaytestOptions.Read(args) is not { Scripts.Count: > 0 } options)
{
    Console.WriteLine(Help);
    return args is ["--help" or "-h"] ? 0 : 2;
}

using ScratchFolder scratch = new();
if (options.Window != null)
    new Preloader(scratch.Place, Console.Error.WriteLine).GoOn();    // as for a player

int failed = 0;
if (options is { Window: null, Speed: null, Log: null, Scripts.Count: > 1 })       // nobody watches: run them side by side, print each as a whole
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
