namespace Clankdown.Tests;

public sealed class WalletTests : GameTest
{
    [Theory]
    [InlineData(ePurchaseType.GOLD_POINTS, 100, "credited 400, changed 100, quests 100")]
    [InlineData(ePurchaseType.DIGI_POINTS, 100, "credited 400, changed 100, quests 100")]
    [InlineData(ePurchaseType.GOLD_POINTS, -500, "debited 0, changed 500, quests 500")]
    [InlineData(ePurchaseType.DIGI_POINTS, -50, "debited 250, changed 50, quests 50")]
    [InlineData(ePurchaseType.INAPP, 10, "quests 10")]
    [InlineData(ePurchaseType.GOLD_POINTS, int.MaxValue, "credited 2147483647, changed 2147483647, quests 2147483647")]
    [InlineData(ePurchaseType.GOLD_POINTS, 0, "")]
    public void A_change_is_saved_and_then_told(ePurchaseType currency, int amount, string expected)
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        wallet.IncreaseCoinsByValue(300, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        wallet.IncreaseCoinsByValue(300, ePurchaseType.DIGI_POINTS, eProcessType.FREE);
        List<string> told = [];
        Wallet.goldPointsCredited += balance => Tell("credited", balance, ePurchaseType.GOLD_POINTS);
        Wallet.digiPointsCredited += balance => Tell("credited", balance, ePurchaseType.DIGI_POINTS);
        Wallet.goldPointsDebited += balance => Tell("debited", balance, ePurchaseType.GOLD_POINTS);
        Wallet.digiPointsDebited += balance => Tell("debited", balance, ePurchaseType.DIGI_POINTS);
        Wallet.GoldPointsChanged += (value, _) => Tell("changed", value, ePurchaseType.GOLD_POINTS);
        Wallet.DigiPointsChanged += (value, _) => Tell("changed", value, ePurchaseType.DIGI_POINTS);
        QuestTarget.OnEarnEvent += (money, _, value) => Tell("quests", value, money);
        QuestTarget.OnSpendEvent += (money, _, value) => Tell("quests", value, money);

        if (amount >= 0)
            wallet.IncreaseCoinsByValue(amount, currency, eProcessType.GRINDED);
        else
            wallet.DecreaseCoinsByValue(-amount, currency, eProcessType.SPENDED);

        Assert.Equal(expected, string.Join(", ", told));
        Assert.Equal(currency == ePurchaseType.DIGI_POINTS && amount > 0 ? 400 : 300, StatsData.Instance.m_DigiCoinsEarned);
        Assert.Equal(StatsData.Instance.ToString(), Prefs.GetText("GameStatsData"));

        void Tell(string what, int value, ePurchaseType money)
        {
            Assert.Equal(currency, money);
            Assert.Equal(wallet.ToString(), Prefs.GetText("Wallet"));
            told.Add($"{what} {value}");
        }
    }

    [Fact]
    public void Energy_changes_are_told_to_its_own_listeners_only()
    {
        Wallet wallet = PlayerGameData.Instance.m_Wallet;
        List<string> told = [];
        Wallet.energyCredited += balance => told.Add($"+{balance}");
        Wallet.energyDebited += balance => told.Add($"-{balance}");
        Wallet.EnergyChanged += (amount, way) => told.Add($"{way} {amount}");
        QuestTarget.OnEarnEvent += (_, _, _) => told.Add("quests");

        wallet.IncreaseEnergyUnitsByValue(3, eProcessType.FREE);
        wallet.DecreaseEnergyUnitsByValue(5, eProcessType.SPENDED);
        wallet.DecreaseEnergyUnitsByValue(0, eProcessType.SPENDED);

        Assert.Equal(["+3", "FREE 3", "-0", "SPENDED 5"], told);
    }

    [Fact]
    public void Players_hear_whether_they_gain_pay_or_spend_energy()
    {
        Wallet wallet = Start().m_Wallet;
        Assert.EndsWith("coins_added", Hear(() => wallet.IncreaseCoinsByValue(9, ePurchaseType.GOLD_POINTS, eProcessType.FREE)));
        Assert.EndsWith("coins_reduced", Hear(() => wallet.DecreaseCoinsByValue(9, ePurchaseType.GOLD_POINTS, eProcessType.SPENDED)));
        Assert.EndsWith("battery_discharge", Hear(() => Garage.Instance.Team[0].Energy.ConsumeBatteryLevelByValue(1, showAnimation: true)));

        static string Hear(Action what)
        {
            Voice[] before = [.. Sounds.Listen()];
            what();
            return Assert.Single(Sounds.Listen().Except(before)).Path;
        }
    }
}
