/*
 * Sends texts through CryptoUtil and back, with its own key and with a given one. Whatever cannot
 * be encrypted or decrypted must give null instead of an exception.
 */
using System.Security.Cryptography;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class CryptoUtilTests : EngineTest
{
    /// <summary>
    /// 32 and 16 characters are accepted lengths; "too short" has only 9.
    /// </summary>
    const string Key = "0123456789abcdef0123456789abcdef", Vector = "fedcba9876543210";

    [Fact]
    public void A_text_comes_back_trimmed() => Assert.Equal("grüße", CryptoUtil.DecryptData(CryptoUtil.EncryptData("  grüße\n")));

    /// <summary>
    /// With key and padding given, the spaces at both ends survive, unlike in the short form above.
    /// </summary>
    [Theory]
    [InlineData(PaddingMode.PKCS7, " a\0b ", " a\0b ")]
    [InlineData(PaddingMode.Zeros, " a\0b ", " ab ")]       // zeros are padding wherever they stand
    public void Texts_come_back_by_either_padding(PaddingMode padding, string text, string expected) =>
        Assert.Equal(expected, CryptoUtil.DecryptData(CryptoUtil.EncryptData(text, Key, Vector, padding), Key, Vector, padding));

    /// <summary>
    /// "AAAA" is proper base64, but of three bytes only, which is no whole block.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("not base64")]
    [InlineData("AAAA")]
    public void What_is_no_cipher_text_is_null(string? text) => Assert.Null(CryptoUtil.DecryptData(text));

    [Theory]
    [InlineData("too short", Vector)]
    [InlineData(Key, "too short")]
    public void A_wrong_key_or_vector_is_null(string key, string vector) =>
        Assert.Null(CryptoUtil.EncryptData("text", key, vector, PaddingMode.PKCS7));
}
