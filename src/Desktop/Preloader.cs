using System.Runtime.CompilerServices;
using Clankdown.Art;
using Clankdown.Desktop.Interface;
using Clankdown.Engine;
using Clankdown.Engine.Synthesis;
using Clankdown.Game;
using Clankdown.Rules;

namespace Clankdown.Desktop;

/// <summary>
/// Warm-up, for a short startup time: plays an invisible game ahead of the player, so that each scene's code and content are loaded in time.
/// It begins while the window opens, and goes on to the menu and a fight while the title is shown.
/// </summary>
public sealed class Preloader
{
    const int StepsOfTitle = 2, StepsOfScreen = 20, StepsOfFight = 600;

    static readonly Type[] Screens =
    [
        typeof(LandingScreen), typeof(TierSelectScreen), typeof(LadderScreen), typeof(PreFightScreen),
        typeof(EditBuffScreen), typeof(EditTeamScreen), typeof(ShopScreen), typeof(SettingScreen),
    ];

    readonly ManualResetEventSlim _mayGoOn = new();

    /// <param name="cache">A folder for cached data.</param>
    /// <param name="fail">Called with the error that ended the warm-up. The game works without it, but its first frames take longer.</param>
    public Preloader(string cache, Action<Exception> fail)
    {
        Task.Run(() => SongBook.Shipped);       // large tables that the first scene needs
        Task.Run(() => Cookbook.Shipped);
        Task.Run(() => RuntimeHelpers.RunClassConstructor(typeof(ComponentTable).TypeHandle));
        Done = Task.Run(() =>
        {
            try
            {
                Play(cache);
            }
            catch (Exception e)
            {
                fail(e);
            }
        });
    }

    /// <summary>Completes when the warm-up has ended or failed.</summary>
    public Task Done { get; }

    /// <summary>Starts the second half, which must not take processor time from the first frames.</summary>
    public void GoOn() => _mayGoOn.Set();

    void Play(string cache)
    {
        string folder = Path.Combine(cache, "warm-up");
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        using App app = new(new HeadlessHost { Folder = folder });
        Boot.Start(app);
        Play(app, StepsOfTitle);
        using (InterfaceView view = new(app, isDry: true))
            view.Gather((int)app.Host.Window.X, (int)app.Host.Window.Y);        // without painting: the first frame needs the processor
        _ = EffectBook.Of(ContentFolder.Shipped);       // the second frame needs it

        _mayGoOn.Wait();
        app.Load($"{eArena.GameMenu}");
        Play(app, StepsOfScreen);
        foreach (Type screen in Screens)
        {
            MainMenuContoller.Instance!.Open(screen);
            Play(app, StepsOfScreen);
        }
        new TrialFight().Start();
        Play(app, StepsOfFight);
    }

    static void Play(App app, int steps)
    {
        for (int i = 0; i < steps; i++)
            app.Step();
    }
}
