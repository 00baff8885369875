using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>
/// Suggests the exhibition, the daily reward and the challenges once they can help: at most one notice before each fight, which leads there when pressed.
/// </content>
public sealed partial class PreFightScreen
{
    /// <summary>Saved once the player knows about the daily reward.</summary>
    public const string CalendarTold = "CalendarTold";

    void Invite()
    {
        int ladder = Saved.m_UnlockedTier > 0 ? int.MaxValue : Saved.m_UnlockedLadder;
        if (Globals.IsFTUEActive || ladder < 1)
            return;

        if (Categories.Instance.Open())
        {
            Herald.Tell("ui_challenges_open", LANDING_SCREEN);
        }
        else if (!Globals.m_DailyExhibitionFightAvailNotificationShown && DailyExhibitionSystem.instance.currentExhibition is { IsActive: true })
        {
            Globals.m_DailyExhibitionFightAvailNotificationShown = true;
            Herald.Tell("ui_exhibition_open", LANDING_SCREEN);
        }
        else if (ladder > 1 && DailyCalendar.iTotalRewardsCollected == 0 && !Prefs.Has(CalendarTold))
        {
            Prefs.Set(CalendarTold, 1);
            Herald.Tell("ui_calendar_waits", LANDING_SCREEN);
        }
    }
}
