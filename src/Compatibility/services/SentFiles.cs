namespace Clankdown.Compatibility;

/// <summary>Saves the replies of the services as plain files, for debugging. Development builds only; a new file replaces the last one of its name.</summary>
public static class SentFiles
{
    const string Folder = "Debug_Data";

    extension(Debug)
    {
        /// <summary>False after an error; true also if there was nothing to write.</summary>
        public static bool SaveServerResponse(string fileName, string data)
        {
            if (!Debug.DebugLogEnabled)
                return true;

            string path = Util.CombinePersistancePath($"{Folder}/{fileName}");
            if (Directory.Exists(Util.CombinePersistancePath(Folder)))
                Util.DeleteFileRegex(path);
            return Util.WriteFile($"{path}_{Util.GetTimeStampWithDate()}.txt", data);
        }
    }
}
