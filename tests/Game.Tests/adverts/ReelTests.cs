using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class ReelTests : ShopTest
{
    const int StepsOfReel = 8 * 60;

    /// <summary>The configuration lets a player see this many a day.</summary>
    static int MostGoldReels => AdMediationConfig.Instance!.GetPlacementInfo("GoldPoints")!.frequencyPerDay!["others"];

    [Fact]
    public void A_reel_pays_at_its_end_and_only_a_few_times_a_day()
    {
        for (int i = 1; i <= MostGoldReels; i++)
        {
            Play("GoldPoints");
            Run(60);
            Assert.True(ReelScreen.IsPlaying);
            Assert.Equal(Rich + i - 1, Purse.GoldPoint);
            Run(StepsOfReel);
            Assert.Equal(Rich + i, Purse.GoldPoint);
        }
        Assert.False(QNAdSupportManager.IsVideoAvailable("GoldPoints"));
        Clock.Real.Advance(24 * 60 * 60);
        Assert.True(QNAdSupportManager.IsVideoAvailable("GoldPoints"));
    }

    /// <summary>A game that ends at this moment may show the reel again, but must not lose what it has paid.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_reel_is_kept_as_seen_after_its_reward(bool isOfWall)
    {
        string seen = Path.Combine(Host.Folder, "zembratoli/QNPlayerPref.bin");
        byte[] whenPaid = [];
        QNOfferwall.OnRewardRequestCallback = (_, _) => whenPaid = File.ReadAllBytes(seen);
        if (isOfWall)
            QNOfferwall.Instance.ShowOfferwall("Free_Gold_Offerwall", null);
        else
            QNAdSupportManager.ShowVideoRewardAd("GoldPoints", _ => whenPaid = File.ReadAllBytes(seen));
        Run(60);
        byte[] before = File.ReadAllBytes(seen);
        Run(3 * StepsOfReel);
        Assert.Equal(before, whenPaid);
        Assert.NotEqual(before, File.ReadAllBytes(seen));
    }

    [Fact]
    public void A_reel_left_early_pays_nothing_and_returns_to_its_page()
    {
        Menu.PushScreen(SHOP_SCREEN);
        Run(30);
        Play("GoldPoints");
        Run(60);
        Key(Clankdown.Engine.Key.Escape);
        Run(StepsOfReel);
        Assert.Equal((Rich, SHOP_SCREEN), (Purse.GoldPoint, Menu.CurrentScreenName));
        Assert.True(QNAdSupportManager.IsVideoAvailable("GoldPoints"));
    }

    /// <summary>A buff for a robot's place costs gold, digi points or a reel; a player who thinks better of it leaves the place empty.</summary>
    [Theory]
    [InlineData("Left_Btn", false, 1)]
    [InlineData("Free_Btn", false, 1)]
    [InlineData("Free_Btn", true, 0)]
    [InlineData("Close_Btn", false, 0)]
    public void A_buff_bought_before_a_fight_stands_in_its_place(string button, bool isLeft, int owned)
    {
        Team(eRobotCardName.hazmat, eRobotCardName.bubbles, eRobotCardName.ghostface);
        Prefs.Set("ShowBuffInfo", 0);
        Open(EDIT_BUFF_SCREEN);
        LocalServices.Address = new("http://localhost/");      // the machine need not be online
        Drag(Shown("ScrollGrid")["SP_OVERKILL"], Middle(Shown("slotBg_1")));
        Press(button);
        Run(60);
        if (isLeft)
            Key(Clankdown.Engine.Key.Escape);
        Run(StepsOfReel);
        BuffSlot place = new(Shown("slotBg_1"));
        Assert.Equal((owned, owned == 1 ? eBuffs.SP_OVERKILL : eBuffs.NONE, false), (Owned("SP_OVERKILL"), place.Buff, place.IsBuying));
    }

    [Theory]
    [InlineData("bubbles_HealthCard", true)]
    [InlineData("common_HealthCard2", false)]       // worth a hundred fights
    public void A_reel_pays_for_small_things(string card, bool isFree)
    {
        InAppPurchase.Instance.ShowProductPurchasePopup(ShopData.Instance.GetItemDataFromItemName(card)!.m_ProductID);
        Run(30);
        Assert.Equal((true, isFree), (IsShown("Left_Btn"), IsShown("Free_Btn")));

        static bool IsShown(string button) => Clankdown.Engine.Node.Named(button) is { Active: true };
    }

    static void Play(string placement) =>
        QNAdSupportManager.ShowVideoRewardAd(placement,
            reel => Purse.IncreaseCoinsByValue(reel.shouldReleaseReward ? 1 : 0, ePurchaseType.GOLD_POINTS, eProcessType.FREE));
}
