using System.Globalization;
using System.Text;

namespace Clankdown.Game;

/// <summary>All counted events, a line each with tabs between its texts, in "analytics.txt" of the services' folder. Only the last ones are kept.</summary>
static class AnalyticsFile
{
    const long LargestSize = 1 << 20;
    const string Name = "analytics.txt";
    const string NameOfElder = "analytics.old.txt";

    public static string Path => Util.CombinePersistancePath(Name);

    public static void Add(params string[] texts)
    {
        string path = Path, time = Clock.Wall.GetUtcNow().ToString("u", CultureInfo.InvariantCulture);
        byte[] line = Encoding.UTF8.GetBytes($"{time}\t{string.Join('\t', texts.Select(OneLine))}\n");
        try
        {
            Util.CreateDirectory(path);
            using (FileStream file = new(path, FileMode.Append, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0))      // counted in the middle of a fight: no more than must be
            {
                file.Write(line);
                if (file.Position <= LargestSize)
                    return;
            }
            File.Move(path, Util.CombinePersistancePath(NameOfElder), true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Debug.LogException(e);
        }
    }

    static string OneLine(string text) => text.ReplaceLineEndings(" ").Replace('\t', ' ');
}
