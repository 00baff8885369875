/*
 * Checks what older scripts read from the saved game and which events they hear when it changes:
 * money, energy, versions, flags, parsed text and fight rewards. The listeners are static events
 * on Wallet and QuestTarget, so the tests first bring the wallet to a known balance, then
 * subscribe, then make the change to be heard. The order of the events is part of what is checked.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>What older scripts find of the saved game, and hear when it changes.</summary>
public sealed class OlderSavedTests : GameTest
{
    /// <summary>
    /// Credited and debited carry the new balance, changed and quests the amount. Spending 500 of
    /// 300 counts as 300 and ends at 0, and adding int.MaxValue stops at that limit instead of
    /// wrapping. INAPP moves neither balance, so just the quests hear of it, and an amount of 0 is
    /// told to nobody.
    /// </summary>
    [Theory]
    [InlineData(ePurchaseType.GOLD_POINTS, 100, "credited 400, changed 100, quests 100")]
    [InlineData(ePurchaseType.DIGI_POINTS, 100, "credited 400, changed 100, quests 100")]
    [InlineData(ePurchaseType.GOLD_POINTS, -500, "debited 0, changed 300, quests 300")]
    [InlineData(ePurchaseType.DIGI_POINTS, -50, "debited 250, changed 50, quests 50")]
    [InlineData(ePurchaseType.INAPP, 10, "quests 10")]
    [InlineData(ePurchaseType.GOLD_POINTS, int.MaxValue, "credited 2147483647, changed 2147483647, quests 2147483647")]
    [InlineData(ePurchaseType.GOLD_POINTS, 0, "")]
    public void A_change_is_saved_and_then_told(ePurchaseType currency, int amount, string expected)
    {
        Wallet wallet = Saved.Wallet;
        // Both balances start at 300 before anyone listens, so these two credits are not among the
        // told events.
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
        // The free 300 from the start count as earned too, so a credit of 100 makes 400. Spending
        // does not lower the total.
        Assert.Equal(currency == ePurchaseType.DIGI_POINTS && amount > 0 ? 400 : 300, Saved.Stats[Total.DigiPointsEarned]);
        Assert.Contains($"\"DigiPointsEarned\":\"{Saved.Stats[Total.DigiPointsEarned]}\"", Prefs.GetText("GameStatsData"));

        void Tell(string what, int value, ePurchaseType money)
        {
            Assert.Equal(currency, money);
            // Runs inside each event and compares the stored text with the live wallet, so telling
            // the listeners before saving would fail here.
            Assert.Equal($$"""{"digi":"{{wallet.DigiPoint}}","gold":"{{wallet.GoldPoint}}","energy":"0"}""", Prefs.GetText("Wallet"));
            told.Add($"{what} {value}");
        }
    }

    [Fact]
    public void Energy_changes_are_told_to_its_own_listeners_only()
    {
        Wallet wallet = Saved.Wallet;
        List<string> told = [];
        Wallet.energyCredited += balance => told.Add($"+{balance}");
        Wallet.energyDebited += balance => told.Add($"-{balance}");
        Wallet.EnergyChanged += (amount, way) => told.Add($"{way} {amount}");
        QuestTarget.OnEarnEvent += (_, _, _) => told.Add("quests");

        wallet.IncreaseEnergyUnitsByValue(3, eProcessType.FREE);
        wallet.DecreaseEnergyUnitsByValue(5, eProcessType.SPENDED);
        wallet.DecreaseEnergyUnitsByValue(0, eProcessType.SPENDED);

        // The sign comes from the listener, the number after it is the balance. Spending 5 of 3
        // ends at 0 but is told as 5, the amount asked for, whereas coins tell the amount really
        // taken. The change of 0 is silent.
        Assert.Equal(["+3", "FREE 3", "-0", "SPENDED 5"], told);
    }

    [Theory]
    [InlineData(null, "1.1.0")]
    [InlineData("1.0.5", "1.0.5")]
    public void The_version_before_this_one_is_remembered(string? stored, string before)
    {
        if (stored != null)
            Prefs.Set("PrefsGameVersion", stored);
        Assert.Null(Globals.PrevGameVersion);
        // The first setting keeps the stored version as the previous one, or the new version
        // itself when nothing was stored. The second must not replace 1.0.5 with 1.1.0.
        Globals.PrefsGameVersion = "1.1.0";
        Globals.PrefsGameVersion = "1.1.0";
        Assert.Equal(before, Globals.PrevGameVersion);
    }

    [Fact]
    public void A_flag_that_is_asked_for_is_saved()
    {
        // Reading the flag is enough to store its default of 0.
        Assert.Equal(0, Globals.FTUEFirstFightOver);
        Assert.True(Prefs.Has("FTUEFirstFightOver"));
    }

    [Fact]
    public void Text_parsing_ignores_spaces_and_letter_case()
    {
        Assert.Equal(["Tier1", "b"], Globals.Split(" Tier1 ,b", ','));
        Assert.Equal(["tier1", "b"], Globals.Split(" Tier1 ##B", "##", lowerCase: true));
        // The first two drop whatever is not a digit and join the rest, so "1a2" is 12 and "1.5"
        // is 15, as the point goes too. ConvertToFloat gives 0 for a decimal comma.
        Assert.Equal((12, 15f, 0), (Globals.GetOnlyIntegerValues("1a2"), Globals.GetOnlyFloatValues("1.5"), Utility.ConvertToFloat("1,5")));
    }

    [Fact]
    public void Rewards_are_shown_one_by_one_and_paid_once()
    {
        Start();
        FightRewardSystem rewards = FightRewardSystem.Instance;
        rewards.PopulateAllCatageryRewardList(0, 0, 0);
        rewards.m_eCurrentRewardType = eFightRewardCatagery.FightReward;

        List<eFightRewardID> shown = [];
        // Asking again returns the same reward until it has been processed and the list updated; a
        // script needs both calls to reach the next one, and null marks the end.
        while (rewards.GetCurrentRewardData() is { } reward)
        {
            Assert.Same(reward, rewards.GetCurrentRewardData());
            shown.Add(reward.m_eFightRewardID);
            rewards.ProcessReward(reward);
            rewards.UpdateRewardList();
        }
        Assert.Equal([eFightRewardID.Reward_1, eFightRewardID.Reward_2, eFightRewardID.Reward_3], shown);
    }
}
