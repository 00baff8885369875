namespace Clankdown.Rules;

/// <summary>How much experience (XP) each level needs, from this robot level on.</summary>
public sealed record LevelUpWrtXp(int levelUpTo, float totalXpRequired);
