namespace Clankdown.Online;

/// <summary>What the services sent, as plain files to look at. Development builds only; of each name the newest is kept.</summary>
public static class SentFiles
{
    const string Folder = "Debug_Data";

    extension(Debug)
    {
        /// <summary>Whether nothing went wrong, which includes that nothing was to be written.</summary>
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
