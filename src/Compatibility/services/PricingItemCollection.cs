using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>The price table: every product, some with other values for certain groups of players, as in an A/B test.</summary>
public sealed class PricingItemCollection
{
    const string Everybody = "0";

    /// <summary>The groups that this player belongs to. The first one for which a product has own values is used.</summary>
    [JsonPropertyName("userCohortIds")] public List<int>? userCohortIds { get; set; }
    [JsonPropertyName("serverItemVersion")] public double PricingListVersion { get; set; }
    [JsonPropertyName("error")] public bool IsError { get; set; }

    /// <summary>Whether it contains only the changes to an earlier table.</summary>
    [JsonPropertyName("shouldMergeWithLocalData")] public bool ShouldMergeWithLocalData { get; set; }
    [JsonPropertyName("items")] public Dictionary<string, Dictionary<string, PricingItem?>?>? Items { get; set; }

    [JsonIgnore] public bool IsValid => !IsError && Items != null;

    public static PricingItemCollection? ParseFromJsonString(string? json) => QNJsonHelper.Deserialize<PricingItemCollection>(json);

    public PricingItem? GetItem(string itemName)
    {
        if (Items?.GetValueOrDefault(itemName) is not { } variants)
            return null;

        string? group = userCohortIds?.Select(cohort => $"{cohort}")
            .FirstOrDefault(cohort => cohort != Everybody && variants.GetValueOrDefault(cohort) != null);
        PricingItem? item = variants.GetValueOrDefault(group ?? Everybody);
        item?.Name = itemName;
        return item;
    }

    /// <summary>Merges the other table into this one, product by product.</summary>
    public PricingItemCollection Merge(PricingItemCollection? other)
    {
        if (other == null)
            return this;

        userCohortIds = other.userCohortIds;
        PricingListVersion = other.PricingListVersion;
        IsError = other.IsError;
        foreach (var (name, variants) in other.Items ?? [])
            (Items ??= [])[name] = variants;
        return this;
    }

    public string ToJsonString() => QNJsonHelper.Serialize(this, JsonSettings.WithoutDefaults)!;
    public override string ToString() => ToJsonString();
}
