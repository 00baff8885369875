namespace Clankdown.Game;

/// <content>The objectives that are open.</content>
public partial class QuestTarget
{
    /// <summary>The open objectives, in the order of the quests; null when no set is open.</summary>
    public static ref List<QuestTarget>? activeQuestList => ref App.State<Live>().Targets;

    internal static QuestTarget? Of(Quest quest) => activeQuestList?.Find(target => target._quest == quest);

    /// <summary>Begins to watch a set. What is met already is told at once.</summary>
    public static void Init(QuestSet? set)
    {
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

    /// <param name="system">Whose objectives are over.</param>
    public static void ClearAll(int system)
    {
        foreach (QuestTarget over in activeQuestList?.FindAll(target => target.Tag == system) ?? [])
        {
            over.RemoveCallBacks();
            activeQuestList!.Remove(over);
        }
    }

    /// <summary>A fight begins: finds out which objectives can count in it.</summary>
    public static void Verify(FightAnalysisData fight)
    {
        if ((fight.Players, fight.Opponents) is not ({ Count: > 0 } players, { Count: > 0 } opponents) || activeQuestList is not { } targets)
            return;
        targets.RemoveAll(target => target is RingTask { IsCompleted: true });
        foreach (RingTask task in targets.OfType<RingTask>())
            task.Prepare(players, opponents);
    }
}
