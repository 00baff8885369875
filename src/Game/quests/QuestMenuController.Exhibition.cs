namespace Clankdown.Game;

/// <content>The exhibition of the day: while the menu is open it is shown, and the next one is made.</content>
public sealed partial class QuestMenuController
{
    const int ExhibitionMessage = 9876;
    const string ExhibitionPayload = "exhibition,0,0,0,0";

    DailyExhibitionQuestItem? m_DailyExhibitionQuestItem;

    static bool IsInMenu => Globals.m_ActiveController == eController.MENU_CONTROLLER;

    /// <summary>The tile of the daily exhibition, for whoever shows it; a new one if the last has gone.</summary>
    public DailyExhibitionQuestItem NewGetQuestDailyExhibition()
    {
        if (m_DailyExhibitionQuestItem is not { Alive: true })
        {
            Node tile = Content.Make("Prefabs/landing_screen/mode_3", Node)!;
            m_DailyExhibitionQuestItem = tile.Get<DailyExhibitionQuestItem>() ?? tile.Add<DailyExhibitionQuestItem>();
            tile.Add<QuestType>().ItemQuestType = QuestType.eQuestType.DAILY_QUEST;
            tile.On = false;
        }
        return m_DailyExhibitionQuestItem;
    }

    /// <summary>Tells the player when the next free one opens.</summary>
    public static void SetLocalPushNotiForDailyExihibitionFight(long milliseconds)
    {
        QNPushNotification.CancelLocalNotification(ExhibitionMessage);
        if (Globals.bExhibitionLocalPush)
            QNPushNotification.ScheduleLocalNotification(
                new() { pnid = ExhibitionMessage, message = Texts.Of("exhibition_notification"), pushData = ExhibitionPayload }, milliseconds);
    }

    protected override void OnEnable()
    {
        DailyExhibitionSystem.OnExhibitionAvailableEvent += CbOnExhibitionAvailableEvent;
        DailyExhibitionSystem.OnExhibitionCompletedEvent += CbOnExhibitionCompletedEvent;
        DailyExhibitionSystem.OnExhibitionExpiredEvent += CbOnExhibitionExpiredEvent;
        DailyExhibitionSystem.OnNetworkErrorEvent += CbOnNetworkErrorEvent;
        DailyExhibitionSystem.OnCheckTimeRemainingEvent += CbOnCheckTimeRemainingEvent;
    }

    protected override void OnDisable()
    {
        DailyExhibitionSystem.OnExhibitionAvailableEvent -= CbOnExhibitionAvailableEvent;
        DailyExhibitionSystem.OnExhibitionCompletedEvent -= CbOnExhibitionCompletedEvent;
        DailyExhibitionSystem.OnExhibitionExpiredEvent -= CbOnExhibitionExpiredEvent;
        DailyExhibitionSystem.OnNetworkErrorEvent -= CbOnNetworkErrorEvent;
        DailyExhibitionSystem.OnCheckTimeRemainingEvent -= CbOnCheckTimeRemainingEvent;
    }

    void CbOnExhibitionAvailableEvent(Exhibition exhibition, bool isNew)
    {
        if (!IsInMenu)
            return;
        ShowExhibition();
        if (isNew && Globals.ScheduleExhibitionPushNotification == 1)
            SetLocalPushNotiForDailyExihibitionFight((long)ServerTimer.Instance.TimeRemaining);
    }

    /// <summary>The same day has another one, but not for nothing.</summary>
    void CbOnExhibitionCompletedEvent(Exhibition exhibition)
    {
        if (IsInMenu)
            DailyExhibitionSystem.instance.SetupNext(exhibition);
    }

    void CbOnExhibitionExpiredEvent(Exhibition exhibition)
    {
        if (IsInMenu)
            DailyExhibitionSystem.instance.SetupExhibition(Exhibition.ExhibitionState.Fight);
    }

    void CbOnNetworkErrorEvent(Exhibition? exhibition, string error)
    {
        if (!IsInMenu)
            return;
        ShowExhibition();
        CbOnCheckTimeRemainingEvent(exhibition);
    }

    /// <summary>Called when nobody knows whether there is an exhibition: the list turns to its next quest.</summary>
    void CbOnCheckTimeRemainingEvent(Exhibition? exhibition)
    {
        if (IsInMenu && m_PanelOpen)
            ResetOpenQuestItem();
    }

    void ShowExhibition() => NewGetQuestDailyExhibition().UpdateDailyExhibitionQuest();
}
