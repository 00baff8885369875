namespace Clankdown.Tests;

/// <summary>A list of tasks of a test's own, mostly with a single one on it.</summary>
static class OneTask
{
    const int Number = 100;       // far behind those that ship

    /// <param name="task">Columns of quests.csv: deed, what, number, wins, robot, rival.</param>
    public static Quest Make(string task, int works = 0, int id = 1, int price = 90)
    {
        string empty = new(',', 5 - task.Count(sign => sign == ','));
        Row row = new DataFile("tasks.csv", $"""
            type,value,skip,currency,deed,what,number,wins,robot,rival
            DigiPoint,300,{price},DIGI_POINTS,{task}{empty}
            """).Rows[0];
        return new(works, Number, id, QuestTerms.Read(row)!);
    }

    public static (Quest Quest, QuestSet List) Open(string task, int works = 0, int price = 90)
    {
        Quest quest = Make(task, works, price: price);
        return (quest, Open(works, quest));
    }

    public static QuestSet Open(IEnumerable<QuestTerms> tasks) =>
        Open(works: 0, [.. tasks.Select((terms, i) => new Quest(works: 0, Number, i + 1, terms))]);

    static QuestSet Open(int works, params List<Quest> tasks)
    {
        QuestSet list = new(works, Number) { QuestList = tasks };
        QuestSystem.Instance.GetQuestSection(works)!.questSetList.Add(list);
        LookAt(list);
        return list;
    }

    /// <summary>The shop has sold something.</summary>
    public static void Buy(eProductCategory kind, string thing) =>
        Checkout.Bought.Send(new(kind, thing) { m_iQuantity = 1 }, ePurchaseType.FREE);

    /// <summary>The player's first robot does something in a fight, or it begins or ends.</summary>
    public static void Tell(RingMoment at, eCharacterState move = default) => Tell(Fight.ByPlayer(at, move, eCharacterState.LP1Reaction));

    public static void Tell(RingEvent news) => QuestTarget.HappenedInRing.Send(Fight, news);

    static FightAnalysisData Fight => Fights.Running?.Report ?? Fights.Last!;

    /// <summary>Opens a list, which begins to watch its tasks anew.</summary>
    public static void LookAt(QuestSet list)
    {
        QuestSystem.OnGoingSet?.QuestList.ForEach(quest => quest.Close());
        QuestSystem.OnGoingSet = list;
        list.QuestList.ForEach(quest => quest.Open());
    }
}
