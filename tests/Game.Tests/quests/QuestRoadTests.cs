namespace Clankdown.Tests;

/// <summary>The tasks of the first works, as they ship.</summary>
public sealed class QuestRoadTests : CardTest
{
    const int Reward = 300, SkipPrice = 420, StepsToMove = 120, StepsToCollect = 50, StepsAway = 400;

    static QuestSet Set => QuestSystem.OnGoingSet!;

    static string States => string.Join(' ', Set.questList.Select(quest => $"{quest.state}".Replace("Quest", "")));

    [Fact]
    public void A_set_is_met_claimed_and_followed_by_the_next()
    {
        List<string> told = [];
        QuestSystem.OnQuestSystemQuestReadyForClaimEvent += (_, _, quest) => told.Add($"{quest.TextId} is due");
        QuestSystem.OnQuestSystemQuestCompletedEvent += (_, _, quest) => told.Add($"{quest.TextId} is done");
        QuestSystem.OnQuestSystemSetCompletedEvent += (_, set) => told.Add($"set {set.setId} is done");
        QuestSystem.OnQuestSystemSetActivatedEvent += (_, set) => told.Add($"set {set.setId} begins");
        QuestSystem.Instance.ActivateSection(0, true);
        Assert.Equal((0, 1f, "Active Active Active"), (QuestSystem.OnGoingSection!.sectionId, Set.setId, States));

        EquipSilver();
        Assert.Equal("WaitingForClaim WaitingForClaim Active", States);

        Saved.m_Wallet.m_DigiPoints = SkipPrice - Reward;
        Assert.False(QuestSystem.Skip(3));
        Assert.True(QuestSystem.ClaimReward(1));
        Assert.False(QuestSystem.ClaimReward(1));
        Assert.Equal(SkipPrice, Saved.m_Wallet.DigiPoint);
        Assert.True(QuestSystem.Skip(3));
        Assert.Equal((0, "Completed WaitingForClaim Skipped"), (Saved.m_Wallet.DigiPoint, States));

        Restart();
        Assert.Equal((1f, "Completed WaitingForClaim Skipped"), (Set.setId, States));
        Assert.True(QuestSystem.ClaimReward(2));
        Assert.Equal((2f, "Active Active Active"), (Set.setId, States));
        Assert.Equal("Quest_0_1_1 is due, Quest_0_1_2 is due, Quest_0_1_1 is done, Quest_0_1_3 is done, Quest_0_1_2 is done, set 1 is done, set 2 begins", string.Join(", ", told));
    }

    /// <summary>Tasks that cannot be done do not take the place of those that are.</summary>
    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(1, false, 1)]
    [InlineData(1, true, 0)]
    public void Who_has_to_collect_first_is_led_back_from_the_tasks_of_another_works(int opened, bool isDone, int active)
    {
        Saved.m_UnlockedTier = opened;
        QuestMenuController list = QuestMenuController.instance!;
        QuestSystem.Instance.ActivateSection(0, true);
        if (isDone)
            QuestSystem.Instance.GetQuestSection(1)!.State = QuestSection.QuestSectionState.SectionCompleted;
        list.AutoOpenQuestPanel();
        Run(StepsToMove);
        Press("tierbtn_1");
        Run(StepsToMove);
        Assert.Equal((active, active == 1), (QuestSystem.OnGoingSection!.Section, list.isPanelOpened()));

        list.ClosePanelOnBackKey();
        Run(StepsToMove);
        Assert.Equal((0, true, true), (QuestSystem.OnGoingSection!.Section, list.isPanelOpened(), PopUpController.Instance.bIsOnScreen));
    }

    [Fact]
    public void Who_leaves_with_the_last_reward_finds_the_next_list_ready()
    {
        QuestSystem.Instance.ActivateSection(0, true);
        Saved.m_Wallet.m_DigiPoints = SkipPrice * 2;
        Assert.True(QuestSystem.Skip(1) && QuestSystem.Skip(3));
        EquipSilver();
        OpenList();
        Press("ClaimButton");
        Run(StepsToCollect);
        Key(Clankdown.Engine.Key.Escape);
        Run(StepsAway);

        OpenList();
        Assert.Equal((2f, false), (Set.setId, Node.Named("congratulation_panel") is { Active: true }));

        void OpenList()
        {
            QuestMenuController.instance!.OpenQuestPanel();
            Run(StepsToMove);
        }
    }

    static void EquipSilver()
    {
        eRobotCardName silver = GameProgressionController.Instance.m_objSilverRobotList[0];
        Team(silver, eRobotCardName.bubbles, eRobotCardName.razor);
        QuestTarget.FireOnItemPurchasedEvent(eProductCategory.ROBOT_CARD, $"{silver}", 1);
        QuestTarget.FireOnRobotsEquippedEvent(silver, eRobotCardName.bubbles, eRobotCardName.razor);
    }

    /// <summary>As the next launch reads it.</summary>
    static void Restart()
    {
        QuestSystem.Instance.Node.Destroy();
        QuestSystem.Instance.ActivateSection(0, true);
    }
}
