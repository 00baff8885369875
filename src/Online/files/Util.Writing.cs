using System.Text;

namespace Clankdown.Online;

/// <content>Writes whole files. A crash while writing leaves the old file as it was.</content>
public static partial class Util
{
    /// <summary>Writes a file, unless there are no bytes.</summary>
    public static bool WriteFile(string filePath, byte[]? bytes, string logPrefix = "QN_Util->>WriteFile_Bytes->>")
    {
        if (bytes is not { Length: > 0 })
        {
            Log.Debug($"{logPrefix}bytes are null or empty not writing file, path={filePath}");
            return false;
        }
        return Try(() => Replace(filePath, bytes), filePath);
    }

    /// <summary>Writes or appends a text. An empty text makes the file empty.</summary>
    public static bool WriteFile(string filePath, string dataToWrite, bool append = false) =>
        Try(() =>
        {
            if (append)
            {
                CreateDirectory(filePath);
                File.AppendAllText(filePath, dataToWrite);
            }
            else
                Replace(filePath, Encoding.UTF8.GetBytes(dataToWrite));
        }, filePath);

    /// <summary>Replaces a file. Retries if another program has it open, but no longer after a failure, because the game stops meanwhile.</summary>
    static void Replace(string filePath, byte[] bytes) => SafeFile.Write(filePath, bytes, mayRetry: !App.State<Refusals>().ContainsKey(filePath));
}
