namespace Clankdown.Rules;

public partial class Quest
{
    /// <summary>How a saved quest differs from the data file.</summary>
    public enum QuestMajorState
    {
        None = -1,
        Normal,
        New,
        Updated,
        Deleted,
    }
}
