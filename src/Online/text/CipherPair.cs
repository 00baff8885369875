namespace Clankdown.Online;

/// <summary>
/// The encryption key and initialisation vector of saved data, in content/config/cipher.json. They never change, or that data would be lost.
/// </summary>
sealed class CipherPair
{
    const int KeyLength = 32, IvLength = 16;

    CipherPair(JsonFile file)
    {
        Key = file.Text("key", KeyLength);
        Iv = file.Text("iv", IvLength);
    }

    /// <summary>The program's own pair, whatever content the game reads.</summary>
    public static CipherPair Own => ContentFolder.Shipped.Once("", static () => new CipherPair(new JsonFile(ContentFolder.Shipped, "config/cipher.json")));

    public string Key { get; }
    public string Iv { get; }
}
