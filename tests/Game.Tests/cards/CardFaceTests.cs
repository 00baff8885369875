using System.Numerics;
using static Clankdown.Rules.ShopData;

namespace Clankdown.Tests;

/// <summary>What stands on the cards.</summary>
public sealed class CardFaceTests : CardTest
{
    const string Gold = "$ [ffcc00]", Digi = "< [ffffff]";

    public CardFaceTests() => Team(eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface);

    [Theory]
    [InlineData(ePurchaseType.GOLD_POINTS, 999, 15, 0, Gold + "849[-]", "15%\nOFF")]      // cut, never rounded
    [InlineData(ePurchaseType.GOLD_POINTS, 999, 0, 20, Gold + "999[-]", null)]
    [InlineData(ePurchaseType.DIGI_POINTS, 99, 50, 20, Digi + "79[-]", "20%\nOFF")]         // gold's discount is none of its business
    [InlineData(ePurchaseType.DIGI_POINTS, 99, 50, 0, Digi + "99[-]", null)]
    public void A_price_is_told_after_its_discount(ePurchaseType way, int full, int percent, int digiPercent, string price, string? badge)
    {
        foreach (string name in (string[])["razor", "razor_HealthCard", "GACHA_PACK_1"])
        {
            ShopItemData item = Item(name);
            (item.m_ePurchaseType, item.FullGoldPrice, item.FullDigiPrice) = (way, full, full);
            (item.GoldDiscount, item.DigiDiscount) = (percent, digiPercent);
        }
        foreach (PricedCard card in (PricedCard[])[
            CardMaker.RobotCard(RobotFace.ForSale(eRobotCardName.razor), null)!,
            CardMaker.SupportCard(eSupportCardID.razor_HealthCard, null, CardPrice.ToBuy(Item("razor_HealthCard")))!,
            CardMaker.PackCard(ePackCardID.GACHA_PACK_1, null, CardPrice.ToBuy(Item("GACHA_PACK_1")))!])
        {
            Assert.Equal((true, price, badge != null), (card.price_value!.Node.On, card.price_value.Text, card.batch_value!.Node.Parent!.On));
            Assert.Equal(badge ?? card.batch_value.Text, card.batch_value.Text);
        }
    }

    [Theory]
    [InlineData(2, null)]
    [InlineData(3, "X 2")]
    public void The_copy_in_use_is_not_for_sale(int copies, string? quantity)
    {
        Saved.Game.m_robotCards[(int)eRobotCardName.hazmat] = Saved.Game.m_supportCards[(int)eSupportCardID.hazmat_HealthCard] = (byte)copies;
        foreach (PricedCard card in (PricedCard[])[
            CardMaker.RobotCard(RobotFace.Spare(eRobotCardName.hazmat), null)!,
            CardMaker.SupportCard(eSupportCardID.hazmat_HealthCard, null, CardPrice.ToSell(Item("hazmat_HealthCard"), copies))!])
            Assert.Equal(quantity, card.quantity_value!.Node.On ? card.quantity_value.Text : null);
    }

    [Theory]
    [InlineData(1, 0, false, false)]
    [InlineData(2, 0, true, true)]
    [InlineData(1, 3, true, false)]
    public void A_badge_tells_of_promotions_done_and_possible(int copies, int promotions, bool hasBadge, bool hasArrow)
    {
        Saved.Game.m_robotCards[(int)eRobotCardName.hazmat] = (byte)copies;
        eRobotCardName.hazmat.Card!.RobotRank = (eRobotRanks)promotions;
        RobotCardHandler card = Own(eRobotCardName.hazmat);
        BigRobotCardHandler big = CardMaker.BigRobotCard(RobotFace.Own(eRobotCardName.hazmat), null)!;
        Assert.Equal((hasBadge, $"{promotions}", hasArrow), (card.promotion_icon!.Node.On, card.promotion_value!.Text, card.anim_arrow!.On));
        Assert.Equal((hasBadge, $"{promotions}", hasArrow), (big.promotion_icon!.Node.On, big.promotion_value!.Text, big.anim_arrow!.On));
    }

