namespace Clankdown.Compatibility;

/// <summary>Short texts from other players, handed out one at a time, the oldest first; and the way to send one.</summary>
public static class QNTickerSystem
{
    const string Received = "ticker_messages.txt", NotSent = "ticker_messages_not_sent.txt", Shown = "ticker_messages_shown_already.txt";

    /// <summary>Requests of this launch that brought nothing. After some, nobody is asked any more.</summary>
    static ref int unsuccessfulServerAttemptsCount => ref Attached.Value<int>();

    /// <summary>Fetches new messages, unless some are still unread.</summary>
    public static void RefreshTickerMessagesFromServer()
    {
        if (ReadAllTickerMessage().Count > 2 || unsuccessfulServerAttemptsCount >= Variable("TICKER_UNSUCCESSFUL_SERVER_REQUEST_COUNT", 3))
            return;

        string query = $"getMsg?gameId={Uri.EscapeDataString(ProjectManager.GetInstance()?.GameId ?? "")}&deviceId={Uri.EscapeDataString(DeviceInfoManager.GetDeviceUniqueIdentifier())}"
            + $"&latest={Variable("QN_TICKER_MSG_MAX_ROW_COUNT", 20)}";
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(Address(query), null, 0, (reply, _) =>
        {
            List<TickerData> news = QNJsonHelper.Deserialize<List<TickerData>>(Util.DecompressToString(Util.Text(reply))) ?? [];
            if (news.Count == 0)
                unsuccessfulServerAttemptsCount++;
            Dictionary<string, TickerData> all = ReadAllTickerMessage();
            foreach (TickerData message in news.Where(message => message is { md5: not null, data: not null }))
                all[message.md5!] = message;
            long oldest = Util.GetUnixMilliSeconds() - Variable("TICKER_MESSAGE_VALID_TIME_IN_HOURS", 24) * 3_600_000L;
            Write(Received, all.Where(message => message.Value.TimeStamp >= oldest).ToDictionary());
        }, method: HTTPMethod.GET));
    }

    /// <summary>Calls back with an empty text when there is none.</summary>
    public static void GetTickerMessage(Action<string>? callback)
    {
        string text = "";
        if (ReadAllTickerMessage().OrderBy(message => message.Value.TimeStamp).FirstOrDefault() is { Key: { } oldest, Value: { } message })
        {
            text = QNJsonHelper.Deserialize<TickerUserData>(message.data)?.data ?? "";
            Write(Shown, new Dictionary<string, string>(Read<string>(Shown)) { [oldest] = oldest });
        }
        callback?.Invoke(text);
        RefreshTickerMessagesFromServer();
    }

    /// <summary>The messages that nobody has seen yet, by their keys.</summary>
    public static Dictionary<string, TickerData> ReadAllTickerMessage() => Read<TickerData>(Received).ExceptBy(Read<string>(Shown).Keys, message => message.Key).ToDictionary();

    /// <summary>Includes messages that could not be sent before; those that have arrived are not sent again.</summary>
    public static void PostUserDataToServer(string text)
    {
        TickerUserData post = new() { timeStamp = $"{Util.GetUnixMilliSeconds()}", data = text };
        Dictionary<string, TickerUserData> waiting = new(Read<TickerUserData>(NotSent)) { [Util.GenerateMD5FromString(post.ToJsonString())!] = post };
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
                Write(NotSent, Read<TickerUserData>(NotSent).ExceptBy(waiting.Keys, one => one.Key).ToDictionary());
        }, "QNTickerSystem.PostUserData()->>", "text/plain");
    }

    static string? Address(string operation) => NetworkUtil.Address(ProjectManager.GetInstance()?.tickerSystemUrl, operation);
    static int Variable(string name, int usual) => Util.ConvertStringToInt(PluginsManager.GetVariableValue(name), usual);
    static string PathOf(string file) => Util.CombinePersistancePath("TickerSystem/" + file);
    static Dictionary<string, T> Read<T>(string file) => QNJsonHelper.Deserialize<Dictionary<string, T>>(Util.ReadFile(PathOf(file))) ?? [];
    static void Write<T>(string file, Dictionary<string, T> values) => Util.WriteFile(PathOf(file), QNJsonHelper.Serialize(values)!);
}

/// <summary>A player's message as the services send it on: a <see cref="TickerUserData"/> as JSON, and when it was written, in seconds since 1970.</summary>
public sealed class TickerData
{
    public string? md5, data, timeStamp;

    /// <summary>In milliseconds; 0 if it is not a number.</summary>
    [JsonIgnore] public long TimeStamp => Util.ConvertStringToLong(timeStamp, 0) * 1000;
}

/// <summary>A message of this player, and when it was written, in milliseconds since 1970.</summary>
public sealed class TickerUserData
{
    public string timeStamp = "", data = "";

    public string ToJsonString() => QNJsonHelper.Serialize(this)!;
}
