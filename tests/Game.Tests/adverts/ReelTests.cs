/*
 * Plays reels step by step and checks when they pay, how often they are offered and what happens
 * to a player who leaves early. Reels starts them, either at the player's wish through Play or
 * between two pages through Interrupt, and ReelScreen tells whether one is on. The tests move time
 * in two ways: Run lets the game go on by steps, and Clock.Real.Advance jumps by seconds for waits
 * of hours or a day. Gold is measured against Rich, the sum in the purse at the start.
 */
using System.Text.RegularExpressions;

namespace Clankdown.Tests;

public sealed class ReelTests : ShopTest
{
    /// <summary>
    /// Enough steps for a single reel to run out. Tests that expect no payment wait as long, so
    /// that a late one would be noticed.
    /// </summary>
    const int StepsOfReel = 8 * 60;

    /// <summary>A player can see this many a day.</summary>
    static int MostGoldReels => ReelPlace.All.Single(place => place.Name == Reels.Gold).PerDay;

    [Fact]
    public void A_reel_pays_at_its_end_and_only_a_few_times_a_day()
    {
        int most = MostGoldReels;
        for (int i = 1; i <= most; i++)
        {
            Play();
            Run(60);
            Assert.True(ReelScreen.IsPlaying);
            // In the middle of the reel there is still the gold of the earlier rounds, i - 1.
            Assert.Equal(Rich + i - 1, Purse.GoldPoint);
            Run(StepsOfReel);
            Assert.Equal(Rich + i, Purse.GoldPoint);
        }
        Assert.False(Reels.AreOffered(Reels.Gold));
        Clock.Real.Advance(24 * 60 * 60);
        Assert.True(Reels.AreOffered(Reels.Gold));
    }

