using System.Numerics;

namespace Clankdown.Tests;

/// <summary>From one list of tasks to the next.</summary>
public sealed class QuestRoadTests : CardTest
{
    const int StepsToMove = 120, StepsToCollect = 50, StepsAway = 400, Reward = 300, SkipPrice = 90;

    /// <summary>The tasks of these tests, whatever the game's own table says.</summary>
    static readonly string Tasks = $"""
        tier,set,quest,deed,what,number,robot,wins,type,value,skip,currency,rival
        Tier1,1,1,Buy,,1,silver,,DigiPoint,{Reward},{SkipPrice},DIGI_POINTS,
        Tier1,1,2,Equip,,1,silver,,Buff,SP_OVERKILL,{SkipPrice},DIGI_POINTS,
        Tier1,1,3,Hit,LP,25,,,GoldPoint,8,{SkipPrice},DIGI_POINTS,
        Tier1,2,1,Hit,HP,12,,,DigiPoint,{Reward},{SkipPrice},DIGI_POINTS,
        Tier1,2,2,Block,,3,,,Buff,DOUBLE_THREAT,{SkipPrice},DIGI_POINTS,
        Tier1,2,3,Knock_Down,,4,,,GoldPoint,8,{SkipPrice},DIGI_POINTS,
        Tier1,3,1,Tag,,5,,,DigiPoint,{Reward},{SkipPrice},DIGI_POINTS,
        Tier1,3,2,Levelup,,3,bronze,,Buff,DIMINISHER,{SkipPrice},DIGI_POINTS,
        Tier1,3,3,Upgrade_SP,SP_1,2,silver,,GoldPoint,8,{SkipPrice},DIGI_POINTS,
        Tier1,4,1,Hit,LP_Combo,3,,,DigiPoint,{Reward},{SkipPrice},DIGI_POINTS,
        Tier1,4,2,Knock_Down_All,,3,,1,Buff,ELECTRIC_STRINGS,{SkipPrice},DIGI_POINTS,
        Tier1,4,3,Win_Boss_Fight,,3,,1,RobotCard,duhh,{SkipPrice},DIGI_POINTS,
        Tier2,1,1,Tag,,6,,,DigiPoint,{Reward},{SkipPrice},DIGI_POINTS,
        """;

    public QuestRoadTests() => ReadTasks();

    static QuestSet Set => QuestSystem.OnGoingSet!;

    static string States => string.Join(' ', Set.QuestList.Select(quest => $"{quest.State}".Replace("Quest", "")));

