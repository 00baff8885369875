namespace Clankdown.Game;

/// <summary>All tasks of a tier.</summary>
public sealed partial class QuestSection
{
    /// <summary>The tier, from 0.</summary>
    public int sectionId;

    /// <summary>0 to 1.</summary>
    public float progress;
}
