namespace Clankdown.Compatibility;

/// <summary>What the offerwall owes the player until it is paid out.</summary>
public static class OfferwallAccount
{
    const string Key = "Offerwall_Balance";

    public static int Balance => Prefs.GetInt(Key);

    public static void Add(int gold) => Prefs.Set(Key, Balance + gold);

    /// <summary>Pays it out and empties the account in one write.</summary>
    public static void PayOut(Action<int> pay)
    {
        int gold = Balance;
        if (gold <= 0)
            return;

        using IDisposable one = Prefs.Together();
        Prefs.Delete(Key);
        pay(gold);
    }
}
