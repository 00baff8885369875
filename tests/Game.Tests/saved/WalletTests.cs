/*
 * Checks that the wallet saves a change of money first and only then tells its listeners, that it
 * refuses a payment the player cannot cover, and that energy has listeners of its own. The
 * balances come from Saved.Wallet, while the events hang on the Wallet type itself. The last check
 * starts the game and listens for the sound of a gain and of a payment.
 */
namespace Clankdown.Tests;

public sealed class WalletTests : GameTest
{
    [Theory]
    [InlineData(ePurchaseType.GOLD_POINTS, 100, "earned 100")]
    [InlineData(ePurchaseType.DIGI_POINTS, 100, "earned 100")]
    [InlineData(ePurchaseType.GOLD_POINTS, -300, "spent 300")]
    [InlineData(ePurchaseType.DIGI_POINTS, -50, "spent 50")]
    [InlineData(ePurchaseType.INAPP, 10, "earned 10")]
    [InlineData(ePurchaseType.GOLD_POINTS, int.MaxValue, "earned 2147483647")]
    [InlineData(ePurchaseType.GOLD_POINTS, 0, "")]
    public void A_change_is_saved_and_then_told(ePurchaseType currency, int amount, string expected)
    {
        Wallet wallet = Saved.Wallet;
        wallet.IncreaseCoinsByValue(300, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        wallet.IncreaseCoinsByValue(300, ePurchaseType.DIGI_POINTS, eProcessType.FREE);
        string told = "";
        // Added after the two gifts of 300, so those are not in the text.
        Wallet.Earned.Listeners += (money, _, value) => Tell("earned", value, money);
        Wallet.Spent.Listeners += (money, _, value) => Tell("spent", value, money);

        if (amount >= 0)
            wallet.IncreaseCoinsByValue(amount, currency, eProcessType.GRINDED);
        else
            Assert.True(wallet.TryPay(currency, -amount));

        Assert.Equal(expected, told);
        Assert.Equal((Balance(ePurchaseType.GOLD_POINTS), Balance(ePurchaseType.DIGI_POINTS)), (wallet.GoldPoint, wallet.DigiPoint));
        // Counts what was ever earned: 300 from the start, 400 after 100 more digi points. Paying
        // 50 leaves it at 300.
        Assert.Equal(currency == ePurchaseType.DIGI_POINTS && amount > 0 ? 400 : 300, Saved.Stats[Total.DigiPointsEarned]);
        Assert.Contains($"\"DigiPointsEarned\":\"{Saved.Stats[Total.DigiPointsEarned]}\"", Prefs.GetText("GameStatsData"));

        // Adds as long, because 300 + int.MaxValue would overflow an int. The sum 2147483947 is
        // cut to 2147483647, though listeners are told the full amount asked for. INAPP matches
        // neither money, so both stay at 300.
        int Balance(ePurchaseType money) => money == currency ? (int)Math.Clamp(300L + amount, 0, int.MaxValue) : 300;

        void Tell(string what, int value, ePurchaseType money)
        {
            Assert.Equal(currency, money);
            // Runs inside the notification, so the saved text already has to hold the new balances
            // at this moment.
            Assert.Equal($$"""{"digi":"{{wallet.DigiPoint}}","gold":"{{wallet.GoldPoint}}","energy":"0"}""", Prefs.GetText("Wallet"));
            told += $"{what} {value}";
        }
    }

    [Fact]
    public void Nobody_pays_more_than_they_have()
    {
        Wallet wallet = Saved.Wallet;
        wallet.GoldPoint = 8;
        Wallet.Spent.Listeners += (_, _, _) => Assert.Fail("nothing was spent");
        // One coin short, at the wallet itself and then through the shop, which must not hand over
        // the card either.
        Assert.False(wallet.TryPay(ePurchaseType.GOLD_POINTS, 9));
        Assert.False(Checkout.Buy(ShopData.Find("bubbles")!, price: 9, ePurchaseType.GOLD_POINTS));
        Assert.Equal((8, 0), (wallet.GoldPoint, eRobotCardName.bubbles.Copies));
    }

    [Fact]
    public void Energy_changes_are_told_to_its_own_listeners_only()
    {
        Wallet wallet = Saved.Wallet;
        List<string> told = [];
        Wallet.Recharged.Listeners += (amount, way) => told.Add($"{way} {amount}");
        Wallet.Earned.Listeners += (_, _, _) => told.Add("earned");

        wallet.IncreaseEnergyUnitsByValue(3, eProcessType.FREE);
        // Five are taken from three, and the listeners hear the -5 asked for. A change of 0 is not
        // told.
        wallet.DecreaseEnergyUnitsByValue(5);
        wallet.DecreaseEnergyUnitsByValue(0);

        Assert.Equal(["FREE 3", "SPENDED -5"], told);
    }

    [Fact]
    public void Players_hear_whether_they_gain_or_pay()
    {
        GameInitializer.Initialize();
        Start();
        Wallet wallet = Saved.Wallet;
        using IDisposable sounds = Shipped.StandIn();
        Assert.EndsWith("coins_added", Hear(() => wallet.IncreaseCoinsByValue(9, ePurchaseType.GOLD_POINTS, eProcessType.FREE)));
        Assert.EndsWith("coins_reduced", Hear(() => wallet.TryPay(ePurchaseType.GOLD_POINTS, 9)));

        static string Hear(Action what)
        {
            Voice[] before = [.. Sounds.Listen()];
            what();
            // Voices that were there before are left out; no new one, or two, fails here.
            return Assert.Single(Sounds.Listen().Except(before)).Name;
        }
    }
}
