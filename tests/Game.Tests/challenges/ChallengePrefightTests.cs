namespace Clankdown.Tests;

public sealed class ChallengePrefightTests : CardTest
{
    [Fact]
    public void The_sign_at_each_door_names_what_the_team_has_to_bring()
    {
        ChEntryCondition[] doors = [.. Categories.Instance.m_categories.SelectMany(category => category.challenges).Select(challenge => challenge.Entry)];
        Assert.NotEmpty(doors);
        Assert.All(doors, door =>
        {
            List<string> wanted = [];
            if (door.m_RobotName != eRobotCardName.none)
                wanted.Add(Texts.Of($"{door.m_RobotName}_name"));
            else if (door.m_RobotCardTypes != eRobotCardTypes.none)
                wanted.Add(Texts.Of($"{door.m_RobotCardTypes}_card"));
            if (door.m_RobotRank != eRobotRanks.Normal)
                wanted.Add(Texts.Of($"{door.m_RobotRank}_text".ToLowerInvariant()));
            if (door.m_RobotLevel > 0)
                wanted.Add($"{door.m_RobotLevel}");
            string sign = door.GetEntryConditionText();
            Assert.NotEqual("", sign);
            Assert.All(wanted, words => Assert.Contains(words, sign));
        });
    }

    [Fact]
    public void The_next_rivals_are_dealt_with_the_side_up_that_all_cards_show()
    {
        CFight fight = Categories.Instance.m_categories[0].challenges[0].m_fights[0];
        fight.Win(0);
        Open(typeof(ChallengePrefightScreen), fight);
        Assert.Equal((3, 0), Seen());

        Press(Shown("flipButton"));
        Run(30);
        Press(Shown("Right"));
        Assert.Equal((0, 3), Seen());

        static (int Robots, int Supports) Seen() => (Count<RobotCardHandler>(), Count<PrefightSupportCardHandler>());

        static int Count<T>() where T : Component => Shown("OpponentGrid_1").All<T>().Count(card => card.Node.Scale.X == 1);
    }

    /// <summary>Each fight has brought a reward already, and the last one still has open tasks.</summary>
    [Theory]
    [InlineData(FightEnd.Lost, typeof(ChallengePrefightScreen))]
    [InlineData(FightEnd.Won, typeof(ChallengeSelectionScreen))]
    public void A_lost_last_fight_can_be_tried_again_and_a_won_one_leads_back_to_the_list(FightEnd end, Type page)
    {
        List<CFight> fights = Categories.Instance.m_categories[0].challenges[0].m_fights;
        foreach (CFight fight in fights)
            fight.Win(0);
        Fights.Last = new(SampleFights.Make(fights[^1])) { End = end };
        Open(typeof(ChallengeResultScreen));
        Await(() => Node.Named("nextbtn") != null);
        Press("nextbtn");
        Assert.Equal(page, Page);
        if (end == FightEnd.Lost)
            Assert.Equal(fights[^1], ((ChallengeFight)Menu.Screen<ChallengePrefightScreen>().Fight).Info);
    }
}
