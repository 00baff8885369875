namespace Clankdown.Online;

/// <summary>
/// The key and the vector that the game shares with its services, in content/config/cipher.json. They never change: what is stored could not be read any more.
/// </summary>
sealed class CipherPair
{
    const int KeyLength = 32, IvLength = 16;

    CipherPair(JsonFile file)
    {
        (Key, Iv) = (file.Text("key", KeyLength), file.Text("iv", IvLength));
        (QrKey, QrIv) = (file.Text("qrKey", KeyLength), file.Text("qrIv", IvLength));
    }

    /// <summary>The key pair of the program, whatever content the game reads otherwise.</summary>
    public static CipherPair Own => ContentFolder.Shipped.Once("", static () => new CipherPair(new(ContentFolder.Shipped, "config/cipher.json")));

    public string Key { get; }
    public string Iv { get; }

    /// <summary>Another pair, for the service that knows scanned codes.</summary>
    public string QrKey { get; }
    public string QrIv { get; }
}
