namespace Clankdown.Rules;

/// <summary>The player's settings. Every change is saved at once.</summary>
public sealed class SettingData
{
    public const string Key = "SettingData";

    public float m_TheamSound;
    public float m_EventSound;
    public bool m_bIsDamageButtonTick;
    public bool m_bIsEnableVideoButtonTick;
    public bool m_bDoneFB_Login;

    public SettingData()
    {
        if (!LoadFromPrefs())
            SetSettingValue(Globals.TheamSound, Globals.EventSound, damageTick: true, videoTick: true);
    }

    /// <summary>The social login has succeeded once.</summary>
    public bool DoneFB_Login
    {
        get => m_bDoneFB_Login;
        set
        {
            m_bDoneFB_Login = value;
            SaveToPrefs();
        }
    }

    /// <summary>Applies volumes and switches.</summary>
    public void Apply()
    {
        Globals.bIsDamageButtonTick = m_bIsDamageButtonTick;
        Sounds.Music.Volume = Globals.TheamSound = m_TheamSound;
        SetEffectsVolume(m_EventSound);
    }

    /// <summary>Sets the volume of everything but the music, in the menu and in the ring.</summary>
    public static void SetEffectsVolume(float volume) => Sounds.Bus("GameSFX").Volume = Sounds.Bus("InGameSFX").Volume = Globals.EventSound = volume;

    public void SetSettingValue(float themeVolume, float eventVolume, bool damageTick, bool videoTick)
    {
        (m_TheamSound, m_EventSound) = (themeVolume, eventVolume);
        (m_bIsDamageButtonTick, m_bIsEnableVideoButtonTick) = (damageTick, videoTick);
        SaveToPrefs();
    }

    public bool LoadFromPrefs()
    {
        if (SavedRecord.Open(Key) is not { } record)
            return false;

        float theme = record.Float(0), events = record.Float(1);
        bool damage = record.Bool(2), video = record.Bool(3), login = record.Bool(4);
        if (!record.IsGood())
            return false;

        (m_TheamSound, m_EventSound) = (theme, events);
        m_bIsDamageButtonTick = damage;
        m_bIsEnableVideoButtonTick = video;
        m_bDoneFB_Login = login;
        return true;
    }

    public void SaveToPrefs() => Prefs.Set(Key, ToString());

    public override string ToString() =>
        string.Join(SavedRecord.Separator, m_TheamSound, m_EventSound, m_bIsDamageButtonTick, m_bIsEnableVideoButtonTick, m_bDoneFB_Login);
}
