namespace Clankdown.Rules;

public partial class QuestSet
{
    /// <summary>A saved set compared with the data file.</summary>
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
