using Clankdown.Desktop;
using Clankdown.Engine;
using Clankdown.Playtest;
using Clankdown.Tools;
using Options = Clankdown.Playtest.Options;

const string Help = """
    Plays the game by scripts, one command a line; prints a line a command, then "N passed, N failed".
    Or plays whole careers by the real menus, some side by side, and tells who wins where and what is new in each fight.

      playtest careers [--players beginner,practised] [--lives 3] [--works 9] [--fights N] [--diary]
      playtest SCRIPT... [--seed N] [--speed N] [--window 1280x720] [--out FOLDER] [--ears FOLDER]

    --seed    the game's chance; 0 if not given
    --speed   times real time; as fast as possible if not given
    --window  in a window of this size, so that pictures can be taken
    --out     where pictures go; the present folder if not given
    --ears    where all goes that is heard, without a window; "tools/Content -- heard FOLDER" measures it
    """;

if (args is ["careers", .. var words])
    return Careers.Run(words);
if (Options.Read(args) is not { Scripts.Count: > 0 } options)
{
    Console.WriteLine(Help);
    return 2;
}

using ScratchFolder scratch = new();
if (options.Window != null)
    new Rehearsal(scratch.Place, Console.Error.WriteLine).GoOn();    // as for a player

using Ears? ears = options.Ears is { } folder ? new(folder) : null;
int failed = 0;
if (options is { Window: null, Ears: null, Speed: null, Scripts.Count: > 1 })       // nobody watches: all at once, and each is told as a whole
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
    using Play play = new(options, told, ears);
    if (!new Script(script).Run(play))
        Interlocked.Increment(ref failed);
}
