/*
 * Checks which deeds in a fight bring a task forward, and what becomes of its count when the fight
 * is lost, another begins or the list is opened again. Open prepares the game and adds a list with
 * one task, then a test either fights with real blows or sends ring events through OneTask.Tell.
 * OneTask.LookAt closes and reopens the tasks, as a player's return to the list does, and the
 * state is usually read after that. Lists, career and saved game are shared, so Open comes before
 * the fight.
 */
namespace Clankdown.Tests;

public sealed class QuestFightTests : FightTest
{
    /// <summary>A heavy combo beats the first of two rivals; then the player is beaten, and looks at the list again.</summary>
    [Theory]
    [InlineData("Hit,HP,1", true)]
    [InlineData("Hit,LP,1", false)]
    [InlineData("Hit,HP,1,,second", false)]
    [InlineData("Knock_Down,HP_Combo,1", true)]
    [InlineData("Knock_Down,,1,1", false)]
    [InlineData("Knock_Down_All,,1,1", false)]
    [InlineData("Get_Knock_Down,,1", true)]
    public void A_lost_fight_counts_for_some_tasks(string task, bool isDue)
    {
        (Quest quest, QuestSet list) = Open(task);
        Fight("bubbles", "bubbles kawaii");
        // Rival names whoever stands in the ring now, so the first one is kept to notice the
        // change.
        AnimationController first = Rival;
        Beat(first, by: Player);
        // The next blow has to wait until the second rival has come in and the fight goes on.
        Until(() => Rival != first && Teams.State == GameState.Fight_With_AI);
        Beat(Player, by: Rival);
        Until(() => Teams.IsOver);

        OneTask.LookAt(list);
        // The fourth column asks for fights won: "Knock_Down,HP_Combo,1" is due although the fight
        // is lost, "Knock_Down,,1,1" is not. "Hit,LP,1" fails because the player's only blow is a
        // heavy one.
        Assert.Equal(isDue, quest.IsWaitingForClaim);
    }

    /// <summary>Also against fewer rivals than a whole team.</summary>
    [Fact]
    public void The_task_to_beat_all_rivals_can_be_collected_after_the_fight()
    {
        (Quest quest, QuestSet list) = Open("Knock_Down_All,,3,1");
        Fight();
        Beat(Rival, by: Player);
        Until(() => Teams.IsOver);

        OneTask.LookAt(list);
        // The task names three rivals and only one was there, but beating the whole team is
        // enough.
        Assert.True(quest.IsWaitingForClaim);
    }

    /// <summary>The foreman of the first works stands next on the road; the list may be that of other works. It stays open when the player looks at works whose tasks are all done.</summary>
    [Theory]
    [InlineData("Win_Boss_Fight", nameof(CareerFight), 0, false, true)]
    [InlineData("Win_Boss_Fight", nameof(ChallengeFight), 0, false, false)]
    [InlineData("Win_Boss_Fight", nameof(CareerFight), 1, false, false)]
    [InlineData("Win_Boss_Fight", nameof(CareerFight), 0, true, true)]
    [InlineData("Knock_Down", nameof(ChallengeFight), 0, false, true)]
    [InlineData("Knock_Down", nameof(ChallengeFight), 0, true, true)]
    public void Foremen_are_beaten_in_the_career_of_the_list_s_own_works(string what, string kind, int works, bool othersAreDone, bool isDue)
    {
        Career.Playing = Career.Reached = Road.At(0, -1, -1);
        QuestSystem.Instance.TurnTo(0);
        Fights.Chosen = SampleFights.Make(kind);
        (Quest quest, QuestSet list) = Open($"{what},,1,1", works);
        if (othersAreDone)
        {
            // Ends the tasks of other works and turns to them, so that the system shows works with
            // nothing left to do while the test's list still has to count.
            foreach (Quest other in QuestSystem.Instance.GetQuestSection(8)!.questSetList.SelectMany(set => set.QuestList))
                other.State = Quest.QuestState.QuestEnded;
            QuestSystem.Instance.TurnTo(8);
        }
        Fight();
        Beat(Rival, by: Player);
        Until(() => Teams.IsOver);

        OneTask.LookAt(list);
        Assert.Equal(isDue, quest.IsWaitingForClaim);
    }

