namespace Clankdown.Rules;

/// <summary>This game sells nothing for real money: every purchase is refused at once.</summary>
sealed class NoMoneyStore : IMoneyStore
{
    public void Buy(string productId, Action<MoneyStoreAnswer> answer) => answer(MoneyStoreAnswer.Failed);
}
