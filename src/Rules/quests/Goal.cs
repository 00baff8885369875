namespace Clankdown.Rules;

/// <summary>How often something has to be done: at least 25 times, for example.</summary>
readonly record struct Goal(QuestTarget.Signs Sign, int Number)
{
    /// <summary>The lowest count that is enough: "> 10" needs 11.</summary>
    public int Least => Math.Max(0, Sign switch { QuestTarget.Signs.GreaterThan => Number + 1, QuestTarget.Signs.LessThan => Number - 1, _ => Number });

    public static Goal Read(string sign, int number) => new(sign switch
    {
        "=" => QuestTarget.Signs.EqualsTo,
        ">" => QuestTarget.Signs.GreaterThan,
        ">=" => QuestTarget.Signs.GreaterThanEqualsTo,
        "<" => QuestTarget.Signs.LessThan,
        "<=" => QuestTarget.Signs.LessThanEqualsTo,
        _ => QuestTarget.Signs.None,
    }, number);

    public static Goal AtLeast(int number) => new(QuestTarget.Signs.GreaterThanEqualsTo, number);

    public bool IsMet(int count) => Sign switch
    {
        QuestTarget.Signs.EqualsTo => count == Number,
        QuestTarget.Signs.GreaterThan => count > Number,
        QuestTarget.Signs.GreaterThanEqualsTo => count >= Number,
        QuestTarget.Signs.LessThan => count < Number,
        QuestTarget.Signs.LessThanEqualsTo => count <= Number,
        _ => false,
    };
}
