using Clankdown.Bot;
using static Clankdown.Rules.eRobotCardName;
using static Clankdown.Rules.SmartSystem;
using static Clankdown.Rules.SmartSystem.eSmartSystemConditions;
using static Clankdown.Rules.SmartSystem.eSmartSystemSubConditions;

namespace Clankdown.Tests;

/// <summary>Help for players who keep losing: some fights in a row bring it, and some pass before the next.</summary>
public sealed class SmartSystemTests : ShopTest
{
    static SmartSystem Help => SmartSystem.Instance;

    static string Offered => Help.Offer is { } help ? $"{help.Kind},{help.Robot},{help.Item}" : "";

    /// <summary>Another try at the next fight of the career is over.</summary>
    static void End(bool isWon) => Help.CountFight(new(Career.FightAt(Career.Playing)) { End = isWon ? FightEnd.Won : FightEnd.Lost });

    [Fact]
    public void Help_comes_after_fights_lost_in_a_row_and_then_not_for_a_while()
    {
        (Balance.Numbers["HelpAfter"], Balance.Numbers["HelpAgainAfter"]) = (3, 5);
        Team(bubbles, kawaii, hazmat);
        Career.Playing = Career.Playing with { Ladder = 0 };
        List<int> helped = [];
        string fights = "LLWLLL" + "LLWLL" + "LLL";
        for (int i = 0; i < fights.Length; i++)
        {
            End(isWon: fights[i] == 'W');
            if (Help.Offer != null)
                helped.Add(i + 1);
            Help.Offer = null;
        }
        Assert.Equal([6, 14], helped);
    }

    /// <summary>The player closes the game after each fight.</summary>
    [Fact]
    public void A_restart_forgets_neither_defeats_nor_the_pause_between_offers()
    {
        (Balance.Numbers["HelpAfter"], Balance.Numbers["HelpAgainAfter"]) = (3, 2);
        Team(bubbles, kawaii, hazmat);
        Career.Playing = Career.Playing with { Ladder = 0 };
        List<(int Lost, int Cooldown)> counts = [];
        foreach (char end in "LWLLLLL")
        {
            End(isWon: end == 'W');
            App.Forget<SmartSystem>();
            counts.Add((Help.fightLost, Help.Cooldown));
        }
        Assert.Equal([(1, 0), (0, 0), (1, 0), (2, 0), (0, 2), (0, 1), (0, 0)], counts);
    }

    /// <summary>A lesson can be lost by time; the page of the help would cover the next one.</summary>
    [Fact]
    public void No_help_interrupts_the_lessons()
    {
        Balance.Numbers["HelpAfter"] = 1;
        Team(bubbles, kawaii, hazmat);
        Career.Playing = Career.Playing with { Ladder = 0 };
        foreach (bool isTaught in (bool[])[true, false])
        {
            Course.Now.Lesson = isTaught ? Lesson.FirstFight : Lesson.Over;
            End(isWon: false);
            Assert.Equal(!isTaught, Help.Offer != null);
        }
    }

    [Theory]
    [InlineData(GOLD_CONDITION, CARD_AVAILABLE, hanzo, "hanzo", "Center_Btn", typeof(EditTeamScreen))]
    [InlineData(SYNERGY_CONDITION, BUY_SYNERGY_PACK, none, "", "Center_Btn", typeof(ShopScreen))]
    [InlineData(PROMOTE_CONDITION, CARD_AVAILABLE, kawaii, "kawaii", "Center_Btn", typeof(UpgradeCardScreen))]
    [InlineData(SP_UPGRADE_CONDITION, BUY_CARD, kawaii, "SP_1", "Center_Btn", typeof(UpgradeCardScreen))]
    [InlineData(SP_UPGRADE_CONDITION, BUY_CARD, kawaii, "SP_1", "Close_Btn", typeof(PreFightScreen))]
    [InlineData(SUPPORT_CONDITION, BUY_CARD, kawaii, "kawaii_DamageCard", "Left_Btn", typeof(PreFightScreen))]
    [InlineData(GOLD_CONDITION, BUY_GACHA_PACK, none, "GACHA_PACK_1", "Close_Btn", typeof(PreFightScreen))]
    public void Every_help_leads_to_the_place_it_promises_and_back(
        eSmartSystemConditions weakness, eSmartSystemSubConditions kind, eRobotCardName robot, string item, string button, Type screen)
    {
        Team(bubbles, kawaii, hazmat);
        Own(hanzo);
        Help.Offer = new(kind, robot, item) { Weakness = weakness };
        Open(typeof(PreFightScreen));
        Run(5);
        Press(button);
        Run(90);
        Assert.Equal((screen, null), (Page, Help.Offer));
        Assert.Equal(item == "kawaii_DamageCard" ? 1 : 0, Owned("kawaii_DamageCard"));
        if (screen != typeof(PreFightScreen))
            Menu.PopScreen();
        Assert.Equal(typeof(PreFightScreen), Page);
    }

