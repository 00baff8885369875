namespace Clankdown.Compatibility;

/// <summary>The price table, from whichever of the two price services the configuration names. The game itself only uses <see cref="Pricing"/>.</summary>
public sealed class PricingPlugin
{
    const string Variable = "QN_SHOULD_USE_NEW_PRICING_PLUGIN";

    bool? shouldUseOldPlugin;

    public static PricingPlugin Instance => Single<PricingPlugin>.It ??= new();

    /// <summary>Decided once for each run: the older service is used if it has an address, unless the newer one has one, too, and a variable switches that on.</summary>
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
