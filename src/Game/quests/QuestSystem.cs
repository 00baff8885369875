namespace Clankdown.Game;

/// <summary>The quests of all tiers.</summary>
public sealed partial class QuestSystem
{
    public static QuestSystem Instance => Single<QuestSystem>.It ??= new();

    public static void Init() => _ = Instance;

    /// <summary>The tier's tasks that are played now, and the set of them that is open.</summary>
    public static ref QuestSection? OnGoingSection => ref App.State<Data>().Section;
    public static ref QuestSet? OnGoingSet => ref App.State<Data>().Set;

    /// <summary>The quests of a tier.</summary>
    public QuestSection? GetQuestSection(int section) => null;

    public void ActivateSection(int section, bool active) { }

    sealed class Data
    {
        public QuestSection? Section;
        public QuestSet? Set;
    }
}
