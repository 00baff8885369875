namespace Clankdown.Online;

/// <summary>
/// Remote config: asks the services once a launch for the game's variables and data files. Without an answer the last one is used, or the
/// one that ships with the game. All three are the same encrypted JSON.
/// </summary>
public static partial class GameVariableAPI
{
    const int timeOutJSONReq = 10;
    const string VersionKey = "local_game_variable_version";
    const string CohortKey = "local_cohort_id";

    sealed class Data
    {
        public JsonSchema? Schema;
        public Dictionary<string, string> ShippedTags = [];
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

        InitializeMD5ForFile();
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

    public static string? GetVariableValue(string name)
    {
        if (jsonSchema != null)
            return jsonSchema.GetVariableValue(name);

        GameBalancingPlugin.Log("GetVariableValue->>Game Variable API has been not Initialized");
        return null;
    }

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
