namespace Clankdown.Game;

/// <summary>Where a card is used, which decides its layout.</summary>
public enum eCardType
{
    None = -1,
    Basic,
    Collection,
    Opponent,
    Sell,
    POPUP,
    SYNERGY,
    UPGRADE,
    FIGHT_REWARD,
    DECK,
    PREFIGHT_PLAYER,
    PREFIGHT_OPP,
}
