namespace Clankdown.Rules;

/// <summary>Whole numbers by their names in the plain preferences.</summary>
sealed class StoredNumbers
{
    public int this[string key] { get => Prefs.GetInt(key); set => Prefs.Set(key, value); }

    /// <summary>A stored number; reading it creates it.</summary>
    public int GetOrCreate(string key)
    {
        if (!Prefs.Has(key))
            Prefs.Set(key, 0);
        return Prefs.GetInt(key);
    }
}
