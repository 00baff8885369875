using static Clankdown.Compatibility.OlderTerms;

namespace Clankdown.Compatibility;

/// <summary>How often something has to be done: more than 25 times, for example.</summary>
public readonly record struct Goal(Signs Sign, int Number)
{
    /// <summary>The lowest count that is enough: "> 10" needs 11.</summary>
    public int Least => Math.Max(0, Sign switch { Signs.GreaterThan => Number + 1, Signs.LessThan => Number - 1, _ => Number });

    public bool IsMet(int count) => Sign switch
    {
        Signs.EqualsTo => count == Number,
        Signs.GreaterThan => count > Number,
        Signs.GreaterThanEqualsTo => count >= Number,
        Signs.LessThan => count < Number,
        Signs.LessThanEqualsTo => count <= Number,
        _ => false,
    };
}
