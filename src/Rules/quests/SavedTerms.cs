namespace Clankdown.Rules;

/// <summary>
/// A task's <see cref="QuestTerms"/> as the saved game writes them. By the first text the game notices that a new version asks for something else;
/// <c>ObjectiveText</c> in compatibility explains its format.
/// </summary>
public readonly record struct SavedTerms(string Objective, string Reward, string Skip)
{
    public static SavedTerms Of(Row quest) => new(
        ObjectiveOf(quest),
        $$$"""{"REWARD":{"rwd":"{{{quest["reward"]}}}","qty":"{{{quest["amount"]}}}","card":"{{{quest["card"]}}}","type":"","status":"","stats":"","spt":""}}""",
        $$"""{"{{quest["currency"]}}":{{quest["skip"]}}}""");

    static string ObjectiveOf(Row quest)
    {
        string deed = quest["deed"], what = quest["what"], robot = quest["robot"], number = quest["number"], wins = quest["wins"];
        if (Strings.FindMember<QuestTarget.ToDo>(deed) is { } toDo && QuestTarget.IsOfMenu(toDo))
            return robot == "" ? $"{deed};{what};{number}" : $"{deed}{what.Replace("SP_", ":")};{robot};{number}";

        string blows = what == "" ? ";Any" : Numeral.TryRead(what, out _) ? $":{what};Any" : $";{what}";
        string count = number == "0" ? "=;0" : $">=;{number}";
        (string won, string result) = wins == "" ? ("=;0", "Any") : ($">=;{wins}", "Win");
        return $"{deed}{blows};{count};{won};{robot};{quest["rival"]};{result}";
    }
}
