using Clankdown.Bot;

namespace Clankdown.Tools;

/// <summary>What a game with a changed file does, from its check to a fight.</summary>
/// <param name="Told">What a designer reads in the answer of the check, and in the log.</param>
/// <param name="Stopped">Why menu or fight were not reached; null: they were.</param>
sealed record SlipTrial(IReadOnlyList<string> Told, string? Stopped)
{
    const float SecondsOfTitle = 1, SecondsToMenu = 10, SecondsToFight = 20, SecondsOfFight = 3;

    /// <summary>The files that each check opens: it need not run when another one has changed.</summary>
    static readonly Dictionary<Check, HashSet<string>> Opened = [];

    /// <summary>Looks which check opens what.</summary>
    public static void Prepare()
    {
        foreach (Check check in CheckCommand.All.Where(check => !Opened.ContainsKey(check)))
        {
            HashSet<string> files = [];
            CheckCommand.Find([check], file =>
            {
                lock (files)
                    files.Add(file);
            });
            Opened[check] = files;
        }
    }

    public static SlipTrial Run(Slip slip)
    {
        string place = ContentFolder.Shipped.Place;
        Dictionary<string, string> edits = new() { [slip.File] = slip.Text };
        List<string> told = [];
        using (new ContentFolder(place) { Edits = edits }.StandIn())
            if (slip.File.StartsWith("tables/", StringComparison.Ordinal) || slip.File.StartsWith("services/", StringComparison.Ordinal))
                Follow(edits, told);
        using (new ContentFolder(place) { Edits = edits }.StandIn())
            told.AddRange(CheckCommand.Find(CheckCommand.All.Where(check => Opened[check].Overlaps(edits.Keys))));
        using (new ContentFolder(place) { Edits = edits, Flaws = Tell }.StandIn())
            return new(told, Play(told));

        void Tell(string mistake)
        {
            lock (told)
                told.Add(mistake);
        }
    }

    /// <summary>Writes the data files anew, as whoever starts the game does after a change.</summary>
    static void Follow(Dictionary<string, string> edits, List<string> told)
    {
        DesignTables tables = new(ContentFolder.Shipped);
        try
        {
            if (TableCheck.Find(tables).Any())
                return;

            foreach (MadeFile file in WriteCommand.Files(tables).Where(file => !file.IsWritten).ToArray())
                edits[file.Path] = file.Text;
        }
        catch (Exception e)
        {
            told.Add($"the data files cannot be written: {e}");
        }
    }

    static string? Play(List<string> told)
    {
        using HeadlessHost host = new();
        try
        {
            using App app = new(host);
            Prefs.Set("FTUEActive", 0);
            Boot.Start(app);
            host.Run(app, SecondsOfTitle);
            app.Load($"{eArena.GameMenu}");
            if (!host.Run(app, SecondsToMenu, () => Node.Named(MenuScreenNames.LANDING_SCREEN) != null))
                return "there is no menu";

            new TrialFight().Start();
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
