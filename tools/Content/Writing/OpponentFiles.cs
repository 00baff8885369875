namespace Clankdown.Tools;

/// <summary>How the opponents of each tier think, and when they tag.</summary>
static class OpponentFiles
{
    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        foreach (IGrouping<string, Row> file in tables["ai"].GroupBy(r => r["file"]))
            yield return new($"data/AIConfig/{file.Key}.txt", file.Select(r => r["values"].Replace(' ', ',')));    // read by position: no comment may stand here
        yield return new("data/AITagging/tagging_params.txt", [MadeFile.Note("balance"), .. BalanceFiles.Rows(tables, "AITagging/tagging_params.txt")]);
    }
}
