using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Services;

/// <summary>A checksum that tells whether a content has changed.</summary>
static class Fingerprint
{
    public static string Of(byte[] content) => Convert.ToHexStringLower(MD5.HashData(content));

    /// <summary>A checksum as a number above 0. It fits into 24 bits, because the game stores it as a float.</summary>
    public static int Number(string content)
    {
        byte[] hash = MD5.HashData(Encoding.UTF8.GetBytes(content));
        return 1 + (hash[0] << 15 | hash[1] << 7 | hash[2] >> 1);
    }
}
