using System.Globalization;

namespace Clankdown.Rules;

/// <summary>
/// The objective of one open task, which counts its progress: <see cref="RingTask"/> in fights, <see cref="MenuTask"/> elsewhere.
/// One that cannot be read never counts.
/// </summary>
public partial class QuestTarget
{
    /// <summary>The deed that an objective asks for.</summary>
    public enum ToDo
    {
        None,
        Hit,
        Get_Hit,
        Block,
        Knock_Down,
        Get_Knock_Down,
        Knock_Down_All,
        Tag,
        QTE_SP,
        QTE_SP_Defence,
        QTE_SP_Damage,
        QTE_SP_1_Defence,
        QTE_SP_1_Damage,
        QTE_SP_2_Defence,
        QTE_SP_2_Damage,
        Win_Boss_Fight,
        Replay,
        Equip,
        Levelup,
        Rankup,
        Buy,
        Unlock_SP,
        Unlock_SP_All,
        Upgrade_SP,
        Upgrade_SP_All,
        Earn,
        Spend,
    }

    /// <summary>How a count is compared with its limit.</summary>
    public enum Signs
    {
        None,
        EqualsTo,
        GreaterThan,
        GreaterThanEqualsTo,
        LessThan,
        LessThanEqualsTo,
    }

    /// <summary>The required result of the fight.</summary>
    public enum Result
    {
        None,
        Any,
        Win,
        Lose,
    }

    /// <summary>Which attacks count.</summary>
    public enum Actions
    {
        None,
        Any,
        LP,
        HP,
        LP_HP,
        LP_Combo,
        HP_Combo,
        LP_HP_Combo,
        SP,
        SP_1,
        SP_2,
        SP_3,
        SP_All,
        LP_SP,
        HP_SP,
        MultipleActions,
    }

    private protected const int ProgressParts = 4;

    private protected readonly Quest _quest;
    private protected readonly Hearing _hearing = new();

    // what it asks
    private protected ToDo toDo;

    // how far it is

    /// <summary>The lowest count that is enough: a limit of "> 10" needs 11.</summary>
    private protected int acLimit;

    /// <summary>Whether the objective can count: in the menu always, in the ring if both teams meet its conditions.</summary>
    private protected bool bIsValid;
    private protected bool bIsFormatValid = true;
    bool bCallBacksAdded;

    /// <summary>Continues with the player's saved progress.</summary>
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

    /// <summary>Limits and counts, as the quest stores them.</summary>
    public virtual string ProgressStr => string.Join(':', ProgressData);

    public int[] ProgressData => [ActionCountLimit, ActionCount, FightCountLimit, FightCount];

    /// <summary>Done and needed: "4/10"; null if that would say nothing.</summary>
    public string? ProgressFormat => bIsFormatValid ? $"{Texts.Number(Math.Min(Count.Done, Count.Needed))}/{Texts.Number(Count.Needed)}" : null;

    public static bool IsBitOn(Properties data, Properties bit) => (data & bit) != 0;


    private protected bool IsDaily => Tag == Quest.DailyTag;

    private protected virtual (int Done, int Needed) Count => (ActionCount, acLimit);

    private protected virtual float Share => acLimit > 0 ? (float)Count.Done / Count.Needed : 0;

    /// <summary>The progress that is saved: at 1 the reward can be collected.</summary>
    private protected virtual float ShareToKeep => Progress;

    /// <summary>The saved limits and counts; null for a quest that was never started.</summary>
    private protected int[]? Kept => _quest.progressStr.Split(':') is { Length: >= ProgressParts } parts ? [.. parts.Select(Whole)] : null;

    /// <summary>Subscribes only to the events that can count.</summary>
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

    /// <summary>Updates the progress and raises an event if it has grown.</summary>
    public virtual void CheckProgress()
    {
        float before = Progress;
        Progress = Math.Clamp(Share, 0, 1);
        if (bIsValid && Progress > before)
            TellProgress();
    }

    /// <summary>Marks the objective as met; the event is raised once.</summary>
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

    /// <summary>The player has paid to skip it.</summary>
    public void SkipQuestTarget(Quest quest)
    {
        if (!IsOf(quest))
            return;

        Finish();
        TellProgress();
    }

    /// <summary>Ends the objective because it has expired.</summary>
    public void EndQuestTarget(Quest quest)
    {
        if (!IsOf(quest))
            return;

        IsCompleted = true;
        RemoveCallBacks();
    }

    private protected virtual void Hear() { }

    /// <summary>Starts to watch. In the ring that waits for a fight.</summary>
    private protected virtual void Watch() { }

    /// <summary>Handles a text that has changed since the player began.</summary>
    private protected virtual void FollowChange() { }

    /// <summary>Saves the counts in the quest.</summary>
    private protected void Keep()
    {
        _quest.ProgressFormat = ProgressFormat;
        _quest.progressStr = ProgressStr;
        _quest.Progress = ShareToKeep;
        _quest.SaveToPrefs();       // a count may have grown, but not yet the share
    }

    /// <summary>Continues with the saved progress; it may be met already.</summary>
    internal void Resume()
    {
        DrawLimits();
        FollowChange();
        CheckProgress();
        IsCompleted |= Progress >= 1;
        Keep();
    }

    /// <summary>Starts to watch. If it is met already, the event is raised at once.</summary>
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

    /// <summary>Daily tasks may have random limits: "3:6" is 3, 4 or 5. Once drawn they stay.</summary>
    void DrawLimits()
    {
        if (!IsDaily)
            return;

        ActionCountLimit = Kept?[0] ?? Draw("range_1", ActionCountLimit);
        FightCountLimit = Kept?[2] ?? Draw("range_2", FightCountLimit);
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
        OnQuestTargetProgressEvent?.Invoke(Section, Set, Id, Progress);
    }

    void TellCompleted()
    {
        Keep();
        _quest.BecomeDue();
        OnQuestTargetCompletedEvent?.Invoke(Section, Set, Id);
    }

    void Finish()
    {
        (IsCompleted, Progress) = (true, 1);
        RemoveCallBacks();
    }

    static int Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
