namespace Clankdown.Compatibility;

/// <summary>The time servers, and how often to ask them. "qn_internet_check_config.json" can override all values.</summary>
public sealed class QNInternetConfigData
{
    public const string fileName = "qn_internet_check_config.json";

    public int maxUpdateIntervalInMillis { get; init; } = 20000;
    public int timeoutInMillis { get; init; } = 5000;
    public int updateIntervalInMillisIfNotReachable { get; init; } = 3000;

    /// <summary>Asked in this order: web addresses, and names of NTP servers.</summary>
    public IReadOnlyList<string> timeServersList { get; init; } = GetDefaultServerList();

    /// <summary>HTTP statuses that mean that the connection is blocked.</summary>
    public IReadOnlyCollection<int> invalidHttpCodes { get; init; } = [400, 401, 404, 408, 410, 444, 451, 502, 504];

    public static QNInternetConfigData GetDefaultData() => new();

    /// <summary>Only the time server that comes with the game.</summary>
    public static IReadOnlyList<string> GetDefaultServerList() => [LocalServices.Resolve("http://localhost/date.txt")];
}
