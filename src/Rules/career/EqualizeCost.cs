namespace Clankdown.Rules;

/// <summary>What it costs to face a tier's rivals with equal chances.</summary>
public sealed class EqualizeCost
{
    const string Path = "equalize_cost.txt";

    /// <summary>The costs by tier.</summary>
    public readonly EqualizeCostData[] m_EqualizeCostData = TierTable.Read(Path, Globals.MAX_TIERS,
        row => new EqualizeCostData(TierTable.Numbers(row, 3, "robots")));

    public static EqualizeCost Instance => Single<EqualizeCost>.It ??= new();
}
