namespace Clankdown.Game;

/// <content>Volumes and damage numbers. Changes apply at once, and are saved whichever way the menu is left.</content>
public sealed partial class PauseScreen
{
    public void OnValueChangeForMusicSlider(float value) => SetMusicVolume(value);

    public void OnValueChangeForSfxSlider(float value) => SetEffectsVolume(value);

    public void DamageBtnPressed(Toggle toggle)
    {
        PlayTap();
        SettingData.Instance.ShowsDamage = toggle.IsOn;
    }

    void FindSettings(Node center)
    {
        SettingData settings = SettingData.Instance;
        (_music, _effects) = (center.Search<Slider>("SliderMusic"), center.Search<Slider>("SliderSfx"));
        _damage = center.Search<Toggle>("Damage");
        _music.Value = settings.MusicVolume;
        _effects.Value = settings.EffectsVolume;
        _damage.IsOn = settings.ShowsDamage;

        _music.Changed = OnValueChangeForMusicSlider;
        _effects.Changed = OnValueChangeForSfxSlider;
        _damage.Changed = DamageBtnPressed;
    }
}
