namespace Clankdown.Tests;

/// <summary>A list of tasks with a single one on it.</summary>
static class OneTask
{
    const float Number = 100;       // far behind those that ship

    public static (Quest Quest, QuestSet List) Open(string objective, int works = 0, string price = "")
    {
        Quest quest = new(QuestSystem.OwnTag, works, 1, objective, "", price, false, Number, 1);
        QuestSet list = new(QuestSystem.OwnTag, works, Number, 1, "", false);
        list.AddQuest(quest);
        list.Refresh();
        QuestSystem.Instance.GetQuestSection(works)!.AddQuestSet(list);
        LookAt(list);
        return (quest, list);
    }

    /// <summary>Which begins to watch its task anew.</summary>
    public static void LookAt(QuestSet list)
    {
        list.InActivate();
        list.Accept();
        QuestTarget.Init(list);
    }
}
