namespace Clankdown.Game;

/// <summary>Which of the two has the player's hands: the menu or the fight.</summary>
public enum eController
{
    MENU_CONTROLLER,
    INAPP_CONTROLLER,
}
