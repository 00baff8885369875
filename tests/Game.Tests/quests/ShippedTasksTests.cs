using static Clankdown.Rules.eCharacterState;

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
        using IDisposable one = Prefs.Together();
        Career.Playing = Career.Reached = new(works, 0);
        QuestSystem.Instance.TurnTo(works);
        for (int lists = QuestSystem.OnGoingSection!.NoOfQuestSets; lists > 0; lists--)
            foreach (Quest quest in QuestSystem.OnGoingSet!.QuestList.ToArray())
            {
                for (int i = 0; i < MostFights && !quest.IsWaitingForClaim; i++)
                    Do(quest.targetStr.Split(';'));
                Assert.True(quest.ClaimReward(),
                    $"{quest.TextId} asks for {quest.targetStr}: {nameof(Fight)} and {nameof(Tinker)} below do not do that.");
            }
        Assert.True(QuestSystem.Instance.GetQuestSection(works)!.IsCompleted);
    }

    [Fact]
    public void Teams_that_a_task_asks_for_fight_in_its_works()
    {
        for (int works = 0; works < Career.WorksCount; works++)
        {
            int teams = CountTeamsWithSynergy(works);
            IEnumerable<string[]> tasks = TasksOf(works).Select(task => task.targetStr.Split(';'));
            Assert.All(tasks.Where(task => task.Length > 7 && task[7] == "synergy"), task => Assert.InRange(int.Parse(task[5]), 1, teams));
        }
    }

    /// <summary>A full bar is worth 50 per cent of guard there: nobody ever sees 80.</summary>
    [Fact]
    public void The_guard_that_a_task_asks_for_is_named_as_the_ring_shows_it()
    {
        foreach (Quest task in Enumerable.Range(0, Career.WorksCount).SelectMany(TasksOf))
            if (task.targetStr.Split(';')[0].Split(':') is ["QTE_SP_Defence", var share])
                Assert.Contains($"{float.Parse(share) * 50:0}%", Texts.Of(task.TextId));
    }

    static IEnumerable<Quest> TasksOf(int works) => QuestSystem.Instance.GetQuestSection(works)!.questSetList.SelectMany(set => set.QuestList);

    static int CountTeamsWithSynergy(int works) =>
        TierDataLoader.GetTier(works).m_ListCurrentladderInfo.SelectMany(ladder => ladder.m_ListFightInfo).Count(fight =>
            PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, [.. fight.Opponents.Select(rival => rival.m_eRobotName)]).Count > 0);

    static void Do(string[] task)
    {
        string[] what = task[0].Split(':');
        if (task.Length > 3)
            Fight(what, task);
        else
            Tinker(what, task[1], int.Parse(task[2]));
    }

    /// <summary>What the menu's pages do and tell.</summary>
    static void Tinker(string[] what, string thing, int goal)
    {
        if (what[0] is "Earn" or "Spend")
        {
            ePurchaseType currency = Enum.Parse<ePurchaseType>(thing);
            Saved.m_Wallet.IncreaseCoinsByValue(goal, currency, eProcessType.GRINDED);
            Saved.m_Wallet.DecreaseCoinsByValue(goal, currency, eProcessType.SPENDED);
            return;
        }
        if (Enum.TryParse(thing, out ePackCardID _))
        {
            OneTask.Buy(eProductCategory.PACK_DATA, thing);
            return;
        }

        eRobotCardName[] robots = Robots(thing);
        Team(robots);
        PlayerRobotCardInfo card = Garage.Instance.Find(robots[0])!;
        int special = what.Length > 1 ? int.Parse(what[1]) - 1 : 0;
        (card.CurrentLevel, card.RobotRank) = (goal, (eRobotRanks)Math.Min(goal, (int)eRobotRanks.Elite5));
        card.m_objSpecialPower.MaxSPUnlockLevel = eSpecialPowerType.SP_3;
        card.m_objSpecialPower.SpecialPowerInfoList[special].DamageLevel = goal;
        switch (what[0])
        {
            case "Buy":
                OneTask.Buy(eProductCategory.ROBOT_CARD, $"{robots[0]}");
                break;
            case "Equip":
                QuestTarget.OnRobotsEquippedEvent?.Invoke(robots[0], robots[1], robots[2]);
                break;
            case "Levelup":
                QuestTarget.OnRobotLevelUpEvent?.Invoke(robots[0], goal);
                break;
            case "Rankup":
                Workbench.Promoted?.Invoke(robots[0], (eRobotRanks)goal);
                break;
            case "Unlock_SP" or "Unlock_SP_All":
                Workbench.Opened?.Invoke(robots[0], eSpecialPowerType.SP_3);
                break;
            case "Upgrade_SP" or "Upgrade_SP_All":
                Workbench.Strengthened?.Invoke(robots[0], (eSpecialPowerType)special, goal);
                break;
        }
    }

    /// <summary>A fight of the right teams at the right place, in which the right things happen.</summary>
    static void Fight(string[] what, string[] task)
    {
        int ladder = what is ["Replay", var name] ? (int)Enum.Parse<eLadders>(name) : Career.Playing.WorksInfo.m_iNoOfLadders - 1;
        ChosenFight.Now = Career.ChooseFight(Career.Playing with { Ladder = ladder });
        (ChosenFight.Now.Mode, Career.Playing) = (eGameModes.LADDER, Career.Playing with { Fight = Career.Playing.LadderInfo.m_iNoOfFights - 1 });
        FightAnalysisData fight = FightAnalysisData.Begin(ChosenFight.Now);
        (RobotFightAnalysis rival, RobotFightAnalysis own) =
            (Enter(fight.m_objOpponentRobotAnalysisData, task[7]), Enter(fight.m_objUserRobotAnalysisData, task[6]));
        own.IsBeaten = what[0] == "Get_Knock_Down";
        rival.IsBeaten = !own.IsBeaten;
        Team([.. fight.Players.Select(robot => robot.Card.m_eRobotName)]);
        Saved.IncreaseSupportCardByValue(eSupportCardID.bubbles_HealthCard, 1);
        Garage.Instance.Boosts = [eSupportCardID.bubbles_HealthCard];
        (fight.m_iSelectedPlayerRobotIdx, fight.m_iSelectedOppRobotIdx) = (own.Place, rival.Place);
        OneTask.Tell(new(RingMoment.Start));
        int deeds = task[2].StartsWith('>') ? DeedsOfFight : 0;       // "=;0": without doing it
        for (int i = 0; i < deeds; i++)
        {
            eCharacterState blow = task[1] switch
            {
                "HP" => HP1,
                "LP_Combo" or "LP_HP_Combo" => LP4,
                "HP_Combo" => HP3,
                "SP" or "SP_1" or "HP_SP" => SP1,
                "SP_2" => SP2,
                "SP_3" => SP3,
                "SP_All" => SP1 + i % 3 * 2,
                _ => LP1,
            };
            OneTask.Tell(new(RingMoment.Blow, blow, LP1Reaction));
            OneTask.Tell(new(RingMoment.Blow, LP1Reaction, blow));
            OneTask.Tell(new(RingMoment.Blow, UpperBlockReaction, blow));
            OneTask.Tell(new(RingMoment.Tag, GetOut, Stance));
            OneTask.Tell(own.IsBeaten ? new(RingMoment.KnockOut, FallDown, blow) : new(RingMoment.KnockOut, blow, FallDown));
            (eCharacterState special, eCharacterState reaction) = what[0].Contains("SP_2") ? (SP2, SP2Reaction) : (SP1, SP1Reaction);
            OneTask.Tell(what[0].EndsWith("Defence", StringComparison.Ordinal) ? new(RingMoment.QuickTime, reaction, special) : new(RingMoment.QuickTime, special, reaction));
        }
        fight.End = task[8] == "Lose" ? FightEnd.Lost : FightEnd.Won;
        OneTask.Tell(new(RingMoment.End));
    }

    static RobotFightAnalysis Enter(RobotFightAnalysis[] team, string asked)
    {
        eRobotCardName[] robots = asked.Contains("synergy") ? [.. PassiveSkills.Instance.GetSkillInfo(ePassiveSkills.PassiveSkill_1)!.robotList] : Robots(asked);
        Own(robots);
        Garage.Instance.Boosts = [.. robots.Select(robot => Enum.Parse<eSupportCardID>($"{robot}_HealthCard"))];
        Garage.Instance.Boosts.ForEach(card => Saved.IncreaseSupportCardByValue(card, 1));
        for (int i = 0; i < team.Length; i++)
            team[i].Card = new RobotCardInfo($"{robots[i]}", loadDataFromFile: true) { RobotRank = eRobotRanks.Elite1 };
        return team[asked.Contains("second") ? 1 : asked.Contains("third") ? 2 : 0];
    }

    /// <summary>Three of the grade that is asked for, or the robot that is, and two others.</summary>
    static eRobotCardName[] Robots(string asked)
    {
        string[] words = asked.Split(':');
        eRobotCardTypes grade = words.Select(Utility.ParseEnum<eRobotCardTypes>).FirstOrDefault(word => word != null) ?? eRobotCardTypes.bronze;
        IEnumerable<eRobotCardName> named = words.Select(Utility.ParseEnum<eRobotCardName>).OfType<eRobotCardName>();
        return [.. named.Concat(RobotCatalogue.Instance.Of(grade)).Distinct().Take(3)];
    }
}
