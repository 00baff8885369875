namespace Clankdown.Compatibility;

/// <summary>What a support card costs.</summary>
public sealed record StructSupoortCardBasicInfo(int cardType = 0, float price = 0, int cardName = -1);
