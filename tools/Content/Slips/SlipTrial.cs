using System.Collections.Concurrent;
using System.Diagnostics;
using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>What a game with a changed file does, from its check to a fight.</summary>
/// <param name="Told">What a designer reads in the log, or else in the answer of the check.</param>
/// <param name="Stopped">Why menu or fight were not reached; null: they were.</param>
sealed record SlipTrial(IReadOnlyList<string> Told, string? Stopped)
{
    const float SecondsToMenu = 60, SecondsToFight = 20, SecondsOfFight = 3;
    const int StepsToKey = 20;

    /// <summary>The files that each check opens, and how long it takes. A check is skipped if none of its files has changed, or if a faster one has already found the mistake.</summary>
    static readonly ConcurrentDictionary<Check, (HashSet<string> Files, TimeSpan Takes)> Checks = [];

    /// <summary>The files that every game opens, whichever robots fight.</summary>
    static readonly HashSet<string> Played = [];

    static readonly Lazy<IReadOnlyCollection<string>> Mistakes = new(Look);

    /// <summary>Finds out once which check opens which files. Returns the mistakes in the content as it is: usually none.</summary>
    public static IReadOnlyCollection<string> Prepare() => Mistakes.Value;

    static IReadOnlyCollection<string> Look()
    {
        ConcurrentBag<string> mistakes = [];
        Parallel.ForEach(CheckCommand.All, new() { MaxDegreeOfParallelism = SlipCommand.Workers }, check =>
        {
            HashSet<string> files = [];
            long began = Stopwatch.GetTimestamp();
            foreach (string mistake in CheckCommand.Find([check], new(ContentFolder.Shipped.Place) { Opened = file => Add(files, file) }))
                mistakes.Add(mistake);
            Checks[check] = (files, Stopwatch.GetElapsedTime(began));
        });
        using (new ContentFolder(ContentFolder.Shipped.Place) { Flaws = _ => { }, Opened = file => Add(Played, file) }.StandIn())
            Play(new SlipFight(""), []);
        using (Untouched.Folder.StandIn())
            Play(new SlipFight(""), []);
        CheckCommand.Find(CheckCommand.All, Untouched.Folder);
        return mistakes;

        static void Add(HashSet<string> files, string file)
        {
            lock (files)
                files.Add(file);
        }
    }

    /// <param name="isPlace">Whether a message names file and line: then the search is over.</param>
    public static SlipTrial Run(Slip slip, Func<string, bool> isPlace)
    {
        string place = ContentFolder.Shipped.Place;
        Dictionary<string, string> edits = new() { [slip.File] = slip.Text };
        List<string> told = [];
        using (new ContentFolder(place) { Edits = edits }.StandIn())
            if (slip.File.StartsWith("tables/", StringComparison.Ordinal) || slip.File.StartsWith("services/", StringComparison.Ordinal))
                Follow(edits, told);

        string? stopped = null;
        SlipFight fight = new(slip.File);
        if (fight.IsOwn || edits.Keys.Any(Played.Contains))
            using (Untouched.With(slip, edits, Tell).StandIn())
                stopped = Play(fight, told);

        Check(slip, edits, told, isPlace);
        return new(told, stopped);

        void Tell(string mistake)
        {
            lock (told)
                told.Add(mistake);
        }
    }

    /// <summary>Runs the checks, the fastest first, until one names the place.</summary>
    static void Check(Slip slip, Dictionary<string, string> edits, List<string> told, Func<string, bool> isPlace)
    {
        ContentFolder content = Untouched.With(slip, edits, _ => { });
        bool isFine = true;
        foreach (Check check in CheckCommand.All.Where(check => Checks[check].Files.Overlaps(edits.Keys) && !(check.IsOfNames && slip.IsOtherValue))
            .OrderBy(check => check.IsLast ? TimeSpan.MaxValue : Checks[check].Takes))
            if (!told.Any(isPlace) && (isFine || !check.IsLast))
            {
                IReadOnlyCollection<string> found = CheckCommand.Find([check], content);
                told.AddRange(found);
                isFine &= found.Count == 0;
            }
    }

    /// <summary>Writes the data files again, as ./play does after a change.</summary>
    static void Follow(Dictionary<string, string> edits, List<string> told)
    {
        DesignTables tables = new(ContentFolder.Shipped);
        try
        {
            told.AddRange(TableCheck.Find(tables));
            if (told.Count == 0)
                foreach (MadeFile file in WriteCommand.Files(tables).Where(file => !file.IsWritten).ToArray())
                    edits[file.Path] = file.Text;
        }
        catch (Exception e)
        {
            told.Add($"the data files cannot be written: {e}");
        }
    }

    static string? Play(SlipFight fight, List<string> told)
    {
        using HeadlessHost host = new() { Locale = fight.Locale };
        try
        {
            using App app = new(host);
            Prefs.Set("FTUEActive", 0);
            app.Try(() => Globals.LegalInfoShown = 1);
            Prefs.Set("isFirstLaunch", "1");
            Boot.Start(app);
            for (int step = 0; MainMenuContoller.Instance?.CurrentScreenName != MenuScreenNames.LANDING_SCREEN; step++)
                if (Clock.Real.Now > SecondsToMenu)
                    return $"there is no menu after {app.Scene}";
                else
                    host.Step(app, new(Keys: step % StepsToKey == 0 ? [Key.Space] : null));      // a player in a hurry

            fight.Trial.Start();
            if (!host.Run(app, SecondsToFight, () => GameStateMachine.State == GameState.Fight_With_AI))
                return "there is no fight";

            FightBot bot = new(Skill.Practised);
            for (double end = Clock.Real.Now + SecondsOfFight; Clock.Real.Now < end;)
                app.Step(bot.Play());
            return null;
        }
        catch (Exception e)
        {
            return PlainError.Tell(e);
        }
        finally
        {
            lock (told)
                told.AddRange(host.Lines.Where(line => line.Level >= LogLevel.Warning).Select(line => line.Text));
        }
    }
}
