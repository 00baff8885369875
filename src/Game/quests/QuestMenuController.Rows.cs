using System.Numerics;

namespace Clankdown.Game;

/// <content>The rows of the list. One of them is unfolded.</content>
public sealed partial class QuestMenuController
{
    const float SecondsARow = 0.2f, SpeakerDelay = 0.3f;
    static readonly Vector3 CardPlace = new(0, -92, 0);

    /// <summary>The tasks on the list.</summary>
    public readonly List<Quest> Tasks = [];

    readonly List<QuestItem> _rows = [];
    int _openQuestNo = -1;
    QuestSet? _set;
    Action? _afterList;

    Node Table => field ??= Node["QuestPanel"]["Table"];

    /// <summary>The first row that is not done; -1: all are.</summary>
    public int IsThereAnyQuestRemaining() => Tasks.FindIndex(quest => !quest.IsCompleted);

    /// <summary>Unfolds the next row after one was collected or skipped.</summary>
    public void OpenQuestItem(int row)
    {
        EnableTouchControl();
        ProcessQuestItem(row);
    }

    public void SkipButtonClicked(int row) => ProcessQuestItem(row);

    /// <summary>Shows what was collected. Meanwhile the player can already collect the next reward.</summary>
    public void ClaimButtonClicked(int row)
    {
        ProcessQuestItem(row);
        _rows[row].Card.ShowClaimed();
    }

    /// <summary>Keeps the row open that tells of the last reward, as the player has gone on.</summary>
    void StopTelling()
    {
        if (_openQuestNo >= 0)
            _rows[_openQuestNo].Card.StopTelling();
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

    /// <summary>Called when a row was pressed.</summary>
    internal void QuestItemClicked(int row)
    {
        MenuSounds.Play(eSoundName.X5_sfx_level_text_up);
        if (row != _openQuestNo)
            ProcessQuestItem(row);
    }

    /// <summary>Unfolds a row, and folds the one that was open.</summary>
    void ProcessQuestItem(int row)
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
        card.m_QuestMenuController = this;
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
