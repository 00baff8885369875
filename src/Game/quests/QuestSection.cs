namespace Clankdown.Game;

/// <summary>All tasks of one works.</summary>
public sealed partial class QuestSection
{
    public int sectionId;
}
