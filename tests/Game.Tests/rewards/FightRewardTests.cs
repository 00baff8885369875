namespace Clankdown.Tests;

public sealed class FightRewardTests : GameTest
{
    [Fact]
    public void Rewards_of_a_fight_are_paid_once()
    {
        PlayerGameData game = Start();
        FightRewardSystem rewards = FightRewardSystem.Instance;
        List<int> paid = [];
        FightRewardSystem.Paid.Listeners += reward => paid.Add(reward.Number);
        rewards.Pay(rewards.DrawNext(new(0, 0)));

        Assert.Equal([1, 2, 3], paid);
        Assert.Single(game.m_PlayerRobotTeam, robot => robot.Copies == 2);
        Assert.Equal(25, Saved.Wallet.GoldPoint);
        Assert.Equal([3], rewards.DrawNext(new(0, 0)).Select(reward => reward.Number));      // nothing was paid for it
    }

    [Fact]
    public void Each_reward_is_counted_before_the_next_is_paid()
    {
        Start();
        int before = Saved.Wallet.GoldPoint;
        List<int> purses = [];
        FightRewardSystem.Paid.Listeners += _ => purses.Add(Saved.Wallet.GoldPoint - before);
        FightRewardSystem.Instance.Pay([Gold(10), Gold(5)]);
        Assert.Equal([10, 15], purses);

        static StructFightReward Gold(int quantity) => new() { Gift = new(eRewardTypes.GoldPoint, Amount: quantity) };
    }

    [Fact]
    public void Whoever_closes_the_game_to_draw_again_finds_the_same_card() => Assert.Single(DrawAgainAndAgain(() =>
        $"{Draw(eFightRewardCatagery.LadderReward).Gift.Robot} {Draw(eFightRewardCatagery.TierReward).Gift.SupportCard}"));

    [Fact]
    public void A_reward_comes_after_its_fight_or_the_last_one_of_its_ladder_or_works()
    {
        Table("../tables/fight_rewards.csv", """
            number,tier,ladder,fight,type,value
            1,Tier2,Ladder_1,Fight1,GoldPoint,21
            2,Tier1,Ladder_1,,GoldPoint,12
            3,Tier1,,,GoldPoint,30
            """);
        Start();
        foreach ((int works, int ladder, int fight, int? gold) in ((int, int, int, int?)[])[(0, 0, 0, null), (0, 0, 1, 12), (0, 1, 0, 30), (1, 0, 0, 21), (1, 0, 1, null)])
        {
            Assert.Equal(gold, FightRewardSystem.Instance.DrawNext(new(works, ladder, fight)).SingleOrDefault()?.Gift.Amount);
        }
    }

    [Fact]
    public void The_total_of_a_works_counts_its_fights_too()
    {
        Start();
        Assert.Equal((25, 100 + 120 + 300 + 140 + 800, 3, 0), FightRewardSystem.Instance.TotalOf(0));
    }

    [Fact]
    public void Rewards_that_draw_a_robot_do_not_all_draw_the_same()
    {
        Start();
        Assert.NotEqual(1, Enumerable.Range(2, 12).Select(Draw).Distinct().Count());

        static eRobotCardName Draw(int number)
        {
            StructFightReward reward = new() { Number = number, Gift = new(eRewardTypes.RobotCard), Robots = [.. NewPlayer.Robots], PrefersOwned = true };
            FightRewardSystem.Instance.updateRewardData(reward);
            return reward.Gift.Robot;
        }
    }

    [Fact]
    public void A_draw_prefers_what_the_player_lacks()
    {
        PlayerGameData game = Start();
        Assert.DoesNotContain(Draw(eFightRewardCatagery.LadderReward).Gift.Robot, game.OwnedRobotCardNameList);

        string card = Draw(eFightRewardCatagery.TierReward).Gift.SupportCard.ToString();
        Assert.EndsWith("_HealthCard", card);
        Assert.DoesNotContain(game.OwnedRobotCardNameList, robot => card.StartsWith(robot + "_"));
    }

    [Fact]
    public void No_support_card_comes_twice_while_another_robot_lacks_it()
    {
        PlayerGameData game = Start();
        eSupportCardID[] cards = [.. game.OwnedRobotCardNameList.Select(robot => Enum.Parse<eSupportCardID>($"{robot}_HealthCard"))];
        foreach (eSupportCardID card in cards[1..])
            game.IncreaseSupportCardByValue(card, 1);
        Assert.All(Enumerable.Range(2, 12), number =>
        {
            StructFightReward reward = new()
            {
                Number = number,
                Gift = new(eRewardTypes.SupportCard),
                Robots = RobotCatalogue.Instance.Of(eRobotCardTypes.any),
                PrefersOwned = true,
                Support = eSupportCardType.Health,
            };
            FightRewardSystem.Instance.updateRewardData(reward);
            Assert.Equal(cards[0], reward.Gift.SupportCard);
        });
    }

    static StructFightReward Draw(eFightRewardCatagery kind)
    {
        StructFightReward reward = FightRewardSystem.Instance.m_FightRewardList.First(reward => reward.m_eRewardCatagery == kind);
        FightRewardSystem.Instance.updateRewardData(reward);
        return reward;
    }
}
