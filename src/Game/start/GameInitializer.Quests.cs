namespace Clankdown.Game;

/// <content>Handles events of quests and exhibitions, in every scene.</content>
public sealed partial class GameInitializer
{
    const string QuestColour = "#FF5555", ExhibitionColour = "#111166", MenuScene = "GameMenu";
    const float QuestToastSeconds = 1, LateToastSeconds = 3;

    void HearQuests()
    {
        Hear(() => ref QuestSystem.OnQuestSystemSectionActivatedEvent, OnQuestSystemSectionActivated);
        Hear(() => ref QuestSystem.OnQuestSystemSectionCompletedEvent, OnQuestSystemSectionCompleted);
        Hear(() => ref QuestSystem.OnQuestSystemSetActivatedEvent, OnQuestSystemSetActivated);
        Hear(() => ref QuestSystem.OnQuestSystemSetCompletedEvent, OnQuestSystemSetCompleted);
        Hear(() => ref QuestSystem.OnQuestSystemQuestProgressEvent, OnQuestSystemQuestProgressEvent);
        Hear(() => ref QuestSystem.OnQuestSystemQuestCompletedEvent, OnQuestSystemQuestCompletedEvent);
        Hear(() => ref QuestSystem.OnQuestSystemQuestReadyForClaimEvent, OnQuestSystemQuestReadyForClaimEvent);
        Hear(() => ref QuestSystem.PaidLate, OnPaidLate);
        Hear(() => ref DailyExhibitionSystem.OnExhibitionAvailableEvent, OnExhibitionAvailable);
        Hear(() => ref DailyExhibitionSystem.OnExhibitionCompletedEvent, OnExhibitionCompleted);
        Hear(() => ref DailyExhibitionSystem.OnExhibitionExpiredEvent, OnExhibitionExpired);
    }

    static void OnQuestSystemSectionActivated(QuestSection section, QuestSet set) => Trace($"section {section.Section} begins with set {set.Id}");
    static void OnQuestSystemSetActivated(QuestSection section, QuestSet set) => Trace($"section {section.Section}, set {set.Id} begins");
    static void OnQuestSystemSetCompleted(QuestSection section, QuestSet set) => Trace($"section {section.Section}, set {set.Id} completed");
    static void OnQuestSystemQuestProgressEvent(QuestSection section, QuestSet set, Quest quest) => Trace($"{Place(section, set, quest)} goes on");
    static void OnQuestSystemQuestCompletedEvent(QuestSection section, QuestSet set, Quest quest) => Trace($"{Place(section, set, quest)} completed");

    static void OnQuestSystemSectionCompleted(QuestSection section)
    {
        Trace($"section {section.Section} completed");
        if (QuestSystem.OnGoingSection is not { } active)
            Log.Debug("--- QS --- Active Section Not Set ");
        else if (active.Section != section.Section)
            Log.Debug($"--- QS --- Section {active.Section} is active, not {section.Section}");
    }

    static void OnQuestSystemQuestReadyForClaimEvent(QuestSection section, QuestSet set, Quest quest)
    {
        Trace($"{Place(section, set, quest)} can be claimed");
        bool knowsQuests = !ThisFight.IsFirst;
        if (knowsQuests && QuestNotificationConroller.Instance.m_QuestNotification is { Alive: true })
            QuestNotificationConroller.Instance.Play("quest_notification2", QuestToastSeconds, QuestToastSeconds, bHigherPriority: false);
        if (Course.IsActive)
            return;

        string place = App.Current.Scene == MenuScene ? "Menu" : GameProgressionController.Instance.Place;
        Analytics.Send("Quest_Completed", $"{place};{quest.TextId}");
    }

    static void OnPaidLate(Quest quest)
    {
        if (QuestMenuController.ProcessQuestRewardData(quest.rewardStr) is { } reward)
            DropDownNotificationConroller.Instance.Play(QuestReward.Yours(reward), QuestToastSeconds, LateToastSeconds, bHigherPriority: false);
    }

    static void OnExhibitionAvailable(Exhibition exhibition, bool isNew) =>
        Utility.DEBUG_LOG($"Exhibition available: {exhibition}, new: {isNew}", ExhibitionColour);
    static void OnExhibitionCompleted(Exhibition exhibition) => Utility.DEBUG_LOG($"Exhibition completed: {exhibition}", ExhibitionColour);
    static void OnExhibitionExpired(Exhibition exhibition) => Utility.DEBUG_LOG($"Exhibition expired: {exhibition}", ExhibitionColour);

    static string Place(QuestSection section, QuestSet set, Quest quest) => $"section {section.Section}, set {set.Id}, quest {quest.Id}";

    static void Trace(string what) => Utility.DEBUG_LOG("Quests: " + what, QuestColour);
}
