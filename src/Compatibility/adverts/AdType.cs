/*
 * QNAdRequest handles every kind except AD_REWARD_VIDEO as an interstitial.
 */
namespace Clankdown.Compatibility;

/// <summary>Kinds of adverts.</summary>
public enum AdType
{
    NONE,
    AD_REWARD_VIDEO,
    AD_INTERSTITIAL,
    AD_OFFERWALL,
}
