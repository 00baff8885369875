namespace Clankdown.Compatibility;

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
