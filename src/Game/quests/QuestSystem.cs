namespace Clankdown.Game;

/// <summary>The quests of all tiers.</summary>
public sealed partial class QuestSystem
{
    public static QuestSystem Instance => Single<QuestSystem>.It ??= new();

    /// <summary>The works whose tasks are being done.</summary>
    public static QuestSection? OnGoingSection => null;

    public static void Init() => _ = Instance;

    public void ActivateSection(int section, bool active) { }
}
