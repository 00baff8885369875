using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class ReelBoostTests : FightTest
{
    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>For the player's whole team, and for one fight.</summary>
    [Fact]
    public void The_power_that_a_reel_has_promised_is_there_in_the_next_fight()
    {
        Career.m_AdMonetisationDamageMultiplier = 1.5f;
        Fight("bubbles bubbles", "bubbles");
        float usual = Rival.m_objHealthSystem.m_objAPS.Power;
        Assert.Equal([usual * 1.5f, usual * 1.5f], Teams.Players.Robots.Select(robot => robot.m_objHealthSystem.m_objAPS.Power));
        Assert.Equal(0, Career.m_AdMonetisationDamageMultiplier);
    }

    /// <summary>A support card adds to them, too. Challenges pay as usual, and leave the promise to the next fight.</summary>
    [Fact]
    public void The_coins_that_a_reel_has_promised_come_with_the_next_fight()
    {
        Saved.Game.IncreaseSupportCardByValue(eSupportCardID.common_CoinsCard1, 1);
        (int coins, int bonus, _) = Win(nameof(CareerFight));
        Assert.NotEqual(0, bonus);
        Win(nameof(ChallengeFight));            // its rewards are paid once
        var challenge = Win(nameof(ChallengeFight));
        Career.m_AdMonetisationCoinBonus = 2;
        Assert.Equal(challenge, Win(nameof(ChallengeFight)));
        Assert.Equal((2 * coins, 2 * bonus, 2 * (coins + bonus)), Win(nameof(CareerFight)));
        Assert.Equal(0, Career.m_AdMonetisationCoinBonus);
    }

    static (int Coins, int Bonus, int Paid) Win(string kind)
    {
        Rules.Career.Playing = Rules.Career.Reached = default;
        int before = Saved.Wallet.DigiPoint;
        FightResult result = FightResult.Pay(new(SampleFights.Make(kind)) { End = FightEnd.Won })!;
        return (result.digiCoinsEarned, result.boostCoins, Saved.Wallet.DigiPoint - before);
    }
}
