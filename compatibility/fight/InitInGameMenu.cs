namespace Clankdown.Compatibility;

/// <summary>Brings the fight's screens into an arena that does not name them itself.</summary>
public sealed class InitInGameMenu : Component
{
    protected override void OnCreate() => Content.Make("menuprefabs/ingame_menu_960x640");
}
