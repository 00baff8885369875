namespace Clankdown.Game;

/// <summary>What the volume sliders do, in the settings and in the pause. The volumes are saved when the screen is left.</summary>
static class VolumeSetting
{
    public static void SetMusic(float volume)
    {
        Saved.Settings.MusicVolume = volume;
        Saved.Settings.Apply();
    }

    /// <summary>Sets the volume, with a click at each tenth so that the player can judge it.</summary>
    public static void SetEffects(float volume)
    {
        bool isNext = (int)(volume * 10) != (int)(Saved.Settings.EffectsVolume * 10);
        Saved.Settings.EffectsVolume = volume;
        Saved.Settings.Apply();
        if (isNext)
            MenuSounds.PlayTap();
    }
}
