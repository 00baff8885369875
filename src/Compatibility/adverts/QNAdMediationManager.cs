namespace Clankdown.Compatibility;

/// <summary>Starts the only ad network of the mediation, which shows the game's own reels.</summary>
public sealed class QNAdMediationManager : AdMediationManager
{
    public static void Initialize(float currentAge) => InitializeAdMediation(new QNAdMediationManager(), currentAge);

    public override void InitializeAdSdks()
    {
        if (QNCountryUtil.GetCountryCode() == "")
            QNCountryUtil.Instance.GetCountryCode_Callback(StartLate);
        else if (IsSDkEnabled(AdSdk.IRONSOURCE, GetCurrentAgeFromPref()))
            QNIronSourceManager.Initialize();
    }

    /// <summary>Called when the country is known. On the first day the live services have to tell it.</summary>
    void StartLate(string? country)
    {
        if (country != null && instance == this)
            InitializeAdSdks();
    }
}
