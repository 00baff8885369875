using System.Text;

namespace Clankdown.Game;

/// <summary>What the variables of the live services could be asked as well, and nobody asks.</summary>
public static class VariableNames
{
    extension(CSVFileReader)
    {
        /// <summary>A file's text, its lines ended alike.</summary>
        public static string ReadCSVfile(string path, Encoding encoding) => File.ReadAllText(path, encoding).Replace("\r\n", "\n").Replace('\r', '\n');

        /// <summary>Lines of "key = value // comment", "[type]key = value" among them.</summary>
        public static Dictionary<string, string> ReadTextAsset(byte[] text)
        {
            Dictionary<string, string> terms = [];
            foreach (string line in Encoding.UTF8.GetString(text).ReplaceLineEndings("\n").Split('\n'))
                if (CSVFileReader.TextAsset_ReadLine(line, out string key, out string value) && key != "" && value != "")
                    terms[key] = value;
            return terms;
        }

        public static string EncodeString(string? text) => text?.ReplaceLineEndings("<\\n>") ?? "";
    }

    extension(GameBalancingPlugin)
    {
        public static byte[]? GetFileData_Bytes(string fileName, bool isLocalFileEncrypted = false) =>
            GameVariableAPI.GetFileData_Bytes(fileName, isLocalFileEncrypted);

        public static void GetFileData_Asynchronous<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameBalancingPlugin.GetFileData_Asynchronous(fileName, text => callback?.Invoke(QNJsonHelper.Deserialize<T>(text)), isLocalFileEncrypted);

        public static void GetFileData_Asynchronous_Bytes<T>(string fileName, Action<T?>? callback, bool isLocalFileEncrypted = false) =>
            GameBalancingPlugin.GetFileData_Asynchronous_Bytes(fileName, bytes => callback?.Invoke(QNJsonHelper.DeserializeObject_Bytes<T>(bytes)), isLocalFileEncrypted);
    }

    extension(GameVariableAPI)
    {
        public static void DownloadNewsFeedImages(bool loadInMemory) => GameVariableAPI.jsonSchema?.DownloadNewsFeedImages(loadInMemory);
    }
}
