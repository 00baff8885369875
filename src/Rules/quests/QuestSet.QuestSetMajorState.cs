namespace Clankdown.Rules;

public partial class QuestSet
{
    /// <summary>How a saved set differs from the data file.</summary>
    public enum QuestSetMajorState
    {
        None = -1,
        Normal,
        New,
        Updated,
        Deleted,
        Empty,
    }
}
