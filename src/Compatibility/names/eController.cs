namespace Clankdown.Compatibility;

/// <summary>What is running: the menu or a fight.</summary>
public enum eController
{
    MENU_CONTROLLER,
    INAPP_CONTROLLER,
}
