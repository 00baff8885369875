namespace Clankdown.Tools;

/// <summary>What a won fight, ladder or tier pays besides wages.</summary>
static class RewardFiles
{
    static readonly string[] Columns = ["reward", "tier", "ladder", "fight", "category", "type", "value_1", "value_2", "value_3", "value_4"];

    public static IEnumerable<MadeFile> Make(DesignTables tables)
    {
        yield return new("data/RewardsData/FightRewardData.txt", [MadeFile.Note("fight_rewards"), .. tables["fight_rewards"].Select(Line), "#EOF"]);
    }

    static string Line(Row row) => string.Join(',', Columns.Select(c => row[c])).TrimEnd(',');
}