    /// <summary>The team has changed since the last one.</summary>
    [Fact]
    public void A_task_rests_in_a_fight_that_does_not_fit_it()
    {
        (Quest quest, _) = Open("Hit,LP,5,,bubbles");
        Fight();
        Assert.Equal("1/5", Strike());
        // The task wants bubbles. With kawaii in its place, and the start told again, the next jab
        // must leave the count at 1/5.
        Teams.Report.Players[0].Card = new RobotCardInfo(eRobotCardName.kawaii);
        OneTask.Tell(RingMoment.Start);
        Assert.Equal("1/5", Strike());

        string? Strike()
        {
            Player.SetState(eCharacterState.LP1, 0);
            // Back in stance the jab is over, so a hit has been counted before the progress is
            // read.
            Until(() => Player.state == eCharacterState.Stance);
            return quest.ProgressFormat;
        }
    }

    [Fact]
    public void Each_special_counts_for_itself_from_fight_to_fight_and_from_day_to_day()
    {
        GameInitializer.Initialize();
        QuestSet list = OneTask.Open([new() { Deed = QuestTarget.ToDo.Hit, Blows = QuestTarget.Actions.SP_All, Times = 2 }]);
        Quest quest = list.QuestList[0];
        Fight();
        foreach (eCharacterState blow in (eCharacterState[])[eCharacterState.SP1, eCharacterState.SP2, eCharacterState.SP1])
        {
            // Emptied first, so that the counts can only come from what was saved.
            quest.Counts = [];
            Assert.True(quest.LoadFromPrefs());         // as the next launch does
            OneTask.LookAt(list);
            OneTask.Tell(RingMoment.Start);
            OneTask.Tell(RingMoment.Landed, blow);
        }
        // SP1 has landed twice and SP2 once. Each special needs two of its own, so only one of the
        // three is done: 1/3, although three blows have landed.
        Assert.Equal(("1/3", "0:0:2:1:0", false), (quest.ProgressFormat, string.Join(':', quest.Counts), quest.IsWaitingForClaim));
    }

