using System.Security.Cryptography;

namespace Clankdown.Online;

/// <summary>
/// The encryption key and initialisation vector shared with the services, in content/config/cipher.json. They never change, or stored data would be lost.
/// </summary>
sealed class CipherPair
{
    const int KeyLength = 32, IvLength = 16;

    /// <summary>With a damaged file: a pair for this run only. What is saved with the real one is left alone, and can be read again as soon as the file is mended.</summary>
    CipherPair() => (Key, Iv, QrKey, QrIv) = (Draw(KeyLength), Draw(IvLength), Draw(KeyLength), Draw(IvLength));

    CipherPair(JsonFile file)
    {
        (Key, Iv) = (file.Text("key", KeyLength), file.Text("iv", IvLength));
        (QrKey, QrIv) = (file.Text("qrKey", KeyLength), file.Text("qrIv", IvLength));
    }

    /// <summary>The program's own pair, whatever content the game reads.</summary>
    public static CipherPair Own => ContentFolder.Shipped.Once("", Read);

    public string Key { get; }
    public string Iv { get; }

    /// <summary>Another pair, for the service that handles scanned codes.</summary>
    public string QrKey { get; }
    public string QrIv { get; }

    static CipherPair Read()
    {
        try
        {
            return new(new JsonFile(ContentFolder.Shipped, "config/cipher.json"));
        }
        catch (RecipeError mistake)
        {
            Log.Error(mistake.Message);
            return new();
        }
    }

    static string Draw(int length) => RandomNumberGenerator.GetHexString(length);
}
