using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>Checks and opens signed tokens (JWT with ES256). What is wrong with one is logged, never the token.</summary>
public static class JWTTokenUtil
{
    const string Algorithm = "ES256";

    sealed record JwtHeader([property: JsonPropertyName("alg")] string? Algorithm, [property: JsonPropertyName("typ")] string? Type);

    sealed record JWTPayload([property: JsonPropertyName("exp")] long Expiration);

    /// <summary>The record in a token that is signed with this key and still holds; else the default.</summary>
    public static T? DecodePayload<T>(string token, string publicKeyPem) =>
        VerifySignature(token, publicKeyPem) && (!IsTokenExpired(token) || Refuse("JWT token is expired, ")) ? Read<T>(token.Split('.')[1]) : default;

    public static bool VerifySignature(string token, string publicKeyPem)
    {
        if (token.Split('.') is not [var header, var payload, var signature])
            return Refuse("Invalid JWT format, ");
        if (Read<JwtHeader>(header)?.Algorithm != Algorithm)
            return Refuse("JWT algorithm is not ES256 or header parsing failed.");

        using ECDsa? key = LoadPublicKeyFromPem(publicKeyPem);
        if (key == null)
            return Refuse("Failed to load public key.");

        return Base64UrlDecode(signature) is { } signed && key.VerifyData(Encoding.UTF8.GetBytes($"{header}.{payload}"), signed, HashAlgorithmName.SHA256)
            || Refuse("JWT signature verification failed, ");
    }

    /// <summary>Whether the token's time is over. One that does not say how long it holds counts as expired.</summary>
    public static bool IsTokenExpired(string token) =>
        token.Split('.') is not [_, var payload, _]
        || Read<JWTPayload>(payload) is not { Expiration: > 0 } content
        || Clock.Wall.GetUtcNow().ToUnixTimeSeconds() >= content.Expiration;

    /// <summary>Null for anything but an elliptic-curve public key.</summary>
    public static ECDsa? LoadPublicKeyFromPem(string pem)
    {
        ECDsa key = ECDsa.Create();
        try
        {
            key.ImportFromPem(pem);
            return key;
        }
        catch (Exception e) when (e is ArgumentException or CryptographicException)
        {
            Logger.LogEssential($"Error loading public key from PEM: {e.Message}");
            key.Dispose();
            return null;
        }
    }

    public static byte[]? Base64UrlDecode(string segment)
    {
        try
        {
            return Base64Url.DecodeFromChars(segment);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    static T? Read<T>(string segment) => Base64UrlDecode(segment) is { } bytes ? QNJsonHelper.Deserialize<T>(Encoding.UTF8.GetString(bytes)) : default;

    static bool Refuse(string reason)
    {
        Logger.LogEssential(reason);
        return false;
    }
}
