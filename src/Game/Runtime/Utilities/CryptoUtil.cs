namespace Clankdown.Game;

/// <summary>AES with the key that the game and its services share.</summary>
public static partial class CryptoUtil
{
    /// <summary>32 bytes.</summary>
    public static byte[] DefaultKey => new byte[32];

    /// <summary>16 bytes.</summary>
    public static byte[] DefaultVector => new byte[16];
}
