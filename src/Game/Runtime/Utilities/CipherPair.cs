namespace Clankdown.Game;

/// <summary>The key and the vector that the game shares with its services, in content/config/cipher.json. They never change: what is stored could not be read any more.</summary>
sealed class CipherPair
{
    const string File = "config/cipher";

    public string Key { get; init; } = "";
    public string Iv { get; init; } = "";

    /// <summary>The game's own pair.</summary>
    public static CipherPair Own => Single<CipherPair>.It ??= Read();

    static CipherPair Read() =>
        QNJsonHelper.Deserialize<CipherPair>(Content.Load<string>(File)) ?? throw new FileNotFoundException($"content/{File}.json is missing or unreadable: nothing that is stored can be read without it.");
}
