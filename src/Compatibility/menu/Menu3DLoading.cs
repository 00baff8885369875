namespace Clankdown.Compatibility;

/// <summary>Opens the menu without a loading scene before it.</summary>
public sealed class Menu3DLoading : Component
{
    protected override void OnStart()
    {
        BaseScreen.SelectDefaultLangauge();
        After(0, LoadGameMenu);
    }

    static void LoadGameMenu() => App.Current.Load($"{eArena.GameMenu}");
}
