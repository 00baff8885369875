using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class TrustedTimeTests : ServicesTest
{
    static readonly TimeSpan Month = TimeSpan.FromDays(30);

    [Fact]
    public void Trusted_clock_ignores_changes_of_the_system_date()
    {
        DateTimeOffset now = Clock.Wall.GetUtcNow();
        Open(new RawServer(_ => RawServer.Good("", $"Date: {now:R}\r\n")));
        Await(() => QNTimer.Instance.IsInitialized);
        DateTime before = QNTimer.Instance.CurrentDateTime;

        Clock.Wall = new MovedDate(Clock.Wall, Month);
        Assert.Equal(before, QNTimer.Instance.CurrentDateTime, TimeSpan.FromSeconds(1));

        Pause(true);
        Assert.Equal((false, true), (QNTimer.Instance.IsInitialized, QNTimer.Instance.IsTimerReady));
        Assert.Equal(before + Month, QNTimer.Instance.CurrentDateTime, TimeSpan.FromMinutes(1));    // nobody to trust while the game is left

        Pause(false);
        Await(() => QNTimer.Instance.IsInitialized);
        Assert.Equal(before, QNTimer.Instance.CurrentDateTime, TimeSpan.FromMinutes(1));
    }

    [Theory]
    [InlineData(10000, false)]
    [InlineData(10001, true)]
    [InlineData(-10000, false)]
    [InlineData(-10001, true)]
    public void Trusted_clock_ignores_small_differences(long difference, bool moves)
    {
        Compatibility.Timer clock = new();
        Assert.True(clock.ShouldUpdate(0));     // better than none
        clock.StartStopwatch(1_000_000);
        Assert.Equal(moves, clock.ShouldUpdate(1_000_000 + difference));
        Assert.False(clock.ShouldUpdate(0));
    }

    [Fact]
    public void Questions_asked_while_an_answer_is_awaited_share_it()
    {
        Open(new RawServer(_ => RawServer.Good("", $"Date: {DateTimeOffset.UnixEpoch.AddDays(1):R}\r\n")));
        List<long> answers = [];
        QNTimer.Instance.RefreshCurrentTimeFromServer(answers.Add);
        QNTimer.Instance.RefreshCurrentTimeFromServer(_ => throw new InvalidOperationException("a bad listener"));
        QNTimer.Instance.RefreshCurrentTimeFromServer(answers.Add);
        ExpectedErrors.Add("a bad listener");

        Await(() => answers.Count > 0);
        Run(60);
        Assert.Equal(2, answers.Count);
        Assert.Equal(answers[0], answers[1]);
        Assert.True(answers[0] > 0);
    }

    [Theory]
    [InlineData(0x24, 1, 48, 1_700_000_000_500)]    // a server, version 4
    [InlineData(0x23, 1, 48, 0)]                    // a client, not a server
    [InlineData(0x24, 0, 48, 0)]                    // a server without a clock
    [InlineData(0x24, 1, 40, 0)]
    public void Only_a_whole_answer_of_a_server_with_a_clock_counts(byte kind, byte stratum, int length, long expected)
    {
        using UdpClient server = new(new IPEndPoint(IPAddress.Loopback, 0));
        Task<(long Time, int Status)> answer = TimeServers.GetMillisFromNTPServer("127.0.0.1", ((IPEndPoint)server.Client.LocalEndPoint!).Port);
        IPEndPoint? asker = null;
        Assert.Equal(0x1B, server.Receive(ref asker)[0]);

        byte[] reply = new byte[48];
        (reply[0], reply[1]) = (kind, stratum);
        BinaryPrimitives.WriteUInt32BigEndian(reply.AsSpan(40), (uint)(1_700_000_000L + 2_208_988_800L));
        BinaryPrimitives.WriteUInt32BigEndian(reply.AsSpan(44), 1u << 31);
        server.Send(reply, length, asker);
        Assert.Equal(expected, answer.Result.Time);
    }

    void Pause(bool paused)
    {
        App.Pause(paused);
        Run(1);
    }
}