    /// <summary>Of its two robots one has two support cards, and one of them is overclocked.</summary>
    [Theory]
    [InlineData("boost", true)]
    [InlineData("boost:all", false)]
    [InlineData("support_card", true)]
    [InlineData("support_card:all", false)]
    [InlineData("bronze:all", true)]
    [InlineData("gold", false)]
    [InlineData("rank_up", true)]
    [InlineData("rank_up:all", false)]
    [InlineData("first", true)]
    [InlineData("second", false)]
    public void Blows_count_for_a_team_as_the_task_wants_it(string team, bool counts)
    {
        (Quest quest, _) = Open($"Hit,LP,5,,{team}");
        PlayerGameData game = Saved.Game;
        foreach (eRobotCardName robot in (eRobotCardName[])[eRobotCardName.bubbles, eRobotCardName.kawaii])
        {
            robot.Info.cardType = eRobotCardTypes.bronze;
            game.IncreaseRobotCardByValue(robot, 1);
        }
        // Both support cards belong to bubbles and only one is boosted. So "boost" and
        // "support_card" find a robot that fits, while the forms with ":all" fail on kawaii.
        game.IncreaseSupportCardByValue(eSupportCardID.bubbles_DamageCard, 1);
        game.IncreaseSupportCardByValue(eSupportCardID.bubbles_HealthCard, 1);
        Saved.Game.Boosts = [eSupportCardID.bubbles_DamageCard];
        Fight("bubbles kawaii", "bubbles");
        Teams.Report.Players.ForEach(robot => robot.Card = robot.Card.m_eRobotName.Card!);         // with their support cards
        // Comes after the cards were replaced, which would undo it, and before the start is told.
        // Only the first robot is raised, so "rank_up" fits and "rank_up:all" does not.
        Teams.Report.Players[0].Card.RobotRank = eRobotRanks.Elite1;
        OneTask.Tell(RingMoment.Start);
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => Player.state == eCharacterState.Stance);
        Assert.Equal(counts ? "1/5" : "0/5", quest.ProgressFormat);
    }

    /// <summary>Two jabs in one fight that is won: those of lost fights, or one in each fight, are not enough.</summary>
    [Theory]
    [InlineData("2 lost, 1 won", false)]
    [InlineData("1 won, 1 won", false)]
    [InlineData("1 lost, 2 won", true)]
    public void What_has_to_be_done_in_one_fight_begins_anew_in_the_next(string fights, bool isDue)
    {
        (Quest quest, _) = Open("Hit,LP,2,1");
        Fight();
        foreach (string fight in fights.Split(", "))
        {
            OneTask.Tell(RingMoment.Start);
            // The digit is turned into a number: '2' - '0' is 2.
            for (int jabs = fight[0] - '0'; jabs > 0; jabs--)
            {
                Player.SetState(eCharacterState.LP1, 0);
                Until(() => Player.state == eCharacterState.Stance);
            }
            // The result has to stand in the report before the end is told, as the task asks for a
            // won fight.
            Teams.Report.End = fight.EndsWith("won") ? FightEnd.Won : FightEnd.Lost;
            OneTask.Tell(RingMoment.End);
        }
        // Both jabs must fall in the same won fight. "1 won, 1 won" has two in all but never two
        // together, and "2 lost, 1 won" has its pair in the wrong fight.
        Assert.Equal(isDue, quest.IsWaitingForClaim);
    }

    [Fact]
    public void A_blow_counts_once_also_in_the_next_fight()
    {
        (Quest quest, _) = Open("Hit,LP,9");
        Fight();
        foreach (string progress in (string[])["1/9", "2/9", "3/9"])
        {
            Player.SetState(eCharacterState.LP1, 0);
            Until(() => Player.state == eCharacterState.Stance);
            // If the start of a fight counted the last blow again, the second round would read 3/9
            // instead of 2/9.
            Assert.Equal(progress, quest.ProgressFormat);
            OneTask.Tell(RingMoment.Start);         // another one begins
        }
    }

    /// <summary>The game is closed after a knock-out, and goes on in other works.</summary>
    [Fact]
    public void A_fight_that_was_not_won_pays_no_task_that_asks_for_it()
    {
        (Quest quest, QuestSet list) = Open("Knock_Down,,1,1");
        Fight("bubbles", "bubbles kawaii");
        AnimationController first = Rival;
        Beat(first, by: Player);
        // The knock-out has happened, but with a second rival in the ring the fight is not yet
        // won.
        Until(() => Rival != first);
        quest.Close();
        quest.State = Quest.QuestState.QuestInActive;
        QuestSystem.Instance.TurnTo(1);
        Assert.Equal(Quest.QuestState.QuestInActive, quest.State);
        OneTask.LookAt(list);
        // Active, not waiting for its claim: the knock-out alone does not pay, since the win is
        // missing.
        Assert.Equal(Quest.QuestState.QuestActive, quest.State);
    }

    [Fact]
    public void A_damaged_count_begins_anew_and_its_task_can_still_be_done()
    {
        (Quest quest, QuestSet list) = Open("Earn,DIGI_POINTS,5");
        // The deed matches the task, but its counts cannot be read. Loading still succeeds, and
        // the five points earned below fill the task from nothing.
        Prefs.Set(quest.TextId, """{"state":"QuestActive","counted":"Earn;DIGI_POINTS","counts":"?"}""");
        Assert.True(quest.LoadFromPrefs());
        OneTask.LookAt(list);
        Saved.Wallet.IncreaseCoinsByValue(5, ePurchaseType.DIGI_POINTS, eProcessType.GRINDED);
        Assert.True(quest.IsWaitingForClaim);
    }

    [Fact]
    public void A_list_that_is_done_leaves_nothing_to_watch()
    {
        (Quest quest, QuestSet list) = Open("Earn,DIGI_POINTS,5");
        Assert.NotNull(quest.Objective);
        // Set before the list is opened again, because it is the opening that must leave an ended
        // task without an objective.
        quest.State = Quest.QuestState.QuestEnded;
        OneTask.LookAt(list);
        Assert.Null(quest.Objective);
    }

    static (Quest Quest, QuestSet List) Open(string task, int works = 0)
    {
        // Has to come first: the list is added to a section of the quest system, which must be
        // there by then.
        GameInitializer.Initialize();
        return OneTask.Open(task, works);
    }

    static void Beat(AnimationController robot, AnimationController by)
    {
        // So little health is left that one heavy blow knocks the robot out. The method returns
        // before the blow lands, so callers wait with Until.
        robot.m_objHealthSystem.CurrentHealth = 5;
        by.SetState(eCharacterState.HP3, 0);
    }
}
