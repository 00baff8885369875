namespace Clankdown.Game;

/// <content>Pictures from outside the game.</content>
public static partial class Util
{
    /// <summary>Null when the bytes are no picture. The window decides how it is kept in graphics memory, so both wishes make no difference.</summary>
    public static Texture? GetTexture(byte[]? bytes, bool highQuality = false, bool shouldCompress = true) => Texture.Read(bytes);

    public static Texture? LoadTextureFromFile(string? filePath, bool highQuality = false, bool shouldCompress = true)
    {
        if (IsFileExist(filePath))
            return GetTexture(ReadAllBytes(filePath), highQuality, shouldCompress);

        Debug.Log($"LoadTextureFromFile()->>Image does not exist for path: {filePath}");
        return null;
    }
}
