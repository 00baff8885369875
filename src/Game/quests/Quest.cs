namespace Clankdown.Game;

/// <summary>One task of a set.</summary>
public sealed partial class Quest
{
    public float questId;
    public int sectionId;
    public float setId;
    public QuestState state = QuestState.None;
    public QuestMajorState majorState = QuestMajorState.None;

    /// <summary>0 to 1; below 0 before it is set up.</summary>
    public float progress = -1;

    /// <summary>A count and its limit, as shown: "2/5".</summary>
    public string? progressFormat;

    public string rewardStr = "";

    public bool IsCompleted => state == QuestState.QuestCompleted;
    public bool IsValid => majorState != QuestMajorState.Deleted;
    public string RewardData => rewardStr;

    /// <summary>The term of its text.</summary>
    public string TextId => string.Format(Globals.ci, "Quest_{0}_{1}_{2}", sectionId, setId, questId);
}
