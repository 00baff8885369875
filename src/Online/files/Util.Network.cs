using System.Net.NetworkInformation;

namespace Clankdown.Online;

/// <content>Whether a service can be reached.</content>
public static partial class Util
{
    /// <summary>The services on this machine count, so there is always one.</summary>
    public static bool IsNetworkAvailable => LocalServices.Address != null || NetworkInterface.GetIsNetworkAvailable();
}
