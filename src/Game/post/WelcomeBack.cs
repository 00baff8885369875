/*
 * Picks at most one notice when the menu opens. The branches run from most to least important:
 * wages paid by ReturnReward, a long absence, a new day for exhibitions, and full batteries. The
 * last two also need Fights.Last to be null.
 */
namespace Clankdown.Game;

/// <summary>Tells players who come back what has happened meanwhile: only the most important.</summary>
static class WelcomeBack
{
    const string Greeting = "local_notification_inactive_user_msg";
    const int DaysToMiss = 2, Greetings = 7;

    /// <summary>Called whenever the menu opens, also after a fight.</summary>
    public static void Tell()
    {
        (DateTime seen, int wages) = ReturnReward.Return();
        DateTime now = GameDate.Now;
        // Whole days only: 47 hours count as 1 and miss the greeting, 48 count as 2.
        int days = (now - seen).Days;
        bool wasAway = Fights.Last == null;
        if (wages > 0)
        {
            Statistics.NoteEarned("Local_Push_Reward", eRewardTypes.DigiPoint, wages, "Inactive_Reward", days);
            DropDownNotification.Tell(Texts.Of(Greeting + 8) + Currency.DigiPoints(wages));
        }
        else if (days >= DaysToMiss)
        {
            Statistics.Note("Local_Push_Clicked", "inactive_Day", days);
            DropDownNotification.Tell(Greeting + Variety.OneOf(Greetings));
        }
        else if (wasAway && Explained.Exhibitions && seen.Date < now.Date)
        {
            // Compares calendar dates, so ten minutes across midnight are enough.
            DropDownNotification.Tell("exhibition_notification");
        }
        else if (wasAway && seen < Fights.BatteriesFull && Fights.BatteriesFull <= now)
        {
            Statistics.Note("Local_Push_Clicked", "Battery_Charged");
            DropDownNotification.Tell("local_notification_energy_full");
        }
    }
}
