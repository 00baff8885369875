namespace Clankdown.Rules;

/// <summary>In-app purchases: an external store that sells for real money.</summary>
public interface IMoneyStore
{
    /// <summary>Calls back once, now or later. The player has paid if it says so, and only then.</summary>
    void Buy(string productId, Action<MoneyStoreAnswer> answer);
}
