/*
 * Checks pop-ups from the request to the answer: which buttons appear, which one a key presses, in
 * what order the callbacks run, and what offers, upgrades and packs show. PopUpController.Show is
 * the common way in, while PurchasePopUp, SpecialPopUp and PackPopUp fill the same controller with
 * prices or cards. As there is one controller, a new request replaces the last, and several tests
 * check that nothing of the old one remains. Callbacks write with Say, and Journal returns their
 * words in order.
 */
using static Clankdown.Game.PopUpController;

namespace Clankdown.Tests;

public sealed class PopUpTests : MenuTest
{
    /// <summary>
    /// Steps to wait after a request before its buttons are pressed or its layout is measured.
    /// </summary>
    const int StepsToComeUp = 40;
    const string Product = "duhh_HealthCard";

    static PopUpController PopUp => Instance;

    static Node Center => PopUp.Node["Center"];

    /// <summary>All parts of an offer that can be seen, with their texts.</summary>
    static string Prices => string.Join(" | ",
        Center["Buttons"].All<Label>()
            .Where(label => label.Node.Name is "Coin1_value" or "Coin1_discount" or "or_text" or "Coin2_value" or "Coin2_discount")
            .Select(label => label.Text));

    /// <summary>Asks with so many buttons. The first one may do something.</summary>
    static void Ask(int buttons, bool canClose = false, Action? press = null) =>
        PopUpController.Show(new("title", "message")
        {
            Buttons = [.. ((PopUpButton[])[new("one", IsMain: true, Press: press), "two", "three"])[..buttons]],
            CanClose = canClose,
        });

    /// <summary>Escape presses the button that a careful player means.</summary>
    [Theory]
    [InlineData(1, false, ButtonType.CENTER)]
    [InlineData(2, false, ButtonType.RIGHT)]
    [InlineData(3, false, ButtonType.FREE)]
    [InlineData(2, true, ButtonType.CLOSE)]
    [InlineData(0, true, ButtonType.CLOSE)]
    [InlineData(0, false, ButtonType.NONE)]
    public void Escape_presses_the_button_that_declines(int buttons, bool canClose, ButtonType expected)
    {
        // Stays NONE if no button is pressed, which is what the case without buttons and without a
        // way to close expects.
        ButtonType pressed = ButtonType.NONE;
        ButtonPressed.Listeners += (button, _) => pressed = button;
        Ask(buttons, canClose);

        Key(Engine.Key.Escape);

        Assert.Equal(expected, pressed);
        // Every answer closes the pop-up; only where Escape finds nothing to press does it stay
        // open.
        Assert.Equal(expected == ButtonType.NONE, IsOpen);
    }

    [Fact]
    public void A_press_closes_then_does_its_part_then_is_told()
    {
        // Tells the number of buttons, so the journal shows which of the two pop-ups was opened.
        Opened.Listeners += message => Say(message.Buttons.Length);
        Closed.Listeners += () => Say("gone");
        ButtonPressed.Listeners += (button, type) => Say($"{button},{type},{IsOpen}");
        Ask(2, press: () =>
        {
            Say("first");
            Ask(1, press: () => Say("second"));
        });
        Run(StepsToComeUp);

        Press("Left_Btn");

        // The 2 is the first pop-up opening. The press closes it ("gone"), then runs its action
        // ("first"), which opens the next with 1 button. Listeners to ButtonPressed come last, so
        // IsOpen is already True for the second pop-up. The -1 is told for a button that takes no
        // payment.
        Assert.Equal("2 gone first 1 LEFT,-1,True", Journal);
        Run(StepsToComeUp);
        Press("Center_Btn");
        // Reading the journal also empties it, so only the words since the last check are here. No
        // pop-up follows this time, and IsOpen is False.
        Assert.Equal("gone second CENTER,-1,False", Journal);
    }

