
/*
 * Follows a purchase from the popup to the purse. Offer shows an item, Press takes one of its
 * buttons, and then the balances, the goods and the events are compared with the item's prices and
 * pieces. Balances are measured against Rich unless Hold has set others. The constructor hooks up
 * the listeners that fill _told, so it holds whatever a test sets off. Selling, packs and random
 * crates go to Checkout or GachaSystem directly, without a button.
 */
namespace Clankdown.Tests;

public sealed class PurchaseTests : ShopTest
{
    /// <summary>
    /// Holds the way of each payment, or "failed", in the order of the events; comparing it whole
    /// also catches a second event.
    /// </summary>
    readonly List<string> _told = [];

    public PurchaseTests()
    {
        Checkout.Bought.Listeners += (product, way) => _told.Add($"{way}");
        InAppPurchase.Failed.Listeners += _ => _told.Add("failed");
    }

    /// <summary>Five promotions take five cards besides the first one.</summary>
    [Theory]
    [InlineData(5, eRobotRanks.Normal, true)]
    [InlineData(6, eRobotRanks.Normal, false)]
    [InlineData(2, eRobotRanks.Elite3, true)]
    [InlineData(3, eRobotRanks.Elite3, false)]
    [InlineData(1, eRobotRanks.Elite5, false)]
    public void A_copy_is_called_useless_only_when_it_is(int copies, eRobotRanks rank, bool isOfUse)
    {
        // Adds or takes the difference, so the player ends up with exactly this many, whatever the
        // start gave. The rank comes afterwards, since Card can be null without a copy.
        Saved.Game.IncreaseRobotCardByValue(eRobotCardName.zerog, copies - Owned("zerog"));
        eRobotCardName.zerog.Card!.RobotRank = rank;
        Offer("zerog");
        // At Elite3 two promotions are left, which take two cards besides the first: with 2 copies
        // another one helps, with 3 it does not.
        Assert.Equal(isOfUse, !Words().Contains(Texts.Of("robotcard_no_use_msg")));
    }

    [Theory]
    [InlineData("zerog", "Left_Btn", ePurchaseType.GOLD_POINTS)]
    [InlineData("zerog", "Right_Btn", ePurchaseType.DIGI_POINTS)]
    [InlineData("kawaii_HealthCard", "Left_Btn", ePurchaseType.GOLD_POINTS)]
    [InlineData("energy_pack_2", "Left_Btn", ePurchaseType.DIGI_POINTS)]
    [InlineData("gold_pouch_3", "Left_Btn", ePurchaseType.DIGI_POINTS)]
    [InlineData("DIMINISHER", "Right_Btn", ePurchaseType.DIGI_POINTS)]
    public void A_button_takes_its_price_and_hands_the_thing_over(string name, string button, ePurchaseType way)
    {
        (int gold, int digi) = way == ePurchaseType.GOLD_POINTS ? (Item(name).GoldPrice, 0) : (0, Item(name).DigiPrice);
        // A gold pouch is paid in digi points but fills the purse with gold, so its pieces count
        // as negative spending of gold.
        int before = Owned(name), pieces = Item(name).m_iQuantity, goldInside = name == "gold_pouch_3" ? pieces : 0;
        Offer(name);
        Press(button);
        Assert.Equal((gold - goldInside, digi, pieces), (Rich - Purse.GoldPoint, Rich - Purse.DigiPoint, Owned(name) - before));
        Assert.Equal([$"{way}"], _told);
        Assert.False(PopUpController.IsOpen);
    }

    [Theory]
    [InlineData(0, eRobotRanks.Normal, false)]
    [InlineData(1, eRobotRanks.Normal, true)]
    [InlineData(1, eRobotRanks.Elite5, false)]
    public void Another_card_of_a_robot_says_what_it_is_good_for(int owned, eRobotRanks rank, bool isOfUse)
    {
        Saved.Game.IncreaseRobotCardByValue(eRobotCardName.zerog, owned - Owned("zerog"));
        if (eRobotCardName.zerog.Card is { } robot)
            robot.RobotRank = rank;
        Offer("zerog");
        Press("Left_Btn");
        Until(() => Node.Named("achievement_notification") != null);
        Run(90);
        string told = Shown("achievement_notification").All<Label>().First().Text;
        Assert.StartsWith(Texts.Of("pruchase_successful_msg"), told);
        // The robot is named only when the copy can still serve a promotion: not for the first
        // card, and not at Elite5, where none is left.
        Assert.Equal(isOfUse, told.Contains(Texts.Of("zerog_name")));
    }

