namespace Clankdown.Compatibility;

/// <summary>Older operations on the live services' manager.</summary>
public static class PluginOperations
{
    extension(GameBalancingPlugin)
    {
        /// <summary>Asks the services anew, and calls back once; without an answer nothing has changed.</summary>
        public static void IsAnyRequiredFileChangeOnServer(Action<bool> callback)
        {
            ProjectManager? project = ProjectManager.GetInstance();
            string query = GameVariableAPI.GetDataToSendToServer(project?.GameId);
            QNEngineManager.StartRoutine(NetworkUtil.WebRequest(project?.gameVariableApiUrl, query, 0, (bytes, _) =>
            {
                var reply = QNJsonHelper.Deserialize<Dictionary<string, object?>>(CryptoUtil.DecryptData(Util.Text(bytes)));
                List<CDNFileInfo>? files = NetworkUtil.IsOk(reply?.GetValueOrDefault("status")) ? CDNFileInfo.ReadAll(reply!) : null;
                files?.ForEach(file => file.UpdateFileInfo());
                callback(files?.Exists(file => file is { isRequiredOnLaunch: true, isFileChangedOnServer: true }) == true);
            }, HTTPMethod.GET, "GameBalancing->>"));
        }
    }

    extension(GameUpdateConfigData it)
    {
        /// <summary>A text in the player's language, else in English, else the default.</summary>
        public string GetLocalizedValueForKey(string key, string defaultValue)
        {
            string[]? header = it.localizationDataDict?.GetValueOrDefault(GameUpdateTexts.HeaderKey), row = it.localizationDataDict?.GetValueOrDefault(key);
            if (header == null || row == null)
                return defaultValue;

            int column = Array.IndexOf(header, DeviceInfoManager.GetLanguage());
            if (column < 1)
                column = Array.IndexOf(header, GameUpdateTexts.UsualLanguage);
            return column > 0 && column < row.Length && row[column] != "" ? row[column] : defaultValue;
        }
    }
}