    /// <summary>Against the last foreman there is something to say of each weakness.</summary>
    [Fact]
    public void Each_weakness_has_its_turn_then_the_first_is_named_again()
    {
        (Balance.Numbers["HelpAfter"], Balance.Numbers["HelpAgainAfter"]) = (1, 0);
        Team(bubbles, kawaii, hazmat);
        Veteran.GoTo(9, 8, 5);
        List<string> told = [];
        for (int i = 0; i < 10; i++)
        {
            App.Forget<SmartSystem>();        // some players close the game after a defeat
            End(isWon: false);
            told.Add($"{Help.Offer!.Weakness}");
        }
        Assert.Equal(5, told[..5].Distinct().Count());
        Assert.All(told[5..], again => Assert.Equal(told[0], again));
    }

    /// <summary>Crates ship with three sets: what may lie in any of them counts.</summary>
    [Theory]
    [InlineData(GOLD_CONDITION, eRobotCardTypes.gold)]
    [InlineData(SILVER_CONDITION, eRobotCardTypes.silver)]
    public void A_crate_that_is_offered_against_stronger_robots_may_hold_one(eSmartSystemConditions weakness, eRobotCardTypes grade)
    {
        Team(bubbles, kawaii, hazmat);
        ShopData.Instance.Of(eProductCategory.ROBOT_CARD).ForEach(item => (item.GoldDiscount, item.DigiDiscount) = (0, 0));
        Help.CheckCondition(weakness, Saved.Game.Team);
        GachaPack crate = GachaSystem.Instance.Find(Enum.Parse<ePackCardID>(Help.Offer!.Item))!;
        Assert.Contains(crate.sets.SelectMany(set => set).SelectMany(group => group.items).Where(item => item.Gift.Kind == eRewardTypes.RobotCard),
            item => item.Gift.Robot.Info.cardType == grade);
    }

    [Theory]
    [InlineData(eRobotRanks.Elite1, eRobotRanks.Elite4, true)]
    [InlineData(eRobotRanks.Elite1, eRobotRanks.Elite5, false)]
    [InlineData(eRobotRanks.Normal, eRobotRanks.Normal, false)]
    public void Promotions_are_advised_against_promoted_rivals_as_long_as_there_is_a_next_rank(eRobotRanks rivals, eRobotRanks own, bool isAdvised)
    {
        Team(bubbles, kawaii, hazmat);
        List<PlayerRobotCardInfo> team = Saved.Game.Team;
        team.ForEach(card => card.RobotRank = own);
        RivalRobotCardInfo rival = new(eRobotCardName.razor) { RobotRank = rivals };
        Assert.Equal(isAdvised, SmartSystem.isConditionMet(PROMOTE_CONDITION, team, [rival]));
    }

    [Theory]
    [InlineData(GOLD_CONDITION, "khan", "BUY_CARD_ON_SALE,khan,khan")]
    [InlineData(PROMOTE_CONDITION, "razor", "BUY_CARD_ON_SALE,razor,razor")]
    [InlineData(SUPPORT_CONDITION, "razor_HealthCard", "BUY_CARD_ON_SALE,razor,razor_HealthCard")]
    public void What_is_on_sale_is_named_before_anything_at_the_usual_price(eSmartSystemConditions weakness, string sold, string help)
    {
        foreach (ShopData.ShopItemData item in ShopData.Instance.Of(eProductCategory.ROBOT_CARD).Concat(ShopData.Instance.Of(eProductCategory.SUPPORT_CARD)))
            (item.IsOnSale, item.GoldDiscount, item.DigiDiscount) = (item.IsOnSale || item.m_ItemName == sold, item.m_ItemName == sold ? 10 : 0, 0);
        Team(derbygirl, mrsmashy, razor);
        Help.CheckCondition(weakness, Saved.Game.Team);
        Assert.Equal(help, Offered);
    }

    [Theory]
    [InlineData(GOLD_CONDITION, "CARD_AVAILABLE,osiris,osiris", "BUY_GACHA_PACK,none,GACHA_PACK_1")]
    [InlineData(SILVER_CONDITION, "BUY_GACHA_PACK,none,GACHA_PACK_2", null)]
    [InlineData(PROMOTE_CONDITION, "CARD_AVAILABLE,hazmat,hazmat", "BUY_CARD,hazmat,hazmat")]
    [InlineData(SUPPORT_CONDITION, "BUY_CARD,hazmat,hazmat_DamageCard", null)]
    [InlineData(SP_UPGRADE_CONDITION, "BUY_CARD,bubbles,SP_1", null)]
    [InlineData(SYNERGY_CONDITION, "BUY_SYNERGY_PACK,none,", null)]
    public void What_the_garage_has_is_named_once_then_the_shop_helps(eSmartSystemConditions weakness, string first, string? second)
    {
        foreach (ShopData.ShopItemData item in ShopData.Instance.Of(eProductCategory.ROBOT_CARD).Concat(ShopData.Instance.Of(eProductCategory.SUPPORT_CARD)))
            (item.GoldDiscount, item.DigiDiscount) = (0, 0);
        Team(bubbles, kawaii, hazmat);
        Strengthen(hazmat, health: 9999, power: 999);
        Own(osiris);
        foreach (string? expected in (string?[])[first, second ?? first])
        {
            Help.CheckCondition(weakness, Saved.Game.Team);
            Assert.Equal(expected, Offered);
        }
    }
}
