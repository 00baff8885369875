using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;

namespace Clankdown.Services;

/// <summary>
/// A place for a web server that only this machine can reach. Of all names for it, Windows gives "localhost" to everybody.
/// Its path is a secret of the game: pages in a browser and other users of the machine do not find it.
/// </summary>
static class LocalPort
{
    const int MostAttempts = 20, SecretBytes = 16;

    public static (HttpListener, Uri) Open()
    {
        for (int attempt = 1; ; attempt++)
        {
            Uri address = new($"http://localhost:{Free()}/{Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes))}/");
            HttpListener listener = new() { Prefixes = { address.AbsoluteUri } };
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (HttpListenerException) when (attempt < MostAttempts)
            {
                // somebody took the port in between
            }
        }
    }

    static int Free()
    {
        using TcpListener probe = new(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }
}
