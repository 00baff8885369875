namespace Clankdown.Compatibility;

/// <summary>What the manager of the live services was once asked for, too.</summary>
public static class PluginNames
{
    extension(PluginsManager)
    {
        public static PluginsManager? GetManagerScript() => PluginsManager.instance;

        /// <summary>There is one log, it has no files to delete, and nothing waits to be let go.</summary>
        public static void DisableJNILogs() { }
        public static void DeleteLogFiles() { }
        public static void DestroyWWWObjects() { }
    }

    extension(QNPluginsManager)
    {
        public static QNPluginsManager AddVelmoraPluginManager() => QNPluginsManager.GetQNPluginManager();
        public static Plateform GetPlateform() => DeviceInfoManager.GetPlatform();

        /// <summary>Every computer will do, and there is no cloud to keep files out of.</summary>
        public static void ShowIncompatibleDevicePopup() { }
        public static void ExcludePluginsDataFromICloud() { }
    }

    extension(QNPushNotification)
    {
        public static string? GetDeveloperDataForIOS() => null;
    }

    extension(GameVariableAPI)
    {
        public static CDNFileInfo? GetFileInfo(string name) => GameVariableAPI.jsonSchema?.files?.Find(file => file.name == name);
    }

    extension(GameBalancingPlugin)
    {
        public static bool IsFileExist(string name) => GameVariableAPI.GetFileInfo(name) is { } file && Util.IsFileExist(file.GenerateLocalPath());
        public static bool IsFileChangeOnServer(string name) => GameVariableAPI.GetFileInfo(name)?.isFileChangedOnServer == true;

        /// <summary>Asks the services anew, and calls back once; without an answer nothing has changed.</summary>
        public static void IsAnyRequiredFileChangeOnServer(Action<bool> callback)
        {
            ProjectManager? project = ProjectManager.GetInstance();
            string query = GameVariableAPI.GetDataToSendToServer(project?.GameId, isNewsFeedsEnabled: false);
            QNEngineManager.StartRoutine(NetworkUtil.WebRequest(project?.gameVariableApiUrl, query, 0, (bytes, _) =>
            {
                var reply = QNJsonHelper.Deserialize<Dictionary<string, object?>>(CryptoUtil.DecryptData(Util.Text(bytes)));
                List<CDNFileInfo>? files = NetworkUtil.IsOk(reply?.GetValueOrDefault("status")) ? CDNFileInfo.ReadAll(reply!) : null;
                files?.ForEach(file => file.UpdateFileInfo());
                callback(files?.Exists(file => file is { isRequiredOnLaunch: true, isFileChangedOnServer: true }) == true);
            }, HTTPMethod.GET, "GameBalancing->>"));
        }
    }

    extension(CDNFileInfo file)
    {
        public string GetLocalPath() => QNPlayerPref.GetString(file.name + "_local_path");
        public string GenerateTempPath() => Util.CombinePersistancePath("Temp/" + file.name);
    }
}