    [Theory]
    [InlineData("Left_Btn", "left")]
    [InlineData("Right_Btn", "right")]
    [InlineData("Close_Btn", "closed")]
    public void Each_button_does_its_own_part_and_may_open_the_next_pop_up(string button, string done)
    {
        PopUpController.Show(new("title", "message")
        {
            Buttons = [new("one", Press: () => Next("left")), new("two", Press: () => Next("right"))],
            CanClose = true,
            Closed = () => Next("closed"),
        });
        Run(StepsToComeUp);
        Press(button);
        // The next pop-up must be open and unanswered: if the same press reached it as well, its
        // words would stand in the journal too.
        Assert.Equal((done, true), (Journal, IsOpen));

        void Next(string what)
        {
            Say(what);
            // Opens from within the callback of the first pop-up, which works because that one is
            // closed before its callback runs.
            Ask(1, press: () => Say("answered by itself"));
        }
    }

    [Fact]
    public void A_resting_pointer_lets_go_of_what_a_pop_up_covers()
    {
        Node tile = new("tile");
        tile.Add<HitBox>().Size = new(100, 100);
        Run(1);
        Engine.Hands resting = new(new System.Numerics.Vector2(1, 0));
        // First makes sure that the pointer really rests on the tile; without this the last
        // assertion would prove nothing.
        App.Step(resting);
        Assert.Same(tile, App.Input.Hot);

        Ask(1);
        // The same hands again, without any movement, so the change can only come from the pop-up
        // that now covers the tile.
        App.Step(resting);

        Assert.NotSame(tile, App.Input.Hot);
    }

    /// <summary>Whoever wants to buy does not close the offer by Enter.</summary>
    [Theory]
    [InlineData(ePurchaseType.NONE, "Enter", "LEFT")]
    [InlineData(ePurchaseType.GOLD_POINTS, "Enter", "LEFT")]
    [InlineData(ePurchaseType.GOLD_POINTS, "Up Up Enter", "CLOSE")]
    public void Enter_presses_what_the_pop_up_is_about_and_arrows_lead_to_the_way_out(ePurchaseType payWith, string keys, string pressed)
    {
        PopUpController.Show(new("title", "message")
        {
            Buttons = [new("one", IsMain: true, payWith), "two"],
            CanClose = true,
        });
        ButtonPressed.Listeners += (button, _) => Say(button);
        // Without arrows Enter presses the main button, whether or not it takes a payment. Two
        // steps up lead to the button that closes.
        foreach (string key in keys.Split(' '))
        {
            // Waits before each key, so the pop-up has come up before the first one and each step
            // is taken before the next.
            Run(StepsToComeUp);
            Key(Enum.Parse<Key>(key));
        }
        Assert.Equal(pressed, Journal);
    }

    /// <summary>Also if it pays, but "yes" to what cannot be undone only if there is no "no".</summary>
    [Theory]
    [InlineData("message", "Left_Btn")]
    [InlineData("offer", "Right_Btn")]
    [InlineData("sale", "Left_Btn")]
    [InlineData("farewell", "Right_Btn")]
    public void For_a_player_who_uses_the_keys_the_button_that_the_pop_up_is_about_is_chosen(string popUp, string chosen)
    {
        PopUpButton yes = new("yes", Agrees: true);
        // Pressed before the pop-up opens, so that the game knows this player uses keys and
        // chooses a button for them.
        Key(Engine.Key.Right);
        PopUpController.Show(new("title", "message")
        {
            Buttons = popUp switch
            {
                "offer" => [new("gold", PaysWith: ePurchaseType.GOLD_POINTS), new("digi", IsMain: true, ePurchaseType.DIGI_POINTS)],
                "sale" => [yes],
                "farewell" => [yes, "no"],
                _ => [new("one", IsMain: true), "two"],
            },
            CanClose = popUp != "farewell",
        });
        Run(StepsToComeUp);

        // In "farewell" the same yes stands beside a no, so the choice moves to the right; in
        // "sale" it is alone and is chosen itself.
        Assert.Equal(chosen, App.Input.Chosen?.Name);
    }

