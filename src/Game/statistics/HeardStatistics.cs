/*
 * Ties the events of the game to the methods that note them, so the code that raises an event need
 * not know of statistics.
 */
namespace Clankdown.Game;

/// <summary>What is written down whenever it happens: the game's events, and who notes them.</summary>
static class HeardStatistics
{
    /// <summary>Called once, when the game starts.</summary>
    public static void Listen()
    {
        // Pressing is set and holds this one method, while the listeners below are added: a second
        // call of Listen would have them note everything twice.
        App.Current.Input.Pressing = ButtonStatistics.Note;
        FightResult.Paid.Listeners += FightStatistics.NoteResult;
        Checkout.Sold.Listeners += ShopStatistics.NoteSale;
        Workbench.Promoted.Listeners += ShopStatistics.NotePromotion;
        FightRewardSystem.Paid.Listeners += GiftStatistics.NoteFightReward;
        Presents.Claimed.Listeners += GiftStatistics.NoteMedal;
        Quest.Changed.Listeners += TaskStatistics.Note;
        Exhibition.Changed.Listeners += TaskStatistics.Note;
        Exhibition.Paid.Listeners += TaskStatistics.NotePay;
        PlayerGameData.NewRobot.Listeners += StoryStatistics.NoteRobot;
        Achievement.Accomplished.Listeners += TaskStatistics.NoteMedal;
        Achievement.Accomplished.Listeners += StoryStatistics.NoteMedal;
        Parcel.Opened.Listeners += GiftStatistics.NoteParcel;
    }
}
