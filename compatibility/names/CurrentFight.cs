namespace Clankdown.Compatibility;

/// <summary>The current fight once was the same object in the menu and in the ring. Now the pages before a fight have their own, until it begins.</summary>
static class CurrentFight
{
    public static ChosenFight Now => MainMenuContoller.Instance?.Page switch
    {
        BeforeFightScreen page => page.Fight,
        EditBuffScreen page => page.Fight,
        _ => ChosenFight.Now,
    };
}
