namespace Clankdown.Game;

/// <summary>Sounds of screens and buttons.</summary>
public static class MenuSounds
{
    const string Group = "MenuSFX";

    public static void Play(eSoundName sound) => Sounds.Play($"{sound}");
    public static void Stop() => Sounds.Stop(Group);
}
