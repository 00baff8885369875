namespace Clankdown.Compatibility;

/// <summary>The keys of all values that were saved through an older store, so that these can be listed and deleted. It is saved itself.</summary>
/// <param name="name">Its own key.</param>
sealed class KeyList(string name)
{
    const char Separator = '~';

    public string[] Keys => Prefs.GetText(name).Split(Separator, StringSplitOptions.RemoveEmptyEntries);

    public void Remember(string key)
    {
        if (!Keys.Contains(key))
            Prefs.Set(name, string.Join(Separator, [.. Keys, key]));
    }

    /// <summary>Deletes all values whose keys contain the text.</summary>
    public void Delete(string part = "")
    {
        foreach (string key in Keys.Where(key => key.Contains(part, StringComparison.Ordinal)))
            Prefs.Delete(key);
        Prefs.Set(name, string.Join(Separator, Keys.Where(Prefs.Has)));
    }
}
