using static Clankdown.Game.Quest.QuestState;

namespace Clankdown.Game;

/// <content>Going on, being claimed, being skipped.</content>
public sealed partial class Quest
{
    /// <summary>Changes only while the quest is open; what falls below 1 has to be done again.</summary>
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

    /// <summary>Who wakes up a quest that slept tells nobody.</summary>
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

    /// <summary>What it costs to be done with it; null when that cannot be bought.</summary>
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
            return int.TryParse(prices.TextOf($"{currency}"), Globals.ci, out int price) && price > 0 ? (currency, price) : null;
        }
    }

    /// <summary>Pays the reward; false when there is nothing to pay yet. Reward and mark are one write.</summary>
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

    /// <summary>Pays what it costs to be done with it; false when the player cannot.</summary>
    public bool Skip(bool bForced)
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        if (IsCompleted || bForced || SkipPrice is not var (currency, price) || price > (currency == ePurchaseType.GOLD_POINTS ? wallet.GoldPoint : wallet.DigiPoint))
            return false;

        using IDisposable one = Prefs.Together();
        if (price > 0)
            wallet.DecreaseCoinsByValue(price, currency, eProcessType.SPENDED);
        QuestTarget.GetQuestTarget(sectionId, setId, questId)?.SkipQuestTarget(this);
        progress = 1;
        State = QuestSkipped;
        return true;
    }

    /// <summary>Its time is over.</summary>
    public void End()
    {
        QuestTarget.GetQuestTarget(sectionId, setId, questId)?.EndQuestTarget(this);
        State = QuestEnded;
    }

    /// <summary>As if it had never been begun.</summary>
    public void ResetProgress()
    {
        if (!IsValid || IsActive)
            return;
        (state, progress, progressStr) = (QuestNotStated, 0, "");
        SaveToPrefs();
    }
}
