namespace Clankdown.Compatibility;

/// <summary>Older operations on adverts.</summary>
public static class AdvertOperations
{
    extension(TierWiseAdMonetizationConfig config)
    {
        /// <summary>Tells which of its tables are missing.</summary>
        public void VerifyConfigData()
        {
            foreach (var table in typeof(TierWiseAdMonetizationConfig).GetProperties().Where(table => table.PropertyType.IsGenericType))
                Debug.Log($"{table.Name}: {(table.GetValue(config) == null ? "missing" : "there")}");
        }
    }
}
