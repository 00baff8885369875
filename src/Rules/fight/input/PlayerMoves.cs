namespace Clankdown.Rules;

/// <summary>What a player can ask of the team.</summary>
[Flags]
public enum PlayerMoves
{
    None = 0,
    LightBlow = 1,
    HeavyBlow = 2,
    Guard = 4,
    Tag = 8,
    FirstSpecial = 16,
    SecondSpecial = 32,
    ThirdSpecial = 64,

    Blows = LightBlow | HeavyBlow,
    All = Blows | Guard | Tag | FirstSpecial | SecondSpecial | ThirdSpecial,
}
