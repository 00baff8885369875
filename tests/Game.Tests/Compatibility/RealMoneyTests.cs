using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>Nothing is handed over before the store says that the player has paid.</summary>
public sealed class RealMoneyTests : ShopTest
{
    public RealMoneyTests() => PackagedContent.Of(Shipped).StandIn();

    [Theory]
    [InlineData(null, "pruchase_failed_msg")]
    [InlineData(MoneyStoreAnswer.Paid, "pruchase_successful_msg")]
    [InlineData(MoneyStoreAnswer.Failed, "pruchase_failed_msg")]
    [InlineData(MoneyStoreAnswer.Cancelled, "pruchase_cancelled_msg")]
    public void Purchase_for_real_money_depends_on_the_answer_of_the_store(MoneyStoreAnswer? answer, string message)
    {
        if (answer != null)
            RealMoney.Store = new Bank(answer.Value);
        RealMoney.Buy(Item("gold_pouch_3"));
        Assert.Equal((answer == MoneyStoreAnswer.Paid ? Item("gold_pouch_3").m_iQuantity : 0, Rich), (Purse.GoldPoint - Rich, Purse.DigiPoint));
        Assert.Contains(Texts.Of(message), Words());
    }

    sealed class Bank(MoneyStoreAnswer answer) : IMoneyStore
    {
        public void Buy(string productId, Action<MoneyStoreAnswer> told) => told(answer);
    }
}
