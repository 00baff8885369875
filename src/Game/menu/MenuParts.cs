namespace Clankdown.Game;

/// <summary>The parts of the menu that are shown around a page.</summary>
[Flags]
public enum MenuParts
{
    Nothing = 0,

    /// <summary>The top bar with the player's money.</summary>
    Bar = 1,

    /// <summary>The bar's button that leads back.</summary>
    WayBack = 2,

    /// <summary>The bar's buttons to other pages.</summary>
    Options = 4,

    /// <summary>The bar's button to buy coins.</summary>
    Coins = 8,

    /// <summary>The button that opens the quests.</summary>
    Quests = 16,

    /// <summary>Notices. The page keeps their place free, below the right end of the bar.</summary>
    Notices = 32,

    Usual = Bar | WayBack | Options | Coins | Notices,
}
