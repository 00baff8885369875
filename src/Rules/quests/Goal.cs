namespace Clankdown.Rules;

/// <summary>How often something has to be done: at least 25 times, for example.</summary>
public readonly record struct Goal(QuestTarget.Signs Sign, int Number)
{
    /// <summary>The lowest count that is enough: "> 10" needs 11.</summary>
    public int Least => Math.Max(0, Sign switch { QuestTarget.Signs.GreaterThan => Number + 1, QuestTarget.Signs.LessThan => Number - 1, _ => Number });

    public static Goal Never { get; } = new(QuestTarget.Signs.EqualsTo, 0);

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
