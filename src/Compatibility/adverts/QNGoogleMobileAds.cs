namespace Clankdown.Compatibility;

/// <summary>Asks for consent to adverts where a law requires it. Here no data leaves the computer, so consent is always given.</summary>
public sealed class QNGoogleMobileAds
{
    public static QNGoogleMobileAds Instance => Single<QNGoogleMobileAds>.It ??= new();

    public GoogleConsentParams ConsentParams { get; private set; }

    public bool IsConsentObtained { get; private set; }

    /// <summary>Calls back exactly once, in a later step.</summary>
    public void AskConsentForIronsource(GoogleConsentParams consent, Action<bool> callback)
    {
        ConsentParams = consent;
        QNEngineMainThreadHelper.ExecuteActionOnMainThread(() =>
        {
            IsConsentObtained = true;
            callback(true);
        });
    }
}
