using Clankdown.Desktop;
using Clankdown.Desktop.Interface;
using Clankdown.Engine;
using Clankdown.Game;

if (args.Length > 0)
    Alert.JoinTerminal();
if (!Options.Read(args, out Options options, out string answer))
{
    Console.Error.WriteLine(answer);
    return 2;
}
if (answer != "")
{
    Console.WriteLine(answer);
    return 0;
}
SoundCard.WorkAhead();
if ((Shipment.Missing ?? DesktopHost.Missing ?? options.Folders.Make()) is { } missing)
{
    Alert.Show(missing);
    return 1;
}
SystemFonts.Gather();       // a worker reads environment variables: set them before this
using IDisposable? hold = options.Folders.Hold();
if (hold == null)
{
    Alert.Show($"Clankdown is already running with the saves in {options.Folders.Saves}. "
        + $"For a second game, use --data-dir FOLDER. If no game is running, delete {options.Folders.LockFile}.");
    return 1;
}

using LogFile log = new(options.Folders.Logs) { IsVerbose = options.IsVerbose };
using CrashReport crash = new(log, options.Seed);
return crash.Guard(() =>
{
    ContentFolder.Shipped.Flaws = mistake => log.Write(LogLevel.Error, mistake);
    Preloader preloader = new(options.Folders.Cache, e => log.Write(LogLevel.Warning, $"Preloading stopped early: {e}"));
    using DesktopHost host = new(options, log) { Shown = preloader.GoOn, Failed = crash.Fail };
    while (true)
    {
        using App app = new(host, options.Seed);
        Clock.Wall = new MachineTime();
        if (!options.IsWindowed)
            GameWindow.Restore();
        Boot.Start(app);
        options.Fight?.Start();
        bool isWell = host.Run(app, options.Picture);
        if (!options.IsWindowed)
            GameWindow.Keep();
        if (!isWell)
            return 1;
        if (!FreshStart.IsRequested)
            return 0;
    }
});
