using System.ComponentModel;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for exhibitions among the tasks, and tasks in older saved games.</summary>
[EditorBrowsable(Never)]
public static class QuestNames
{
    extension(QuestMenuController menu)
    {
        [EditorBrowsable(Never)] public DailyExhibitionQuestItem NewGetQuestDailyExhibition() => menu.Node.Own<ExhibitionOfTheDay>().Tile;
        [EditorBrowsable(Never)] public static void SetLocalPushNotiForDailyExihibitionFight(long milliseconds) => ExhibitionReminder.Set(milliseconds);
        [EditorBrowsable(Never)] public void UpdateDailyExhibitionRewardQuest() => menu.GetQuestDailyExhibitionReward().UpdateDailyExhibitionQuest();
        [EditorBrowsable(Never)] public static string GetNPCName(string name) => QuestGiver.GroundOf(name);
        [EditorBrowsable(Never)] public void PrepondFightButtonClicked(int row) => menu.SkipButtonClicked(row);
    }

    extension(QuestNotificationConroller)
    {
        [EditorBrowsable(Never)] public static QuestNotificationConroller Init() => QuestNotificationConroller.Instance;
    }

    extension(QuestSystem it)
    {
        [EditorBrowsable(Never)] public List<Quest> GetRecentClaimList() => it.recentClaimList;
        [EditorBrowsable(Never)] public void RemoveQuestClaimed(Quest quest) => it.recentClaimList.Remove(quest);
        [EditorBrowsable(Never)] public void ClearRecentClaimList() => it.recentClaimList.Clear();
    }
}
