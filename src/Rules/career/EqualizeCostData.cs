namespace Clankdown.Rules;

/// <summary>Gold for one, two and three robots.</summary>
public sealed record EqualizeCostData(int[] equalize_cost);
