namespace Clankdown.Compatibility;

/// <content>Starts the adverts, and decides who may see any.</content>
public partial class AdMediationManager
{
    const string AgeKey = "QN_AD_MEDIATION_CURRENT_AGE";

    public static AdMediationManager? instance => Kept.Started;

    /// <summary>Can be called again: the file may be newer, and the player's country known by now.</summary>
    /// <param name="currentAge">-1: unknown.</param>
    public static void InitializeAdMediation(AdMediationManager manager, float currentAge)
    {
        if (Kept.Started == null)
        {
            TierWiseAdMonetizationConfig.SetFirstLaunchDate();
            GameBalancingPlugin.OnFileDownloadComplete += OnGameBalancingFileDownloadComplete;
        }
        SaveCurrentAgeIntoPref(currentAge);
        Kept.Started = manager;
        InitializeQNAdMediationPlugin();
    }

    public static void InitializeQNAdMediationPlugin()
    {
        if (PluginsManager.GetFileData(AdMediationConfig.FileName) is not { Length: > 0 } text)
            return;

        AdMediationConfig.Initialize(text);
        Kept.Started?.InitializeAdSdks();
    }

    public static void OnGameBalancingFileDownloadComplete(string fileName)
    {
        if (fileName == AdMediationConfig.FileName)
            InitializeQNAdMediationPlugin();
    }

    public static void SaveCurrentAgeIntoPref(float currentAge) => QNPlayerPref.SetFloat(AgeKey, currentAge);

    public static float GetCurrentAgeFromPref() => QNPlayerPref.GetFloat(AgeKey);

    /// <summary>Whether a network may be used for this player, in this country.</summary>
    public static bool IsSDkEnabled(AdSdk sdkEnum, float currentAge)
    {
        if (AdMediationConfig.Instance is not { } config || !config.IsEnabled(sdkEnum)
            || config.IsSDKNotEnabledForChildren(sdkEnum, currentAge) || !config.IsSDKEnabledForCountry(sdkEnum) || config.shouldDisableAdSdksForAllCountries)
            return false;

        string country = QNCountryUtil.GetCountryCode();
        return config.enabledCountryList.Contains(country) || !config.disabledCountryList.Contains(country);
    }

    /// <summary>Starts the networks that may be used.</summary>
    public abstract void InitializeAdSdks();
}
