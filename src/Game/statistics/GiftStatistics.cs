/*
 * Notes what the player has been given, with one entry for each source: the day, a fight, a task,
 * a medal, a parcel or the news. HeardStatistics hooks up those for fights, medals and parcels.
 * The kind of the gift decides whether an event is written and whether it counts as earned, and
 * the steps of the course move some events to "FTUE".
 */
namespace Clankdown.Game;

/// <summary>What is written down of rewards and gifts.</summary>
static class GiftStatistics
{
    /// <summary>
    /// Goes straight to Note, past the filter in NoteWon, so gifts of all kinds are noted.
    /// </summary>
    public static void NoteDay(Reward reward) => Note("Daily_Reward", reward.m_iDay, reward.Gift);

    public static void NoteFightReward(StructFightReward reward)
    {
        // Kind and step must both fit: a robot card at another step of the course is noted as a
        // plain "Collect_Reward" with its place.
        if (reward.Gift.Kind == eRewardTypes.RobotCard && Course.IsAt(Lesson.SecondFight))
            Statistics.Note("FTUE", "Collect_Reward_2", reward.Gift.Robot);
        else if (reward.Gift.Kind == eRewardTypes.GoldPoint && Course.IsAt(Lesson.FirstReward))
            Statistics.NoteEarned("FTUE", eRewardTypes.GoldPoint, reward.Gift.Amount, "Collect_Reward_1");
        else
            NoteWon("Collect_Reward", PlaceOf(reward), reward.Gift);
    }

    /// <summary>The reward of a task.</summary>
    public static void NoteTask(Quest quest)
    {
        if (quest.Terms.Reward is not { } gift)
            return;

        if (Course.IsActive)
            NoteWon("FTUE", "Claim_Quest_Reward", gift);
        else
            NoteWon("Quest_Reward", quest.TextId, gift);
    }

    public static void NoteMedal(Achievement medal, Gift gift) => Statistics.NoteEarned("Claim_Reward", gift.Kind, gift.Amount, medal.name);

    /// <summary>What a parcel has brought.</summary>
    public static void NoteParcel(Gift gift)
    {
        // Cards count as one, whatever the amount of the gift says, while energy and points carry
        // their amount. Other kinds are not noted.
        if (gift.Kind is eRewardTypes.RobotCard or eRewardTypes.SupportCard)
            Statistics.NoteEarned("Inbox_Collect_Reward", gift.Kind, 1, gift.Kind, gift.Thing, 1);
        else if (gift.Kind is eRewardTypes.EnergyCard or eRewardTypes.DigiPoint or eRewardTypes.GoldPoint)
            Statistics.NoteEarned("Inbox_Collect_Reward", gift.Kind, gift.Amount, gift.Kind, gift.Amount, gift.Amount);
    }

    /// <summary>What a card of the news has given.</summary>
    public static void NoteNews(Gift gift)
    {
        if (gift.Kind is eRewardTypes.DigiPoint or eRewardTypes.GoldPoint)
            Statistics.NoteEarned("News_Feed", gift.Kind, gift.Amount, "REWARD", gift.Kind, gift.Amount);
        else
            Statistics.Note("News_Feed", "REWARD", gift.Kind, gift.Thing);
    }

    /// <summary>Cards of buffs, and packs, are not counted here.</summary>
    static void NoteWon(string name, string from, Gift gift)
    {
        // This compares the numbers of the enum, so it depends on the order of eRewardTypes: a
        // kind placed between RobotCard and GoldPoint would be counted, too.
        if (gift.Kind is >= eRewardTypes.RobotCard and <= eRewardTypes.GoldPoint)
            Note(name, from, gift);
    }

    /// <param name="from">What has brought it.</param>
    static void Note(string name, object from, Gift gift) =>
        Statistics.NoteEarned(name, gift.Kind, gift.Amount, from, gift.Thing, gift.Amount);

    /// <summary>Which works, ladder or fight was won, such as "T0C1F2".</summary>
    static string PlaceOf(StructFightReward reward) => reward.m_eRewardCatagery switch
    {
        eFightRewardCatagery.TierReward => $"T{reward.Place.Works}",
        eFightRewardCatagery.LadderReward => $"T{reward.Place.Works}C{reward.Place.Ladder}",
        eFightRewardCatagery.FightReward => $"{reward.Place}",
        _ => "",
    };
}
