using System.Diagnostics;

namespace Clankdown.Tests;

/// <summary>A process that saves and saves until it is killed, and tells the number of each save once it is done.</summary>
sealed class Saver : IDisposable
{
    readonly Process _process;

    /// <param name="work">What it does: the name of a method in Program.cs.</param>
    public Saver(string work, string folder)
    {
        ProcessStartInfo start = new("dotnet", [typeof(Saver).Assembly.Location, work, folder]) { RedirectStandardInput = true, RedirectStandardOutput = true };
        start.Environment["DOTNET_EnableDiagnostics"] = "0";    // a killed process would leave its sockets for debuggers
        _process = Process.Start(start)!;
        Saved = Next();
    }

    /// <summary>The last save that it has told of.</summary>
    public int Saved { get; private set; }

    public void Kill()
    {
        _process.Kill();
        while (Next() is >= 0 and var number)
            Saved = number;
        _process.WaitForExit();
    }

    int Next() => int.TryParse(_process.StandardOutput.ReadLine(), out int number) ? number : -1;

    public void Dispose()
    {
        _process.Kill();
        _process.Dispose();
    }

    /// <summary>For the other process: its input ends with the tests, even if those are killed. It would save for ever.</summary>
    public static void EndWithTests() => Task.Run(() =>
    {
        Console.In.ReadToEnd();
        Environment.Exit(1);
    });

    public static void SaveForever(string folder)
    {
        using App app = new(new HeadlessHost { Folder = folder });
        for (int i = Prefs.GetInt("first") + 1; ; i++)
        {
            Prefs.Set("first", i);
            Prefs.Set("name", new string('x', i % 5000));
            Prefs.Set("last", i);
            Prefs.CatchUp();
            Console.WriteLine(i);
        }
    }
}
