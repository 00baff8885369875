namespace Clankdown.Game;

/// <summary>Advert networks.</summary>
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
