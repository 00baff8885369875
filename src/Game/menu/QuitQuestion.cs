namespace Clankdown.Game;

/// <summary>Asks whether to quit, when Escape is pressed on a page that leads back to no other.</summary>
static class QuitQuestion
{
    public static void Ask()
    {
        Reels.Interrupt(Reels.Exit);
        PopUpController.Ask("exit_title", Texts.Of("exit_message"),
            new(Texts.Of("yes_text"), Agrees: true, Press: App.Current.Quit),
            Texts.Of("no_text"));
    }
}
