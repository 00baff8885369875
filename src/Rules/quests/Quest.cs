using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Rules;

/// <summary>A task: what it asks for, the player's progress, its reward and the price to skip it. Every change is saved at once.</summary>
public sealed class Quest
{
    /// <summary>The state of a quest.</summary>
    public enum QuestState
    {
        None = -1,
        QuestNotStated,
        QuestActive,
        QuestWaitingForClaim,
        QuestSkipped,
        QuestCompleted,

        /// <summary>Older saves have it for open tasks of other works. They open again with their list.</summary>
        QuestInActive,
        QuestEnded,
    }

    QuestState _state = QuestNotStated;

    /// <summary>Creates a task with the player's saved progress.</summary>
    /// <param name="works">Counted from 0.</param>
    public Quest(int works, int set, int id, QuestTerms terms)
    {
        (sectionId, Set, Id, Terms) = (works, set, id, terms);
        LoadFromPrefs();
    }

    /// <summary>Raised when its state has changed.</summary>
    public static readonly Signal<Quest> Changed = new();

    /// <summary>The works, from 0.</summary>
    public int sectionId { get; }
    public int Set { get; }
    public int Id { get; }

    public QuestTerms Terms { get; }

    /// <summary>0 to 1.</summary>
    public float Progress => IsCompleted || IsWaitingForClaim ? 1 : Objective?.Progress ?? 0;

    /// <summary>A count and its limit, as shown: "2/5".</summary>
    public string? ProgressFormat => Objective?.ProgressFormat;

    /// <summary>What its objective has counted: how often it was done, in how many won fights, and sometimes more.</summary>
    public int[] Counts { get; set; } = [];

    /// <summary>Counts for it while its list is open.</summary>
    public QuestTarget? Objective { get; private set; }

    /// <summary>The key of its text, and of its saved record.</summary>
    public string TextId => $"Quest_{sectionId}_{Set}_{Id}";

    /// <summary>What players read. The text names its limits: {0} is how often, {1} in how many won fights.</summary>
    public string Text => Texts.Say($"{TextId}|{Texts.Number(Terms.Times)}|{Texts.Number(Terms.Fights)}");

    public bool IsActive => State is QuestActive or QuestWaitingForClaim;
    public bool IsWaitingForClaim => State == QuestWaitingForClaim;
    public bool IsCompleted => State is QuestSkipped or QuestCompleted or QuestEnded;

    public QuestState State
    {
        get => _state;
        set
        {
            if (value == _state)
                return;

            _state = value;
            SaveToPrefs();
            Changed.Send(this);
            QuestSystem.Instance.GoOn();        // only now, so that all hear of the last task of a list before those of the next
        }
    }

    /// <summary>Whether it is done already when its list opens. A foreman who is beaten stays beaten, whichever list was open then.</summary>
    bool IsMet => IsWaitingForClaim || Career.IsWorksWon(sectionId) && Terms.Deed == QuestTarget.ToDo.Win_Boss_Fight;

    /// <summary>Its list opens: from now on its objective counts.</summary>
    public void Open()
    {
        Close();
        if (IsCompleted)
            return;

        State = IsMet ? QuestWaitingForClaim : QuestActive;
        Objective = Terms.IsOfMenu ? new MenuObjective(this) : new FightObjective(this);
        Objective.Begin();
    }

    /// <summary>Nothing counts for it any more.</summary>
    public void Close()
    {
        Objective?.RemoveCallBacks();
        Objective = null;
    }

    /// <summary>Saves what its objective has counted. If that is enough, the reward can be collected.</summary>
    internal void SaveProgress(int[] counts, bool isEnough)
    {
        Counts = counts;
        if (isEnough && !IsWaitingForClaim)
            State = QuestWaitingForClaim;
        else
            SaveToPrefs();
    }

    /// <summary>Pays the reward; false if it is not due.</summary>
    public bool ClaimReward() => IsWaitingForClaim && Pay();

    /// <summary>Pays a reward that was due when the player moved to other works.</summary>
    internal bool PayLate() => !IsCompleted && IsMet && Pay();

    /// <summary>Skips the task for its price; false if the player cannot pay.</summary>
    public bool Skip()
    {
        if (IsCompleted || Terms.SkipPrice is not var (currency, price))
            return false;

        Close();                                    // the price does not count for a task about spending
        bool isPaid = Saved.Wallet.TryPay(currency, price);
        if (isPaid)
            State = QuestSkipped;
        else
            Open();
        return isPaid;
    }

    bool Pay()
    {
        if (Terms.Reward?.Give(eProcessType.FREE) != true)
            return false;

        State = QuestCompleted;
        return true;
    }

    public void SaveToPrefs() => SavedRecord.Save(TextId, Fields);

    public bool LoadFromPrefs() => SavedRecord.Load(TextId, Fields);

    void Fields(SavedRecord saved)
    {
        _state = saved.Enum("state", _state);
        string counted = saved.Text("counted", Terms.Counted);
        Counts = [.. saved.Text("counts", string.Join(':', Counts)).Split(':').Select(Strings.ToInt)];
        if (counted != Terms.Counted)
            Counts = [];            // since a new version the task asks for something else
    }
}
