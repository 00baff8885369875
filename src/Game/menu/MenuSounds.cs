namespace Clankdown.Game;

/// <summary>Sounds of screens and buttons.</summary>
public static class MenuSounds
{
    const string Group = "MenuSFX";

    public static void Play(eSoundName sound) => Sounds.Play($"{sound}");
    /// <summary>The sound of a press. Buttons make it by themselves, see <see cref="Answer"/>.</summary>
    public static void PlayTap() => Play(eSoundName.X5_sfx_button_tap);

    /// <summary>Called after every press: clicks, unless it has made another sound.</summary>
    public static void Answer(Node pressed)
    {
        if (!Sounds.HasBegun)
            PlayTap();
    }

    public static void Stop() => Sounds.Stop(Group);
}
