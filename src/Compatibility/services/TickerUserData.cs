namespace Clankdown.Compatibility;

/// <summary>A message of this player, and when it was written, in milliseconds since 1970.</summary>
public sealed class TickerUserData
{
    public string timeStamp = "", data = "";

    public string ToJsonString() => QNJsonHelper.Serialize(this)!;
}
