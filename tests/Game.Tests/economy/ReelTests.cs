/*
 * Plays reels step by step and reads from the purse whether they paid. Play hands over a reward of
 * one gold point, so the gold above Rich is the number of reels paid.
 */
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class ReelTests : ShopTest
{
    /// <summary>
    /// Counted in steps of the game, 480 for a reel.
    /// </summary>
    const int StepsOfReel = 8 * 60, MostGoldReels = 5;

    /// <summary>The configuration lets a player see so many a day.</summary>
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
        // The limit follows Clock.Real: 86400 seconds later the placement is open again.
        Clock.Real.Advance(24 * 60 * 60);
        Assert.True(QNAdSupportManager.IsVideoAvailable("GoldPoints"));
    }

    [Fact]
    public void Who_leaves_early_gets_nothing_and_stays_where_he_was()
    {
        Menu.PushScreen(SHOP_SCREEN);
        Run(30);
        Play("GoldPoints");
        Run(60);
        Key(Clankdown.Engine.Key.Escape);
        // A whole reel's length passes, so that a late payment would show as well.
        Run(StepsOfReel);
        Assert.Equal((Rich, SHOP_SCREEN), (Purse.GoldPoint, Menu.CurrentScreenName));
        Assert.True(QNAdSupportManager.IsVideoAvailable("GoldPoints"));
    }

    static void Play(string placement) =>
        QNAdSupportManager.ShowVideoRewardAd(placement, _ => Purse.IncreaseCoinsByValue(1, ePurchaseType.GOLD_POINTS, eProcessType.FREE));
}
