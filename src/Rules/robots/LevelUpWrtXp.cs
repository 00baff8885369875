namespace Clankdown.Game;

/// <summary>From this robot level on, each level costs so much experience.</summary>
public sealed record LevelUpWrtXp(int levelUpTo, float totalXpRequired);
