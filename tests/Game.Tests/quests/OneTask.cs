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
        QuestSet list = new(QuestSystem.OwnTag, works, Number, 1, "", false);
        foreach ((int i, string objective) in objectives.Index())
            list.AddQuest(new Quest(QuestSystem.OwnTag, works, 1, objective, "", price, false, Number, i + 1));
        list.Refresh();
        QuestSystem.Instance.GetQuestSection(works)!.AddQuestSet(list);
        LookAt(list);
        return list;
    }

    /// <summary>Which begins to watch its task anew.</summary>
    public static void LookAt(QuestSet list)
    {
        list.InActivate();
        list.Accept();
        QuestTarget.Init(list);
    }
}
