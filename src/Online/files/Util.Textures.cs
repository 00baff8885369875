namespace Clankdown.Online;

/// <content>Pictures from outside of the game.</content>
public static partial class Util
{
    /// <summary>Null if the bytes are no picture.</summary>
    public static Texture? GetTexture(byte[]? bytes) => Texture.Read(bytes);

    public static Texture? LoadTextureFromFile(string? filePath)
    {
        if (IsFileExist(filePath))
            return GetTexture(ReadAllBytes(filePath));

        Debug.Log($"LoadTextureFromFile()->>Image does not exist for path: {filePath}");
        return null;
    }
}
