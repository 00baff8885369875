namespace Clankdown.Game;

/// <summary>Watches what one task of the open set asks for, in the ring or in the menu, and counts.</summary>
public sealed partial class QuestTarget
{
    // whose it is
    int tag = -1;
    int sectionId = -1;
    float setId = -1, questId = -1;

    // what it asks
    QuestType type;
    ToDo toDo;
    Actions action;
    Signs actionSign, fightSign;
    Result result;
    eCharacterState[]? actions;
    float qtePercentage;
    int actionCountLimit, fightCountLimit;

    // in the menu
    QuestThing _thing = new(ToDo.None);

    // in the ring
    eLadders ladderNo = eLadders.INVALID_INDEX;
    readonly QuestSide _player = new(), _opponent = new();

    // how far it is
    int actionCount, fightCount;
    int[]? actionsCnt;
    int acLimit, fcLimit;
    float progress;

    /// <summary>It may count: in the menu always, in the ring when both teams are as it asks.</summary>
    bool bIsValid;
    bool bWaitForFightEnd, bPartiallyValidated, bCompleted, bCallBacksAdded, bSkipPreCheck;
    bool bIsFormatValid = true;

    public int Tag => tag;
    public int Section => sectionId;
    public float Set => setId;
    public float Id => questId;
    public int ActionCountLimit => actionCountLimit;
    public int FightCountLimit => fightCountLimit;
    public int ActionCount { get => actionCount; set => actionCount = value; }
    public int FightCount { get => fightCount; set => fightCount = value; }
    public bool IsCompleted => bCompleted;
    public float Progress => progress;

    public static bool IsBitOn(Properties data, Properties bit) => (data & bit) != 0;

    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>What the player has already does not count for it.</summary>
    bool IsDaily => tag == DailyQuestSystem.OwnTag;

    /// <summary>Met at the end of a fight against a whole team.</summary>
    bool AsksForAll => toDo is ToDo.Knock_Down_All or ToDo.Win_Boss_Fight;

    bool AsksForQuickTimes => toDo is >= ToDo.QTE_SP and <= ToDo.QTE_SP_2_Damage;

    bool IsOf(Quest quest) => quest.sectionId == sectionId && quest.setId == setId && quest.questId == questId;
}
