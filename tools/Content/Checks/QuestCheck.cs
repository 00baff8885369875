using static Clankdown.Rules.QuestTarget;

namespace Clankdown.Tools;

/// <summary>Checks the objectives and rewards of tasks.</summary>
static class QuestCheck
{
    public static void Check()
    {
        foreach (Row quest in Table.Rows("quests"))
        {
            string what = quest["what"];
            bool fits = what == "" || (IsOfMenu(quest) ? IsThing(what) : quest["deed"] != nameof(ToDo.Tag) && (Numeral.TryRead(what, out _) || NameCheck.Is<Actions>(what)));
            if (!fits)
                quest.Wrong("what", what, $"does not go with {quest["deed"]}");
            if (IsOfMenu(quest) && quest["robot"] is not "" and var robot && !NameCheck.Is<eRobotCardName>(robot) && !NameCheck.Is<eRobotCardTypes>(robot))
                quest.Wrong("robot", robot, "is neither a robot nor a grade, which is all that tasks of the menu can ask for");
            foreach (string field in (string[])["robot", "rival"])
                foreach (string word in quest[field].Split(':', StringSplitOptions.RemoveEmptyEntries))
                    if (!NameCheck.Is<eRobotCardName>(word) && !NameCheck.Is<eRobotCardTypes>(word) && !NameCheck.Is<Properties>(word))
                        quest.Wrong(field, word, "is neither a robot, a grade nor a condition (QuestTarget.cs)");
            if (MostOf(quest) is { } most && int.TryParse(quest["number"], out int number) && number > most)
                quest.Wrong("number", quest["number"], $"is above {most}, the most that players can reach");
            if (quest["deed"] == nameof(ToDo.Equip))
                CheckTeam(quest);
        }
    }

    /// <summary>The highest number that a task can ask for; null if there is no limit.</summary>
    static int? MostOf(Row quest) => quest["deed"] switch
    {
        nameof(ToDo.Knock_Down) or nameof(ToDo.Get_Knock_Down) when quest["wins"] != "" => PlayerGameData.TeamSize,       // in each of these fights
        nameof(ToDo.Levelup) => HighestLevel(quest["robot"].Split(':'), Table.Rows("roster")),
        nameof(ToDo.Rankup) => GameCalculation.MaxPromotionsAvailable,
        nameof(ToDo.Upgrade_SP) => SpecialPowerData.MaxDamageLevel,
        _ => null,
    };

    /// <param name="asked">The words of a task. Without a robot or a grade, all robots count.</param>
    static int? HighestLevel(string[] asked, IReadOnlyList<Row> roster)
    {
        Row[] named = [.. roster.Where(robot => asked.Contains(robot["id"]) || asked.Contains(robot["grade"]))];
        return (named is [] ? roster : named).Max(robot => int.TryParse(robot["max_level"], out int level) ? level : (int?)null);
    }

    static bool IsOfMenu(Row quest) => Enum.TryParse(quest["deed"], out ToDo deed) && QuestTarget.IsOfMenu(deed);

    static bool IsThing(string what) => NameCheck.Is<eSpecialPowerType>(what) || NameCheck.Is<ePurchaseType>(what) || NameCheck.Is<ePackCardID>(what);

    /// <summary>A task to put a robot into the team only counts new teams. So it needs a robot that is bought in the same list: others may be in the team already.</summary>
    static void CheckTeam(Row quest)
    {
        if (quest["number"] != "1")
            quest.Wrong("number", quest["number"], "would count a robot again in each new team: ask for one");
        if (!Table.Rows("quests").Any(BuysIt))
            quest.Wrong("robot", quest["robot"], "may be in the team already, which does not count: ask for it only in the list that has it bought");

        bool BuysIt(Row other) => other["deed"] == nameof(ToDo.Buy)
            && other["tier"] == quest["tier"] && other["set"] == quest["set"] && other["robot"] == quest["robot"];
    }

    /// <summary>How the keys of a list's texts begin. These count the works from 0.</summary>
    public static string TextsOfList(Row quest)
    {
        quest.Enum("tier", out eTiers works);
        return $"Quest_{(int)works}_{quest["set"]}_";
    }
}
