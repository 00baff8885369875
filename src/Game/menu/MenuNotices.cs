namespace Clankdown.Game;

/// <summary>Notices that lead to a page of the menu when they are pressed.</summary>
static class MenuNotices
{
    /// <summary>Shows a notice about a medal that was earned in the menu. Pressing it leads to the list.</summary>
    public static void TellOfMedal(ACHIEVEMENTS medal) => TellEarned(TitleOf(medal), typeof(AchievementScreen));

    /// <summary>Shows one notice with all medals of the last fight. Pressing it leads to them.</summary>
    public static void TellOfMedals()
    {
        string medals = string.Join(", ", (Fights.Last?.Medals ?? []).Distinct().Select(TitleOf));
        if (medals != "")
            TellEarned(medals, typeof(AchievementUnlockScreen));
    }

    /// <param name="text">A text key, or a text.</param>
    public static void Tell(string text, Type page)
    {
        DropDownNotification.Tell(text, Open);

        void Open()
        {
            if (page == typeof(LandingScreen))
                MainMenuContoller.Instance?.StartAt(page);
            else
                MainMenuContoller.Instance?.Open(page);
        }
    }

    static string TitleOf(ACHIEVEMENTS medal) => AchievementsController.GetAchievementInfo(medal)?.LastTitle ?? "";

    static void TellEarned(string title, Type page) => Tell(Texts.Say($"achievement_earned|[FFD05E]{title}[-]"), page);
}
