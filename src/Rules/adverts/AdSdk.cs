/*
 * Lists the advert networks, whose names AdMediationManager.Network upper-cases before parsing.
 */
namespace Clankdown.Rules;

public enum AdSdk
{
    NONE,
    FYBER,
    IRONSOURCE,
    UPSIGHT,
    GREEDYGAME,
    ZAPR,
    POKKT,
}
