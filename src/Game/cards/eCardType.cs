namespace Clankdown.Game;

/// <summary>Where a card is used: <see cref="RobotCardHandler.Pressed"/> tells it. What the card shows is in its <see cref="RobotFace"/>.</summary>
public enum eCardType
{
    None = -1,

    /// <summary>In the shop.</summary>
    Basic,

    /// <summary>Among the player's robots.</summary>
    Collection,

    /// <summary>A rival's.</summary>
    Opponent,

    /// <summary>A spare copy.</summary>
    Sell,

    /// <summary>In a message, or as a reward.</summary>
    POPUP,

    /// <summary>In a synergy.</summary>
    SYNERGY,

    // only used by other people's scripts
    UPGRADE,
    FIGHT_REWARD,
    DECK,
    PREFIGHT_PLAYER,
    PREFIGHT_OPP,
}
