using System.Security.Cryptography;
using System.Text;

namespace Clankdown.Services;

/// <summary>A checksum, which distinguishes contents.</summary>
static class Fingerprint
{
    public static string Of(byte[] content) => Convert.ToHexStringLower(MD5.HashData(content));

    /// <summary>Above 0 and exact as a float, as which games store it.</summary>
    public static int Number(string content)
    {
        byte[] hash = MD5.HashData(Encoding.UTF8.GetBytes(content));
        return 1 + (hash[0] << 15 | hash[1] << 7 | hash[2] >> 1);
    }
}
