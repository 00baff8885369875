/*
 * Adds a delayed interstitial to QNAdSupportManager: a routine waits the given seconds, then shows
 * the advert if one is available at that moment.
 */
namespace Clankdown.Compatibility;

/// <summary>Older operations on reels.</summary>
public static class ReelOperations
{
    extension(QNAdSupportManager)
    {
        /// <summary>The same a little later, in game time.</summary>
        public static void ShowInterstitialAd_Delay(string placement, float delay, Action<AdRequestInfo>? callback)
        {
            QNEngineManager.StartRoutine(Later());

            IEnumerable<Wait> Later()
            {
                yield return Wait.Seconds(delay);
                // Without an advert the callback is not called; the check only requests one.
                if (QNAdSupportManager.IsInterstitialAvailable(placement))
                    QNAdSupportManager.ShowInterstitialAd(placement, callback);
            }
        }
    }
}
