namespace Clankdown.Rules;

public partial class QuestTarget
{
    /// <summary>How a count is compared with its limit.</summary>
    public enum Signs
    {
        None,
        EqualsTo,
        GreaterThan,
        GreaterThanEqualsTo,
        LessThan,
        LessThanEqualsTo,
    }
}
