using static Clankdown.Rules.eCharacterState;
using static Clankdown.Rules.QuestTarget;

namespace Clankdown.Tests;

/// <summary>The tasks as they ship: each can be done, and each list leads to the next.</summary>
public sealed class ShippedTasksTests : CardTest
{
    const int MostFights = 200, DeedsOfFight = 12;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    public void All_lists_of_a_works_can_be_done(int works)
    {
        Career.Playing = Career.Reached = new(works, 0);
        QuestSystem.Instance.TurnTo(works);
        for (int lists = QuestSystem.OnGoingSection!.NoOfQuestSets; lists > 0; lists--)
            foreach (Quest quest in QuestSystem.OnGoingSet!.QuestList.ToArray())
            {
                for (int i = 0; i < MostFights && !quest.IsWaitingForClaim; i++)
                    Do(quest.Terms);
                Assert.True(quest.ClaimReward(),
                    $"{quest.TextId} asks for {quest.Terms}: {nameof(Fight)} and {nameof(Tinker)} below do not do that.");
            }
        Assert.True(QuestSystem.Instance.GetQuestSection(works)!.IsCompleted);
    }

    [Fact]
    public void Teams_that_a_task_asks_for_fight_in_its_works()
    {
        for (int works = 0; works < Career.WorksCount; works++)
        {
            int teams = CountTeamsWithSynergy(works);
            Assert.All(TasksOf(works).Select(task => task.Terms).Where(task => task.Rivals is ["synergy"]), task => Assert.InRange(task.Fights, 1, teams));
        }
    }

    /// <summary>A full bar is worth 50 per cent of guard there: nobody ever sees 80.</summary>
    [Fact]
    public void The_guard_that_a_task_asks_for_is_named_as_the_ring_shows_it()
    {
        foreach (Quest task in Enumerable.Range(0, Career.WorksCount).SelectMany(TasksOf))
            if (task.Terms.Deed == ToDo.QTE_SP_Defence)
                Assert.Contains($"{task.Terms.Share * 50:0}%", Texts.Of(task.TextId));
    }

    static IEnumerable<Quest> TasksOf(int works) => QuestSystem.Instance.GetQuestSection(works)!.questSetList.SelectMany(set => set.QuestList);

    static int CountTeamsWithSynergy(int works) =>
        Career.AllWorks[works].m_ListCurrentladderInfo.SelectMany(ladder => ladder.m_ListFightInfo).Count(fight =>
            fight.Rivals.Synergy != ePassiveSkills.None);

    static void Do(QuestTerms task)
    {
        if (task.IsOfMenu)
            Tinker(task);
        else
            Fight(task);
    }

    /// <summary>What the menu's pages do and tell.</summary>
    static void Tinker(QuestTerms task)
    {
        int goal = task.Times;
        if (task.Deed is ToDo.Earn or ToDo.Spend)
        {
            ePurchaseType currency = Enum.Parse<ePurchaseType>(task.Subject[0]);
            Saved.Wallet.IncreaseCoinsByValue(goal, currency, eProcessType.GRINDED);
            Saved.Wallet.TryPay(currency, goal);
            return;
        }
        if (task.Subject is [var thing] && Enum.TryParse(thing, out ePackCardID crate))
        {
            OneTask.Buy(eProductCategory.PACK_DATA, $"{crate}");
            return;
        }

        eRobotCardName[] robots = Robots(task.Subject);
        Team(robots);
        PlayerRobotCardInfo card = robots[0].Card!;
        eSpecialPowerType special = task.Special ?? eSpecialPowerType.SP_1;
        (card.CurrentLevel, card.RobotRank) = (goal, (eRobotRanks)Math.Min(goal, (int)eRobotRanks.Elite5));
        card.m_objSpecialPower.MaxSPUnlockLevel = eSpecialPowerType.SP_3;
        card.m_objSpecialPower.SpecialPowerInfoList[(int)special].DamageLevel = goal;
        switch (task.Deed)
        {
            case ToDo.Buy:
                OneTask.Buy(eProductCategory.ROBOT_CARD, $"{robots[0]}");
                break;
            case ToDo.Equip:
                QuestTarget.RobotsEquipped.Send(robots[0], robots[1], robots[2]);
                break;
            case ToDo.Levelup:
                QuestTarget.RobotLevelUp.Send(robots[0], goal);
                break;
            case ToDo.Rankup:
                Workbench.Promoted.Send(robots[0], (eRobotRanks)goal);
                break;
            case ToDo.Upgrade_SP:
                Workbench.Strengthened.Send(robots[0], special, goal);
                break;
        }
    }

