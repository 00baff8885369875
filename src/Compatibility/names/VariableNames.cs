namespace Clankdown.Compatibility;

/// <summary>Older names for live variables, and for the files that come with them.</summary>
public static class VariableNames
{
    extension(GameVariableAPI)
    {
        public static string? GetVariableValue(string name, string? defaultValue) => GameVariableAPI.GetVariableValue(name) is { Length: > 0 } value ? value : defaultValue;
        public static string? GetFilePath(string fileName) => GameVariableAPI.jsonSchema?.GetFilePath(fileName);
        public static CDNFileInfo? GetFileInfo(string name) => GameVariableAPI.jsonSchema?.files?.Find(file => file.name == name);

        /// <summary>The downloaded copy, else the one that ships with the game.</summary>
        public static byte[]? GetFileData_Bytes(string fileName) => !GameVariableAPI.HasExtension(fileName) ? null
            : GameVariableAPI.GetFilePath(fileName) is { } path && File.Exists(path) ? SafeFile.ReadAll(path) : JsonSchema.GetLocalFileData_Byte(fileName);

        /// <summary>The answer comes in a later step.</summary>
        public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false) =>
            App.Post(() => callback?.Invoke(GameVariableAPI.GetFileData(fileName, isLocalFileEncrypted)));
        public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback) =>
            App.Post(() => callback?.Invoke(GameVariableAPI.GetFileData_Bytes(fileName)));
    }

    extension(JsonSchema it)
    {
        public byte[]? GetFileData_Bytes(string fileName) => GameVariableAPI.GetFileData_Bytes(fileName);
        public static byte[]? GetLocalFileData_Byte(string fileName) => Util.ReadFileFromResourceFolder_Bytes(JsonSchema.folderDefaultCDNFilesPath + fileName);
    }
}

/// <summary>The same by way of another type.</summary>
public static class BalancingNames
{
    extension(GameBalancingPlugin)
    {
        /// <summary>The first start has ended, with the services' answer or without.</summary>
        public static bool IsInitialized => GameBalancingPlugin.All.IsInitialized;
        public static bool IsAllRequiredFilesDownload => GameBalancingPlugin.All.HasRequiredFiles;
        public static bool IsFileExist(string name) => GameVariableAPI.GetFileInfo(name) is { } file && Util.IsFileExist(file.GenerateLocalPath());
        public static bool IsFileChangeOnServer(string name) => GameVariableAPI.GetFileInfo(name)?.isFileChangedOnServer == true;

        public static string? GetVariableValue(string variableName) => GameVariableAPI.GetVariableValue(variableName);
        public static T GetVariableValue<T>(string variableName, T defaultValue) where T : IParsable<T> =>
            Util.ConvertStringTo(GameVariableAPI.GetVariableValue(variableName), defaultValue);

        /// <summary>Reads only the copy that ships with the game.</summary>
        public static string? GetDefaultFileData(string fileName, bool isLocalFileEncrypted = false) => JsonSchema.GetLocalFileData(fileName, isLocalFileEncrypted);
        public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) => GameVariableAPI.GetFileData_Bytes(fileName);
        public static void GetFileData_Asynchronous(string fileName, Action<string?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous(fileName, callback, isLocalFileEncrypted);
        public static void GetFileData_Asynchronous<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous(fileName, text => callback?.Invoke(QNJsonHelper.Deserialize<T>(text)), isLocalFileEncrypted);
        public static void GetFileData_Asynchronous_Bytes(string fileName, Action<byte[]?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous_Bytes(fileName, callback);
        public static void GetFileData_Asynchronous_Bytes<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Asynchronous_Bytes(fileName, bytes => callback?.Invoke(QNJsonHelper.DeserializeObject_Bytes<T>(bytes)));
    }
}
