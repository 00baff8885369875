/*
 * Network names stay in capitals: AdMediationManager.Network upper-cases a name before parsing it.
 */
namespace Clankdown.Compatibility;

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