    /// <summary>Robots that belong together have no price of their own.</summary>
    [Theory]
    [InlineData("zerog", "Robot_Card_Buy")]
    [InlineData("PassiveSkill_2", "Synergy")]
    public void What_was_paid_is_what_is_counted(string name, string counted)
    {
        Offer(name);
        Press("Left_Btn");
        // Something must have been paid, or the next check could match an amount of 0.
        Assert.InRange(Purse.GoldPoint, 0, Rich - 1);
        // The event carries the amount spent and then the balance left, both compared with the
        // purse and not with a price.
        Assert.Matches($"\t{counted}\t.*;Sink\t2\t{Rich - Purse.GoldPoint}\t{Purse.GoldPoint}\n", Events);
    }

    [Fact]
    public void Robots_that_are_bought_together_are_shown_together()
    {
        Offer("PassiveSkill_2");
        Press("Left_Btn");
        Assert.All(ePassiveSkills.PassiveSkill_2.Info!.robotList, robot => Assert.Contains(Texts.Of($"{robot}_name"), Words()));
    }

    [Theory]
    [InlineData("zerog", "Left_Btn", 1, 0, "", typeof(CoinsBuyScreen))]
    [InlineData("zerog", "Right_Btn", 0, 1, "no_digi_buy_gold_msg", typeof(LandingScreen))]
    [InlineData("gold_pouch_3", "Left_Btn", 0, 1, "no_digi_msg", typeof(LandingScreen))]
    [InlineData("zerog", "Close_Btn", 0, 0, "", typeof(LandingScreen))]
    public void A_player_who_cannot_pay_hears_why_and_keeps_everything(string name, string button, int goldMissing, int digiMissing, string message, Type screen)
    {
        (int gold, int digi) = (Item(name).GoldPrice - goldMissing, Item(name).DigiPrice - digiMissing);
        // Each row is at most one coin or point short, so the check sits right at the limit.
        Hold(gold, digi);
        int before = Owned(name);
        Offer(name);
        Press(button);
        Assert.Equal((gold, digi, before), (Purse.GoldPoint, Purse.DigiPoint, Owned(name)));
        // Closing the popup counts as failed too, even with enough money.
        Assert.Equal(["failed"], _told);
        Assert.Equal(screen, Page);
        // An empty message means that none is looked for, as when a lack of gold leads to another
        // screen instead.
        if (message != "")
            Assert.Contains(Texts.Of(message), Words());
    }

    /// <summary>Else one card would be money without end.</summary>
    [Theory]
    [InlineData("zerog")]
    [InlineData("kawaii_HealthCard")]
    public void A_sold_card_is_paid_for_and_gone(string name)
    {
        // Two copies for nothing: one is sold, one must remain, and the purse is still at Rich
        // before the sale.
        Checkout.Buy(Item(name), 0, ePurchaseType.FREE);
        Checkout.Buy(Item(name), 0, ePurchaseType.FREE);
        Assert.InRange(Item(name).SellPrice, 1, Rich);
        Checkout.Sell(Item(name));
        Assert.Equal((1, Rich + Item(name).SellPrice), (Owned(name), Purse.DigiPoint));
    }

    [Theory]
    [InlineData(0, 0, "add_text", "add_text")]
    [InlineData(0, Rich, "add_text", "buy_text")]
    [InlineData(Rich, 0, "buy_text", "add_text")]
    public void A_button_whose_price_the_player_lacks_offers_to_get_more(int gold, int digi, string left, string right)
    {
        Hold(gold, digi);
        Offer("PassiveSkill_2");
        // The left button takes gold and the right one digi points, and each goes by its own
        // balance.
        Assert.Equal([Texts.Capitals(left), Texts.Capitals(right)], ((string[])["Left_Btn", "Right_Btn"]).Select(button => Shown(button).All<Label>().First().Text));
    }

    /// <summary>A button that leads to the gold shelf would buy at once here.</summary>
    [Fact]
    public void Who_is_asked_for_digi_points_only_is_not_short_of_gold()
    {
        // A gold price of 0 means that gold is not asked for, so an empty gold purse must not be
        // mentioned.
        Item("zerog").FullGoldPrice = 0;
        Hold(0, Rich);
        Offer("zerog");
        Assert.Contains(Texts.Capitals("buy_text"), Words());
        Assert.DoesNotContain(Words(), text => text == Texts.Capitals("add_text") || text.Contains(Texts.Of("low_gold_coin_msg")));
    }

