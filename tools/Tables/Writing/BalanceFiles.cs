namespace Clankdown.Tools;

/// <summary>The numbers behind damage, growth and prices of specials.</summary>
static class BalanceFiles
{
    const string Start = "_DATA_START", End = "_DATA_END", Unlocks = "purchasedata";

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/config/game_calculations.txt", [MadeFile.Note("balance"), .. Sections(tables)]);
        yield return new("data/config/purchasedata.txt", [MadeFile.Note("balance"), .. Rows(tables, Unlocks), .. Prices(tables)]);
    }

    /// <summary>The finished lines that the table has for a name.</summary>
    public static IEnumerable<string> Rows(DesignTables tables, string section) =>
        tables["balance"].Where(r => r["section"] == section).Select(r => r["row"]);

    static IEnumerable<string> Sections(DesignTables tables) =>
        tables["balance"].Select(r => r["section"]).Where(s => s.EndsWith(Start, StringComparison.Ordinal)).Distinct()
            .SelectMany(section => (IEnumerable<string>)[section, .. Rows(tables, section), section.Replace(Start, End)]);

    static IEnumerable<string> Prices(DesignTables tables) =>
        tables["balance"].Select(r => r["section"]).Where(s => s.StartsWith(Unlocks + " ", StringComparison.Ordinal)).Distinct()
            .SelectMany(section => (IEnumerable<string>)[Start, section[(Unlocks.Length + 1)..], .. Rows(tables, section), End]);
}
