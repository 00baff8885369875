using System.Text;

namespace Clankdown.Online;

/// <content>Writes whole files: a crash half way leaves the old file as it was.</content>
public static partial class Util
{
    static readonly Lock OneWorker = new();

    /// <summary>Writes a file, unless there are no bytes.</summary>
    public static bool WriteFile(string filePath, byte[]? bytes, string logPrefix = "QN_Util->>WriteFile_Bytes->>")
    {
        if (bytes is not { Length: > 0 })
        {
            Debug.Log($"{logPrefix}bytes are null or empty not writing file, path={filePath}");
            return false;
        }
        return Write(filePath, () => Replace(filePath, bytes));
    }

    /// <summary>An empty text empties the file.</summary>
    public static bool WriteFile(string filePath, string dataToWrite, bool append = false) =>
        Write(filePath, () =>
        {
            if (append)
            {
                CreateDirectory(filePath);
                File.AppendAllText(filePath, dataToWrite);
            }
            else
                Replace(filePath, Encoding.UTF8.GetBytes(dataToWrite));
        });

    /// <summary>
    /// Writes on the calling worker thread, one worker at a time: two may write the same file.
    /// The game learns in its next step whether it worked.
    /// </summary>
    public static void WriteFileOnWorker(string filePath, string dataToWrite, Action? written = null)
    {
        Task writing = new(() => SafeFile.Write(filePath, Encoding.UTF8.GetBytes(dataToWrite)));
        lock (OneWorker)
            writing.RunSynchronously();
        App.Post(() =>
        {
            if (Write(filePath, writing.GetAwaiter().GetResult))
                written?.Invoke();
        });
    }

    /// <summary>Waits for another program that has the file open, but not again after an error: the game stands still meanwhile.</summary>
    static void Replace(string filePath, byte[] bytes) => SafeFile.Write(filePath, bytes, mayRetry: !App.State<Refusals>().ContainsKey(filePath));

    static bool Write(string filePath, Action write)
    {
        bool succeed = Try(write, filePath);
        Debug.Log($"QNUtils.WriteFile->>Write file to {filePath} Succeed : {succeed}");
        return succeed;
    }
}