    [Fact]
    public void A_new_request_takes_the_place_of_the_old_one_and_its_picture()
    {
        PopUpController.Show(new("one", "a") { Picture = new("first"), Closed = () => Say("first") });
        PopUpController.Show(new(null, "b") { Note = "c", CanClose = true, Picture = new("second"), Closed = () => Say("second") });

        // The picture of the first request must be gone from the holder, not merely covered by the
        // second.
        Assert.Equal(["second"], Center["CardHolder"].Children.Select(node => node.Name));
        Assert.Equal(["b", "c"], Center.All<Label>().Select(label => label.Text).Where(text => text != ""));
        PopUp.ForceClose();
        Assert.Empty(Center["CardHolder"].Children);
        // Neither being replaced nor ForceClose runs Closed; it belongs to a close by the player.
        // Code that must run in any case cannot rely on it.
        Assert.Equal("", Journal);
    }

    [Theory]
    [InlineData("")]
    [InlineData(null)]
    public void A_message_alone_stands_in_the_middle_beside_its_picture(string? others)
    {
        PopUpController.Show(new("title", "a") { Note = others, Buttons = ["one"], Picture = new("picture") });
        Run(StepsToComeUp);

        // Without a note, be it null or empty, the message moves to height 0, the middle.
        Assert.Equal(0, Center["pop2Msg1"].Position.Y);
    }

    [Theory]
    [InlineData("OK", 245)]
    [InlineData("A MUCH LONGER TEXT", 0)]
    public void The_centre_button_grows_with_its_text(string text, float width)
    {
        PopUpController.Show(new() { Buttons = [text] });

        Node button = Center["Buttons/Center_Btn"];
        float printed = button.All<Label>().Single().Width;
        // A short text leaves the button at 245. A width of 0 in the data means that it is worked
        // out here: the printed width plus 100, rounded down.
        Assert.Equal(width > 0 ? width : MathF.Floor(100 + printed), button.Own<Sprite>().Size.X);
    }

    /// <summary>
    /// A discount is a percentage off the full price of its own currency: 25 makes 750 of 1000, and
    /// 10 makes 180 of 200. A discount of the other currency changes nothing, as in the third row.
    /// Without a discount only the full price is shown. If the balance is below the price, it
    /// stands in front, as in "40 / ".
    /// </summary>
    [Theory]
    [InlineData(new[] { ePurchaseType.GOLD_POINTS }, 25, 0, 1000, "$ [ffcc00]1000[-] | $ [ffcc00]750[-]")]
    [InlineData(new[] { ePurchaseType.GOLD_POINTS }, 33, 0, 1000, "$ [ffcc00]1000[-] | $ [ffcc00]670[-]")]
    [InlineData(new[] { ePurchaseType.GOLD_POINTS }, 0, 50, 1000, "$ [ffcc00]1000[-]")]
    [InlineData(new[] { ePurchaseType.DIGI_POINTS }, 25, 10, 1000, "< [ffffff]200[-] | < [ffffff]180[-]")]
    [InlineData(new[] { ePurchaseType.GOLD_POINTS, ePurchaseType.DIGI_POINTS }, 0, 0, 1000, "$ [ffcc00]1000[-] | < [ffffff]200[-] | @ui_or@")]
    [InlineData(new[] { ePurchaseType.GOLD_POINTS, ePurchaseType.DIGI_POINTS }, 0, 0, 40, "40 / $ [ffcc00]1000[-] | 40 / < [ffffff]200[-] | @ui_or@")]
    public void An_offer_shows_the_prices_of_the_catalogue(ePurchaseType[] payWith, int goldDiscount, int digiDiscount, int balance, string shown)
    {
        (Saved.Wallet.GoldPoint, Saved.Wallet.DigiPoint) = (balance, balance);
        ShopData.ShopItemData item = ShopData.Find(Product)!;
        (item.FullGoldPrice, item.GoldDiscount) = (1000, goldDiscount);
        (item.FullDigiPrice, item.DigiDiscount) = (200, digiDiscount);

        PurchasePopUp.Show(new("t", "m")
        {
            Buttons = [.. payWith.Select(type => new PopUpButton("a", PaysWith: type))],
            Prices = PriceStructure.Of(Price.Of(item), payWith),
        });
        ButtonPressed.Listeners += (button, type) => Say($"{button},{type}");

        Assert.Equal(Texts.Say("=" + shown), Prices);
        PopUp.Answer("Right_Btn");
        // The right button reports the second currency, or -1 when the offer has only one.
        Assert.Equal($"RIGHT,{(payWith.Length > 1 ? (int)payWith[1] : -1)}", Journal);
    }

