/*
 * Holds the objectives being watched and connects each to the events it needs. Init replaces the
 * objectives of a set's tag with new ones and starts them through Begin, which reports those
 * already met and subscribes those of the menu. Ring objectives stay unsubscribed there until
 * AddCallBacks is called on a valid one. The flag bCallBacksAdded pairs AddCallBacks with
 * RemoveCallBacks, and ClearAll unsubscribes an objective before dropping it from the shared list.
 */
namespace Clankdown.Game;

/// <content>The objectives of the open sets, and what each of them listens to.</content>
public sealed partial class QuestTarget
{
    /// <summary>In the order of the quests; null when no set is open.</summary>
    public static ref List<QuestTarget>? activeQuestList => ref App.State<Live>().Targets;

    /// <summary>
    /// The float ids must match exactly, so pass the quest's own values and not computed ones.
    /// </summary>
    public static QuestTarget? GetQuestTarget(int section, float set, float quest) =>
        activeQuestList?.Find(target => target.sectionId == section && target.setId == set && target.questId == quest);

    internal static QuestTarget? Of(Quest quest) => activeQuestList?.Find(target => target._quest == quest);

    /// <summary>Begins to watch a set, the open one if none is named. What is met already is told at once.</summary>
    public static void Init(QuestSet? set)
    {
        set ??= QuestSystem.OnGoingSet;
        if (set is not { questList.Count: > 0 })
            return;
        // Without this, a second Init for the same set would leave two objectives per quest. Those
        // with another tag stay.
        ClearAll(set.tag);
        foreach (Quest quest in set.questList.Where(quest => quest is { IsValid: true, IsCompleted: false }))
        {
            QuestTarget target = new(quest);
            (activeQuestList ??= []).Add(target);
            // Begin may report at once, so the objective is already in the list for handlers that
            // look it up.
            target.Begin();
        }
    }

    /// <param name="system">Whose objectives are over.</param>
    public static void ClearAll(int system)
    {
        // FindAll returns a separate list, which allows removal from the active one inside the
        // loop.
        foreach (QuestTarget over in activeQuestList?.FindAll(target => target.tag == system) ?? [])
        {
            over.RemoveCallBacks();
            activeQuestList!.Remove(over);
        }
    }

    void Begin()
    {
        if (bCompleted)
        {
            TellProgress();
            TellCompleted();
        }
        else if (type == QuestType.Menu)
        {
            // Must come before PreCheck: if that completes the objective through SetCompleted,
            // RemoveCallBacks finds the flag set and unsubscribes. The other way round, a finished
            // objective would go on listening.
            AddCallBacks();
            PreCheck(bForced: false);
        }
    }

    /// <summary>Each objective hears only what it can count.</summary>
    public void AddCallBacks()
    {
        // Subscribing twice would make one event count twice.
        if (!bIsValid || bCallBacksAdded)
            return;
        bCallBacksAdded = true;
        if (type == QuestType.Ingame)
            HearRing();
        else
            HearMenu();
    }

    void HearRing()
    {
        // The end of the fight matters to all ring objectives; the branches below add at most one
        // more event.
        OnFightEndEvent += OnFightEnd;
        if (toDo is ToDo.Hit or ToDo.Get_Hit or ToDo.Block)
            OnReactionSetStateEvent += OnHappening;
        else if (toDo is ToDo.Knock_Down or ToDo.Get_Knock_Down or ToDo.Knock_Down_All or ToDo.Win_Boss_Fight or ToDo.Replay)
            OnKnockDownEvent += OnHappening;
        else if (toDo == ToDo.Tag)
            OnTagInEvent += OnHappening;
        else if (AsksForQuickTimes)
            OnQTEStoppedEvent += OnQTEStopped;
    }

    void HearMenu()
    {
        // Any other deed subscribes to nothing, though bCallBacksAdded is set all the same.
        switch (toDo)
        {
            case ToDo.Equip:
                OnRobotsEquippedEvent += OnRobotsEquipped;
                break;
            case ToDo.Levelup:
                OnRobotLevelUpEvent += OnRobotLevelUp;
                break;
            case ToDo.Rankup:
                OnRobotRankUpEvent += OnRobotRankUp;
                break;
            case ToDo.Buy:
                OnItemPurchasedEvent += OnItemPurchased;
                break;
            case ToDo.Unlock_SP or ToDo.Unlock_SP_All:
                OnUnlockSPEvent += OnSPUnlock;
                break;
            case ToDo.Upgrade_SP or ToDo.Upgrade_SP_All:
                OnUpgradeSPEvent += OnUpgradeSP;
                break;
            case ToDo.Earn:
                OnEarnEvent += OnMoney;
                break;
            case ToDo.Spend:
                OnSpendEvent += OnMoney;
                break;
        }
    }

    public void RemoveCallBacks()
    {
        if (!bCallBacksAdded)
            return;
        bCallBacksAdded = false;
        // Removes every handler whatever the deed, since -= does nothing for one that was not
        // added. An event added to HearRing or HearMenu needs its line here too, or the objective
        // goes on counting after its end.
        OnFightEndEvent -= OnFightEnd;
        OnReactionSetStateEvent -= OnHappening;
        OnKnockDownEvent -= OnHappening;
        OnTagInEvent -= OnHappening;
        OnQTEStoppedEvent -= OnQTEStopped;
        OnRobotsEquippedEvent -= OnRobotsEquipped;
        OnRobotLevelUpEvent -= OnRobotLevelUp;
        OnRobotRankUpEvent -= OnRobotRankUp;
        OnItemPurchasedEvent -= OnItemPurchased;
        OnUnlockSPEvent -= OnSPUnlock;
        OnUpgradeSPEvent -= OnUpgradeSP;
        OnEarnEvent -= OnMoney;
        OnSpendEvent -= OnMoney;
    }

    sealed class Live
    {
        public List<QuestTarget>? Targets;
    }
}
