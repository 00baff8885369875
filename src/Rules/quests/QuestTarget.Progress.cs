namespace Clankdown.Game;

/// <content>From counts to a share, and what is told of it.</content>
public sealed partial class QuestTarget
{
    /// <summary>Limits and counts, as the quest keeps them.</summary>
    public string ProgressStr => string.Join(':', ProgressData.Concat(actionsCnt ?? []));

    public int[] ProgressData => [actionCountLimit, actionCount, fightCountLimit, fightCount];

    /// <summary>Done and needed: "4/10"; null when that would say nothing.</summary>
    public string? ProgressFormat => bIsFormatValid ? $"{Math.Min(Count.Done, Count.Needed)}/{Count.Needed}" : null;

    /// <summary>Fights if there have to be several; else blows, or how many kinds of them have come often enough.</summary>
    (int Done, int Needed) Count => fcLimit > 1 ? (fightCount, fcLimit)
        : actionsCnt is { } kinds ? (kinds.Count(IsEnough), kinds.Length)
        : (actionCount, acLimit);

    public static void FireOnQuestTargetProgress(int section, float set, float quest, float progress) => OnQuestTargetProgressEvent?.Invoke(section, set, quest, progress);
    public static void FireOnQuestTargetCompleted(int section, float set, float quest) => OnQuestTargetCompletedEvent?.Invoke(section, set, quest);

    /// <summary>Works out the share anew and tells of it when it has grown. In the menu that is all it takes to be done.</summary>
    public void CheckProgress()
    {
        float before = progress;
        progress = Math.Clamp(Share(), 0, 1);
        if (bIsValid && progress > before)
            FireOnQuestTargetProgress(sectionId, setId, questId, progress);
        if (type == QuestType.Menu && progress >= 1)
            SetCompleted();
    }

    /// <summary>It is met; told once.</summary>
    public void SetCompleted()
    {
        if (bCompleted)
            return;
        bool wasBelow = progress < 1;
        Finish();
        if (!bIsValid)
            return;
        if (wasBelow)
            FireOnQuestTargetProgress(sectionId, setId, questId, progress);
        FireOnQuestTargetCompleted(sectionId, setId, questId);
    }

    /// <summary>The player has paid to be done with it.</summary>
    public void SkipQuestTarget(Quest quest)
    {
        if (!IsOf(quest))
            return;
        Finish();
        FireOnQuestTargetProgress(sectionId, setId, questId, progress);
    }

    /// <summary>Its time is over.</summary>
    public void EndQuestTarget(Quest quest)
    {
        if (!IsOf(quest))
            return;
        (bPartiallyValidated, bCompleted) = (false, true);
        RemoveCallBacks();
    }

    void Finish()
    {
        (bPartiallyValidated, bCompleted, progress) = (false, true, 1);
        RemoveCallBacks();
    }

    void WriteProgress(Quest quest) => (quest.ProgressFormat, quest.ProgressData, quest.Progress) = (ProgressFormat, ProgressStr, progress);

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
