using Clankdown.Desktop;
using Clankdown.Engine;
using Clankdown.Playtest;
using Clankdown.Tools;
using Options = Clankdown.Playtest.Options;

const string Help = """
    Plays the game by scripts, one command a line; prints a line a command, then "N passed, N failed".

      playtest SCRIPT... [--seed N] [--speed N] [--window 1280x720] [--out FOLDER] [--ears FOLDER]

    --seed    the game's chance; 0 if not given
    --speed   times real time; as fast as possible if not given
    --window  in a window of this size, so that pictures can be taken
    --out     where pictures go; the present folder if not given
    --ears    where all goes that is heard, without a window; "tools/Content -- heard FOLDER" measures it
    """;

if (Options.Read(args) is not { Scripts.Count: > 0 } options)
{
    Console.WriteLine(Help);
    return 2;
}

using ScratchFolder scratch = new();
if (options.Window != null)
    new Rehearsal(scratch.Place, Console.Error.WriteLine).GoOn();    // as for a player

using Ears? ears = options.Ears is { } folder ? new(folder) : null;
int passed = 0, failed = 0;
foreach (string script in options.Scripts)
{
    using Play play = new(options, ears);
    if (new Script(script).Run(play))
        passed++;
    else
        failed++;
}
Console.WriteLine($"{passed} passed, {failed} failed");
return failed == 0 ? 0 : 1;
