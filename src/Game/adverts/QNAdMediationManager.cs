namespace Clankdown.Game;

/// <summary>The game's own choice of networks: one, which shows the house's reels.</summary>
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

    /// <summary>Starts once the country is known, which takes a little longer on the first day.</summary>
    void StartLate(string? country)
    {
        if (country != null && instance == this)
            InitializeAdSdks();
    }
}
