namespace Clankdown.Rules;

/// <summary>What the wall of offers owes the player until somebody pays it out.</summary>
public static class OfferwallAccount
{
    const string Key = "Offerwall_Balance";

    public static int Balance => Prefs.GetInt(Key);

    public static void Add(int gold) => Prefs.Set(Key, Balance + gold);

    /// <summary>Pays out and empties the account in one write.</summary>
    public static void PayOut(Action<int> pay)
    {
        if (Balance is not (> 0 and var gold))
            return;

        using IDisposable one = Prefs.Together();
        Prefs.Delete(Key);
        pay(gold);
    }
}
