namespace Clankdown.Rules;

/// <summary>The player's settings. Screens change them at once, and save them when they are left.</summary>
public sealed class SettingData
{
    public const string Key = "SettingData";

    public float MusicVolume = 0.7f, EffectsVolume = 0.95f;

    /// <summary>Whether damage is shown as floating numbers.</summary>
    public bool ShowsDamage = true;

    /// <summary>Whether a won fight could be shared. Only older versions ask for it.</summary>
    public bool MayShare = true;

    bool _doneLogin;

    public SettingData()
    {
        if (!LoadFromPrefs())
            SaveToPrefs();
    }

    public static SettingData Instance => PlayerGameData.Instance.m_SettingData;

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

    public bool LoadFromPrefs() => SavedFields.Load(Key, least: 5, Fields);
    public void SaveToPrefs() => Prefs.Set(Key, ToString());
    public override string ToString() => SavedFields.Join(Fields);

    void Fields(SavedFields saved)
    {
        MusicVolume = saved.Float(MusicVolume);
        EffectsVolume = saved.Float(EffectsVolume);
        ShowsDamage = saved.Bool(ShowsDamage);
        MayShare = saved.Bool(MayShare);
        _doneLogin = saved.Bool(_doneLogin);
    }
}
