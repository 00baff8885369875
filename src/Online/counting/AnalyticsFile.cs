using System.Globalization;
using System.Text;

namespace Clankdown.Online;

/// <summary>The log of analytics events, "analytics.txt" in the services' folder, which never leaves this computer. One event a line, with tabs between its fields.</summary>
sealed class AnalyticsFile : IDisposable
{
    const long LargestSize = 1 << 20;
    const string Name = "analytics.txt";
    const string OldName = "analytics.old.txt";

    FileStream? _file;          // stays open, because the end of a fight adds ten events in one step

    public static string Path => Util.CombinePersistancePath(Name);

    public static void Add(params string[] texts) => App.State<AnalyticsFile>().Write(texts);

    public void Dispose()
    {
        _file?.Dispose();
        _file = null;
    }

    void Write(string[] texts)
    {
        string time = Clock.Wall.GetUtcNow().ToString("u", CultureInfo.InvariantCulture);
        try
        {
            _file ??= Open();
            _file.Write(Encoding.UTF8.GetBytes($"{time}\t{string.Join('\t', texts.Select(OneLine))}\n"));
            if (_file.Position <= LargestSize)
                return;
            Dispose();
            File.Move(Path, Util.CombinePersistancePath(OldName), true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Debug.LogException(e);
        }
    }

    static FileStream Open()
    {
        Util.CreateDirectory(Path);
        return new FileStream(Path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
    }

    static string OneLine(string text) => text.ReplaceLineEndings(" ").Replace('\t', ' ');
}
