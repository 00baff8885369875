namespace Clankdown.Compatibility;

public partial class TierWiseAdMonetizationConfig
{
    /// <summary>Groups of countries, by the names that the configuration uses.</summary>
    public enum Tier
    {
        TIER_1,
        TIER_2,
        TIER_3,
        TIER_4,
        TIER_5,
        TIER_6,
        TIER_7,
        TIER_8,
        TIER_9,
        TIER_10,
        OTHERS,
    }
}
