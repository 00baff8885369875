namespace Clankdown.Game;

/// <summary>Tells of the challenges, the exhibition and the daily reward once they can help: one notice before each fight, which leads there when pressed.</summary>
public static class Invitations
{
    /// <summary>Saved once the player knows about the daily reward.</summary>
    public const string CalendarTold = "CalendarTold";

    public static void ShowNext()
    {
        if (Career.Reached < new CareerPlace(0, 1))
            return;

        if (Categories.Instance.Open())
        {
            Tell("ui_challenges_open");
        }
        else if (!ThisLaunch.Now.HasHeardOfExhibition && DailyExhibitionSystem.instance.currentExhibition is { IsActive: true })
        {
            ThisLaunch.Now.HasHeardOfExhibition = true;
            Tell("ui_exhibition_open");
        }
        else if (Career.Reached >= new CareerPlace(0, 2) && DailyCalendar.iTotalRewardsCollected == 0 && !Prefs.GetBool(CalendarTold))
        {
            Prefs.Set(CalendarTold, true);
            Tell("ui_calendar_waits");
        }
    }

    static void Tell(string text) => DropDownNotification.Tell(text, () => MainMenuContoller.Instance?.StartAt<LandingScreen>());
}
