namespace Clankdown.Rules;

/// <summary>The player's settings.</summary>
public static class Settings
{
    extension(Globals)
    {
        public static ref float TheamSound => ref App.State<Data>().MusicVolume;
        public static ref float EventSound => ref App.State<Data>().EffectsVolume;
        /// <summary>Whether damage is shown as floating numbers.</summary>
        public static ref bool bIsDamageButtonTick => ref App.State<Data>().ShowsDamage;
        /// <summary>Whether a won fight can be shared.</summary>
        public static ref bool bIsEnableVideoButtonTick => ref App.State<Data>().MayShare;
    }

    sealed class Data
    {
        public float MusicVolume = 0.7f;
        public float EffectsVolume = 0.95f;
        public bool ShowsDamage = true;
        public bool MayShare = true;
    }
}
