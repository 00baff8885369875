namespace Clankdown.Game;

/// <summary>Settings, languages, help and about.</summary>
public sealed partial class SettingScreen : LaterScreen;
