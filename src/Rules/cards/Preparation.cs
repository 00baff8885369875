namespace Clankdown.Game;

/// <summary>What the player has chosen and paid for the coming fight.</summary>
public sealed class Preparation
{
    /// <summary>Support cards that count twice.</summary>
    public List<eSupportCardID> Boosts = [];

    /// <summary>The player has paid for equal chances.</summary>
    public bool IsEqualized;

    public static Preparation Instance => Single<Preparation>.It ??= new();

    public static void ClearInstance() => Single<Preparation>.It = null;
}
