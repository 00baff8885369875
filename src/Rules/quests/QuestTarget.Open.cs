namespace Clankdown.Game;

/// <content>The objectives that are open, and those who hear of them.</content>
public sealed partial class QuestTarget
{
    /// <summary>The open objectives, in the order of the quests; null when no set is open.</summary>
    public static ref List<QuestTarget>? activeQuestList => ref App.State<Live>().Targets;

    public static QuestTarget? GetQuestTarget(int section, float set, float quest) =>
        activeQuestList?.Find(target => target.sectionId == section && target.setId == set && target.questId == quest);

    internal static QuestTarget? Of(Quest quest) => activeQuestList?.Find(target => target._quest == quest);

    /// <summary>Begins to watch a set. What is met already is told at once.</summary>
    public static void Init(QuestSet? set)
    {
        if (set is not { questList.Count: > 0 })
            return;
        ClearAll(set.tag);
        foreach (Quest quest in set.questList.Where(quest => quest is { IsValid: true, IsCompleted: false }))
        {
            QuestTarget target = new(quest);
            (activeQuestList ??= []).Add(target);
            target.Begin();
        }
    }

    /// <param name="system">Whose objectives are over.</param>
    public static void ClearAll(int system)
    {
        foreach (QuestTarget over in activeQuestList?.FindAll(target => target.tag == system) ?? [])
        {
            over.RemoveCallBacks();
            activeQuestList!.Remove(over);
        }
    }

    // what the objectives themselves report: whose they are, and how far
    public static ref Action<int, float, float, float>? OnQuestTargetProgressEvent => ref App.State<Live>().TargetProgress;
    public static ref Action<int, float, float>? OnQuestTargetCompletedEvent => ref App.State<Live>().TargetCompleted;

    public static void FireOnQuestTargetProgress(int section, float set, float quest, float progress) =>
        OnQuestTargetProgressEvent?.Invoke(section, set, quest, progress);
    public static void FireOnQuestTargetCompleted(int section, float set, float quest) => OnQuestTargetCompletedEvent?.Invoke(section, set, quest);

    sealed class Live
    {
        public List<QuestTarget>? Targets;
        public Action<int, int, eCharacterState, eCharacterState>? Reaction, TagIn, KnockDown;
        public Action<int, int, Result>? FightEnd;
        public Action<int, int, float>? QTEStopped;
        public Action<int, float, float, float>? TargetProgress;
        public Action<int, float, float>? TargetCompleted;
        public Action<eRobotCardName, int>? RobotLevelUp;
        public Action<eRobotCardName, eRobotCardName, eRobotCardName>? RobotsEquipped;
    }
}
