namespace Clankdown.Game;

/// <summary>Brings the fight's screens into an arena, before the teams are built.</summary>
public sealed class InitInGameMenu : Component
{
    protected override void OnCreate() => Content.Make("menuprefabs/ingame_menu_960x640");
}
