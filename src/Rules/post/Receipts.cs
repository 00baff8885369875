namespace Clankdown.Rules;

/// <summary>
/// What came by post or with the news and was taken. It stands in the saved game beside what it has paid, and is written together with it:
/// whatever happens to the program or to the services' own files, nothing is paid twice.
/// </summary>
public static class Receipts
{
    const string Key = "TakenPresents";
    const string Between = ";", InName = "%3B";

    /// <summary>
    /// Makes sure that no receipt can be lost with the last save. Until this has answered true, no other file may say that a present was taken:
    /// it would be lost with its receipt.
    /// </summary>
    public static bool Secure() => Prefs.Secure();

    public static bool Has(string present) => Prefs.GetText(Key).Split(Between).Contains(Written(present));

    /// <summary>Hands a present over, once; false when it was taken before or holds nothing.</summary>
    public static bool Take(string present, Func<bool> pay)
    {
        using IDisposable one = Prefs.Together();
        if (Has(present) || !pay())
            return false;

        Prefs.Set(Key, $"{Prefs.GetText(Key)}{Written(present)}{Between}");
        return true;
    }

    static string Written(string present) => present.Replace(Between, InName);
}
