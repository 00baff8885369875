namespace Clankdown.Rules;

/// <summary>A shop of the outside world that sells for real money.</summary>
public interface IMoneyStore
{
    /// <summary>Answers once, now or later. The player has paid when it says so, and only then.</summary>
    void Buy(string productId, Action<MoneyStoreAnswer> answer);
}
