namespace Clankdown.Rules;

/// <summary>What the player has chosen for the coming fight.</summary>
public sealed class Preparation
{
    /// <summary>Support cards that count double.</summary>
    public List<eSupportCardID> Boosts = [];

    /// <summary>Whether the player has bought equal chances, for this price in gold.</summary>
    public bool IsEqualized;
    public int Price;

    public static Preparation Instance => Single<Preparation>.It ??= new();

    public static void ClearInstance() => Single<Preparation>.It = null;
}
