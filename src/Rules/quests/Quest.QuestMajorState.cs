namespace Clankdown.Rules;

public partial class Quest
{
    /// <summary>A saved quest compared with the data file.</summary>
    public enum QuestMajorState
    {
        None = -1,
        Normal,
        New,
        Updated,
        Deleted,
    }
}
