using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>What older scripts hear of tasks.</summary>
public sealed class OlderTaskTests : CardTest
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
        (Saved.Wallet.GoldPoint, Saved.Wallet.DigiPoint) = (1_000_000, 1_000_000);
        QuestSystem.ActiveQuest(1)!.State = Quest.QuestState.QuestWaitingForClaim;
        Assert.True(QuestSystem.ClaimReward(1));
        foreach (Quest quest in QuestSystem.ActiveSection!.questSetList.SelectMany(set => set.QuestList).Skip(1))
            Assert.True(quest.Skip(bForced: false), quest.TextId);
        Assert.Equal("Quest_0_1_1 is due, Quest_0_1_1 is done, Quest_0_1_2 is done, Quest_0_1_3 is done, set 1 is done, set 2 begins", string.Join(", ", told[..6]));
        Assert.Equal("works 0 are done", told[^1]);
    }

    [Fact]
    public void A_list_that_is_done_leaves_nothing_to_watch()
    {
        (Quest quest, QuestSet list) = OneTask.Open("Earn,DIGI_POINTS,5");
        quest.End();
        QuestTarget.Init(list);
        Assert.Null(QuestTarget.activeQuestList);

        QuestSystem.Instance.ActivateSection(0, bAutoAccept: true);
        QuestTarget.ClearAll();
        Assert.Null(QuestTarget.activeQuestList);
        QuestTarget.Init(null);                             // the list that is open
        Assert.NotEmpty(QuestTarget.activeQuestList!);
    }

    /// <summary>A named robot needs all three; of others one is enough, if they are of the grade that is asked for.</summary>
    [Theory]
    [InlineData("khan", "3 3 2", false)]
    [InlineData("khan", "3 3 3", true)]
    [InlineData("gold", "1 3 1", true)]
    [InlineData("gold", "2 2 2", false)]
    [InlineData("silver", "3 3 3", false)]
    public void A_task_about_all_specials_waits_for_the_last(string robot, string levels, bool isDue)
    {
        Own(eRobotCardName.khan);
        Quest quest = new(works: 0, set: 100, id: 1, ObjectiveText.Read($"Upgrade_SP_All;{robot};3"));
        DailyQuestTarget.Open(quest);
        foreach ((int i, string level) in levels.Split(' ').Index())
            eRobotCardName.khan.Card!.m_objSpecialPower.SpecialPowerInfoList[i].DamageLevel = int.Parse(level);
        Workbench.Strengthened.Send(eRobotCardName.khan, eSpecialPowerType.SP_1, 3);
        Assert.Equal(isDue, quest.IsWaitingForClaim);
    }

    [Fact]
    public void A_script_hears_and_tells_what_happens_in_the_ring()
    {
        List<string> told = [];
        QuestTarget.OnReactionSetStateEvent += (player, rival, own, other) => told.Add($"{player} {rival} {own} {other}");
        QuestTarget.OnTagInEvent += (_, _, own, _) => told.Add($"{own}");
        QuestTarget.OnFightEndEvent += (_, _, result) => told.Add($"{result}");
        QuestTarget.FireOnReactionSetStateEvent(1, 2, eCharacterState.LP1, eCharacterState.LP1Reaction);
        QuestTarget.FireOnTagInEvent(1, 2, eCharacterState.GetOut, eCharacterState.Stance);
        QuestTarget.FireOnFightEndEvent(0, 0, OlderTerms.Results.Lose);
        Assert.Equal(["1 2 LP1 LP1Reaction", "GetOut", "Lose"], told);
    }

    [Fact]
    public void A_script_finds_the_figures_of_the_last_fight()
    {
        FightAnalysisData fight = FightAnalysisData.Instance;
        fight.SetBlocked();
        fight.SetSpecialPerformed(2, 35);
        fight.KnockDown(eCharacterState.SP2, 80);
        fight.m_objUserRobotAnalysisData[1].m_iTotalBlocked += 2;
        fight.m_objUserRobotAnalysisData[1].SPDataList[0].m_iSPPerformed = 4;
        Assert.Equal((3, 4, 1, false), (fight.GetTotalBlocked(), fight.GetSpecialMoveOnePerformed(), fight.GetSpecialMoveTwoPerformed(), fight.IsFightWithoutSpecial()));
        Assert.Equal((true, false), (fight.IsOppHealthRemainingSPSatisfy(35, 1), fight.IsOppHealthRemainingSPSatisfy(99, 0)));
        Assert.Equal((true, false, true), (fight.m_bSpecialTwoUsedFinishOPP, fight.m_bHPUsedFinishOPP, fight.IsPlayerHealthRemainingSatisfy(80)));
    }
}
