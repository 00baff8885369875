namespace Clankdown.Rules;

/// <content>The tasks of all open sets, each with the objective that watches it.</content>
public partial class QuestTarget
{
    const int MenuFields = 3, RingFields = 9;

    /// <summary>The open objectives, in the order of the quests; null if no set is open.</summary>
    public static ref List<QuestTarget>? activeQuestList => ref App.State<Data>().Targets;

    internal static QuestTarget? Of(Quest quest) => activeQuestList?.Find(target => target.IsFor(quest));

    /// <summary>Starts to watch a set.</summary>
    /// <param name="set">Null for the open set of the works.</param>
    public static void Init(QuestSet? set)
    {
        set ??= QuestSystem.OnGoingSet;
        if (set is not { QuestList.Count: > 0 })
            return;

        ClearAll(set.tag);
        foreach (Quest quest in set.QuestList.Where(quest => quest is { IsValid: true, IsCompleted: false }))
        {
            QuestTarget target = Read(quest);
            (activeQuestList ??= []).Add(target);
            target.Begin();
        }
    }

    /// <param name="system">Which book's objectives to end; null: all.</param>
    public static void ClearAll(int? system = null)
    {
        if (activeQuestList is not { } targets)
            return;

        foreach (QuestTarget over in targets.FindAll(target => system == null || target.Tag == system))
        {
            over.RemoveCallBacks();
            targets.Remove(over);
        }
        if (targets.Count == 0)
            activeQuestList = null;
    }

    /// <summary>A fight begins: finds out which objectives can count in it.</summary>
    public static void Verify(FightAnalysisData fight)
    {
        List<RobotFightAnalysis> players = fight.Players, opponents = fight.Opponents;
        if (players.Count == 0 || opponents.Count == 0 || activeQuestList is not { } targets)
            return;

        targets.RemoveAll(target => target is RingTask { IsCompleted: true });
        foreach (RingTask task in targets.OfType<RingTask>())
            task.Prepare(players, opponents);
    }

    /// <summary>Creates the objective of a quest. One with a mistake is reported and never counts; the others of its set go on.</summary>
    static QuestTarget Read(Quest quest)
    {
        ObjectiveText text = new(quest.targetStr);
        if (text.Count < MenuFields)
            return new(quest);

        QuestTarget target = text.Count < RingFields ? new MenuTask(quest, text) : new RingTask(quest, text);
        if (text.Mistake != null)
        {
            Log.Error($"{quest.TextId}: \"{quest.targetStr}\" cannot be met: {text.Mistake}");
            return new(quest);
        }

        target.Resume();
        return target;
    }

    sealed class Data
    {
        public List<QuestTarget>? Targets;
    }
}