    [Fact]
    public void An_offer_at_prices_of_its_own_never_shows_those_of_the_last_one()
    {
        // The second price has no discount, so it adds one text where the first adds two. The word
        // between them comes last in the order of the labels.
        Offer(new PriceStructure { picedIn = ePurchaseType.GOLD_POINTS, originalPrice = "100", discountPrice = "80" },
            new PriceStructure { originalPrice = "7" });
        Assert.Equal(Texts.Say("=100 | 80 | 7 | @ui_or@"), Prices);
        // An offer without prices must hide the labels that the last one filled.
        Offer();
        Assert.Equal("", Prices);

        static void Offer(params PriceStructure[] prices) =>
            PurchasePopUp.Show(new("t", "m") { Buttons = [.. prices.Select(price => new PopUpButton("a", PaysWith: price.picedIn))], Prices = prices });
    }

    /// <summary>
    /// At level 3 both currencies have a price, at level 10 neither has one, and the full upgrade
    /// from level 1 has a gold price with a discount but none in digi points.
    /// </summary>
    [Theory]
    [InlineData("SP_1", 3)]
    [InlineData("SP_1", 10)]
    [InlineData("SP_1_FULL", 1)]
    public void An_upgrade_shows_what_is_left_to_pay(string product, int level)
    {
        bool isFull = product.EndsWith("FULL", StringComparison.Ordinal);
        PlayerRobotCardInfo card = new(eRobotCardName.hazmat);
        card.m_objSpecialPower.SpecialPowerInfoList[0].DamageLevel = level;
        ShopData.ShopItemData item = ShopData.Find(product)!;

        SpecialPopUp.Offer(item, card, showGain: true);

        Price price = Price.OfUpgrade(item, card, 0);
        Assert.Equal((level == 3, level < 10, isFull), (price.Digi.Full > 0, price.Gold.Full > 0, price.Gold.ToPay < price.Gold.Full));
        Assert.Equal(price.Gold.Full > 0, Prices.Contains($"{price.Gold.Full}"));
        // The bar shows the level as a share of 10. At level 10 it is looked for in the pop-up for
        // a completed upgrade, since nothing is left to buy.
        Assert.Equal(level / 10f, Center.Find<Slider>($"{(level < 10 ? "SpUpgradePurchasePopUp" : "SpUpgradeCompletePopUp")}/sp_progressBar").Value, 3);
    }

    [Fact]
    public void A_pack_tells_what_is_in_it()
    {
        // The contents are mixed, so the test shows that the text sorts them by kind and does not
        // follow the list.
        GachaSystem.Instance.Bundles[ePackCardID.CUSTOM_PACK_1].m_objPackContentsList =
        [
            new(eRewardTypes.Buff, Buff: eBuffs.SP_OVERKILL, Amount: 2),
            new(eRewardTypes.RobotCard, eRobotCardName.hazmat),
            new(eRewardTypes.SupportCard, SupportCard: eSupportCardID.hazmat_HealthCard),
            new(eRewardTypes.GoldPoint, Amount: 60),
            new(eRewardTypes.RobotCard, eRobotCardName.bubbles),
            new(eRewardTypes.Buff, Buff: eBuffs.DOUBLE_THREAT),
        ];

        PackPopUp.Offer(new("t", "m") { Buttons = ["a"] }, ePackCardID.CUSTOM_PACK_1);

        Node body = Center["customPackPurchasePopUp"];
        Assert.Equal(Texts.Of("add_buff_msg"), body.Find<Label>("popMsg1").Text);
        // Both robots share the first line, though other gifts lie between them. The power card,
        // the coins and then the buffs follow. A gift without an Amount counts as 1, hence "1 x".
        Assert.Equal(
            $"{Texts.Of("custom_pack_includes_text")}\n{Name("hazmat").ToUpperInvariant()}, {Name("bubbles").ToUpperInvariant()}\n{Texts.Say($"powercard_for_text|{Texts.Capitals("health_text")}|{Name("hazmat")}")}\n$ [ffcc00]60[-]"
                + $"\n2 x {Texts.Of("SP_OVERKILL_title")}\n1 x {Texts.Of("DOUBLE_THREAT_title")}",
            body.Find<Label>("Label1").Text);

        static string Name(string robot) => Texts.Of(robot + "_name");
    }

