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

    public static void LoadImageFromFilePath(string path, Action<Texture?>? callback) =>
        ReadFile_Asynchronous_Bytes(path, bytes => callback?.Invoke(GetTexture(bytes)), "ReadDataFromFilePath()->>");

    /// <summary>Saves a picture as it was sent: readers look at its first bytes, not at the file's name.</summary>
    public static void SaveTextureInLocalStorage(Texture texture, string? filePath)
    {
        if (string.IsNullOrEmpty(filePath))
            Debug.Log("FileName is null");
        else
            SafeFile.Write(filePath, texture.Data);
    }

    /// <summary>Does nothing: a texture holds nothing outside itself.</summary>
    public static void DestroyTexture(Texture? tex) { }
}
