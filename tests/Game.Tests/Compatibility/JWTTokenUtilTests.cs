/*
 * Makes signed tokens with a fresh key and checks which of them JWTTokenUtil opens. Token builds
 * header, content and signature as three base64url parts joined by dots, and the public half of
 * the key is handed over as PEM text.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class JWTTokenUtilTests : EngineTest
{
    sealed record Gift(string Name);

    readonly ECDsa _key = ECDsa.Create(ECCurve.NamedCurves.nistP256);

    long Now => Clock.Wall.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>
    /// The name of the algorithm must match to the letter. Each token carries a proper ES256
    /// signature whatever its header says, so the header alone decides the last two cases.
    /// </summary>
    [Theory]
    [InlineData("ES256", 60, true)]
    [InlineData("ES256", 0, false)]         // it ends in its last second
    [InlineData("es256", 60, false)]
    [InlineData("none", 60, false)]
    public void Only_a_signed_token_that_still_holds_is_opened(string algorithm, int seconds, bool opens) =>
        Assert.Equal(opens ? "spanner" : null, JWTTokenUtil.DecodePayload<Gift>(Token(algorithm, seconds), _key.ExportSubjectPublicKeyInfoPem())?.Name);

    [Fact]
    public void A_changed_token_or_another_key_is_refused()
    {
        string[] parts = Token("ES256", 60).Split('.');
        // Header and signature are the real ones and the end is far off, so only the signature can
        // give the change away.
        string forged = $"{parts[0]}.{Base64Url.EncodeToString("""{"name":"crown","exp":99999999999}"""u8)}.{parts[2]}",
            pem = _key.ExportSubjectPublicKeyInfoPem();
        using RSA other = RSA.Create();
        Assert.False(JWTTokenUtil.VerifySignature(forged, pem));
        // An untouched token with a key of another kind gives false, not an exception.
        Assert.False(JWTTokenUtil.VerifySignature(string.Join('.', parts), other.ExportSubjectPublicKeyInfoPem()));
        Assert.False(JWTTokenUtil.VerifySignature("a.b", pem));
        // Four parts are no token, and what cannot be read counts as expired.
        Assert.True(JWTTokenUtil.IsTokenExpired("a.b.c.d"));
    }

    string Token(string algorithm, int seconds)
    {
        string content = $"{Part($$"""{"alg":"{{algorithm}}"}""")}.{Part($$"""{"name":"spanner","exp":{{Now + seconds}}}""")}";
        // The signature covers both encoded parts and the dot between them. SignData returns the
        // two plain numbers side by side, the form that ES256 asks for.
        return $"{content}.{Base64Url.EncodeToString(_key.SignData(Encoding.UTF8.GetBytes(content), HashAlgorithmName.SHA256))}";

        static string Part(string json) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(json));
    }
}
