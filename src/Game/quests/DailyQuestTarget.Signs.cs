namespace Clankdown.Game;

public partial class DailyQuestTarget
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
