namespace Clankdown.Compatibility;

/// <summary>Cooldowns between adverts that the player did not ask for.</summary>
public sealed record AdMonetizationKeys : ReelPauses;
