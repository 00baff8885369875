namespace Clankdown.Compatibility;

/// <summary>What the adverts were once asked for, too.</summary>
public static class AdvertNames
{
    extension(QNAdSupportManager)
    {
        /// <summary>Does nothing: nobody asks where an advert was wanted.</summary>
        public static void SetScreenName(string name) { }

        public static void ReleaseReward(AdRequestInfo info) => Debug.Log($"ZAX ad mediation result :{info}");
    }

    extension(AdMediationConfig config)
    {
        public int GetSafeAgeForChild() => config.safeAgeForChildren;
    }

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
