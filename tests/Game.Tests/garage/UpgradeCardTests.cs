
/*
 * Tests how a robot grows at the workbench: ranks are bought with spare copies, and its specials
 * are raised or opened through the shop. The constructor leaves the shown robot with one copy, so
 * a test that needs a spare adds it. Results are mostly read from a new PlayerRobotCardInfo, which
 * shows what was stored and not what one object remembers. Some tests press the buttons, others
 * use Buy to go straight to the till.
 */
namespace Clankdown.Tests;

public sealed class UpgradeCardTests : CardTest
{
    const eRobotCardName Robot = eRobotCardName.bubbles;

    public UpgradeCardTests()
    {
        Team(Robot, eRobotCardName.hazmat, eRobotCardName.ghostface);
        Saved.Game.m_robotCards[(int)Robot] = 1;
    }

    static PlayerRobotCardInfo Card => Robot.Card!;

    [Theory]
    [InlineData(eRobotRanks.Elite3, true)]
    [InlineData(eRobotRanks.Elite4, false)]                // behind it there is no further rank to show
    public void A_spare_card_buys_the_next_rank_and_is_gone_before_anything_moves(eRobotRanks before, bool goesOn)
    {
        Card.RobotRank = before;
        Saved.Game.m_robotCards[(int)Robot] = 2;
        // Taken before the press, as the promotion multiplies this value.
        float power = Card.CurrentAPS.Power;
        List<string> told = [];
        Workbench.Promoted.Listeners += (robot, rank) => told.Add($"{robot} {rank}");
        Open(typeof(UpgradeCardScreen), Robot);
        Press("promote_button");

        eRobotRanks after = before + 1;
        // Read straight after the press with no step run, so rank and copies must be stored before
        // the animation starts.
        PlayerRobotCardInfo saved = new(Robot);
        Assert.Equal((after, 1), (saved.RobotRank, Robot.Copies));
        Assert.Equal(power * Balance.Promotion(eRobotCardTypes.bronze), saved.CurrentAPS.Power, 3);
        Assert.Equal([$"{Robot} {after}"], told);
        Assert.Contains($"bubbles;Promote;Promote_Rank_{after};;1", Events);

        // The page may take this long to show the result. From Elite3 it then offers the next
        // rank, while Elite5 replaces the offer with the note that the top is reached.
        Run(4 * 60);
        Node page = Shown("upgrade_card_screen");
        Assert.Equal((goesOn, goesOn, !goesOn),
            (page["promote_button"].On, page["grid_upgrade_value"].On, page["max_rankup_achieved"].On));
        Assert.Equal($"{(int)after}", Shown("card_holder").Find<Label>("promotion_value").Text);
    }

    [Fact]
    public void A_bought_copy_promotes_only_the_robot_that_is_shown()
    {
        Open(typeof(UpgradeCardScreen), Robot);
        // Adds a copy of a robot that is not on the page; neither robot may change its rank.
        Buy("hazmat");
        Assert.Equal((eRobotRanks.Normal, eRobotRanks.Normal), (Card.RobotRank, eRobotCardName.hazmat.Card!.RobotRank));
        // The second copy of bubbles is spent at once on the step to Elite1, which leaves 1.
        Buy("bubbles");
        Assert.Equal((eRobotRanks.Elite1, 1), (Card.RobotRank, Robot.Copies));
    }

    /// <summary>The level of the second special, by what was bought with what, so many levels after it has opened.</summary>
    [Theory]
    [InlineData("SP_2", ePurchaseType.DIGI_POINTS, 0, 2)]
    [InlineData("SP_2", ePurchaseType.GOLD_POINTS, 8, 10)]
    [InlineData("SP_2_FULL", ePurchaseType.DIGI_POINTS, 8, 10)]
    [InlineData("SP_2", ePurchaseType.DIGI_POINTS, -1, 1)]                    // it is still locked
    public void Specials_grow_by_one_step_or_to_the_top(string item, ePurchaseType way, int levels, int expected)
    {
        // One step for digi points leads from 1 to 2. Gold points or the full item go to the top,
        // which is 10 when the robot is 8 levels past the opening. One level short of it, nothing
        // is raised and the special stays at 1.
        Card.CurrentLevel = GameCalculation.Instance.GetUnlockLevel(eSpecialPowerType.SP_2, eRobotCardTypes.bronze) + levels;
        Open(typeof(UpgradeCardScreen), Robot);
        Buy(item, way);
        // Specials are counted from 0 here, so 1 is the second.
        Assert.Equal(expected, new PlayerRobotCardInfo(Robot).m_objSpecialPower.GetDamageLevel(1));
    }

    [Fact]
    public void A_special_that_was_opened_early_stays_open()
    {
        // Too low a level for the third special, so it is open through the purchase alone, and
        // must still be when the card is read anew.
        Card.CurrentLevel = 2;
        Open(typeof(UpgradeCardScreen), Robot);
        Buy("SP_3_UNLOCK");
        Assert.Equal(eSpecialPowerType.SP_3, new PlayerRobotCardInfo(Robot).m_objSpecialPower.MaxSPUnlockLevel);
    }

    /// <summary>The offer of the next step opens while the last one is still being told of.</summary>
    [Fact]
    public void A_step_of_a_special_is_counted_at_the_price_that_was_paid()
    {
        const int Rich = 10_000;
        Saved.Wallet.DigiPoint = Rich;
        Open(typeof(UpgradeCardScreen), Robot);
        Press("skill_1");
        Run(30);
        Press("Right_Btn");
        int left = Saved.Wallet.DigiPoint;
        // Proves that something was paid; otherwise a price of 0 would satisfy the next line as
        // well.
        Assert.InRange(left, 0, Rich - 1);
        // The event ends with the price and the balance. With 150 paid these would be 150 and
        // 9850, and the price of the next offer would not match.
        Assert.Contains($"\tbubbles;Special;Special_1;No;1;;;;;;Sink\t3\t{Rich - left}\t{left}", Events);
    }

    [Fact]
    public void The_third_special_waits_for_the_second()
    {
        Open(typeof(UpgradeCardScreen), Robot);
        Press("skill_3");
        // The text takes the title of the second special as its parameter, so the message names
        // what has to be opened first.
        Assert.Contains(Texts.Say($"sp2_locked_msg|{Texts.Of($"{Robot}_sp2_title")}"),
            PopUpController.Instance.Node.All<Label>().Select(label => label.Text));
    }

    /// <summary>
    /// Skips the dialogs and pays 0, so the tests do not depend on what the wallet holds.
    /// </summary>
    static void Buy(string item, ePurchaseType way = ePurchaseType.DIGI_POINTS) =>
        Checkout.Buy(ShopData.Find(item)!, price: 0, way, robot: Card);
}