    [Fact]
    public void A_set_is_met_claimed_and_followed_by_the_next()
    {
        List<string> told = [];
        Quest.Changed.Listeners += quest => told.Add($"{quest.Set}.{quest.Id} {quest.State}".Replace("Quest", ""));
        QuestSystem.Instance.OpenList(0);
        Assert.Equal((0, 1f, "Active Active Active"), (QuestSystem.OnGoingSection!.Section, Set.Id, States));

        EquipSilver();
        Assert.Equal("WaitingForClaim WaitingForClaim Active", States);

        Saved.Wallet.DigiPoint = SkipPrice - 1;
        Assert.False(Set.QuestList[2].Skip());
        Assert.True(Set.QuestList[0].ClaimReward());
        Assert.False(Set.QuestList[0].ClaimReward());
        Assert.True(Set.QuestList[2].Skip());
        Assert.Equal((Reward - 1, "Completed WaitingForClaim Skipped"), (Saved.Wallet.DigiPoint, States));

        Restart();
        Assert.Equal((1f, "Completed WaitingForClaim Skipped"), (Set.Id, States));
        Assert.True(Set.QuestList[1].ClaimReward());
        Assert.Equal((2f, "Active Active Active"), (Set.Id, States));
        Assert.Equal("1.1 WaitingForClaim, 1.2 WaitingForClaim, 1.1 Completed, 1.3 Skipped, 1.2 Completed, 2.1 Active, 2.2 Active, 2.3 Active", string.Join(", ", told));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_list_can_be_closed_before_its_rewards_are_collected(bool withKey)
    {
        QuestSystem.Instance.OpenList(0);
        Set.QuestList.ForEach(quest => quest.State = Quest.QuestState.QuestWaitingForClaim);
        QuestMenuController list = QuestMenuController.Instance!;
        list.OpenQuestPanel();
        Run(StepsToMove);
        Assert.True(list.isPanelOpened());
        if (withKey)
            Key(Clankdown.Engine.Key.Escape);
        else
            Press("Close_Btn");
        Run(StepsToMove);
        Assert.Equal((false, false, 3), (list.AnyPanelOpened(), PopUpController.IsOpen, Set.NoOfQuestsWaitingForClaim));
    }

    [Theory]
    [InlineData("Left_Btn", SkipPrice, "Skipped Active Active")]
    [InlineData("Left_Btn", SkipPrice - 1, "Active Active Active")]
    [InlineData("Right_Btn", SkipPrice, "Active Active Active")]
    public void A_task_is_skipped_after_a_yes_by_whoever_can_pay(string answer, int purse, string states)
    {
        QuestSystem.Instance.OpenList(0);
        Saved.Wallet.DigiPoint = purse;
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        Press(Shown("SkipButton"));
        Assert.Equal("Active Active Active", States);
        Run(StepsToMove);
        Press(answer);
        Assert.Equal(states, States);
    }

    /// <summary>Otherwise the next press would miss its button.</summary>
    [Fact]
    public void Collecting_moves_no_row()
    {
        QuestSystem.Instance.OpenList(0);
        EquipSilver();
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        Node[] rewards = [.. App.Top.All<HitBox>().Select(box => box.Node).Where(node => node.Name == "ClaimButton")];
        Vector3 place = rewards[1].World;
        Press(rewards[0]);
        for (int step = 0; step < StepsAway; step++)
        {
            Run(1);
            Assert.Equal(place, rewards[1].World);
        }
    }

    [Fact]
    public void Leaving_with_the_last_reward_makes_the_next_list_ready()
    {
        QuestSystem.Instance.OpenList(0);
        Saved.Wallet.DigiPoint = 100 * SkipPrice;
        Assert.True(Set.QuestList[0].Skip() && Set.QuestList[2].Skip());
        EquipSilver();
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        Press(Shown("ClaimButton"));
        Run(StepsToCollect);
        Key(Clankdown.Engine.Key.Escape);
        Run(StepsAway);
        Assert.False(PopUpController.IsOpen);

        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        Assert.Equal((2f, false), (Set.Id, Node.Named("congratulation_panel") is { Active: true }));
    }

    /// <param name="skipped">How many lists the player has skipped.</param>
    [Theory]
    [InlineData(0, 0, typeof(ShopScreen))]
    [InlineData(2, 0, typeof(LadderScreen))]
    [InlineData(2, 2, typeof(DeckScreen))]
    public void The_arrow_beside_a_task_leads_to_where_it_is_done(int skipped, int row, Type page)
    {
        Saved.Wallet.DigiPoint = 100 * SkipPrice;
        QuestSystem.Instance.OpenList(0);
        for (int i = 0; i < skipped; i++)
            Set.QuestList.ForEach(quest => quest.Skip());
        Open(typeof(LandingScreen));
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        Press(Shown($"{row}")["quest_item"].Search("CompleteQuestButton")!);
        Assert.Equal(page, Page);
    }

    [Fact]
    public void A_collected_reward_is_no_news()
    {
        GameInitializer.Initialize();               // tells of done tasks, but not while the list is open
        Run(1);
        QuestSystem.Instance.OpenList(0);
        EquipSilver();
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        while (App.Top.All<HitBox>().FirstOrDefault(box => box.Node.Name == "ClaimButton") is { } reward)
        {
            Press(reward.Node);
            Run(StepsToMove);
        }
        Key(Clankdown.Engine.Key.Escape);
        for (int step = 0; step < 3 * StepsAway; step++)
        {
            Run(1);
            Assert.NotEqual(Texts.Of("quest_notification2"), DropDownNotification.Instance.Node.Find<Label>("Top/panel/label").Text);
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(StepsToCollect)]
    [InlineData(StepsToCollect, true)]
    public void The_next_reward_can_be_taken_while_the_last_one_is_still_told(int pause, bool withKeys = false)
    {
        QuestSystem.Instance.OpenList(0);
        Saved.Wallet.DigiPoint = SkipPrice;
        Assert.True(Set.QuestList[2].Skip());
        EquipSilver();
        if (withKeys)
            Key(Clankdown.Engine.Key.Down);         // from now on, the focus is seen
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        foreach (string states in (string[])["Completed WaitingForClaim Skipped", "Active Active Active"])
        {
            Node next = App.Top.All<HitBox>().First(box => box.Node.Name == "ClaimButton").Node;
            Assert.True(App.Input.CanPress(next));
            if (withKeys)
                Key(Clankdown.Engine.Key.Enter);
            else
                Press(next);
            Run(pause);
            Assert.Equal(states, States);
        }
        Run(StepsToMove + StepsToCollect);
        Assert.True(Node.Named("congratulation_panel") is { Active: true });
    }

    [Fact]
    public void Whoever_asks_the_player_to_collect_leaves_with_the_last_reward()
    {
        QuestSystem.Instance.OpenList(0);
        EquipSilver();
        Prefs.Set("Quest_0_1_intro", 1);
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        TweenPosition speaker = Node.Named("npc")!.Own<TweenPosition>();
        foreach (bool isAsking in (bool[])[true, false])
        {
            Assert.True(speaker.Forward);
            Press(App.Top.All<HitBox>().First(box => box.Node.Name == "ClaimButton").Node);
            Run(StepsToMove);
            Assert.Equal(isAsking, speaker.Forward);
        }
    }

    /// <summary>Two gold robots are asked for: those in each new team count, also one that was there before. A team that stands already does not.</summary>
    [Fact]
    public void Each_new_team_counts()
    {
        (eRobotCardName one, eRobotCardName other) = (eRobotCardName.redsun, eRobotCardName.khan);
        Team(one, other, eRobotCardName.bubbles);
        Quest quest = OneTask.Open("Equip,,2,,gold").Quest;
        Assert.Equal("0/2", quest.ProgressFormat);
        Equip(one, eRobotCardName.kawaii, eRobotCardName.bubbles);
        Assert.Equal(("1/2", false), (quest.ProgressFormat, quest.IsWaitingForClaim));
        Equip(one, eRobotCardName.razor, eRobotCardName.bubbles);
        Assert.True(quest.IsWaitingForClaim);
    }

    [Fact]
    public void The_last_list_completes_its_works()
    {
        QuestSystem.Instance.OpenList(0);
        (Saved.Wallet.GoldPoint, Saved.Wallet.DigiPoint) = (1000 * SkipPrice, 1000 * SkipPrice);
        QuestSection works = QuestSystem.OnGoingSection!;
        foreach (QuestSet set in works.questSetList)
        {
            Assert.Equal((set, false), (Set, works.IsCompleted));
            foreach (Quest quest in set.QuestList)
                Assert.True(quest.Skip(), quest.Text);
        }
        Assert.True(works.IsCompleted);
    }

    /// <summary>A new version may ask for more, for less or for something else. Whoever has landed 4 of 5 jabs keeps them if jabs still count.</summary>
    [Theory]
    [InlineData("Hit,LP,9", "4/9", false)]
    [InlineData("Hit,LP,3", "3/3", true)]
    [InlineData("Hit,HP,9", "0/9", false)]
    [InlineData("Block,LP,3", "0/3", false)]
    public void A_task_that_was_changed_keeps_what_still_counts(string task, string progress, bool isDue)
    {
        Quest before = OneTask.Open("Hit,LP,5").Quest;
        before.Counts = [4];
        before.SaveToPrefs();
        Quest after = OneTask.Open(task).Quest;
        Assert.Equal((progress, isDue), (after.ProgressFormat, after.IsWaitingForClaim));
    }

    /// <summary>The reward of another task may have been what was missing.</summary>
    [Fact]
    public void A_task_that_is_met_while_its_list_is_open_can_be_collected_there()
    {
        QuestSystem.Instance.OpenList(0);
        QuestMenuController.Instance!.OpenQuestPanel();
        Run(StepsToMove);
        Assert.Equal("0/1", Shown("ProgressText").Own<Label>().Text);
        EquipSilver();
        Run(1);
        Assert.Equal("1/1", Shown("ProgressText").Own<Label>().Text);
        Assert.True(Node.Named("ClaimButton") is { Active: true });
    }

    [Theory]
    [InlineData("Earn", "40/100")]
    [InlineData("Spend", "70/100")]
    public void Money_counts_for_the_task_that_asks_for_its_way(string deed, string progress)
    {
        Quest quest = OneTask.Open($"{deed},DIGI_POINTS,100").Quest;
        Saved.Wallet.DigiPoint = 1000;
        Saved.Wallet.IncreaseCoinsByValue(40, ePurchaseType.DIGI_POINTS, eProcessType.GRINDED);
        Saved.Wallet.TryPay(ePurchaseType.DIGI_POINTS, 70);
        Assert.Equal(progress, quest.ProgressFormat);
    }

    /// <summary>The price would have been enough, too.</summary>
    [Fact]
    public void Paying_to_skip_a_task_about_spending_skips_it()
    {
        Quest quest = OneTask.Open("Spend,DIGI_POINTS,100", price: 200).Quest;
        Saved.Wallet.DigiPoint = 200;
        bool isDue = false;
        Quest.Changed.Listeners += changed => isDue |= changed.IsWaitingForClaim;
        Assert.True(quest.Skip());
        Assert.Equal((Quest.QuestState.QuestSkipped, 0, false), (quest.State, Saved.Wallet.DigiPoint, isDue));
    }

    /// <summary>The player was in the second works, and had looked at the tasks there. States of other lists were saved, too.</summary>
    [Fact]
    public void A_save_of_an_older_version_keeps_its_tasks()
    {
        string[] states = ["4!!!1!!!Buy;silver;1!!!{}!!!{}!!!1:1:0:0", "5!!!1!!!Equip;silver;1!!!{}!!!{}!!!1:1:0:0", "5!!!0.4!!!Hit;LP;>=;25;=;0;;;Any!!!{}!!!{}!!!25:10:0:0"];
        foreach ((int i, string state) in states.Index())
            Prefs.Set($"Quest_0_1_{i + 1}", $"0!!!{i + 1}!!!1!!!0!!!{state}");
        Prefs.Set("QuestSet_0_1", "0^^^1^^^0^^^5^^^0.3333333");
        Prefs.Set("QuestSection_0", "0|||4|||0");
        OlderRecords.Rename();
        Restart();
        Assert.Equal("Completed WaitingForClaim Active", States);
        Assert.StartsWith("10/", Set.QuestList[2].ProgressFormat);
        Assert.Equal("""{"state":"QuestCompleted","counted":"Buy;silver","counts":"1:0"}""", Prefs.GetText("Quest_0_1_1"));
    }

    /// <summary>It falls due in the fight that ends the works, and the next ones are already open.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_prize_for_a_foreman_is_paid_before_other_tasks_begin(bool isRestarted)
    {
        QuestSystem.Instance.OpenList(0);
        EquipSilver();
        int purse = Saved.Wallet.DigiPoint;
        Career.Playing = Career.Reached = new(1, 0);
        if (isRestarted)
            ReadTasks();
        QuestSystem.Instance.TurnTo(1);
        Assert.Equal((purse + Reward, 1), (Saved.Wallet.DigiPoint, QuestSystem.OnGoingSection!.Section));
        QuestSystem.Instance.TurnTo(0);
        Assert.Equal("Completed Completed Active", States);
    }

    /// <summary>His list comes behind three others, and whoever does those has earned the prize, before the fight with him or after it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_foreman_who_was_beaten_before_his_list_came_is_paid_for(bool goesOn)
    {
        const int Level = 20;                       // more than the task of the third list asks for
        QuestSystem.Instance.OpenList(0);
        Saved.Wallet.DigiPoint = 100 * SkipPrice;
        while (Set.Id < 3 || States != "Skipped Active Skipped")
            Assert.True((Set.Id == 3 && Set.QuestList[0].IsCompleted ? Set.QuestList[2] : Set.QuestList.Find(quest => !quest.IsCompleted)!).Skip());
        Saved.Game.LastWorksWon = 0;
        Own(eRobotCardName.bubbles);
        eRobotCardName.bubbles.Card!.CurrentLevel = Level;
        QuestTarget.RobotLevelUp.Send(eRobotCardName.bubbles, Level);
        if (goesOn)
            QuestSystem.Instance.TurnTo(1);
        else
            Assert.True(Set.QuestList[1].ClaimReward() && States == "Active Active WaitingForClaim" && Set.QuestList[2].ClaimReward());
        Assert.NotNull(eRobotCardName.duhh.Card);
    }

    static void Equip(eRobotCardName first, eRobotCardName second, eRobotCardName third)
    {
        Team(first, second, third);
        QuestTarget.RobotsEquipped.Send(first, second, third);
    }

    static void EquipSilver()
    {
        eRobotCardName silver = RobotCatalogue.Instance.Of(eRobotCardTypes.silver)[0];
        Own(silver);
        OneTask.Buy(eProductCategory.ROBOT_CARD, $"{silver}");
        Equip(silver, eRobotCardName.bubbles, eRobotCardName.razor);
    }

    /// <summary>As the next launch reads it.</summary>
    static void Restart()
    {
        ReadTasks();
        QuestSystem.Instance.OpenList(0);
    }

    static void ReadTasks()
    {
        QuestSystem.OnGoingSet?.QuestList.ForEach(quest => quest.Close());
        App.Forget<QuestSystem>();
        using (new ContentFolder(ContentFolder.Shipped.Place) { Edits = new Dictionary<string, string> { ["tables/quests.csv"] = Tasks } }.StandIn())
            _ = QuestSystem.Instance;
    }
}
