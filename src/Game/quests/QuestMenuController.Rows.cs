using System.Numerics;

namespace Clankdown.Game;

/// <content>The rows of the list. One of them is unfolded.</content>
public sealed partial class QuestMenuController
{
    const float SecondsARow = 0.2f, SpeakerDelay = 0.3f;
    static readonly Vector3 CardPlace = new(0, -92, 0);

    readonly List<QuestItem> QuestList = [];
    int m_OpenQuestNo = -1;
    QuestSet? _set;
    bool m_LoadNextQuestSet, m_LoadQuestSetCompletedPanel;

    Node Table => field ??= Node["QuestPanel"]["Table"];

    /// <summary>The first row that is not done; -1: all are.</summary>
    public int IsThereAnyQuestRemaining() => Globals.CurrentQuestListInfo.FindIndex(quest => !quest.IsCompleted);

    /// <summary>Unfolds the next row after one was collected or skipped.</summary>
    public void OpenQuestItem(int row)
    {
        EnableTouchControl();
        ProcessQuestItem(row);
    }

    public void SkipButtonClicked(int row) => ProcessQuestItem(row);

    /// <summary>Shows what was collected. The player need not wait for the next reward: its button moves only when this one has been read.</summary>
    public void ClaimButtonClicked(int row)
    {
        ProcessQuestItem(row);
        QuestList[row].Card.ShowClaimed();
        EnableTouchControl();
    }

    /// <summary>Who gave the list says something about it.</summary>
    public void ShowNPCPanel()
    {
        if (_set != null)
            _giver.Talk(_set, isPayWaiting: TasksButton.Due > 0);
    }

    /// <summary>The last task was skipped.</summary>
    public void ShowQuestOutroText()
    {
        if (_set != null && IsListShown)
            _giver.SayGoodbye(_set);
    }

    public void ResetOpenQuestItem()
    {
        if (IsThereAnyQuestRemaining() is >= 0 and var row)
            ProcessQuestItem(row);
    }

    /// <summary>A row was pressed.</summary>
    internal void QuestItemClicked(int row)
    {
        Globals.PlayMenuSound(eSoundName.X5_sfx_level_text_up);
        if (row != m_OpenQuestNo)
            ProcessQuestItem(row);
    }

    /// <summary>Unfolds a row; the one that was open folds up.</summary>
    void ProcessQuestItem(int row)
    {
        if (row == m_OpenQuestNo)
            return;

        if (m_OpenQuestNo >= 0)
            QuestList[m_OpenQuestNo].Unfold(false);
        m_OpenQuestNo = row;
        QuestList[row].Unfold(true);
    }

    /// <summary>Makes the rows of the set that is open.</summary>
    void LoadQuest()
    {
        UnloadQuest();
        if (QuestSystem.OnGoingSection is not { } section || QuestSystem.OnGoingSet is not { } set)
            return;

        _set = set;
        Globals.CurrentQuestListInfo.AddRange(set.QuestList.Where(quest => quest.IsValid));
        m_OpenQuestNo = IsThereAnyQuestRemaining();
        for (int i = 0; i < Globals.CurrentQuestListInfo.Count; i++)
            QuestList.Add(MakeRow(i, Globals.CurrentQuestListInfo[i], set));
        WriteInfo(_questInfo, section, ListsText);
        ChooseTier(section.Section);
    }

    void UnloadQuest()
    {
        Globals.CurrentQuestListInfo.Clear();
        QuestList.Clear();
        Table.Clear();
    }

    QuestItem MakeRow(int number, Quest quest, QuestSet set)
    {
        Node place = new(number.ToString(Globals.ci), Table);
        QuestItem row = Content.MakePart("Prefabs/quest_item", place).Add<QuestItem>();
        QuestReward card = Content.MakePart("Prefabs/quest_reward", place).Add<QuestReward>();
        row.Node.Add<QuestType>();
        (row.Node.Name, card.Node.Name) = ("quest_item", "quest_reward");
        (row.Number, row.Card, row.m_QuestMenuController) = (number, card, this);
        row.SetQuest(number == m_OpenQuestNo, quest, set);
        card.Node.Position = CardPlace;
        (card.m_ptrQuestItem, card.m_QuestMenuController) = (row, this);
        card.ShowRewardObject();
        if (number > 0)
            row.Node.Own<TweenScale>().Factor = 0;
        return row;
    }

    /// <summary>The list has slid in: its rows appear one after the other.</summary>
    void ShowRows()
    {
        (m_PanelOpen, m_LoadNextQuestSet, m_LoadQuestSetCompletedPanel) = (true, false, false);
        EnableTouchControl();
        _questInfo.Own<TweenScale>().PlayForward();
        After(SpeakerDelay, ShowNPCPanel);
        foreach (QuestItem row in QuestList)
        {
            if (row.Number > 0)
            {
                TweenScale entrance = row.Node.Own<TweenScale>();
                entrance.Delay = (row.Number - 1) * SecondsARow;
                entrance.PlayForward();
            }
            if (row.Number == m_OpenQuestNo)
                row.Card.Unfold(open: true, row.Number * SecondsARow);
        }
    }

    /// <summary>The list has moved out; the next one may follow.</summary>
    void LeaveRows()
    {
        m_PanelOpen = _questPanel.Node.On = false;
        EnableTouchControl();
        Covered?.Invoke(m_LoadNextQuestSet);
        _questInfo.Own<TweenScale>().PlayReverse();
        _backdrop.On = IsSectionShown;
        StopCongratulating();
        if (m_LoadNextQuestSet)
            ShowList();
        else if (m_LoadQuestSetCompletedPanel)
            OpenSectionCompletedCongatsPanel();
        else if (!IsSectionShown)
            GoOn();
    }
}
