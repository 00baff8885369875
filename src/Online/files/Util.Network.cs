using System.Net.NetworkInformation;

namespace Clankdown.Online;

/// <content>Whether a service can be reached.</content>
public static partial class Util
{
    /// <summary>Always true while the services run on this machine.</summary>
    public static bool IsNetworkAvailable => LocalServices.Address != null || NetworkInterface.GetIsNetworkAvailable();
}
