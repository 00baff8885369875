namespace Clankdown.Game;

/// <summary>Notices about medals. Pressing one leads to them.</summary>
static class MedalNotices
{
    /// <summary>Tells of a medal that was earned in the menu.</summary>
    public static void TellOfMedal(ACHIEVEMENTS medal) => Tell(TitleOf(medal), MainMenuContoller.Open<AchievementScreen>);

    /// <summary>Tells of all medals of the last fight at once.</summary>
    public static void TellOfMedals()
    {
        string medals = string.Join(", ", (Fights.Last?.Medals ?? []).Distinct().Select(TitleOf));
        if (medals != "")
            Tell(medals, MainMenuContoller.Open<AchievementUnlockScreen>);
    }

    static string TitleOf(ACHIEVEMENTS medal) => AchievementsController.GetAchievementInfo(medal)?.LastTitle ?? "";

    static void Tell(string medals, Action lead) => DropDownNotification.Tell(Texts.Say($"achievement_earned|[FFD05E]{medals}[-]"), lead);
}
