using System.Globalization;
using System.Text;

namespace Clankdown.Game;

/// <summary>The game's analytics events. They are only written to "zembratoli/analytics.txt" beside the saves, and never leave this computer.</summary>
public static class Analytics
{
    const long LargestSize = 1 << 20;
    const string Name = "analytics.txt", OldName = "analytics.old.txt";

    /// <summary>The files of older versions are there, too.</summary>
    public static string Folder => OlderStores.Folder;

    public static string File => $"{Folder}/{Name}";

    /// <summary>Adds a line with the time and these fields, such as the event, what is known of it (with ";" between), a currency, an amount and the balance.</summary>
    public static void Write(params string[] fields) => App.State<Log>().Write(fields);

    sealed class Log : IDisposable
    {
        FileStream? _file;          // stays open, because the end of a fight adds ten events in one step

        public void Dispose()
        {
            _file?.Dispose();
            _file = null;
        }

        public void Write(string[] fields)
        {
            string time = Clock.Wall.GetUtcNow().ToString("u", CultureInfo.InvariantCulture);
            try
            {
                _file ??= Open();
                _file.Write(Encoding.UTF8.GetBytes($"{time}\t{string.Join('\t', fields.Select(OneLine))}\n"));
                if (_file.Position <= LargestSize)
                    return;
                Dispose();
                System.IO.File.Move(File, $"{Folder}/{OldName}", true);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                Engine.Log.Debug($"{Name}: {e.Message}");
            }
        }

        static FileStream Open()
        {
            Directory.CreateDirectory(Folder);
            return new FileStream(File, FileMode.Append, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
        }

        static string OneLine(string text) => text.ReplaceLineEndings(" ").Replace('\t', ' ');
    }
}
