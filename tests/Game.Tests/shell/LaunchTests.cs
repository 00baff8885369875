namespace Clankdown.Tests;

/// <summary>From the first scene to the menu, without services: every question is answered from the game's own files.</summary>
public sealed class LaunchTests : EngineTest
{
    [Fact]
    public void Without_services_and_without_a_touch_a_player_who_has_agreed_reaches_the_menu()
    {
        Globals.LegalInfoShown = 1;
        Boot.Start(App);
        Run(60 * 45);
        Assert.Equal("GameMenu", App.Scene);
    }
}
