using System.Text.Json.Serialization;

namespace Clankdown.Compatibility;

/// <summary>Short texts from other players, handed out one at a time, the oldest first; and the way to send one.</summary>
public static class QNTickerSystem
{
    const string Folder = "TickerSystem/", Received = "ticker_messages.txt",
        NotSent = "ticker_messages_not_sent.txt", Shown = "ticker_messages_shown_already.txt";
    const int Enough = 2, UsualMessages = 20, UsualHours = 24, UsualFailures = 3;
    const long MillisecondsOfHour = 3_600_000;

    /// <summary>Requests of this launch that brought nothing. After some, nobody is asked any more.</summary>
    static ref int unsuccessfulServerAttemptsCount => ref Attached.Value<int>();

    static string? Address(string operation) => NetworkUtil.Address(ProjectManager.GetInstance()?.tickerSystemUrl, operation);

    /// <summary>Fetches new messages, unless some are still unread.</summary>
    public static void RefreshTickerMessagesFromServer()
    {
        if (ReadAllTickerMessage().Count > Enough || unsuccessfulServerAttemptsCount >= Variable("TICKER_UNSUCCESSFUL_SERVER_REQUEST_COUNT", UsualFailures))
            return;

        string game = Escape(ProjectManager.GetInstance()?.GameId), device = Escape(DeviceInfoManager.GetDeviceUniqueIdentifier());
        string query = $"getMsg?gameId={game}&deviceId={device}&latest={Variable("QN_TICKER_MSG_MAX_ROW_COUNT", UsualMessages)}";
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(Address(query), null, 0, (reply, _) =>
        {
            if (QNJsonHelper.Deserialize<List<TickerData>>(Util.DecompressToString(Util.Text(reply))) is not { Count: > 0 } news)
            {
                unsuccessfulServerAttemptsCount++;
                return;
            }
            Dictionary<string, TickerData> all = ReadAllTickerMessage();
            foreach (TickerData message in news.Where(message => message is { md5: not null, data: not null }))
                all[message.md5!] = message;
            Keep(all);
        }, method: HTTPMethod.GET));
    }

    /// <summary>Calls back with an empty text when there is none.</summary>
    public static void GetTickerMessage(Action<string>? callback)
    {
        string text = "";
        if (ReadAllTickerMessage().OrderBy(message => message.Value.TimeStamp).FirstOrDefault() is { Key: { } oldest, Value: { } message })
        {
            text = QNJsonHelper.Deserialize<TickerUserData>(message.data)?.data ?? "";
            Dictionary<string, string> shown = Read<string>(Shown);
            shown[oldest] = oldest;
            Write(Shown, shown);
        }
        callback?.Invoke(text);
        RefreshTickerMessagesFromServer();
    }

    /// <summary>The messages that nobody has seen yet, by their keys.</summary>
    public static Dictionary<string, TickerData> ReadAllTickerMessage()
    {
        Dictionary<string, string> shown = Read<string>(Shown);
        return Read<TickerData>(Received).Where(message => !shown.ContainsKey(message.Key)).ToDictionary();
    }

    /// <summary>Includes messages that could not be sent before; those that have arrived are not sent again.</summary>
    public static void PostUserDataToServer(string text)
    {
        TickerUserData post = new() { timeStamp = $"{Util.GetUnixMilliSeconds()}", data = text };
        Dictionary<string, TickerUserData> waiting = Read<TickerUserData>(NotSent);
        waiting[Util.GenerateMD5FromString(post.ToJsonString())!] = post;
        Write(NotSent, waiting);
        string body = Util.CompressToString(QNJsonHelper.Serialize(new
        {
            gameId = ProjectManager.GetInstance()?.GameId,
            deviceId = DeviceInfoManager.GetDeviceUniqueIdentifier(),
            data = waiting.Values.Select(one => one.ToJsonString()),
        }))!;
        NetworkUtil.WebRequest_Post(Address("sendMsg"), body, 0, (reply, _) =>
        {
            if (NetworkUtil.IsOk(QNJsonHelper.Deserialize<Dictionary<string, object?>>(Util.DecompressToString(reply))?.GetValueOrDefault("status")))
                Write(NotSent, Read<TickerUserData>(NotSent).Where(one => !waiting.ContainsKey(one.Key)).ToDictionary());
        }, "QNTickerSystem.PostUserData()->>", "text/plain");
    }

    static void Keep(Dictionary<string, TickerData> all)
    {
        long oldest = Util.GetUnixMilliSeconds() - Variable("TICKER_MESSAGE_VALID_TIME_IN_HOURS", UsualHours) * MillisecondsOfHour;
        Write(Received, all.Where(message => message.Value.TimeStamp >= oldest).ToDictionary());
    }

    static int Variable(string name, int usual) => Util.ConvertStringToInt(PluginsManager.GetVariableValue(name), usual);

    static string Escape(string? value) => Uri.EscapeDataString(value ?? "");

    static Dictionary<string, T> Read<T>(string file) =>
        QNJsonHelper.Deserialize<Dictionary<string, T>>(Util.ReadFile(Util.CombinePersistancePath(Folder + file))) ?? [];

    static void Write<T>(string file, Dictionary<string, T> values) =>
        Util.WriteFile(Util.CombinePersistancePath(Folder + file), QNJsonHelper.Serialize(values)!);
}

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

/// <summary>A message of this player, and when it was written, in milliseconds since 1970.</summary>
public sealed class TickerUserData
{
    public string timeStamp = "", data = "";

    public string ToJsonString() => QNJsonHelper.Serialize(this)!;
}
