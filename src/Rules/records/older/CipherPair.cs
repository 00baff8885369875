using System.Text.Json;

namespace Clankdown.Rules;

/// <summary>
/// An encryption key and initialisation vector of content/cipher.json. They never change, or saved data would be lost.
/// </summary>
public sealed record CipherPair(string Key, string Iv)
{
    const string File = "cipher.json";
    const int KeyLength = 32, IvLength = 16;

    /// <summary>The program's own pair.</summary>
    public static CipherPair Own => ContentFolder.Shipped.Once(static () => Read("key", "iv"));

    public static CipherPair Read(string key, string iv)
    {
        Dictionary<string, string> texts = JsonSerializer.Deserialize<Dictionary<string, string>>(ContentFolder.Shipped.Text(File) ?? "{}")!;
        return new(Text(key, KeyLength), Text(iv, IvLength));

        string Text(string name, int length)
        {
            string? text = texts.GetValueOrDefault(name);
            return text?.Length == length ? text : throw new ContentError($"content/{File}", $"{name}: a text of {length} letters is needed");
        }
    }
}
