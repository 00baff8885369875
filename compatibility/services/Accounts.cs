namespace Clankdown.Compatibility;

/// <summary>Opens a web page on which the player can have their data deleted. Offered only if such a page exists.</summary>
public static class AccountInfo
{
    static string Address => ProjectManager.GetInstance()?.deactivateAccountUrl ?? "";

    public static bool IsEnabled => Address != "" && PluginsManager.GetVariableValue("ENABLE_DELETE_ACCOUNT")?.ToLowerInvariant() is "true" or "1";

    /// <summary>Sends a request and sets it to null. An incomplete one is not sent, and stays.</summary>
    public static void SendData(ref DataToSend? request)
    {
        if (request is not { IsValid: true } || Address == "")
            return;

        WebPage.Open($"{Address}?data={Uri.EscapeDataString(request.ToJson()!)}");
        request = null;
    }
}

/// <summary>A request to delete a player's data. It holds only the device id, never an access token.</summary>
public sealed class DataToSend(DataToSend.Environment environment)
{
    public enum Environment { Dev, Staging, Prod }

    public DevData? devData { get; init; } = new();
    public string? gameName { get; } = ProjectManager.GetInstance()?.gameName;
    public string buildVersion { get; } = DeviceInfoManager.GetBuildVersion();
    public string? gameId { get; } = ProjectManager.GetInstance()?.GameId;
    public string deviceId { get; } = DeviceInfoManager.GetDeviceUniqueIdentifier();
    public string env { get; } = $"{environment}";

    [JsonIgnore] public bool IsValid => devData != null && !string.IsNullOrEmpty(gameId) && deviceId != "";

    /// <summary>Encrypted.</summary>
    public string? ToJson() => CryptoUtil.EncryptData(QNJsonHelper.Serialize(this, JsonSettings.Plain));
}

/// <summary>The player's accounts in other systems. All are empty, because this game uses none of them.</summary>
public sealed class DevData
{
    public enum UserManagement { None, Wendrake, GameSpark, Beamable, Playfab, Fathom, Inhouse, Custom }

    public Dictionary<string, string> UserManagementData { get; } = [];
    public string Facebook { get; set; } = "";
    public string FacebookToken { get; set; } = "";
    public string Apple { get; set; } = "";
    public string AppleToken { get; set; } = "";
    public string GameCenter { get; set; } = "";
    public string GameCenterToken { get; set; } = "";
    public string GPGS { get; set; } = "";
    public string GPGSToken { get; set; } = "";

    public void AddUserManagementData(UserManagement userManagement, string uniqueId)
    {
        if (userManagement != UserManagement.None && uniqueId != "")
            UserManagementData[$"{userManagement}"] = uniqueId;
    }
}

/// <summary>How a server could answer a player who signs in.</summary>
public enum SignInStatus { Success, InternalError, Canceled }

/// <summary>
/// The platform's game service. The player is always signed in to the profile on this machine: it has the medals of all levels that an achievement
/// has reached, so there is nothing to report, and the best scores.
/// </summary>
public static class GameCenter
{
    public static void Authenticate() { }
    public static void ProcessAuthentication(SignInStatus status) { }
    public static void ConfirmAuthenticated(bool success) => Log.Debug(success ? "SUCESS  GAME CENTER SUCESS  " : "FAILED  GAME CENTER FAILED  ");
    public static void SignOutGoogleServices() { }
    public static bool IsUserLoggedIn() => true;
    public static void AutoSync() { }
    public static void ReportProgress(string achievementId, double progress) { }
    public static void UnhideAchievement(string id) { }
    public static void ReportScore(string leaderboardId, long score) => GameProfile.Score(leaderboardId, score);
    public static void ShowLeaderboardUI() => MainMenuContoller.Open<GameServiceScreen>();
    public static void ShowAchievementUI()
    {
        ShowLeaderboardUI();
        MainMenuContoller.Instance?.Screen<GameServiceScreen>().Node.Find<Toggle>("medals_tab").IsOn = true;
    }
}

/// <summary>Tells who the player is, as far as the profile on this machine knows.</summary>
public sealed class QN_GPGSPlugin
{
    GPGSUserInfo? cachedUserInfo;
    Action<GPGSUserInfo?>? userInfoCallback;

    public static QN_GPGSPlugin Instance => App.State<QN_GPGSPlugin>();

    public void GetPlayerID(Action<string?>? callback)
    {
        callback?.Invoke(GameProfile.Id);
    }

    public void GetUserInfo(Action<GPGSUserInfo?>? callback)
    {
        userInfoCallback = callback;
        OnGPGSUserInfoFetched($"{new GPGSUserInfo(id: GameProfile.Id)}");
    }

    public static void GetUserInfoFromNative() { }

    public void OnGPGSUserInfoFetched(string data)
    {
        Action<GPGSUserInfo?>? waiting = userInfoCallback;
        userInfoCallback = null;
        cachedUserInfo = QNJsonHelper.Deserialize<GPGSUserInfo>(data) ?? cachedUserInfo;
        waiting?.Invoke(cachedUserInfo);
    }
}

/// <summary>What a game service tells of a player. As JSON it has these names, and leaves out what is not known.</summary>
public sealed record GPGSUserInfo(string? displayName = null, string? email = null, string? familyName = null, string? givenName = null,
    string? id = null, string? title = null, string? serverAuthCode = null, string? idToken = null)
{
    public static string? Serialize(object? obj, JsonSerializerOptions? settings = null) =>
        obj == null ? null : QNJsonHelper.Serialize(obj, settings ?? JsonSettings.WithoutNulls);

    public override string ToString() => Serialize(this)!;
}

/// <summary>The game's ids at the platform's game service.</summary>
public sealed class GPGSInfo
{
    [JsonPropertyName("applicationId")] public string? ApplicationId { get; set; }
    [JsonPropertyName("iOSClientId")] public string? IOSClientId { get; set; }
    [JsonPropertyName("webClientId")] public string? WebClientId { get; set; }
}

/// <summary>Cloud saves. The game has none; a file of an older version can only be deleted.</summary>
public static class PluginsCloudPref
{
    const string SyncTimeKey = "qn_cloupd_pref_sync_time_local";

    public static void DeleteAll() => Util.DeleteFile(Util.CombinePersistancePath("QNCloudPref.bin"));
    public static void DeleteKey(string key) { }
    public static void DeleteKeysContains(string text) { }
    public static string GetStringFromCloud(string key) => "";
    public static void SetStringInCloud(string key, string value) { }
    public static void UpdateLocalSyncTimeInPref(string time) => QNPlayerPref.SetString(SyncTimeKey, time);
    public static long GetLocalSyncTimeFromPref() => Util.ConvertStringToLong(QNPlayerPref.GetString(SyncTimeKey), 0);
}
