namespace Clankdown.Game;

/// <summary>Tells of the challenges, the exhibition and the daily reward once they can help: one notice before each fight, which leads there when pressed.</summary>
public static class Invitations
{
    /// <summary>Saved once the player knows about the daily reward.</summary>
    public const string CalendarTold = "CalendarTold";

    /// <summary>Whether the player has been told of the exhibition since the game was started.</summary>
    public static bool IsExhibitionTold { get => App.State<Data>().IsExhibitionTold; set => App.State<Data>().IsExhibitionTold = value; }

    public static void ShowNext()
    {
        if (Career.Reached < new CareerPlace(0, 1))
            return;

        if (Categories.Instance.Open())
        {
            MenuNotices.Tell("ui_challenges_open", typeof(LandingScreen));
        }
        else if (!IsExhibitionTold && DailyExhibitionSystem.instance.currentExhibition is { IsActive: true })
        {
            IsExhibitionTold = true;
            MenuNotices.Tell("ui_exhibition_open", typeof(LandingScreen));
        }
        else if (Career.Reached >= new CareerPlace(0, 2) && DailyCalendar.iTotalRewardsCollected == 0 && !Prefs.Has(CalendarTold))
        {
            Prefs.Set(CalendarTold, 1);
            MenuNotices.Tell("ui_calendar_waits", typeof(LandingScreen));
        }
    }

    sealed class Data
    {
        public bool IsExhibitionTold;
    }
}
