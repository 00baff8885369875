namespace Clankdown.Game;

/// <summary>The quests of all tiers.</summary>
public sealed partial class QuestSystem
{
    public static QuestSystem Instance => Single<QuestSystem>.It ??= new();

    public void ActivateSection(int section, bool active) { }
}