    [Fact]
    public void A_secret_robot_and_a_hidden_rival_tell_nothing_but_their_level()
    {
        RobotCardHandler tyrant = CardMaker.RobotCard(RobotFace.ForSale(eRobotCardName.tyrant), null)!;
        Assert.Equal((Texts.Capitals("free_text"), "~[2EA6E4]???[-]"), (tyrant.price_value!.Text, tyrant.damage_value!.Text));

        RobotCardInfo info = new(eRobotCardName.razor) { CurrentLevel = 7, RobotRank = eRobotRanks.Elite2 };
        RobotCardHandler rival = CardMaker.RivalCard(info, null, isHidden: true)!;
        Assert.Equal(("game_modifire", "", ">[FF5645]?????[-]"), (rival.cardImg!.Name, rival.card_title!.Text, rival.health_value!.Text));
        Assert.Equal(("7", "2", eCardType.Opponent, Vector2.Zero),
            (rival.level!.Text, rival.promotion_value!.Text, rival.type, rival.Node.Own<HitBox>().Size));
    }

    [Fact]
    public void The_battery_follows_its_robot_and_shows_what_a_fight_costs()
    {
        RobotCardHandler card = Own(eRobotCardName.hazmat);
        card.AnimateEnergyBar(2);
        Node cost = card.Node["energy_bar_anim"];
        Assert.Equal((22, 43.5f), (cost.Find<Sprite>("filled_bar").Size.X, cost.Position.X));
        card.m_PlayerRobotCardInfo!.Energy.ConsumeBatteryLevelByValue(2);
        Assert.Equal(0.8f, card.m_EnergyBar!.Value);
    }

    [Theory]
    [InlineData(eBuffs.DOUBLE_THREAT, true, Gold + "80[-]   " + Digi + "50[-]")]
    [InlineData(eBuffs.DOUBLE_THREAT, false, "")]
    [InlineData(eBuffs.FREE_BUFF, true, "[ffcc00]FREE[-]")]
    [InlineData(eBuffs.THUG_WAYS, true, "")]
    public void A_buff_costs_gold_or_digi_points(eBuffs buff, bool hasPrice, string prices)
    {
        ShopItemData item = Item($"{buff}");
        (item.m_ePurchaseType, item.FullGoldPrice, item.FullDigiPrice, item.GoldDiscount) = (ePurchaseType.DIGI_POINTS, 100, 50, 20);
        BuffCardHandler card = CardMaker.BuffCard(buff, null, hasPrice ? CardPrice.ToBuy(buff) : null)!;
        Assert.Equal(prices.Replace("FREE", Texts.Capitals("free_text")), card.price_value!.Node.On ? card.price_value.Text : "");
    }

    [Theory]
    [InlineData(0.125f, "+13%")]
    [InlineData(0.15f, "+15%")]
    public void Support_is_told_in_whole_percents_and_grey_until_owned(float share, string told)
    {
        StructSupportCard info = eSupportCardID.hazmat_HealthCard.Info!;
        info.m_fPercentage = share;
        SupportCardHandler icon = CardMaker.SupportCardIcon(info.m_eSupportCardId, null)!;
        Assert.Equal((told, "CircleGray_Bg"), (icon.percentage_value!.Text, icon.badge!.Name));
        Saved.Game.IncreaseSupportCardByValue(info.m_eSupportCardId, 1);
        icon.SetCardIcon(info);
        Assert.Equal(("CircleColor_Bg", Vector4.One), (icon.badge.Name, icon.card_type_icon!.Color));
    }

    [Fact]
    public void The_large_card_counts_whole_numbers_and_ends_where_it_should()
    {
        BigRobotCardHandler card = CardMaker.BigRobotCard(RobotFace.Own(eRobotCardName.hazmat), null)!;
        card.PlayStatsCounter(700.5f, 120.9f, 745.9f, 135.2f);
        Run(10);
        Assert.StartsWith("~[2EA6E4]12", card.damage_value!.Text);
        Run(60);
        Assert.Equal(("~[2EA6E4]135[-]", ">[FF5645]745[-]"), (card.damage_value.Text, card.health_value!.Text));
    }

    [Fact]
    public void The_card_of_a_promotion_goes_when_the_promotion_pauses()
    {
        Grid grid = new Node("grid").Add<Grid>();
        CardMaker.PackCard(ePackCardID.GACHA_PACK_1, grid.Node, isPromotional: true);
        Assert.Single(grid.Node.Children);
        PromotionalDeals.Instance.m_showDateTime = default;
        Run(2);
        Assert.Empty(grid.Node.Children);
    }

    static ShopItemData Item(string name) => ShopData.Find(name)!;

    static RobotCardHandler Own(eRobotCardName robot) => CardMaker.RobotCard(RobotFace.Own(robot), null)!;
}
