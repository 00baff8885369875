using static Clankdown.Game.Quest.QuestState;

namespace Clankdown.Game;

/// <summary>One task of a set: what it asks, how far the player is, what it pays and what it costs to skip it. Every change is saved at once.</summary>
public sealed partial class Quest
{
    /// <summary>The system that it belongs to: 1 the quests of the works, 2 daily ones.</summary>
    public int tag = -1;
    public float questId = -1;
    public int categoryId = -1;

    /// <summary>The tier, from 0.</summary>
    public int sectionId = -1;
    public float setId = -1;
    public QuestState state = None;
    public QuestMajorState majorState = QuestMajorState.None;
    public int[] min_range = new int[2], max_range = new int[2];

    /// <summary>Texts that the data file has changed since, by name.</summary>
    public Dictionary<string, string> extra = [];

    /// <summary>0 to 1; below 0 before it is set up.</summary>
    public float progress = -1;

    public string targetStr = "", rewardStr = "", skipStr = "";

    /// <summary>Limits and counts, as the objective keeps them.</summary>
    public string progressStr = "";

    /// <summary>A count and its limit, as shown: "2/5".</summary>
    public string? progressFormat;

    public static ref Action<Quest>? OnQuestStateChangedEvent => ref App.State<Events>().StateChanged;
    public static ref Action<Quest>? OnQuestProgressChangedEvent => ref App.State<Events>().ProgressChanged;

    public bool IsValid => majorState != QuestMajorState.Deleted;
    public bool IsNotStarted => IsValid && state == QuestNotStated;
    public bool IsInActive => IsValid && state is QuestInActive or QuestNotStated;
    public bool IsActive => IsValid && state is QuestActive or QuestWaitingForClaim;
    public bool IsInProgress => IsActive;
    public bool IsWaitingForClaim => IsValid && state == QuestWaitingForClaim;
    public bool IsCompleted => IsValid && IsDone;
    public bool IsEnded => IsValid && state == QuestEnded;

    public int Tag => tag;
    public int Section => sectionId;
    public float Set => setId;
    public float Id => questId;
    public QuestMajorState MajorState { get => majorState; set => majorState = value; }
    public int Category { get => categoryId; set => categoryId = value; }
    public string TargetData => targetStr;
    public string RewardData => rewardStr;
    public string SkipData => skipStr;
    public string ProgressData { get => progressStr; set => progressStr = value; }
    public string? ProgressFormat { get => progressFormat; set => progressFormat = value; }

    /// <summary>The term of its text.</summary>
    public string TextId => string.Format(Globals.ci, "Quest_{0}_{1}_{2}", sectionId, setId, questId);

    /// <summary>Whatever the data file says of it now.</summary>
    internal bool IsDone => state is QuestSkipped or QuestCompleted or QuestEnded;

    sealed class Events
    {
        public Action<Quest>? StateChanged, ProgressChanged;
    }
}
