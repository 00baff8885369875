namespace Clankdown.Tools;

/// <summary>Checks the objectives and rewards of tasks.</summary>
static class QuestCheck
{
    public static void Check(DesignTables tables)
    {
        foreach (Row quest in tables["quests"])
        {
            string what = quest["what"];
            bool fits = what == "" || (IsOfMenu(quest) ? IsThing(what) : Numeral.TryRead(what, out _) || NameCheck.Is<QuestTarget.Actions>(what));
            if (!fits)
                quest.Wrong("what", what, $"does not go with {quest["deed"]}");
            if (quest["number"] == "" && quest["wins"] == "")
                quest.Wrong("number", "", "does not say how often");
            if (quest["deed"] == nameof(QuestTarget.ToDo.Equip))
                CheckTeam(quest, tables);
            CheckPay(quest);
        }
    }

    static bool IsOfMenu(Row quest) => Enum.TryParse(quest["deed"], out QuestTarget.ToDo deed) && QuestTarget.IsOfMenu(deed);

    static bool IsThing(string what) => NameCheck.Is<QuestTarget.Actions>(what) || NameCheck.Is<ePurchaseType>(what)
        || NameCheck.Is<ePackCardID>(what) || NameCheck.Is<eSupportCardID>(what) || NameCheck.Is<ePassiveSkills>(what);

    /// <summary>A task to put a robot into the team only counts new teams. So it needs a robot that is bought in the same list: others may be in the team already.</summary>
    static void CheckTeam(Row quest, DesignTables tables)
    {
        if (quest["number"] != "1")
            quest.Wrong("number", quest["number"], "would count a robot again in each new team: ask for one");
        if (!tables["quests"].Any(BuysIt))
            quest.Wrong("robot", quest["robot"], "may be in the team already, which does not count: ask for it only in the list that has it bought");

        bool BuysIt(Row other) => other["deed"] == nameof(QuestTarget.ToDo.Buy)
            && other["section"] == quest["section"] && other["set"] == quest["set"] && other["robot"] == quest["robot"];
    }

    /// <summary>How much of a currency a quest pays.</summary>
    public static int Amount(Row quest, eRewardTypes currency) => quest["reward"] == $"{currency}" ? int.Parse(quest["amount"]) : 0;

    static void CheckPay(Row quest)
    {
        bool isCard = quest["reward"] is nameof(eRewardTypes.RobotCard) or nameof(eRewardTypes.SupportCard) or nameof(eRewardTypes.Buff);
        string value = quest["amount"];
        if (isCard)
            value = quest["card"] == "" ? NameCheck.None : quest["card"];
        NameCheck.CheckReward(quest, "reward", quest["reward"], value);
    }
}
