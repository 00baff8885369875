namespace Clankdown.Game;

/// <summary>Tasks that are given together.</summary>
public sealed partial class QuestSet
{
    public int setId;
}
