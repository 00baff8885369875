using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Game;

/// <content>Tells of what lies beside the career when it begins to help: one thing before a fight, by a notice that leads there.</content>
public sealed partial class PreFightScreen
{
    const string CalendarTold = "CalendarTold";

    void Invite()
    {
        int ladder = Saved.m_UnlockedTier > 0 ? int.MaxValue : Saved.m_UnlockedLadder;
        if (Globals.IsFTUEActive || ladder < 1)
            return;

        if (Categories.Instance.Open())
        {
            Herald.Tell(Texts.Of("ui_challenges_open"), LANDING_SCREEN);
        }
        else if (!Globals.m_DailyExhibitionFightAvailNotificationShown && !ServerTimer.Instance.bError && DailyExhibitionSystem.instance.currentExhibition is { IsActive: true })
        {
            Globals.m_DailyExhibitionFightAvailNotificationShown = true;
            Herald.Tell(Texts.Of("ui_exhibition_open"), LANDING_SCREEN);
        }
        else if (ladder > 1 && DailyCalendar.iTotalRewardsCollected == 0 && !Prefs.Has(CalendarTold))
        {
            Prefs.Set(CalendarTold, 1);
            Herald.Tell(Texts.Of("ui_calendar_waits"), LANDING_SCREEN);
        }
    }
}
