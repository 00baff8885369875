namespace Clankdown.Game;

/// <summary>Shows the messages of the rules (<see cref="Notices"/>).</summary>
static class Herald
{
    const float Falls = 1, Stays = 3;

    public static void Listen()
    {
        Notices.Toast = (text, seconds) => DropDownNotification.Instance.Play(text, Falls, seconds, bHigherPriority: false);
        Notices.Answer = text => PopUpController.Instance.Note("exit_title", Texts.Of(text));
        Notices.Screen = () => MainMenuContoller.Instance?.CurrentScreenName;
    }

    /// <summary>Shows a notice about a medal that was earned in the menu. Pressing it leads to the list.</summary>
    public static void TellOfMedal(ACHIEVEMENTS medal) => TellEarned(TitleOf(medal), MenuScreenNames.ACHIEVEMENT_SCREEN);

    /// <summary>Shows one notice with all medals of the last fight. Pressing it leads to them.</summary>
    public static void TellOfMedals()
    {
        string medals = string.Join(", ", AchievementsController.EarnedInFight.Distinct().Select(TitleOf));
        if (medals != "")
            TellEarned(medals, MenuScreenNames.ACHIEVEMENT_UNLOCK_SCREEN);
    }

    /// <summary>Shows a notice. Pressing it leads to a screen of the menu.</summary>
    public static void Tell(string text, string page)
    {
        DropDownNotification.Instance.Play(new(text, Falls / 2, Stays) { Lead = Open });

        void Open()
        {
            if (MainMenuContoller.Instance is not { } menu || menu.CurrentScreenName == page)
                return;

            if (page == MenuScreenNames.LANDING_SCREEN)
                menu.ShowLanding();
            else
                menu.PushScreen(page);
        }
    }

    static string TitleOf(ACHIEVEMENTS medal) => AchievementsController.GetAchievementInfo(medal)?.LastTitle ?? "";

    static void TellEarned(string title, string page) => Tell(Texts.Say($"achievement_earned|[FFD05E]{title}[-]"), page);
}
