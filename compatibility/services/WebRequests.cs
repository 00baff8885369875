using System.Buffers.Text;
using System.Security.Cryptography;

namespace Clankdown.Compatibility;

/// <summary>Waits for a running request for a while of game time; a later answer is still kept.</summary>
public sealed class QNWWWRequester
{
    public IEnumerable<Wait> wwwRequestWithTimeout(Task<WebReply> www, int timeout, Action<string?> callback)
    {
        double start = Clock.Game.Now;
        while (!www.IsCompleted && Clock.Game.Since(start) <= timeout)
            yield return Wait.Step;
        callback(www.IsCompleted ? Util.Text(www.Result.Body) : null);
    }
}

/// <summary>A request that somebody is to let go of. It holds nothing once it has ended, so only the wish is kept.</summary>
public sealed class WWWInfo(Task<WebReply> www) : IDisposable
{
    public Task<WebReply> www { get; } = www;
    public bool isDisposed { get; private set; }

    public void Dispose() => isDisposed = true;
}

/// <summary>A blocking web client: the game stands still until the answer is there.</summary>
public sealed class QNWebClient(int timeOutInSecounds)
{
    public WebReply Send(HttpRequestMessage request) => Web.Send(request, timeOutInSecounds).Result;
}

/// <summary>Checks and opens signed tokens (JWT with ES256). What is wrong with one is logged, never the token.</summary>
public static class JWTTokenUtil
{
    /// <summary>The record in a token that is signed with this key and still holds; else the default.</summary>
    public static T? DecodePayload<T>(string token, string publicKeyPem) => VerifySignature(token, publicKeyPem) && !IsTokenExpired(token) ? Read<T>(token.Split('.')[1]) : default;

    public static bool VerifySignature(string token, string publicKeyPem)
    {
        using ECDsa? key = LoadPublicKeyFromPem(publicKeyPem);
        return key != null && token.Split('.') is [var header, var payload, var signature] && Read<JwtHeader>(header)?.Algorithm == "ES256" && Base64UrlDecode(signature) is { } signed
            && key.VerifyData(Encoding.UTF8.GetBytes($"{header}.{payload}"), signed, HashAlgorithmName.SHA256)
            || Refuse("JWT signature verification failed, ");
    }

    /// <summary>Whether the token's time is over. One that does not say how long it holds counts as expired.</summary>
    public static bool IsTokenExpired(string token) =>
        token.Split('.') is not [_, var payload, _] || Clock.Wall.GetUtcNow().ToUnixTimeSeconds() >= (Read<JWTPayload>(payload)?.Expiration ?? 0);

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
            key.Dispose();
            Refuse($"Error loading public key from PEM: {e.Message}");
            return null;
        }
    }

    public static byte[]? Base64UrlDecode(string segment) => Base64Url.IsValid(segment) ? Base64Url.DecodeFromChars(segment) : null;

    static T? Read<T>(string segment) => QNJsonHelper.Deserialize<T>(Util.Text(Base64UrlDecode(segment)));

    static bool Refuse(string reason)
    {
        Logger.LogEssential(reason);
        return false;
    }

    sealed record JwtHeader([property: JsonPropertyName("alg")] string? Algorithm);

    sealed record JWTPayload([property: JsonPropertyName("exp")] long Expiration);
}
