using System.Numerics;

namespace Clankdown.Game;

/// <content>The rows of the list. One of them is unfolded.</content>
public sealed partial class QuestMenuController
{
    const float SecondsARow = 0.2f, SpeakerDelay = 0.3f, SecondsToReadReward = 1.3f, SecondsToReadPraise = 2;
    static readonly Vector3 CardPlace = new(0, -92, 0);

    /// <summary>The tasks on the list.</summary>
    public readonly List<Quest> Tasks = [];

    readonly List<QuestItem> _rows = [];
    int _openQuestNo = -1;
    QuestSet? _set;
    Routine? _sequel;               // of the last task that was collected or skipped
    Action? _afterList;

    Node Table => field ??= Node["QuestPanel"]["Table"];

    /// <summary>The first row that is not done; -1: all are.</summary>
    public int IsThereAnyQuestRemaining() => Tasks.FindIndex(quest => !quest.IsCompleted);

    /// <summary>Called when a row's reward was collected, or its task skipped.</summary>
    internal void GoOnAfter(int row)
    {
        _sequel?.Stop();
        _sequel = Run(Sequel(_rows[row]));
    }

    /// <summary>
    /// Shows what was collected, then unfolds the next row. After the last one, the next list follows.
    /// Meanwhile the player can already collect the next reward: then this one's sequel ends.
    /// </summary>
    IEnumerable<Wait> Sequel(QuestItem row)
    {
        bool isSkipped = row.Quest.State == Quest.QuestState.QuestSkipped;
        if (IsThereAnyQuestRemaining() < 0)
            _comesByItself = false;             // from now on, the player may close the list
        if (_set is { NoOfQuestsWaitingForClaim: 0 })
            _giver.StopAsking();
        if (isSkipped)
            DisableTouchControl();
        else
            DropDownNotification.Instance.Withdraw("quest_notification2");
        yield return row.Flash();

        if (!isSkipped)
        {
            Unfold(row.Number);
            row.Card.ShowClaimed();
            yield return Wait.Seconds(SecondsToReadReward);
            if (_openQuestNo != row.Number)
                yield break;                    // the player has opened another row
        }

        if (IsThereAnyQuestRemaining() is >= 0 and var next)
        {
            EnableTouchControl();
            Unfold(next);
            yield break;
        }

        if (isSkipped)
            ShowQuestOutroText();
        if (!IsWorksDone)
            Congratulate();
        yield return Wait.Seconds(SecondsToReadPraise);
        CloseAll(next: IsWorksDone ? OpenSectionCompletedCongatsPanel : ShowList);
    }

    /// <summary>Lets the character who gave the list comment on it.</summary>
    public void ShowNPCPanel()
    {
        if (_set != null)
            _giver.Talk(_set, isPayWaiting: TasksButton.Due > 0);
    }

    /// <summary>Called when the last task was skipped.</summary>
    public void ShowQuestOutroText()
    {
        if (_set != null && _list.IsShown)
            _giver.SayGoodbye(_set);
    }

    /// <summary>Unfolds a row, and folds the one that was open.</summary>
    internal void Unfold(int row)
    {
        if (row == _openQuestNo)
            return;

        if (_openQuestNo >= 0)
            _rows[_openQuestNo].Unfold(false);
        _openQuestNo = row;
        _rows[row].Unfold(true);
    }

    /// <summary>Creates the rows of the current set.</summary>
    void LoadQuest()
    {
        UnloadQuest();
        if (QuestSystem.OnGoingSection is not { } section || QuestSystem.OnGoingSet is not { } set)
            return;

        _set = set;
        Tasks.AddRange(set.QuestList);
        _openQuestNo = IsThereAnyQuestRemaining();
        for (int i = 0; i < Tasks.Count; i++)
            _rows.Add(MakeRow(i, Tasks[i]));
        WriteInfo(QuestInfo, section, ListsText);
        ChooseTier(section.Section);
    }

    void UnloadQuest()
    {
        Tasks.Clear();
        _rows.Clear();
        Table.Clear();
    }

    QuestItem MakeRow(int number, Quest quest)
    {
        Node place = new(number.ToString(), Table);
        QuestItem row = Content.MakePart("Prefabs/quest_item", place).Add<QuestItem>();
        QuestReward card = Content.MakePart("Prefabs/quest_reward", place).Add<QuestReward>();
        row.Node.Name = "quest_item";
        card.Node.Name = "quest_reward";
        row.Number = number;
        row.Card = card;
        row.m_QuestMenuController = this;
        row.SetQuest(number == _openQuestNo, quest);
        card.Node.Position = CardPlace;
        card.m_ptrQuestItem = row;
        card.ShowRewardObject();
        if (number > 0)
            row.Node.Own<TweenScale>().Factor = 0;
        return row;
    }

    /// <summary>Called when the list has slid in: its rows appear one after the other.</summary>
    void ShowRows()
    {
        EnableTouchControl();
        QuestInfo.Own<TweenScale>().PlayForward();
        After(SpeakerDelay, ShowNPCPanel);
        foreach (QuestItem row in _rows)
        {
            if (row.Number > 0)
            {
                TweenScale entrance = row.Node.Own<TweenScale>();
                entrance.Delay = (row.Number - 1) * SecondsARow;
                entrance.PlayForward();
            }
            if (row.Number == _openQuestNo)
                row.Card.Unfold(open: true, row.Number * SecondsARow);
        }
    }

    /// <summary>Called when the list has slid out. The next one may follow.</summary>
    void LeaveRows()
    {
        EnableTouchControl();
        Covered?.Invoke(_afterList == ShowList);
        QuestInfo.Own<TweenScale>().PlayReverse();
        Backdrop.On = _message.IsShown;
        StopCongratulating();
        _afterList?.Invoke();
    }
}
