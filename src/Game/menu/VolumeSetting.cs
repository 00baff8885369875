namespace Clankdown.Game;

/// <summary>What the volume sliders do, in the settings and in the pause. The volumes are saved when the screen is left.</summary>
static class VolumeSetting
{
    public static void SetMusic(float volume)
    {
        SettingData.Instance.MusicVolume = volume;
        SettingData.Instance.Apply();
    }

    /// <summary>Sets the volume, with a click at each tenth so that the player can judge it.</summary>
    public static void SetEffects(float volume)
    {
        bool isNext = (int)(volume * 10) != (int)(SettingData.Instance.EffectsVolume * 10);
        SettingData.Instance.EffectsVolume = volume;
        SettingData.Instance.Apply();
        if (isNext)
            BaseScreen.PlayTap();
    }
}
