namespace Clankdown.Game;

/// <summary>The price table of the live services.</summary>
public sealed partial class PricingPlugin
{
    public static PricingPlugin Instance => Single<PricingPlugin>.It ??= new();

    public bool IsInitialized => false;

    public PricingItem? GetItem(string name) => null;
}
