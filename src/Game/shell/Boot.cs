namespace Clankdown.Game;

/// <summary>How every host starts the game: window, headless run and test alike.</summary>
public static class Boot
{
    const string FirstScene = "Start";

    public static void Start(App app) => app.Load(FirstScene);
}
