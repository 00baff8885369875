using System.Numerics;

namespace Clankdown.Game;

/// <summary>The panel with a list of tasks: a row for each, with its reward below. One row is unfolded.</summary>
sealed class TaskList(Node menu, Action<int> worksPressed, Action moved) : SlidingPanel(menu["QuestPanel"], worksPressed, moved)
{
    const float SecondsARow = 0.2f;
    static readonly Vector3 CardPlace = new(0, -92, 0);

    readonly List<QuestItem> _rows = [];

    /// <summary>The list that was shown last; null before the first.</summary>
    public QuestSet? Set { get; private set; }

    /// <summary>The number of the unfolded row; -1: none.</summary>
    public int Unfolded { get; private set; }

    /// <summary>The first row whose task is not done; -1: all are.</summary>
    public int Next => Set?.QuestList.FindIndex(quest => !quest.IsCompleted) ?? -1;

    /// <summary>The button of the first reward that can be collected; null: there is none.</summary>
    public Node? FirstToCollect => _rows.Find(row => row.Quest.IsWaitingForClaim)?.ClaimButton;

    Node Table => Node["Table"];
    Node Congratulation => Node["congratulation_panel"];

    /// <param name="then">Called when the list has slid in.</param>
    public void Show(QuestSection works, QuestSet set, Action then)
    {
        Set = set;
        Unfolded = Next;
        Table.Clear();
        _rows.Clear();
        foreach (Quest quest in set.QuestList)
            _rows.Add(MakeRow(_rows.Count, quest));
        WriteHeading(works, ListsInGold);
        Choose(works);
        SlideIn(then);
    }

    /// <summary>Unfolds a row, and folds the one that was open.</summary>
    public void Unfold(int row)
    {
        if (row == Unfolded)
            return;

        if (Unfolded >= 0)
            _rows[Unfolded].Unfold(false);
        Unfolded = row;
        _rows[row].Unfold(true);
    }

    /// <summary>Says over the rows that the list is done.</summary>
    public void Congratulate(QuestSection works)
    {
        Congratulation.On = true;
        MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
        WriteHeading(works, ListsInGold);
    }

    protected override void OnMoved(bool isIn)
    {
        Congratulation.On = false;
        if (isIn)
            ShowRows();
    }

    /// <summary>Lets the rows appear one after the other. The first is there already.</summary>
    void ShowRows()
    {
        foreach (QuestItem row in _rows)
        {
            if (row.Number > 0)
            {
                TweenScale entrance = row.Node.Own<TweenScale>();
                entrance.Delay = (row.Number - 1) * SecondsARow;
                entrance.PlayForward();
            }
            if (row.Number == Unfolded)
                row.Card.Unfold(open: true, row.Number * SecondsARow);
        }
    }

    QuestItem MakeRow(int number, Quest quest)
    {
        Node place = new(number.ToString(), Table);
        QuestItem row = Content.MakePart("screens/parts/quest_item", place).Add<QuestItem>();
        QuestReward card = Content.MakePart("screens/parts/quest_reward", place).Add<QuestReward>();
        row.Node.Name = "quest_item";
        card.Node.Name = "quest_reward";
        row.Number = number;
        row.Card = card;
        row.SetQuest(number == Unfolded, quest);
        card.Node.Position = CardPlace;
        card.ShowRewardObject(quest);
        if (number > 0)
            row.Node.Own<TweenScale>().Factor = 0;
        return row;
    }
}
