using System.Globalization;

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
        string time = Clock.Wall.GetUtcNow().ToString("u", CultureInfo.InvariantCulture);
        try
        {
            Util.CreateDirectory(Path);
            if (Util.GetFileSize(Path) > LargestSize)
                File.Move(Path, Util.CombinePersistancePath(NameOfElder), true);
            File.AppendAllText(Path, $"{time}\t{string.Join('\t', texts.Select(OneLine))}\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Debug.LogException(e);
        }
    }

    static string OneLine(string text) => text.ReplaceLineEndings(" ").Replace('\t', ' ');
}
