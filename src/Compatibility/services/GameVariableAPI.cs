namespace Clankdown.Compatibility;

/// <summary>
/// Remote config by a server: asks it for variables and data files. Without an answer the last one is used. Both are the same encrypted JSON.
/// The game itself has no server: it reads <see cref="GameVariables"/>, which an answer changes.
/// </summary>
public static partial class GameVariableAPI
{
    const int timeOutJSONReq = 10;
    const string VersionKey = "local_game_variable_version";
    const string CohortKey = "local_cohort_id";

    sealed class Data
    {
        public JsonSchema? Schema;
    }

    /// <summary>The reply in use; null before the first start.</summary>
    public static ref JsonSchema? jsonSchema => ref App.State<Data>().Schema;

    /// <summary>Calls back exactly once.</summary>
    public static void Initialize(string? gameId, string? serviceAddress, Action? callback)
    {
        if (!GameBalancingPlugin.IsAllFilesDownloaded())
        {
            GameBalancingPlugin.Log("Initialize->>Initialization/File Downloading already in progress");
            callback?.Invoke();
            return;
        }

        string query = string.IsNullOrEmpty(serviceAddress) ? "" : GetDataToSendToServer(gameId);
        QNEngineManager.StartRoutine(NetworkUtil.WebRequest(serviceAddress, query, timeOutJSONReq, (bytes, _) =>
        {
            try
            {
                Take(ReadServerReply(bytes));
            }
            finally
            {
                callback?.Invoke();
            }
        }, HTTPMethod.GET, "GameBalancing.GetJSONFromServer->>"));
    }

    public static string? GetVariableValue(string name) => GameVariables.Get(name);

    public static string GetDataToSendToServer(string? gameId)
    {
        (string Name, object? Value)[] values =
        [
            ("gameId", gameId),
            ("uniqueId", DeviceInfoManager.GetDeviceUniqueIdentifier()),
            ("gameVariableVersion", GetLocalGameVariablesVersion()),
            ("cohortId", GetLocalCohortId()),
            ("buildVersion", DeviceInfoManager.GetBuildVersion()),
            ("isNewsFeedRequired", "false"),
            ("language", DeviceInfoManager.GetLanguage()),
        ];
        return "?" + string.Join('&', values.Select(value => $"{value.Name}={Uri.EscapeDataString($"{value.Value}")}"));
    }

    public static float GetLocalGameVariablesVersion() => QNPlayerPref.GetFloat(VersionKey);
    public static void UpdateLocalGameVariablesVersion(float version) => QNPlayerPref.SetFloat(VersionKey, version);
    public static int GetLocalCohortId() => Math.Max(0, QNPlayerPref.GetInt(CohortKey));
    public static void UpdateLocalCohortId(int cohort) => QNPlayerPref.SetInt(CohortKey, cohort);

    static Dictionary<string, object?>? ReadServerReply(byte[]? bytes)
    {
        if (Decipher(Util.Text(bytes), "GVServerResponse") is not { } reply)
            return null;

        string? status = Util.GetValueFromDictonary(reply, "status");
        return status == null || NetworkUtil.IsOk(status) ? reply : null;
    }

    static void Take(Dictionary<string, object?>? reply)
    {
        JsonSchema? schema = reply == null ? null : ParseJSONData(reply, isServerData: true);
        if (schema == null)
        {
            GameBalancingPlugin.Log("Initialize->>Unable To get data from server, Trying Local data");
            schema = GetLocalJsonData() is { } local ? ParseJSONData(local, isServerData: false) : null;
        }
        if (schema == null)
            GameBalancingPlugin.Log("Initialize->>Unable to load Game Variable Data");

        jsonSchema = schema ?? new();
        foreach (string name in jsonSchema.gameVariables?.Keys ?? [])
            GameVariables.Set(name, jsonSchema.GetVariableValue(name) ?? "");
        GameBalancingPlugin.StartDownloads();
    }

    static JsonSchema? ParseJSONData(Dictionary<string, object?> reply, bool isServerData)
    {
        try
        {
            if (Util.GetObjectFromJson(reply, "gameVariables", null) is not Dictionary<string, object?> { Count: > 0 })
                reply["gameVariables"] = GetLocalJsonData()?.GetValueOrDefault("gameVariables");

            JsonSchema schema = new(reply);
            GameBalancingPlugin.Log($"ParseJSONData->>Required Files List Size: {schema.requiredFiles.Count()}");
            GameBalancingPlugin.Log($"ParseJSONData->>NonRequired Files List Size: {schema.nonRequiredFiles.Count()}");
            if (isServerData && schema.gameVariableVersion != GetLocalGameVariablesVersion())
                UpdateLocalUpdatedJson(reply, schema.gameVariableVersion);
            if (schema.cohortId != GetLocalCohortId())
                UpdateLocalCohortId(schema.cohortId);
            return schema;
        }
        catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
        {
            GameBalancingPlugin.Log($"ParseJSONData->>Exception: {e.Message}");
            return null;
        }
    }
}
