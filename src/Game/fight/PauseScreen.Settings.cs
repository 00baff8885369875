namespace Clankdown.Game;

/// <content>Volumes and damage numbers. Changes apply at once, and are saved whichever way the menu is left.</content>
public sealed partial class PauseScreen
{
    public void OnValueChangeForMusicSlider(float value) => Music.Volume = Globals.TheamSound = value;

    public void OnValueChangeForSfxSlider(float value) => SetEffectsVolume(value);

    public void DamageBtnPressed(Toggle toggle)
    {
        PlayTap();
        Globals.bIsDamageButtonTick = toggle.IsOn;
    }

    void FindSettings(Node center)
    {
        SettingData saved = PlayerGameData.Instance.m_SettingData;
        (_music, _effects) = (center.Search<Slider>("SliderMusic"), center.Search<Slider>("SliderSfx"));
        _damage = center.Search<Toggle>("Damage");
        _music.Value = saved.m_TheamSound;
        _effects.Value = saved.m_EventSound;
        _damage.IsOn = Globals.bIsDamageButtonTick;

        _music.Changed = OnValueChangeForMusicSlider;
        _effects.Changed = OnValueChangeForSfxSlider;
        _damage.Changed = DamageBtnPressed;
    }

    void SaveSettings() =>
        PlayerGameData.Instance.m_SettingData.SetSettingValue(_music.Value, _effects.Value, _damage.IsOn, Globals.bIsEnableVideoButtonTick);
}
