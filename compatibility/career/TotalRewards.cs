namespace Clankdown.Compatibility;

/// <summary>The sum that each ladder pays, in the file of earlier versions.</summary>
public sealed class TotalLadderReward
{
    const string Path = "TotalRewards/total_ladder_reward.txt";

    /// <summary>The rewards by tier.</summary>
    public readonly TotalLadderRewardData[] m_TotalTierRewardData =
        TierTable.Read(Path, Career.WorksCount, row => new TotalLadderRewardData(TierTable.Numbers(row, Career.MaxLadders, "ladder")));

    public static TotalLadderReward Instance => App.State<TotalLadderReward>();
}

/// <summary>Digi points by ladder.</summary>
public sealed record TotalLadderRewardData(int[] m_SilverCoinsQty);

/// <summary>The sum that each tier pays, in the file of earlier versions.</summary>
public sealed class TotalTierReward
{
    const string Path = "TotalRewards/total_tier_reward.txt";

    /// <summary>The rewards by tier.</summary>
    public readonly TotalTierRewardData[] m_TotalTierRewardData = TierTable.Read(Path, Career.WorksCount, ReadRow);

    public static TotalTierReward Instance => App.State<TotalTierReward>();

    static TotalTierRewardData ReadRow(TableRow row)
    {
        row.Enum(0, "tier", out eTiers tier);
        return new TotalTierRewardData(tier, row[1], row[2], row[3], row[4], row[5], row[6]);
    }
}

/// <summary>Amounts in the file of earlier versions.</summary>
public sealed record TotalTierRewardData(
    eTiers m_TierId, string m_GoldCoinsQty, string m_SilverCoinsQty, string m_CardsQty, string m_ModsQty, string m_LadderChestQty, string m_TierChestQty);

/// <summary>What equal chances cost against each tier's rivals, in the file of earlier versions.</summary>
public sealed class EqualizeCost
{
    const string Path = "equalize_cost.txt";

    /// <summary>The costs by tier.</summary>
    public readonly EqualizeCostData[] m_EqualizeCostData = TierTable.Read(Path, Career.WorksCount,
        row => new EqualizeCostData(TierTable.Numbers(row, 3, "robots")));

    public static EqualizeCost Instance => App.State<EqualizeCost>();
}

/// <summary>Gold for one, two and three robots.</summary>
public sealed record EqualizeCostData(int[] equalize_cost);

/// <summary>Small files with one row for each tier.</summary>
static class TierTable
{
    /// <summary>Missing rows are read as empty ones; surplus rows are a mistake.</summary>
    public static T[] Read<T>(string path, int tiers, Func<TableRow, T> read)
    {
        GameTable table = GameTable.Open(path);
        List<TableRow> rows = [.. table.Rows(untilEnd: true)];
        if (rows.Count > tiers)
            rows[tiers].Fail("row", $"is one too many: there are {tiers} tiers");
        TableRow empty = table.Line(table.Lines.Length);
        return [.. Enumerable.Range(0, tiers).Select(tier => read(rows.ElementAtOrDefault(tier) ?? empty))];
    }

    /// <summary>The numbers behind a row's label.</summary>
    public static int[] Numbers(TableRow row, int count, string name)
    {
        int[] numbers = new int[count];
        for (int i = 0; i < count; i++)
            row.Int(i + 1, $"{name} {i + 1}", out numbers[i]);
        return numbers;
    }
}