    /// <summary>A game that ends at any moment has saved both or neither.</summary>
    [Fact]
    public void A_reel_and_its_reward_are_saved_together()
    {
        string whenPaid = "";
        Reels.Play(Reels.Gold, _ =>
        {
            Purse.IncreaseCoinsByValue(1, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
            // Reads the file while the reward is being paid: neither the gold nor the count of the
            // reel may be in it yet. Had one of them been written, a game that ended now would
            // keep a half.
            whenPaid = Saved();
        });
        Run(StepsOfReel);
        Assert.Equal((0, Rich), Parse(whenPaid));
        // Writes what is still waiting, after which both are in the file.
        Prefs.CatchUp();
        Assert.Equal((1, Rich + 1), Parse(Saved()));

        // Hides the Saved of the base class within this test. It reads the file itself, because
        // Prefs could answer with values that are not written yet.
        string Saved() => File.ReadAllText(Path.Combine(Host.Folder, "settings.txt"));
        static (int Seen, int Gold) Parse(string saved) =>
            (Regex.Count(saved, "\tQN_AD_FREQUENCY_COUNT_FOR_DAYS_"), int.Parse(Regex.Match(saved, @"\tWallet\t.*""gold"":""(\d+)").Groups[1].Value));
    }

    [Fact]
    public void A_reel_left_early_pays_nothing_and_returns_to_its_page()
    {
        MainMenuContoller.Open<ShopScreen>();
        Run(30);
        Play();
        Run(60);
        Key(Clankdown.Engine.Key.Escape);
        Run(StepsOfReel);
        Assert.Equal((Rich, typeof(ShopScreen)), (Purse.GoldPoint, Page));
        Assert.True(Reels.AreOffered(Reels.Gold));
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
        Open(typeof(EditBuffScreen));
        // The player owns no copy, so the drop asks for payment, and the button pressed next
        // decides how that ends.
        Drag(Shown("ScrollGrid")["SP_OVERKILL"], Middle(Shown("slotBg_1")));
        Press(button);
        Run(60);
        if (isLeft)
            Key(Clankdown.Engine.Key.Escape);
        Run(StepsOfReel);
        bool isShown = Shown("slotBg_1").Find<Label>("buff_name").Node.On;
        // Chosen counts from 0, so slotBg_1 is Chosen[0]. The purse of buffs, the choice and the
        // label must agree: owned, placed and shown, or none of them.
        Assert.Equal((owned, owned == 1 ? eBuffs.SP_OVERKILL : eBuffs.NONE, owned == 1), (Owned("SP_OVERKILL"), Menu.Screen<EditBuffScreen>().Choice.Chosen[0], isShown));
    }

    [Theory]
    [InlineData("bubbles_HealthCard", true)]
    [InlineData("common_HealthCard2", false)]       // worth a hundred fights
    public void A_reel_pays_for_small_things(string card, bool isFree)
    {
        InAppPurchase.ShowProductPurchasePopup(ShopData.Find(card)!);
        Run(30);
        Assert.Equal((true, isFree), (IsShown("Left_Btn"), IsShown("Free_Btn")));

        static bool IsShown(string button) => Clankdown.Engine.Node.Named(button) is { Active: true };
    }

    /// <summary>As it ships: not in the first evenings, not before three quarters of an hour, and once a day after a fight.</summary>
    [Fact]
    public void Reels_that_nobody_asked_for_are_rare()
    {
        // Seconds: an evening of 3000 is longer than the three quarters of an hour, 2700, that
        // must pass before a reel.
        const int Evening = 3000, Pause = 4000;
        ReelPauses.CountLaunch();
        Clock.Real.Advance(Evening);
        Assert.False(Comes(Reels.AfterFight));

        Own(eRobotCardName.khan);
        eRobotCardName.khan.Card!.CurrentLevel = 31;
        Assert.False(Comes(Reels.AfterFight));
        ReelPauses.CountLaunch();
        ReelPauses.CountLaunch();
        // Enough launches now, but the time that passed before them does not count; it takes
        // another evening until the first reel comes.
        Assert.False(Comes(Reels.AfterFight));
        Clock.Real.Advance(Evening);
        Assert.True(Comes(Reels.AfterFight));
        // The pause is shared between places: a reel after a fight holds back the one at the exit,
        // too.
        Assert.False(Comes(Reels.Exit));

        Clock.Real.Advance(Pause);
        // The order matters, and a tuple is evaluated from left to right. After a fight there has
        // been a reel today, so none comes although the pause is over; had the exit been asked
        // first, its reel would have started a new pause and hidden that reason.
        Assert.Equal((false, true), (Comes(Reels.AfterFight), Comes(Reels.Exit)));

        // the way goes on once: at once, or after the reel
        bool Comes(string place)
        {
            int ways = 0;
            Reels.Interrupt(place, () => ways++);
            bool comes = ReelScreen.IsPlaying;
            // With a reel the way on must wait for its end; without one it is taken within the
            // call. After the wait it has been taken once in both cases.
            Assert.Equal(comes ? 0 : 1, ways);
            Run(StepsOfReel);
            Assert.Equal(1, ways);
            return comes;
        }
    }

    /// <summary>Three reels a day; one that is left in the middle was not seen.</summary>
    [Fact]
    public void A_programme_of_reels_pays_once_a_day()
    {
        const string Programme = "free_coin_offerwall";
        Open(typeof(FreeCoinsScreen));
        Press(Shown(Programme).All<HitBox>().First().Node);
        // Past the end of a single reel, but short of all three, so that leaving now shows that a
        // part of the programme pays nothing.
        Run(500);
        Key(Clankdown.Engine.Key.Escape);
        Assert.Equal((Rich, true), (Purse.GoldPoint, Reels.AreOffered(Reels.GoldProgramme)));

        int pays = ReelPlace.All.Single(place => place.Name == Reels.GoldProgramme).Amount;
        Press(Shown(Programme).All<HitBox>().First().Node);
        Run(1300);
        Assert.Equal((Rich + pays, true), (Purse.GoldPoint, Shown(Programme)["complete_tick"].On));
    }

    static void Play() => Reels.Play(Reels.Gold, _ => Purse.IncreaseCoinsByValue(1, ePurchaseType.GOLD_POINTS, eProcessType.FREE));
}
