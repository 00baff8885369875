namespace Clankdown.Game;

/// <content>The menu's start, and the way out of it into a fight.</content>
public sealed partial class MainMenuContoller
{
    protected override void OnStart()
    {
        Instance = this;
        GameInitializer.Initialize(GameInitializer.eInitialize.FEATURES);
        GetAllScreens();
        WayBack.Clear();
        After(0, HideALLScreen);
        After(0, InitScreen);
    }

    protected override void OnDestroy()
    {
        if (Instance == this)
            Instance = null;
    }

    public void HideALLScreen()
    {
        foreach (Node screen in screens.Values)
            screen.Get<IScreen>()!.HideScreen();
    }

    void InitScreen() => PushScreen(MenuScreenNames.LANDING_SCREEN);
}
