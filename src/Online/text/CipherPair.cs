namespace Clankdown.Online;

/// <summary>
/// The encryption key and initialisation vector shared with the services, in content/config/cipher.json. They never change, or stored data would be lost.
/// </summary>
sealed class CipherPair
{
    const int KeyLength = 32, IvLength = 16;

    CipherPair(JsonFile file)
    {
        Key = file.Text("key", KeyLength);
        Iv = file.Text("iv", IvLength);
        QrKey = file.Text("qrKey", KeyLength);
        QrIv = file.Text("qrIv", IvLength);
    }

    /// <summary>The program's own pair, whatever content the game reads.</summary>
    public static CipherPair Own => ContentFolder.Shipped.Once("", static () => new CipherPair(new JsonFile(ContentFolder.Shipped, "config/cipher.json")));

    public string Key { get; }
    public string Iv { get; }

    /// <summary>Another pair, for the service that handles scanned codes.</summary>
    public string QrKey { get; }
    public string QrIv { get; }
}