    [Fact]
    public void What_came_out_of_a_pack_lies_there_as_cards_until_the_pop_up_closes()
    {
        StructPackInfo pack = new() { m_objPackContentsList = [.. Enumerable.Repeat(new Gift(eRewardTypes.EnergyCard, Amount: 3), 6)] };

        PackPopUp.Unpack(new("t", "m") { Buttons = ["ok"] }, pack);

        Node grid = Center["Grid"];
        Assert.Equal(6, grid.Children.Count);
        Assert.All(grid.All<Label>(), label => Assert.Equal("^[24b7ea]3[-]", label.Text));
        PopUp.Answer("Center_Btn");
        // The cards must leave the grid when the pop-up closes, or they would lie among those of
        // the next pack.
        Assert.Empty(grid.Children);
    }

    [Fact]
    public void Shown_balance_leaves_out_the_contents_of_an_unopened_crate()
    {
        Saved.Wallet.IncreaseCoinsByValue(900, ePurchaseType.DIGI_POINTS, eProcessType.FREE);
        UserDataScreen bar = Menu.Screen<UserDataScreen>();
        Label purse = bar.Node.Find<Label>("DigiPoint");
        // Read after the 900 points came into the wallet, so this is the full balance that has to
        // return in the end.
        string all = purse.Text;
        StructPackInfo pack = new()
        {
            packId = ePackCardID.GACHA_PACK_1,
            m_objPackContentsList = [new(eRewardTypes.DigiPoint, Amount: 900)],
        };

        Unpack();
        Run(200);
        // The first way: the points are shown again by themselves while the pop-up is open.
        Assert.Equal(all, purse.Text);

        Unpack();
        // The second way: the pop-up is closed before that time, and the points must not stay
        // hidden.
        PopUp.ForceClose();
        Assert.Equal(all, purse.Text);

        void Unpack()
        {
            // Hides the points before the pack is shown. PackPopUp gets ShowHiddenPoints as the
            // callback that brings them back.
            bar.HidePointsOf(pack);
            PackPopUp.Unpack(new("t", "m") { Buttons = ["ok"] }, pack, bar.ShowHiddenPoints);
            Assert.NotEqual(all, purse.Text);
        }
    }

    [Fact]
    public void A_promotion_shows_what_it_changes()
    {
        PlayerRobotCardInfo card = new(eRobotCardName.hazmat);
        PurchasePopUp.ShowWithPromotion(new("t", "message") { Buttons = ["a"] }, card);

        Node body = Center["PurchasePopUp"];
        // The label shows power times this factor, cut to a whole number and not rounded.
        float gain = Balance.Promotion(eRobotCardTypes.bronze);
        Assert.Equal($"{(int)(card.CurrentAPS.Power * gain)}", body["grid_upgrade_value"].Find<Label>("1_damage_value").Text);
        // With a promotion the message moves to the rank-up part, and the usual place for it is
        // switched off.
        Assert.Equal((true, "message", false), (body["rankup"].On, body.Find<Label>("rankup/msg").Text, body["popMsg1"].On));

        // An ordinary offer uses the same body, so it has to switch both parts back.
        PurchasePopUp.Show(new("t", "another offer"));
        Assert.Equal((false, true), (body["rankup"].On, body["popMsg1"].On));
    }
}