    /// <summary>A fight of the right teams at the right place, in which the right things happen.</summary>
    static void Fight(QuestTerms task)
    {
        Fights.Chosen = Career.FightAt(Career.Playing = Road.At(Career.Playing.Works, -1, -1));
        FightAnalysisData fight = Fights.Last = new(Fights.Chosen);
        (RobotFightAnalysis rival, RobotFightAnalysis own) =
            (Enter(fight.Opponents, RobotType.OPPONENT, task.Rivals), Enter(fight.Players, RobotType.PLAYER, task.Subject));
        Team([.. fight.Players.Select(robot => robot.Card.m_eRobotName)]);
        Saved.Game.IncreaseSupportCardByValue(eSupportCardID.bubbles_HealthCard, 1);
        Saved.Game.Boosts = [eSupportCardID.bubbles_HealthCard];
        OneTask.Tell(RingMoment.Start);
        int deeds = task.Times == 0 ? 0 : DeedsOfFight;
        for (int i = 0; i < deeds; i++)
        {
            eCharacterState blow = task.Blows switch
            {
                Actions.HP => HP1,
                Actions.LP_Combo or Actions.LP_HP_Combo => LP4,
                Actions.HP_Combo => HP3,
                Actions.SP or Actions.SP_1 => SP1,
                Actions.SP_2 => SP2,
                Actions.SP_3 => SP3,
                Actions.SP_All => SP1 + i % 3 * 2,
                _ => LP1,
            };
            foreach (RingMoment at in (RingMoment[])[RingMoment.Landed, RingMoment.Tagged, RingMoment.KnockedOut, RingMoment.QuickTime])
            {
                OneTask.Tell(new(at, own, rival, blow, LP1Reaction));
                OneTask.Tell(new(at, rival, own, blow, UpperBlockReaction));
            }
        }
        fight.End = FightEnd.Won;
        OneTask.Tell(RingMoment.End);
    }

    static RobotFightAnalysis Enter(List<RobotFightAnalysis> team, RobotType side, string[] asked)
    {
        eRobotCardName[] robots = asked.Contains("synergy") ? [.. ePassiveSkills.PassiveSkill_1.Info!.robotList] : Robots(asked);
        Own(robots);
        Saved.Game.Boosts = [.. robots.Select(robot => Enum.Parse<eSupportCardID>($"{robot}_HealthCard"))];
        Saved.Game.Boosts.ForEach(card => Saved.Game.IncreaseSupportCardByValue(card, 1));
        team.Clear();
        team.AddRange(robots.Select((robot, place) => new RobotFightAnalysis(new PlayerRobotCardInfo(robot) { RobotRank = eRobotRanks.Elite1 }, side, place)));
        return team[asked.Contains("second") ? 1 : asked.Contains("third") ? 2 : 0];
    }

    /// <summary>Three of the grade that is asked for, or the robot that is, and two others.</summary>
    static eRobotCardName[] Robots(string[] asked)
    {
        eRobotCardTypes grade = asked.Select(Strings.FindMember<eRobotCardTypes>).FirstOrDefault(word => word != null) ?? eRobotCardTypes.bronze;
        IEnumerable<eRobotCardName> named = asked.Select(Strings.FindMember<eRobotCardName>).OfType<eRobotCardName>();
        return [.. named.Concat(RobotCatalogue.Instance.Of(grade)).Distinct().Take(3)];
    }
}
