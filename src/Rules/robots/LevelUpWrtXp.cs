namespace Clankdown.Rules;

/// <summary>The experience curve: how many experience points (XP) it takes to level up, from this robot level on.</summary>
public sealed record LevelUpWrtXp(int levelUpTo, float totalXpRequired);