    [Theory]
    [InlineData("zerog", "Left_Btn", ePurchaseType.GOLD_POINTS)]
    [InlineData("zerog", "Right_Btn", ePurchaseType.DIGI_POINTS)]
    [InlineData("gold_pouch_3", "Left_Btn", ePurchaseType.DIGI_POINTS)]
    public void Just_enough_money_buys(string name, string button, ePurchaseType way)
    {
        bool isGold = way == ePurchaseType.GOLD_POINTS;
        // The other money is 0, so only the right balance can pay, and paying down to 0 is
        // allowed.
        Hold(isGold ? Item(name).GoldPrice : 0, isGold ? 0 : Item(name).DigiPrice);
        Offer(name);
        Press(button);
        Assert.Equal([$"{way}"], _told);
        Assert.Equal(0, isGold ? Purse.GoldPoint : Purse.DigiPoint);
    }

    /// <summary>What the buttons of a special's offer take: gold for all levels that are left, digi points for the next one. Who lacks the gold is told, too.</summary>
    [Theory]
    [InlineData("SP_1", Rich)]
    [InlineData("SP_1", 10)]
    [InlineData("SP_1_FULL", Rich)]
    public void All_levels_at_once_cost_gold(string name, int owned)
    {
        // Fixed here, because the expected price of the FULL offer below is 10 percent lower.
        Balance.Numbers["UpgradeDiscount"] = 10;
        // Each level is rounded by itself before the sum, and a half goes to the even number: 100
        // / 40 is 2.5 and counts as 2. The digi price is that of level 2, the next one.
        var prices = GameCalculation.Instance.UpgradePrices.Where(price => price.Key is (eSpecialPowerType.SP_1, eRobotCardTypes.bronze, _)).ToDictionary(price => price.Key.Level, price => price.Value);
        (int gold, int digi) = (prices.Values.Sum(price => (int)Math.Round(price / 40m)), prices[2]);
        // Whole numbers, so any part of a coin is dropped: 155 becomes 139, not 139.5. This offer
        // has no price in digi points.
        if (name.EndsWith("FULL", StringComparison.Ordinal))
            (gold, digi) = (gold * 90 / 100, 0);
        Hold(owned, Rich);
        Own(eRobotCardName.bubbles);
        PlayerRobotCardInfo card = eRobotCardName.bubbles.Card!;
        SpecialPopUp.Offer(Item(name), card);
        Run(30);
        Price price = InAppPurchase.Instance.Current!.Price;
        Assert.Equal((gold, digi), (price.Gold.ToPay, price.Digi.ToPay));
        // The words about a single upgrade belong to the digi price and must go with it.
        Assert.Equal(digi > 0, Words().Contains(Texts.Of("only_upgrade_txt").ToUpperInvariant()));
        Assert.Contains(Words(), text => text.Contains(Texts.Of("full_sp_upgrade_title"), StringComparison.OrdinalIgnoreCase));
    }

    [Theory]
    [InlineData("SP_1", "the robot of the special is missing")]
    [InlineData("THUG_WAYS", "it has no price")]
    public void What_cannot_be_sold_is_refused(string name, string why)
    {
        ExpectedErrors.Add(why);
        InAppPurchase.ShowProductPurchasePopup(Item(name));
        // Nothing opens, but listeners still hear that the purchase failed.
        Assert.False(PopUpController.IsOpen);
        Assert.Equal(["failed"], _told);
    }

    [Fact]
    public void A_pack_hands_over_as_much_as_it_names()
    {
        List<Gift> gifts = GachaSystem.Instance.Bundles[ePackCardID.CUSTOM_PACK_1].m_objPackContentsList;
        // Counted into an array now; a lazy query would count only after the gifts had come.
        int[] before = [.. gifts.Select(Owned)];
        Assert.True(Checkout.ContentsOf(Item($"{ePackCardID.CUSTOM_PACK_1}"), ePurchaseType.INAPP).Give(eProcessType.PURCHASED));
        Assert.Equal(gifts.Select(gift => gift.Amount), gifts.Zip(before, (gift, then) => Owned(gift) - then));

        // Energy is a number in the purse, while other gifts are counted by their name.
        static int Owned(Gift gift) => gift.Kind == eRewardTypes.EnergyCard ? Purse.EnergyUnits : ShopTest.Owned($"{gift.Thing}");
    }

