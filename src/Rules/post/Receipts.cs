namespace Clankdown.Rules;

/// <summary>
/// Receipts for presents from the inbox and the news. They are stored in the saved game beside what was given, and written together with it:
/// whatever happens to the program or to the services' own files, nothing is given twice (taking a present is idempotent).
/// </summary>
public static class Receipts
{
    const string Key = "TakenPresents";
    const string Between = ";", InName = "%3B";

    /// <summary>
    /// Makes sure that no receipt can be lost with the last save. Until this returns true, no other file may say that a present was taken:
    /// it would be lost with its receipt.
    /// </summary>
    public static bool Secure() => Prefs.Secure();

    public static bool Has(string present) => Prefs.GetText(Key).Split(Between).Contains(Written(present));

    /// <summary>Gives a present, once; false if it was taken before or is empty.</summary>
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
