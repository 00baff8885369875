using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class QNInternetConnectionTests : ServicesTest
{
    [Fact]
    public void The_watch_hears_the_time_until_it_is_stopped()
    {
        Open(new RawServer(_ => RawServer.Good("", $"Date: {DateTimeOffset.UnixEpoch.AddDays(1):R}\r\n")));
        QNInternetConnection.StartInternetMonitoring();
        Await(() => QNInternet.CurrentRealTimeMillis > 0);
        Assert.True(QNInternet.IsInternetMonitoringInProgress && QNInternetConnection.IsInternetConnected);

        QNInternetConnection.StopInternetMonitoring();
        Assert.Equal((-1, false), (QNInternet.CurrentRealTimeMillis, QNInternet.IsInternetMonitoringInProgress));
    }
}
