using System.Text.Json;

namespace Clankdown.Compatibility;

/// <summary>What a game service tells of a player. As JSON it has these names, and leaves out what is not known.</summary>
public sealed record GPGSUserInfo(string? displayName = null, string? email = null, string? familyName = null, string? givenName = null,
    string? id = null, string? title = null, string? serverAuthCode = null, string? idToken = null)
{
    public static string? Serialize(object? obj) => obj == null ? null : QNJsonHelper.Serialize(obj);

    public static string? Serialize(object? obj, JsonSerializerOptions settings) => obj == null ? null : QNJsonHelper.Serialize(obj, settings);

    public override string ToString() => Serialize(this) ?? "";
}
