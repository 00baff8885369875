using System.Globalization;
using Clankdown.Art;

namespace Clankdown.Tools;

/// <summary>A balance simulation: plays whole careers, and prints how long each works takes and what it pays.</summary>
public static class CareerCommand
{
    const int Careers = 40, Threads = 3;
    const float Practised = 1, Weaker = 0.9f;

    public static IEnumerable<string> Run(string[] words)
    {
        int careers = new Arguments(words, "careers").Count("careers", Careers);
        SimulatedCareer[] practised = Play(careers, Practised), weaker = Play(careers, Weaker);

        Console.WriteLine("A practised player / one who is a tenth weaker, on average");
        Console.WriteLine("tier | fights (lost)       | minutes   | hours so far | digi points | gold | level | rank");
        for (int tier = 0; tier < Career.WorksCount; tier++)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{tier + 1,4} | {Fights(practised, tier),8} / {Fights(weaker, tier),8} | {Minutes(practised, tier),3:0} / {Minutes(weaker, tier),3:0} | "
                + $"{Hours(practised, tier),4:0.0} / {Hours(weaker, tier),4:0.0}  | "
                + $"{practised.Average(c => c.Tiers[tier].Digi),11:0} | {practised.Average(c => c.Tiers[tier].Gold),4:0} | "
                + $"{practised.Average(c => c.Tiers[tier].Level),5:0} | {practised.Average(c => c.Tiers[tier].Rank),4:0.0}"));
        return [];
    }

    /// <summary>Begins the career of a new player in the running game.</summary>
    internal static SimulatedCareer Begin(float skill, DesignTables tables, PlayedFights? played = null)
    {
        GameInitializer.Initialize();
        Course.IsActive = false;
        return new(skill, tables) { Played = played };
    }

    static SimulatedCareer[] Play(int count, float skill)
    {
        SimulatedCareer[] careers = new SimulatedCareer[count];
        Parallel.For(0, count, new ParallelOptions { MaxDegreeOfParallelism = Threads }, seed =>
        {
            using HeadlessHost host = new();
            using App app = new(host, seed);
            ArtContent.Register();
            careers[seed] = Begin(skill, new DesignTables(ContentFolder.Shipped));
            using (Prefs.Together())
                careers[seed].Play();
            foreach (string error in host.Errors.Distinct())
                Console.Error.WriteLine(error);
        });
        return careers;
    }

    static string Fights(SimulatedCareer[] careers, int tier) =>
        string.Create(CultureInfo.InvariantCulture, $"{careers.Average(c => c.Tiers[tier].Fights):0} ({careers.Average(c => c.Tiers[tier].Lost):0})");

    static double Minutes(SimulatedCareer[] careers, int tier) => careers.Average(c => c.Tiers[tier].Seconds) / 60;

    static double Hours(SimulatedCareer[] careers, int tier) => careers.Average(c => c.Tiers.Take(tier + 1).Sum(t => t.Seconds)) / 3600;
}
