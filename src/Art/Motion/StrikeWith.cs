namespace Clankdown.Art;

/// <summary>What a blow lands with.</summary>
public enum StrikeWith { Fist, Foot, Weapon, Prop }
