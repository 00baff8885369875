namespace Clankdown.Tools;

/// <summary>Checks the objectives, rewards and prices of tasks.</summary>
static class QuestCheck
{
    const int FightFields = 9, MenuFields = 3;

    static readonly string[] Comparisons = ["=", ">", ">=", "<", "<="];

    public static void Find(DesignTables tables)
    {
        foreach (Row quest in tables["quests"])
        {
            string[] fields = quest["objective"].Split(';');
            string? wrong = fields.Length switch
            {
                FightFields => InFight(fields),
                MenuFields => InMenu(fields) ?? InTeam(fields, quest, tables),
                _ => $"has {fields.Length} parts in place of {MenuFields} (outside a fight) or {FightFields} (in it)",
            };
            if (wrong != null)
                quest.Wrong("objective", quest["objective"], wrong);
            CheckPay(quest);
        }
    }

    /// <summary>The fields: what to do; with which attacks; how often (two fields); in how many fights (two fields); with which robots; against which; the result.</summary>
    static string? InFight(string[] part) =>
        !IsToDo(part[0], out _) ? $"begins with \"{part[0]}\", which is not in QuestTarget.cs"
        : !part[1].Split(':').All(a => NameCheck.Is<QuestTarget.Actions>(a) || NameCheck.Is<eCharacterState>(a)) ? $"asks for \"{part[1]}\", which is not an attack"
        : !Comparisons.Contains(part[2]) || !int.TryParse(part[3], out _) ? "does not say how often"
        : !Comparisons.Contains(part[4]) || !int.TryParse(part[5], out _) ? "does not say in how many fights"
        : !IsRobots(part[6]) || !IsRobots(part[7]) ? "names unknown robots"
        : part[8] == nameof(QuestTarget.Result.None) || !NameCheck.Is<QuestTarget.Result>(part[8]) ? "does not end with Any, Win or Lose"
        : null;

    static string? InMenu(string[] part) =>
        !IsToDo(part[0], out QuestTarget.ToDo todo) ? $"begins with \"{part[0]}\", which is not in QuestTarget.cs"
        : !IsRobots(part[1]) && !IsThing(part[1], todo) ? $"asks for \"{part[1]}\", which does not exist"
        : !int.TryParse(part[2], out int count) || count < 1 ? "does not say how many"
        : todo == QuestTarget.ToDo.Equip && count > 1 ? "would count a robot again in each new team: ask for one"
        : null;

    /// <summary>A task to put a robot into the team only counts new teams. So it needs a robot that is bought in the same list: others may be in the team already.</summary>
    static string? InTeam(string[] part, Row quest, DesignTables tables) =>
        part[0] == nameof(QuestTarget.ToDo.Equip) && !tables["quests"].Any(other =>
            other["section"] == quest["section"] && other["set"] == quest["set"] && other["objective"].StartsWith($"{QuestTarget.ToDo.Buy};{part[1]};", StringComparison.Ordinal))
        ? "does not count a robot that is in the team already: ask for it only in the list that has it bought" : null;

    static bool IsToDo(string text, out QuestTarget.ToDo todo) => Enum.TryParse(text.Split(':')[0], out todo) && todo != QuestTarget.ToDo.None;

    /// <summary>Robots, grades or properties, separated by ":"; empty: any robots.</summary>
    static bool IsRobots(string text) =>
        text == "" || text.Split(':').All(t => NameCheck.Is<eRobotCardName>(t) || NameCheck.Is<eRobotCardTypes>(t) || NameCheck.Is<QuestTarget.Properties>(t));

    static bool IsThing(string text, QuestTarget.ToDo todo) =>
        todo is QuestTarget.ToDo.Earn or QuestTarget.ToDo.Spend ? NameCheck.Is<eProductCategory>(text)
        : NameCheck.Is<eSupportCardID>(text) || NameCheck.Is<ePassiveSkills>(text) || NameCheck.Is<ePackCardID>(text);

    /// <summary>How often, and in how many fights. Empty for tasks about a share of a bar, as their texts use other numbers.</summary>
    public static IEnumerable<float> Figures(Row quest)
    {
        string[] part = quest["objective"].Split(';');
        return part[0].Contains(':') ? [] : (part.Length == FightFields ? [part[3], part[5]] : (string[])[part[^1]]).Select(Numeral.Read);
    }

    /// <summary>How much of a currency a quest pays.</summary>
    public static int Amount(Row quest, eRewardTypes currency) => quest["reward"] == $"{currency}" ? int.Parse(quest["amount"]) : 0;

    static void CheckPay(Row quest)
    {
        bool isCard = quest["reward"] is nameof(eRewardTypes.RobotCard) or nameof(eRewardTypes.SupportCard) or nameof(eRewardTypes.Buff);
        NameCheck.CheckReward(quest, "reward", quest["reward"], !isCard ? quest["amount"] : quest["card"] == "" ? NameCheck.None : quest["card"]);
        if (quest["skip"].StartsWith('-'))
            quest.Wrong("skip", quest["skip"], "is not a price");
    }
}
