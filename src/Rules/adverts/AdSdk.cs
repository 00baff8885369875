namespace Clankdown.Game;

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
