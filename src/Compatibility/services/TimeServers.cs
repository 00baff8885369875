using System.Buffers.Binary;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Sockets;

namespace Clankdown.Compatibility;

/// <summary>Asks for the time: the date in a web server's reply, or the clock of an NTP server.</summary>
public static class TimeServers
{
    const float PauseAfterFailure = 1;
    const int NotFound = 404, Fine = 200;

    const int NtpPort = 123;
    const int NtpSeconds = 5;
    const int NtpLength = 48;
    const byte NtpQuestion = 0x1B;              // version 3, from a client
    const int NtpServer = 4;                    // the mode of an answer
    const long From1900To1970 = 2208988800000;

    /// <summary>Goes through the list until one answers. Calls back once, with the time or 0 and the last status.</summary>
    public static IEnumerable<Wait> GetCurrentMillis(QNInternetConfigData config, Action<long, int> callback)
    {
        int status = NotFound;
        foreach (string server in config.timeServersList)
        {
            if (string.IsNullOrEmpty(server))
                continue;       // a service of this machine that does not run
            Task<(long Time, int Status)> answer = server.StartsWith("http", StringComparison.Ordinal)
                ? GetMillisFromHTTPServer(server, config.timeoutInMillis)
                : GetMillisFromNTPServer(server);
            yield return Wait.For(answer);
            (long time, status) = answer.Result;
            if (time > 0)
            {
                callback(time, status);
                yield break;
            }
            yield return Wait.RealSeconds(PauseAfterFailure);
        }
        callback(0, status);
    }

    static async Task<(long, int)> GetMillisFromHTTPServer(string server, int timeoutInMillis)
    {
        HttpRequestMessage request = new(HttpMethod.Head, NetworkUtil.Address(server));
        request.Headers.CacheControl = new CacheControlHeaderValue { NoCache = true, NoStore = true };
        WebReply reply = await Web.Send(request, (timeoutInMillis + 999) / 1000).ConfigureAwait(false);
        return reply.Status is 0 or >= 400 ? (0, NotFound) : (Util.GetMillisFromServerTime(new ResponseHeader(reply).Date), reply.Status);
    }

    /// <summary>Asks one server for the time; answers of others are ignored.</summary>
    public static async Task<(long Time, int Status)> GetMillisFromNTPServer(string server, int port = NtpPort)
    {
        try
        {
            using CancellationTokenSource timeOut = new(TimeSpan.FromSeconds(NtpSeconds));
            IPAddress[] addresses = await Dns.GetHostAddressesAsync(server, AddressFamily.InterNetwork, timeOut.Token).ConfigureAwait(false);
            using UdpClient socket = new(AddressFamily.InterNetwork);
            socket.Connect(addresses[0], port);

            byte[] question = new byte[NtpLength];
            question[0] = NtpQuestion;
            await socket.SendAsync(question, timeOut.Token).ConfigureAwait(false);
            UdpReceiveResult answer = await socket.ReceiveAsync(timeOut.Token).ConfigureAwait(false);
            long time = GetTimeFromNTPServerResponse(answer.Buffer);
            return time > 0 ? (time, Fine) : (0, NotFound);
        }
        catch (Exception e) when (e is SocketException or OperationCanceledException or ArgumentException or IndexOutOfRangeException)
        {
            Debug.Log($"{server}: {e.Message}");
            return (0, NotFound);
        }
    }

    /// <summary>Unix milliseconds; 0 for an invalid answer.</summary>
    static long GetTimeFromNTPServerResponse(ReadOnlySpan<byte> answer)
    {
        if (answer.Length < NtpLength || (answer[0] & 7) != NtpServer || answer[1] == 0)
            return 0;

        long seconds = BinaryPrimitives.ReadUInt32BigEndian(answer[40..]), fraction = BinaryPrimitives.ReadUInt32BigEndian(answer[44..]);
        return seconds * 1000 + (fraction * 1000 >> 32) - From1900To1970;
    }
}
