namespace Clankdown.Game;

/// <summary>Graceful degradation: a scene whose file has lost something costs its picture, not the game. The log names what is missing.</summary>
static class DamagedScenes
{
    const string Ring = "parts/arena";
    const string Loading = nameof(eArena.Loading), Menu = nameof(eArena.GameMenu);

    /// <summary>Tells the engine what each scene needs, and what to do without it.</summary>
    public static void Prepare(App app)
    {
        for (eArena arena = eArena.Loading_3D + 1; arena < eArena.GameMenu; arena++)
        {
            app.NeedInScene<InitGame>($"{arena}", Ring);
            app.NeedInScene<IrradianceEnvMap>($"{arena}", $"places/{arena}");
        }
        app.NeedInScene<QNPermissionPlugin>(Boot.FirstScene, Skip);
        app.NeedInScene<GameInitializer>(Boot.SecondScene, Skip);
        app.NeedInScene<VideoPlayer>(Boot.SecondScene, Skip);
        app.NeedInScene<Loading>(Loading, Skip);
        app.NeedInScene<GameMenu>(Menu, () => App.Current.Top.Search("MenuController")?.Add<GameMenu>());
        app.NeedInScene<QuestMenuController>(Menu, GoOn);
        app.NeedInScene<QuestNotification>(Menu, GoOn);
        app.NeedInScene<FtueMenu>(Menu, GoOn);
        app.Failed = Skip;
    }

    /// <summary>The menu can be used without it.</summary>
    static void GoOn() { }

    /// <summary>Leaves out a scene that only leads to the menu or to a fight, and cannot.</summary>
    static void Skip()
    {
        App app = App.Current;
        if (app.Scene == Loading)
            app.Load(Enum.TryParse(Globals.NextLeveltoLoad, out eArena next) ? $"{next}" : Menu);
        else if (app.Scene is Boot.FirstScene or Boot.SecondScene && !App.State<Way>().IsShort)
        {
            App.State<Way>().IsShort = true;
            Boot.GoTo(Menu);
        }
    }

    /// <summary>From the start to the menu.</summary>
    sealed class Way
    {
        public bool IsShort;
    }
}
