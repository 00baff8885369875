using System.Net.NetworkInformation;

namespace Clankdown.Online;

/// <content>Whether there is anybody to ask.</content>
public static partial class Util
{
    /// <summary>The services of this machine count: then there is always somebody.</summary>
    public static bool IsNetworkAvailable => LocalServices.Address != null || NetworkInterface.GetIsNetworkAvailable();
}
