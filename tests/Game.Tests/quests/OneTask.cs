namespace Clankdown.Tests;

/// <summary>A list of tasks of a test's own, mostly with a single one on it.</summary>
static class OneTask
{
    const float Number = 100;       // far behind those that ship

    public static (Quest Quest, QuestSet List) Open(string objective, int works = 0, string price = "")
    {
        QuestSet list = Open([objective], works, price);
        return (list.QuestList.Single(), list);
    }

    public static QuestSet Open(IEnumerable<string> objectives, int works, string price = "")
    {
        QuestSet list = new(works, Number, npc: "");
        foreach ((int i, string objective) in objectives.Index())
            list.AddQuest(new Quest(works, Number, i + 1, category: 1, objective, reward: "", price));
        QuestSystem.Instance.GetQuestSection(works)!.AddQuestSet(list);
        LookAt(list);
        return list;
    }

    /// <summary>Which begins to watch its task anew.</summary>
    public static void LookAt(QuestSet list) => QuestTarget.Init(list);
}
