using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>A player's message as the services send it on.</summary>
public sealed class TickerData
{
    public string? md5;

    /// <summary>A <see cref="TickerUserData"/> as JSON.</summary>
    public string? data;

    /// <summary>When the message was written, in seconds since 1970.</summary>
    public string? timeStamp;

    /// <summary>In milliseconds; 0 if it is not a number.</summary>
    [JsonIgnore] public long TimeStamp => Util.ConvertStringToLong(timeStamp, 0) * 1000;
}
