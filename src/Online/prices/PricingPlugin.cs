namespace Clankdown.Online;

/// <summary>The price table, from whichever of the two price services the configuration names.</summary>
public sealed class PricingPlugin
{
    const string Variable = "QN_SHOULD_USE_NEW_PRICING_PLUGIN";

    bool? shouldUseOldPlugin;

    public static PricingPlugin Instance => Single<PricingPlugin>.It ??= new();

    /// <summary>Decided once a game: the older service needs an address, and is replaced by the newer one if that has an address, too, and the variable says so.</summary>
    public bool ShouldUseOldPlugin => shouldUseOldPlugin ??= IsOldOneWanted(ProjectManager.GetInstance());

    public bool IsInitialized => ShouldUseOldPlugin ? PricingTool.Instance.GetItems is { Count: > 0 } : Pricing.Instance.IsInitialized;

    /// <summary>Calls back exactly once.</summary>
    public void RefreshPricingItems(Action? callback, int timeoutInSec)
    {
        if (ShouldUseOldPlugin)
            PricingTool.Instance.Initialize(_ => callback?.Invoke());
        else
            Pricing.Instance.RefreshPricingItems(callback, timeoutInSec);
    }

    public PricingItem? GetItem(string itemName)
    {
        if (!IsInitialized)
        {
            Debug.Log("The price table is not initialised");
            return null;
        }
        return ShouldUseOldPlugin ? PricingTool.Instance.GetItems!.GetValueOrDefault(itemName)?.ToPricingItem() : Pricing.Instance.GetItem(itemName);
    }

    static bool IsOldOneWanted(ProjectManager? project) =>
        !string.IsNullOrEmpty(project?.pricingToolUrl)
        && (string.IsNullOrEmpty(project.pricingToolUrl_v2) || !"true".Equals(GameVariableAPI.GetVariableValue(Variable), StringComparison.OrdinalIgnoreCase));
}
