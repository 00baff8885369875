/*
 * Drives the deck screen through its buttons: a card is sold, tabs are opened and a long list is
 * scrolled. The constructor gives the team that each test starts from, and a test changes the
 * saved game further before it opens the screen. Results are read both from the saved game and
 * from the nodes that are shown.
 */
using System.Numerics;
using static Clankdown.Game.DeckScreen;

namespace Clankdown.Tests;

public sealed class DeckTests : CardTest
{
    public DeckTests() => Team(eRobotCardName.duhh, eRobotCardName.moreduhh, eRobotCardName.bubbles);

    /// <summary>
    /// The label counts spare copies: of 4 one is sold, 3 are left, and without the robot itself
    /// that makes X 2. From 2 copies no spare is left, so Search finds no card and the chain of ?.
    /// yields the expected null.
    /// </summary>
    [Theory]
    [InlineData(4, 3, "X 2")]
    [InlineData(2, 1, null)]                               // the card has gone; the robot itself stays
    public void A_sold_copy_is_paid_and_leaves_the_collection(int copies, int left, string? quantity)
    {
        Saved.Game.m_robotCards[(int)eRobotCardName.duhh] = (byte)copies;
        Saved.Game.m_robotCards[(int)eRobotCardName.moreduhh] = 3;
        Open(typeof(DeckScreen), DeckType.deckSellCard);
        int before = Saved.Wallet.DigiPoint;
        Press("duhh");
        Run(40);
        Press("Left_Btn");
        Run(40);

        Assert.Equal(before + ShopData.Find("duhh")!.SellPrice, Saved.Wallet.DigiPoint);
        // The sold robot's name is the end of the other one's, so a sale that went by part of a
        // name would show here.
        Assert.Equal((left, 3), (eRobotCardName.duhh.Copies, eRobotCardName.moreduhh.Copies));
        Node grid = Shown("grid_sell");
        Assert.Equal(quantity, grid.Search("duhh")?.Own<RobotCardHandler>().quantity_value!.Text);
        Assert.NotNull(grid.Search("moreduhh"));
    }

    [Fact]
    public void Tabs_fill_when_they_are_looked_at_and_an_empty_one_says_so()
    {
        Open(typeof(DeckScreen));
        Assert.Equal(Saved.Game.OwnedRobotCardNameList.Count, Shown("grid_robot").Children.Count(card => card.Get<RobotCardHandler>() != null));
        // Must be looked at before the press below, which is what fills this tab.
        Assert.Empty(Menu.Screen<DeckScreen>().Node["grid_buff"].Children);

        // A free buff does not count as an owned card: the tab still shows its message.
        Saved.Game.IncreaseBuffCardByValue(eBuffs.FREE_BUFF, 1);
        Press("DeckBuffCardsButton");
        Assert.Equal(Texts.Of("no_own_buff_card_msg"), Shown("no_item_msg").Own<Label>().Text);
        Press("DeckRobotsButton");
        Press("bubbles");
        Assert.Equal(typeof(UpgradeCardScreen), Page);
    }

    [Fact]
    public void The_bar_beside_a_long_list_shows_which_part_of_it_is_seen()
    {
        Own(eRobotCardName.hazmat, eRobotCardName.razor, eRobotCardName.myrmillo, eRobotCardName.secutor, eRobotCardName.thraex,
            eRobotCardName.depthcharge, eRobotCardName.brutalbarista, eRobotCardName.drakon);
        Open(typeof(DeckScreen), DeckType.deckSynergyTeam);
        Node bar = Shown("synergy_scroll_bar");
        (float low, float high) begin = Seen();
        for (int notch = 0; notch < 40; notch++)
            App.Step(new(Vector2.Zero, Wheel: -1));
        Run(60);
        (float low, float high) end = Seen();
        float half = bar.Own<Sprite>().Size.Y / 2;
        Assert.Equal(half, begin.high, 1f);
        Assert.Equal(-half, end.low, 1f);
        // The lit part has to end within the bar, so the list must be longer than its window; that
        // is why eight more robots are owned above.
        Assert.InRange(begin.low, -half + 1, half - 1);
        Assert.Equal(begin.high - begin.low, end.high - end.low, 1f);

        (float Low, float High) Seen()
        {
            // Position is the middle of the sprite, so half its height on either side gives the
            // ends. For a middle at 30 and a height of 40 they are 10 and 50.
            Sprite lit = bar["lit"].Own<Sprite>();
            return (lit.Node.Position.Y - lit.Size.Y / 2, lit.Node.Position.Y + lit.Size.Y / 2);
        }
    }
}
