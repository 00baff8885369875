namespace Clankdown.Game;

/// <summary>Shows what the rules have to say.</summary>
static class Herald
{
    const float Falls = 1;

    public static void Listen()
    {
        Notices.Window = (title, text) => PopUpController.Instance.Note(title, text);
        Notices.Toast = (text, seconds) => DropDownNotificationConroller.Instance.Play(text, Falls, seconds, bHigherPriority: false);
        Notices.Screen = () => MainMenuContoller.Instance?.CurrentScreenName;
        Notices.Earned = title =>
        {
            if (TagTeamController.Instance_TagteamController is not { IsDecided: true })         // what a fight's result brings has a screen of its own
                DropDownNotificationConroller.Instance.Play(Texts.Say($"achievement_earned|[FFD05E]{title}[-]"), 0.4f, 2, bHigherPriority: false);
        };
    }
}
