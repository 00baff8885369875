namespace Clankdown.Game;

/// <content>What the player has set.</content>
public static partial class Globals
{
    public static ref float TheamSound => ref App.State<Settings>().MusicVolume;
    public static ref float EventSound => ref App.State<Settings>().EffectsVolume;
    public static ref float gCrowdVol => ref App.State<Settings>().CrowdVolume;
    /// <summary>Damage floats above the robots as numbers.</summary>
    public static ref bool bIsDamageButtonTick => ref App.State<Settings>().ShowsDamage;
    /// <summary>A won fight can be shared.</summary>
    public static ref bool bIsEnableVideoButtonTick => ref App.State<Settings>().MayShare;
    public static ref int m_iQualityLevel => ref App.State<Settings>().Quality;

    sealed class Settings
    {
        public float MusicVolume = 0.7f;
        public float EffectsVolume = 0.95f;
        public float CrowdVolume = 0.5f;
        public bool ShowsDamage = true;
        public bool MayShare = true;
        public int Quality;
    }
}
