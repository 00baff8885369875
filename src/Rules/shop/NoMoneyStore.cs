namespace Clankdown.Rules;

/// <summary>This game sells nothing for real money: who asks hears so at once, and nothing stays open.</summary>
sealed class NoMoneyStore : IMoneyStore
{
    public void Buy(string productId, Action<MoneyStoreAnswer> answer) => answer(MoneyStoreAnswer.Failed);
}
