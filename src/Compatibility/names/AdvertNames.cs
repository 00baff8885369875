using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for adverts.</summary>
[EditorBrowsable(Never)]
public static class AdvertNames
{
    extension(QNAdSupportManager)
    {
        /// <summary>Does nothing: nobody asks where an advert was wanted.</summary>
        [EditorBrowsable(Never)] public static void SetScreenName(string name) { }

        [EditorBrowsable(Never)] public static void ReleaseReward(AdRequestInfo info) => Debug.Log($"ZAX ad mediation result :{info}");
    }

    extension(AdMediationConfig config)
    {
        [EditorBrowsable(Never)] public int GetSafeAgeForChild() => config.safeAgeForChildren;
    }
}
