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
            list.QuestList.Add(new Quest(works, Number, i + 1, category: 1, objective, reward: "", price));
        QuestSystem.Instance.GetQuestSection(works)!.questSetList.Add(list);
        LookAt(list);
        return list;
    }

    /// <summary>The shop has sold something.</summary>
    public static void Buy(eProductCategory kind, string thing) =>
        Checkout.Bought?.Invoke(new() { m_ProductCategory = kind, m_ItemName = thing, m_iQuantity = 1 }, ePurchaseType.FREE);

    /// <summary>Something happens in a fight.</summary>
    public static void Tell(RingEvent news) => QuestTarget.HappenedInRing?.Invoke(FightAnalysisData.Last, news);

    /// <summary>Opens a list, which begins to watch its tasks anew.</summary>
    public static void LookAt(QuestSet list)
    {
        QuestSystem.OnGoingSet?.QuestList.ForEach(quest => quest.Close());
        QuestSystem.OnGoingSet = list;
        list.QuestList.ForEach(quest => quest.Open());
    }
}