    [Theory]
    [InlineData(ePackCardID.GACHA_PACK_1)]
    [InlineData(ePackCardID.GACHA_PACK_2)]
    [InlineData(ePackCardID.GACHA_PACK_3)]
    [InlineData(ePackCardID.GACHA_PACK_4)]
    public void Every_crate_is_sold(ePackCardID crate)
    {
        // A text and not a flag, so a crate announced twice would be seen.
        string told = "";
        Checkout.Bought.Listeners += (item, _) => told += $"{item.m_ProductCategory} {item.m_ItemName}";
        Offer($"{crate}");
        Press("Left_Btn");
        Assert.Equal((Item($"{crate}").GoldPrice, $"PACK_DATA {crate}"), (Rich - Purse.GoldPoint, told));
    }

    [Fact]
    public void Support_cards_in_crates_are_for_robots_that_the_player_has()
    {
        Own(eRobotCardName.zerog);
        // The draw is random, so each crate is opened 50 times; a draw without support cards
        // passes. The robot is the part of the card's name before the underscore, as kawaii in
        // kawaii_HealthCard.
        foreach (GachaPack crate in GachaSystem.Instance.packs)
            for (int i = 0; i < 50; i++)
                Assert.All(GachaSystem.Instance.Draw(crate.packID, 0).m_objPackContentsList.Where(gift => gift.Kind == eRewardTypes.SupportCard),
                    card => Assert.Contains(Enum.Parse<eRobotCardName>($"{card.SupportCard}".Split('_')[0]), Saved.Game.OwnedRobotCardNameList));
    }

    /// <summary>Its name is that which players of this language know.</summary>
    [Fact]
    public void A_second_card_is_offered_in_the_language_of_the_player()
    {
        Own(eRobotCardName.bubbles);
        LanguageSetting.Choose(eLangauges.German);
        Offer("bubbles");
        // Written out in German, so a sentence or a robot's name left in another language fails.
        Assert.Contains(Words(), text => text.Contains("Du hast Schaumschläger schon"));
    }

    /// <summary>Who has two of the three pays for the last one what it costs alone.</summary>
    [Fact]
    public void A_synergy_only_costs_what_the_missing_robots_cost()
    {
        eRobotCardName[] robots = [.. ePassiveSkills.PassiveSkill_2.Info!.robotList];
        // All but the last, which is then the only robot still to pay for.
        Own(robots[..^1]);
        Menu.Open(typeof(ShopScreen), ShopScreen.ShopType.synergyPacks);
        Run(60);
        ShopData.ShopItemData last = Item($"{robots[^1]}");
        SynergyPackHandler card = Menu.Page!.Node.All<SynergyPackHandler>().Single(pack => pack.Node.Name.EndsWith("PassiveSkill_2"));
        // The card must show the last robot's price, and the node around batch_value must be off.
        Assert.Equal((Currency.PlainGold(last.GoldPrice), false), (card.pack_price!.Text, card.batch_value.Node.Parent!.On));

        Offer("PassiveSkill_2");
        int before = Purse.DigiPoint;
        Press("Right_Btn");
        Assert.Equal(last.DigiPrice, before - Purse.DigiPoint);
        Assert.False(card.puchase_details!.On);
    }

    [Theory]
    [InlineData("doubleduhh", eRobotCardName.doubleduhh)]
    [InlineData("PassiveSkill_1", eRobotCardName.duhh)]       // two of its robots are prizes
    public void Prizes_are_not_for_sale(string name, eRobotCardName robot)
    {
        // Sets a known list: duhh and doubleduhh are the prizes, and duhh is the one the popup
        // names first.
        ePassiveSkills.PassiveSkill_1.Info!.robotList = [eRobotCardName.duhh, eRobotCardName.moreduhh, eRobotCardName.doubleduhh];
        Offer(name);
        Assert.Contains(InAppPurchase.PrizeText(robot), Words());
        // With both prizes owned the popup offers the purchase, although moreduhh is still
        // missing.
        Own(eRobotCardName.duhh, eRobotCardName.doubleduhh);
        _told.Clear();
        Offer(name);
        Assert.Contains(Texts.Of("confirm_puchase_text").ToUpperInvariant(), Words());
    }
}
