namespace Clankdown.Rules;

/// <summary>The player's settings. Screens change them at once, and save them when they are left.</summary>
public sealed class SettingData
{
    public const string Key = "SettingData";

    public float MusicVolume = 0.7f, EffectsVolume = 0.95f;

    /// <summary>Whether damage is shown as floating numbers.</summary>
    public bool ShowsDamage = true;

    bool _doneLogin;

    public SettingData() => LoadFromPrefs();

    /// <summary>Whether the player has got the present for signing the visitors' book.</summary>
    public bool DoneFB_Login
    {
        get => _doneLogin;
        set
        {
            _doneLogin = value;
            SaveToPrefs();
        }
    }

    /// <summary>Applies the volumes: of the music, and of everything else in the menu and in the ring.</summary>
    public void Apply()
    {
        Sounds.Music.Volume = MusicVolume;
        Sounds.Bus("GameSFX").Volume = Sounds.Bus("InGameSFX").Volume = EffectsVolume;
    }

    public bool LoadFromPrefs() => SavedRecord.Load(Key, Fields);
    public void SaveToPrefs() => SavedRecord.Save(Key, Fields);

    void Fields(SavedRecord saved)
    {
        MusicVolume = saved.Float("music", MusicVolume);
        EffectsVolume = saved.Float("effects", EffectsVolume);
        ShowsDamage = saved.Bool("showsDamage", ShowsDamage);
        _doneLogin = saved.Bool("hasSigned", _doneLogin);
    }
}
