/*
 * Plays one career per combination of player and seed, several at a time, and turns their diaries
 * into tables on the console. Run reads the options and hands each combination to Live, which
 * drives a Climber through its own Play and returns a Life holding the diary and the first trouble
 * met. Only when all lives are over are the diaries printed on request, then the curve by works
 * and the news by hour. The tables therefore also count the fights of lives that broke off early.
 */
using System.Globalization;
using Clankdown.Bot;
using Clankdown.Tools;

namespace Clankdown.Playtest;

/// <summary>
/// Simulates whole careers of several kinds of players, and prints how many fights they win, how long that takes, and what is new in each fight.
/// </summary>
static class Careers
{
    const int Lives = 3, Threads = 3, Works = 9;

    sealed record Life(string Player, int Seed, Diary Diary, string? Trouble);

    /// <summary>
    /// Returns 1 if any life ended with trouble, otherwise 0; the tables are printed in both cases.
    /// </summary>
    public static int Run(string[] words)
    {
        Arguments args = new(words, "players lives works fights diary");
        string[] players = args.Has("players") ? args.Choices("players", [.. Players.People.Keys]) : ["beginner", "practised", "expert"];
        (int lives, int works, int fights) = ((int)args.Number("lives", Lives), (int)args.Number("works", Works), (int)args.Number("fights", int.MaxValue));
        var all = from seed in Enumerable.Range(0, lives) from player in players select (player, seed);
        // Keeps the order of the query, seed by seed, whichever life finishes first. The line that
        // Live prints itself comes in the order of finishing.
        Life[] lived = [.. all.AsParallel().AsOrdered().WithDegreeOfParallelism(Threads)
            .WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(life => Live(life.player, life.seed, works, fights))];
        if (args.Has("diary"))
            foreach (Life life in lived)
                Print(life);
        PrintCurve(lived, players);
        PrintNews(lived, players);
        return lived.Any(life => life.Trouble != null) ? 1 : 0;
    }

    /// <summary>
    /// A Failure ends only this life and keeps its diary so far; any other exception stops the
    /// whole run.
    /// </summary>
    static Life Live(string player, int seed, int works, int fights)
    {
        using Play play = new(new PlaytestOptions([], seed, Speed: null, Window: null, Out: "."), TextWriter.Null);
        Climber climber = new(play, Players.People[player].Skill);
        string? trouble = null;
        try
        {
            climber.Climb(works, fights);
            trouble = play.Errors is [var error, ..] ? error : null;
        }
        catch (Failure failure)
        {
            trouble = failure.Message;
        }
        Console.WriteLine($"{player} {seed}: {climber.Diary.Fights.Count} fights, {climber.Diary.Waited} s waited for batteries, {trouble ?? "no errors"}");
        return new(player, seed, climber.Diary, trouble);
    }

    static void Print(Life life)
    {
        Console.WriteLine($"\n{life.Player} {life.Seed}\nminute | fight  |      | seconds | specials | team | purse | tasks | open | new");
        foreach (Diary.Fight fight in life.Diary.Fights)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{fight.Minute,6:0} | {fight.Works}.{fight.Ladder}.{fight.Number,-2} | {(fight.IsWon ? "won " : "lost")} | "
                + $"{fight.Seconds,7:0} | {fight.Specials,8:0%} | {fight.Team} | {fight.Purse} | {fight.Tasks} | {fight.Open} | {string.Join(", ", fight.News)}"));
    }

    /// <summary>Prints how many new things a player meets in each hour.</summary>
    static void PrintNews(Life[] lives, string[] players)
    {
        foreach (string player in players)
        {
            Life[] mine = [.. lives.Where(life => life.Player == player)];
            // Hours count from 1: minute 59 falls into hour 1, minute 60 into hour 2.
            var all = from life in mine from fight in life.Diary.Fights from news in fight.News select (news.Kind, Hour: 1 + (int)(fight.Minute / 60));
            string[] kinds = [.. all.Select(news => news.Kind).Distinct().Order()];
            // Divides by the number of lives to get a mean per life: 6 news in 3 lives give 2.
            WorksTable.Print($"new to a {player} player", kinds, all, news => news, news => (double)news.Length / mine.Length, "hour");
        }
    }

    static void PrintCurve(Life[] lives, string[] players)
    {
        var all = lives.SelectMany(life => life.Diary.Fights.Select(fight => (Life: life, Fight: fight))).ToArray();
        Print("fights won, in per cent", fights => 100 * fights.Average(one => one.Fight.IsWon ? 1 : 0));
        // Two defeats and a win in the same fight count as 3 tries. This takes the worst case of
        // all lives, not a mean.
        Print("tries for the hardest fight", fights => fights.GroupBy(one => (one.Life, one.Fight.Ladder, one.Fight.Number)).Max(tries => tries.Count()));
        Print("seconds of a fight", fights => fights.Average(one => one.Fight.Seconds));
        Print("of them specials, in per cent", fights => 100 * fights.Average(one => one.Fight.Specials));
        Print("fights with a third special, in per cent", fights => 100 * fights.Average(one => one.Fight.HadThird ? 1 : 0));
        Print("tasks done at the end, of twelve", fights => fights.GroupBy(one => one.Life).Average(life => life.Max(one => one.Fight.Tasks)));
        // The span from the first to the last fight within a works, averaged over the lives that
        // fought there; a single fight gives 0.
        Print("minutes", fights => fights.GroupBy(one => one.Life).Average(life => life.Max(one => one.Fight.Minute) - life.Min(one => one.Fight.Minute)));

        // Each figure gets only the fights of one player in one works, so the groupings above need
        // not include the works.
        void Print(string what, Func<(Life Life, Diary.Fight Fight)[], double> figure) =>
            WorksTable.Print(what, players, all, one => (one.Life.Player, one.Fight.Works), figure);
    }
}
