namespace Clankdown.Game;

/// <summary>The button of the tasks in the top bar. Its badge shows the number of rewards to collect.</summary>
sealed class TasksButton
{
    const float BesideBar = 76;         // half its width and a gap

    readonly QuestMenuController _quests;
    readonly Node _node;
    readonly Label _number;

    public TasksButton(QuestMenuController quests)
    {
        _quests = quests;
        _node = quests.Node["QuestButton"];
        _number = quests.Node.Find<Label>("quest_badge_count");
        _node.On = false;
    }

    public bool IsShown { set => _node.On = value; }

    /// <summary>The number of rewards to collect, including that of the daily exhibition.</summary>
    public static int Due
    {
        get
        {
            if (QuestSystem.OnGoingSet is not { } set)
                return 0;

            bool isExhibitionDue = DailyExhibitionSystem.instance.currentExhibition is { IsWaitingForClaim: true };
            return set.NoOfQuestsWaitingForClaim + (isExhibitionDue ? 1 : 0);
        }
    }

    public void Step()
    {
        if (!_node.Active)
            return;

        FollowBar();
        _number.ShowCount(Due);
    }

    /// <summary>Puts the button to the right of the last one in the top bar.</summary>
    void FollowBar()
    {
        if (_quests.Menu.Bar.Node["TopLeft"].All<HitBox>().LastOrDefault() is { } last)
            _node.World = _node.World with { X = last.Shown.High.X + BesideBar };
    }
}
