using Timer = Clankdown.Online.Timer;

namespace Clankdown.Compatibility;

/// <summary>A clock that a web server's reply sets once.</summary>
public static class QNDateTimeUtility
{
    sealed class Data
    {
        public readonly Timer Clock = new();
    }

    static Timer ServerClock => App.State<Data>().Clock;

    public static void Initialize() => QNEngineManager.StartRoutine(NetworkUtil.HeadRequest(
        QNInternetConfigData.GetDefaultData().GetFirstServer, headers => ServerClock.SetServerTimeFromServerResponse(new(headers, 0))));

    public static DateTime GetCurrentUTCTime() => ServerClock.CurrentDateTime;
    public static DateTime GetCurrentLocalTime() => TimeZoneInfo.ConvertTimeFromUtc(ServerClock.CurrentDateTime, Clock.Wall.LocalTimeZone);
}
