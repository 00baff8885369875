using System.Globalization;

namespace Clankdown.Rules;

/// <summary>
/// Watches what one task of the open set asks for, and counts: <see cref="RingTask"/> in fights, <see cref="MenuTask"/> elsewhere.
/// One that cannot be read never counts.
/// </summary>
public partial class QuestTarget
{
    private protected const int ProgressParts = 4;

    private protected readonly Quest _quest;
    private protected readonly Hearing _hearing = new();

    // what it asks
    private protected ToDo toDo;

    // how far it is

    /// <summary>The first count of actions that is enough: a limit of "> 10" needs 11.</summary>
    private protected int acLimit;

    /// <summary>Whether the objective may count: in the menu always, in the ring when both teams are as it asks.</summary>
    private protected bool bIsValid;
    private protected bool bIsFormatValid = true;
    bool bCallBacksAdded;

    /// <summary>Goes on where the player stands.</summary>
    internal QuestTarget(Quest quest)
    {
        _quest = quest;
        if (Kept is { } kept)
            (ActionCount, FightCount) = (Math.Max(0, kept[1]), Math.Max(0, kept[3]));
    }

    public int Tag => _quest.tag;
    public int Section => _quest.sectionId;
    public float Set => _quest.Set;
    public float Id => _quest.Id;
    public int ActionCountLimit { get; private protected set; }
    public int FightCountLimit { get; private protected set; }
    public int ActionCount { get; private protected set; }
    public int FightCount { get; private protected set; }
    public bool IsCompleted { get; private protected set; }
    public float Progress { get; private protected set; }

    /// <summary>Limits and counts, as the quest keeps them.</summary>
    public virtual string ProgressStr => string.Join(':', ProgressData);

    public int[] ProgressData => [ActionCountLimit, ActionCount, FightCountLimit, FightCount];

    /// <summary>Done and needed: "4/10"; null when that would say nothing.</summary>
    public string? ProgressFormat => bIsFormatValid ? $"{Math.Min(Count.Done, Count.Needed)}/{Count.Needed}" : null;

    public static bool IsBitOn(Properties data, Properties bit) => (data & bit) != 0;

    private protected static GameProgressionController Career => GameProgressionController.Instance;

    private protected bool IsDaily => Tag == Quest.DailyTag;

    private protected virtual (int Done, int Needed) Count => (ActionCount, acLimit);

    private protected virtual float Share => acLimit > 0 ? (float)Count.Done / Count.Needed : 0;

    /// <summary>The share as the quest keeps it: a full one can be collected.</summary>
    private protected virtual float ShareToKeep => Progress;

    /// <summary>Limits and counts that the quest remembers; null for one that was never begun.</summary>
    private protected int[]? Kept => _quest.progressStr.Split(':') is { Length: >= ProgressParts } parts ? [.. parts.Select(Whole)] : null;

    /// <summary>Each objective hears only what it can count.</summary>
    public void AddCallBacks()
    {
        if (!bIsValid || bCallBacksAdded)
            return;

        bCallBacksAdded = true;
        Hear();
    }

    public void RemoveCallBacks()
    {
        if (!bCallBacksAdded)
            return;

        bCallBacksAdded = false;
        _hearing.End();
    }

    /// <summary>Works out the share anew and tells of it when it has grown.</summary>
    public virtual void CheckProgress()
    {
        float before = Progress;
        Progress = Math.Clamp(Share, 0, 1);
        if (bIsValid && Progress > before)
            TellProgress();
    }

    /// <summary>Marks the objective as met; this is told once.</summary>
    public void SetCompleted()
    {
        if (IsCompleted)
            return;

        bool wasBelow = Progress < 1;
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

        IsCompleted = true;
        RemoveCallBacks();
    }

    private protected virtual void Hear() { }

    /// <summary>Begins to watch. In the ring that waits for a fight.</summary>
    private protected virtual void Watch() { }

    /// <summary>Its text may have changed since the player began it.</summary>
    private protected virtual void FollowChange() { }

    /// <summary>The quest keeps what is counted.</summary>
    private protected void Keep()
    {
        (_quest.ProgressFormat, _quest.progressStr, _quest.Progress) = (ProgressFormat, ProgressStr, ShareToKeep);
        _quest.SaveToPrefs();       // a count may have grown, but not yet the share
    }

    /// <summary>Goes on where the player has left it; it may be met already.</summary>
    internal void Resume()
    {
        DrawLimits();
        FollowChange();
        CheckProgress();
        IsCompleted |= Progress >= 1;
        Keep();
    }

    /// <summary>Begins to watch. What is met already is told at once.</summary>
    internal void Begin()
    {
        if (IsCompleted)
        {
            TellProgress();
            TellCompleted();
        }
        else
        {
            Watch();
        }
    }

    /// <summary>Daily tasks may leave their limits to chance: "3:6" is 3, 4 or 5. Once drawn they stay.</summary>
    void DrawLimits()
    {
        if (!IsDaily)
            return;

        (ActionCountLimit, FightCountLimit) = Kept is { } kept ? (kept[0], kept[2]) : (Draw("range_1", ActionCountLimit), Draw("range_2", FightCountLimit));
        acLimit = Math.Max(0, ActionCountLimit);

        int Draw(string range, int written)
        {
            if (_quest.extra.GetValueOrDefault(range)?.Split(':') is not [var least, var end, ..])
                return written;

            (int from, int to) = (Whole(least), Whole(end));
            return from < to ? App.Current.Random.Next(from, to) : written;
        }
    }

    internal bool IsFor(Quest quest) => _quest == quest;

    bool IsOf(Quest quest) => quest.sectionId == Section && quest.Set == Set && quest.Id == Id;

    void TellProgress()
    {
        Keep();
        Quest.Advanced?.Invoke(_quest);
        FireOnQuestTargetProgress(Section, Set, Id, Progress);
    }

    void TellCompleted()
    {
        Keep();
        _quest.BecomeDue();
        FireOnQuestTargetCompleted(Section, Set, Id);
    }

    void Finish()
    {
        (IsCompleted, Progress) = (true, 1);
        RemoveCallBacks();
    }

    static int Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
