namespace Clankdown.Game;

/// <summary>Tasks that are open at the same time.</summary>
public sealed partial class QuestSet
{
    public int setId;
    public List<Quest> questList = [];
}
