using System.Text;

namespace Clankdown.Game;

/// <summary>The key and the vector that the game shares with its services, in content/config/cipher.json. They never change: what is stored could not be read any more.</summary>
sealed class CipherPair
{
    const string File = "config/cipher.json";

    public string Key { get; init; } = "";
    public string Iv { get; init; } = "";

    /// <summary>Another pair, for the service that knows scanned codes.</summary>
    public string QrKey { get; init; } = "";
    public string QrIv { get; init; } = "";

    static readonly Lazy<CipherPair> Shipped = new(Read);

    /// <summary>Of the program, whatever content the game reads otherwise.</summary>
    public static CipherPair Own => Shipped.Value;

    static CipherPair Read() =>
        ContentFolder.Shipped.Read(File) is { } bytes && QNJsonHelper.Deserialize<CipherPair>(Encoding.UTF8.GetString(bytes)) is { } pair
            ? pair
            : throw new FileNotFoundException($"content/{File} is missing or unreadable: nothing that is stored can be read without it.");
}
