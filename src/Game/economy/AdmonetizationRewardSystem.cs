namespace Clankdown.Game;

/// <summary>What watching an advert pays.</summary>
public static class AdmonetizationRewardSystem
{
    public static void Init() { }
}
