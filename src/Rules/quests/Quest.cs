using static Clankdown.Rules.Quest.QuestState;

namespace Clankdown.Rules;

/// <summary>One task of a set: what it asks for, the player's progress, its reward and the price to skip it. Every change is saved at once.</summary>
public sealed partial class Quest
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
        QuestInActive,
        QuestEnded,
    }

    /// <summary>How a saved quest differs from the data file.</summary>
    public enum QuestMajorState
    {
        None = -1,
        Normal,
        New,
        Updated,
        Deleted,
    }

    /// <summary>Marks daily tasks; those of the works have 1.</summary>
    public const int DailyTag = 2;

    public int tag = -1;
    public int categoryId = -1;

    /// <summary>The tier, from 0.</summary>
    public int sectionId = -1;
    public QuestState state = None;
    public QuestMajorState majorState = QuestMajorState.None;

    /// <summary>Old values of texts that the data file has changed since, by name.</summary>
    public Dictionary<string, string> extra = [];

    /// <summary>0 to 1; below 0 before it is set up.</summary>
    public float progress = -1;

    public string targetStr = "", rewardStr = "", skipStr = "";

    /// <summary>Limits and counts, as the objective stores them.</summary>
    public string progressStr = "";

    public static ref Action<Quest>? OnQuestStateChangedEvent => ref App.State<Events>().StateChanged;
    public static ref Action<Quest>? OnQuestProgressChangedEvent => ref App.State<Events>().ProgressChanged;

    /// <summary>Raised when there is progress, and when the quest is done.</summary>
    internal static ref Action<Quest>? Advanced => ref App.State<Events>().Advanced;
    internal static ref Action<Quest>? Due => ref App.State<Events>().Due;

    /// <summary>Raised before the player skips it, and before it expires: from then on nothing counts for it.</summary>
    internal static ref Action<Quest>? Skipping => ref App.State<Events>().Skipping;
    internal static ref Action<Quest>? Ending => ref App.State<Events>().Ending;

    public bool IsValid => majorState != QuestMajorState.Deleted;
    public bool IsNotStarted => IsValid && state == QuestNotStated;
    public bool IsInActive => IsValid && state is QuestInActive or QuestNotStated;
    public bool IsActive => IsValid && state is QuestActive or QuestWaitingForClaim;
    public bool IsWaitingForClaim => IsValid && state == QuestWaitingForClaim;
    public bool IsCompleted => IsValid && IsDone;

    public float Set { get; set; } = -1;
    public float Id { get; set; } = -1;

    /// <summary>A count and its limit, as shown: "2/5".</summary>
    public string? ProgressFormat { get; set; }

    /// <summary>The key of its text.</summary>
    public string TextId => $"Quest_{sectionId}_{Set}_{Id}";

    /// <summary>Whether the quest is done, whatever the data file says of it now.</summary>
    internal bool IsDone => state is QuestSkipped or QuestCompleted or QuestEnded;

    /// <summary>Changes only while the quest is open; a value below 1 means that it has to be done again.</summary>
    public float Progress
    {
        get => progress;
        set
        {
            if (!IsActive || value == progress)
                return;

            progress = Math.Clamp(value, 0, 1);
            SaveToPrefs();
            OnQuestProgressChangedEvent?.Invoke(this);
            if (progress < 1)
                State = QuestActive;
        }
    }

    /// <summary>The quest's state. Reactivating a quest raises no event.</summary>
    public QuestState State
    {
        get => state;
        set
        {
            if (value == state)
                return;

            bool slept = state == QuestInActive;
            state = value;
            SaveToPrefs();
            if (!slept)
                OnQuestStateChangedEvent?.Invoke(this);
        }
    }

    /// <summary>Whether it is done already when its list opens. A foreman who is beaten stays beaten, whichever list was open then.</summary>
    internal bool IsMet => progress >= 1 || tag != DailyTag && Career.IsLit(sectionId)
        && new ObjectiveText(targetStr).Deed == QuestTarget.ToDo.Win_Boss_Fight;

    /// <summary>The price to skip it; null if that is impossible.</summary>
    internal (ePurchaseType Currency, int Amount)? SkipPrice
    {
        get
        {
            if (skipStr == "")
                return (ePurchaseType.FREE, 0);
            if (JsonValues.Decode(skipStr) is not { } prices)
                return null;
            if (prices.ContainsKey(nameof(ePurchaseType.FREE)))
                return (ePurchaseType.FREE, 0);

            ePurchaseType currency = prices.ContainsKey(nameof(ePurchaseType.GOLD_POINTS)) ? ePurchaseType.GOLD_POINTS : ePurchaseType.DIGI_POINTS;
            return int.TryParse(prices.TextOf($"{currency}"), out int price) && price > 0 ? (currency, price) : null;
        }
    }

    /// <summary>The objective is met: the reward can be collected.</summary>
    internal void BecomeDue()
    {
        if (!IsValid || IsCompleted)
            return;

        State = QuestWaitingForClaim;
        Due?.Invoke(this);
    }

    /// <summary>Pays the reward; false if it is not due. Reward and state are saved in one write.</summary>
    public bool ClaimReward()
    {
        if (!IsWaitingForClaim || rewardStr == "")
            return false;

        using IDisposable one = Prefs.Together();
        if (!Orders.Fulfil(JsonValues.Decode(rewardStr)))
            return false;

        State = QuestCompleted;
        return true;
    }

    /// <summary>Pays a reward that was due when its list was deactivated.</summary>
    internal bool PayLate()
    {
        if (!IsInActive || !IsMet)
            return false;

        State = QuestWaitingForClaim;
        return ClaimReward();
    }

    /// <summary>Skips the quest for its price; false if the player cannot pay.</summary>
    public bool Skip(bool bForced)
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        if (IsCompleted || bForced || SkipPrice is not { } asked)
            return false;

        (ePurchaseType currency, int price) = asked;
        if (price > (currency == ePurchaseType.GOLD_POINTS ? wallet.GoldPoint : wallet.DigiPoint))
            return false;

        using IDisposable one = Prefs.Together();
        Skipping?.Invoke(this);
        if (price > 0)
            wallet.DecreaseCoinsByValue(price, currency, eProcessType.SPENDED);
        progress = 1;
        State = QuestSkipped;
        return true;
    }

    /// <summary>Ends the quest because it has expired.</summary>
    public void End()
    {
        Ending?.Invoke(this);
        State = QuestEnded;
    }

    sealed class Events
    {
        public Action<Quest>? StateChanged, ProgressChanged, Advanced, Due, Skipping, Ending;
    }
}
