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

    /// <summary>One for each of <see cref="actions"/>.</summary>
    int[]? actionsCnt;

    /// <summary>The first counts of actions and fights that are enough: a limit of "> 10" needs 11.</summary>
    int acLimit, fcLimit;
    float progress;

    /// <summary>Whether the objective may count: in the menu always, in the ring when both teams are as it asks.</summary>
    bool bIsValid;

    /// <summary>Enough was done in this fight; its end decides.</summary>
    bool bPartiallyValidated;

    /// <summary>What the player owned before does not count.</summary>
    bool bSkipPreCheck;
    bool bWaitForFightEnd, bCompleted, bCallBacksAdded;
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

    /// <summary>Limits and counts, as the quest keeps them.</summary>
    public string ProgressStr => string.Join(':', ProgressData);

    public int[] ProgressData => [actionCountLimit, actionCount, fightCountLimit, fightCount];

    /// <summary>Done and needed: "4/10"; null when that would say nothing.</summary>
    public string? ProgressFormat => bIsFormatValid ? $"{Math.Min(Count.Done, Count.Needed)}/{Count.Needed}" : null;

    public static bool IsBitOn(Properties data, Properties bit) => (data & bit) != 0;

    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>What the player has already does not count for it.</summary>
    bool IsDaily => tag == Quest.DailyTag;

    /// <summary>Met at the end of a fight against a whole team.</summary>
    bool AsksForAll => toDo is ToDo.Knock_Down_All or ToDo.Win_Boss_Fight;

    bool AsksForQuickTimes => toDo is >= ToDo.QTE_SP and <= ToDo.QTE_SP_2_Damage;

    /// <summary>Fights if there have to be several; else blows, or how many kinds of them have come often enough.</summary>
    (int Done, int Needed) Count => fcLimit > 1 ? (fightCount, fcLimit)
        : actionsCnt is { } kinds ? (kinds.Count(IsEnough), kinds.Length)
        : (actionCount, acLimit);

    bool IsOf(Quest quest) => quest.sectionId == sectionId && quest.setId == setId && quest.questId == questId;

    void Begin()
    {
        if (bCompleted)
        {
            TellProgress();
            TellCompleted();
        }
        else if (type == QuestType.Menu)
        {
            AddCallBacks();
            PreCheck(bForced: false);
        }
    }

    /// <summary>Each objective hears only what it can count.</summary>
    public void AddCallBacks()
    {
        if (!bIsValid || bCallBacksAdded)
            return;
        bCallBacksAdded = true;
        if (type == QuestType.Ingame)
            HearRing();
        else
            HearMenu();
    }

    public void RemoveCallBacks()
    {
        if (!bCallBacksAdded)
            return;
        bCallBacksAdded = false;
        if (type == QuestType.Ingame)
            LeaveRing();
        else
            LeaveMenu();
    }

    /// <summary>Works out the share anew and tells of it when it has grown. In the menu that is all it takes to be done.</summary>
    public void CheckProgress()
    {
        float before = progress;
        progress = Math.Clamp(Share(), 0, 1);
        if (bIsValid && progress > before)
            TellProgress();
        if (type == QuestType.Menu && progress >= 1)
            SetCompleted();
    }

    /// <summary>Marks the objective as met; this is told once.</summary>
    public void SetCompleted()
    {
        if (bCompleted)
            return;
        bool wasBelow = progress < 1;
        Finish();
        if (!bIsValid)
            return;
        if (wasBelow)
            TellProgress();
        TellCompleted();
    }

    /// <summary>The player has paid to be done with it.</summary>
    public void SkipQuestTarget(Quest quest)
    {
        if (!IsOf(quest))
            return;
        Finish();
        TellProgress();
    }

    /// <summary>Ends the objective because its time is over.</summary>
    public void EndQuestTarget(Quest quest)
    {
        if (!IsOf(quest))
            return;
        (bPartiallyValidated, bCompleted) = (false, true);
        RemoveCallBacks();
    }

    /// <summary>The quest keeps what is counted.</summary>
    void Keep() => (_quest!.ProgressFormat, _quest.ProgressData, _quest.Progress) = (ProgressFormat, ProgressStr, progress);

    void TellProgress()
    {
        Keep();
        Quest.Advanced?.Invoke(_quest!);
        FireOnQuestTargetProgress(sectionId, setId, questId, progress);
    }

    void TellCompleted()
    {
        _quest!.BecomeDue();
        FireOnQuestTargetCompleted(sectionId, setId, questId);
    }

    void Finish()
    {
        (bPartiallyValidated, bCompleted, progress) = (false, true, 1);
        RemoveCallBacks();
    }

    float Share() => acLimit > 0 || fcLimit > 1 ? (float)Count.Done / Count.Needed
        : type == QuestType.Menu ? 0 : progress;

    bool ValidateActionCount() => actionsCnt is { } kinds ? Array.TrueForAll(kinds, IsEnough) : IsEnough(actionCount);

    bool IsEnough(int count) => Meets(count, actionSign, actionCountLimit);

    bool ValidateFightCount() => Meets(fightCount, fightSign, fightCountLimit);

    static bool Meets(int count, Signs sign, int limit) => sign switch
    {
        Signs.EqualsTo => count == limit,
        Signs.GreaterThan => count > limit,
        Signs.GreaterThanEqualsTo => count >= limit,
        Signs.LessThan => count < limit,
        Signs.LessThanEqualsTo => count <= limit,
        _ => false,
    };
}
