using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>What older scripts hear of tasks.</summary>
public sealed class OlderTaskTests : PlayerTest
{
    [Fact]
    public void A_script_hears_of_tasks_lists_and_works()
    {
        List<string> told = [];
        QuestSystem.OnQuestSystemQuestReadyForClaimEvent += (_, _, quest) => told.Add($"{quest.TextId} is due");
        QuestSystem.OnQuestSystemQuestCompletedEvent += (_, _, quest) => told.Add($"{quest.TextId} is done");
        QuestSystem.OnQuestSystemSetCompletedEvent += (_, set) => told.Add($"set {set.Id} is done");
        QuestSystem.OnQuestSystemSetActivatedEvent += (_, set) => told.Add($"set {set.Id} begins");
        QuestSystem.OnQuestSystemSectionCompletedEvent += works => told.Add($"works {works.Section} are done");
        QuestSystem.Instance.ActivateSection(0, bAutoAccept: true);
        (PlayerGameData.Instance.m_Wallet.GoldPoint, PlayerGameData.Instance.m_Wallet.DigiPoint) = (1_000_000, 1_000_000);
        QuestSystem.ActiveQuest(1)!.State = Quest.QuestState.QuestWaitingForClaim;
        Assert.True(QuestSystem.ClaimReward(1));
        foreach (Quest quest in QuestSystem.ActiveSection!.questSetList.SelectMany(set => set.QuestList).Skip(1))
            Assert.True(quest.Skip(bForced: false), quest.targetStr);
        Assert.Equal("Quest_0_1_1 is due, Quest_0_1_1 is done, Quest_0_1_2 is done, Quest_0_1_3 is done, set 1 is done, set 2 begins", string.Join(", ", told[..6]));
        Assert.Equal("works 0 are done", told[^1]);
    }

    [Fact]
    public void A_list_that_is_done_leaves_nothing_to_watch()
    {
        (Quest quest, QuestSet list) = OneTask.Open("Earn;DIGI_POINTS;5");
        quest.End();
        QuestTarget.Init(list);
        Assert.Null(QuestTarget.activeQuestList);

        QuestSystem.Instance.ActivateSection(0, bAutoAccept: true);
        QuestTarget.ClearAll();
        Assert.Null(QuestTarget.activeQuestList);
        QuestTarget.Init(null);                             // the list that is open
        Assert.NotEmpty(QuestTarget.activeQuestList!);
    }
}
