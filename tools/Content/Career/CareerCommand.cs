using System.Globalization;

namespace Clankdown.Tools;

/// <summary>Plays whole careers by the game's own wages, prices and growth, and tells how long each tier takes.</summary>
public static class CareerCommand
{
    const int Careers = 40;
    const float Practised = 1, Weaker = 0.9f;

    public static IEnumerable<string> Run(string[] args)
    {
        using App game = new(new HeadlessHost());
        PlayerGameData.Init();
        GameProgressionController.Init();
        DesignTables tables = new(ContentFolder.Shipped.Place);
        Career[] practised = Play(Practised, tables), weaker = Play(Weaker, tables);

        Console.WriteLine("A practised player / one who is a tenth weaker, on average");
        Console.WriteLine("tier | fights (lost)       | minutes   | hours so far | digi points | gold | level | rank");
        for (int tier = 0; tier < Globals.MAX_TIERS; tier++)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{tier + 1,4} | {Fights(practised, tier),8} / {Fights(weaker, tier),8} | {Minutes(practised, tier),3:0} / {Minutes(weaker, tier),3:0} | {Hours(practised, tier),4:0.0} / {Hours(weaker, tier),4:0.0}  |"
                + $" {practised.Average(c => c.Tiers[tier].Digi),11:0} | {practised.Average(c => c.Tiers[tier].Gold),4:0} | {practised.Average(c => c.Tiers[tier].Level),5:0} | {practised.Average(c => c.Tiers[tier].Rank),4:0.0}"));
        return [];
    }

    static Career[] Play(float skill, DesignTables tables) => [.. Enumerable.Range(0, Careers).Select(seed =>
    {
        Career career = new(skill, tables, new Random(seed));
        career.Play();
        return career;
    })];

    static string Fights(Career[] careers, int tier) =>
        string.Create(CultureInfo.InvariantCulture, $"{careers.Average(c => c.Tiers[tier].Fights):0} ({careers.Average(c => c.Tiers[tier].Lost):0})");

    static double Minutes(Career[] careers, int tier) => careers.Average(c => c.Tiers[tier].Seconds) / 60;

    static double Hours(Career[] careers, int tier) => careers.Average(c => c.Tiers.Take(tier + 1).Sum(t => t.Seconds)) / 3600;
}
