namespace Clankdown.Game;

/// <summary>Chooses the graphics quality: the player's choice, or else the highest, or the lowest without a graphics card.</summary>
public static class QualityLevel
{
    /// <summary>The preference that stores the player's choice, if there is one.</summary>
    internal const string Choice = "PictureQuality";

    /// <summary>Drivers that draw with the processor instead of a graphics card (software rendering).</summary>
    static readonly string[] Software = ["llvmpipe", "softpipe", "swiftshader", "basic render"];

    /// <summary>Chooses the highest quality even without a graphics card.</summary>
    public static ref bool ForceHighQuality => ref Now.ForceHighQuality;

    /// <summary>Plays no specials' sounds and shows no hits. The game never asks for that itself.</summary>
    public static ref bool m_DisableSoundAndVFX => ref Now.DisableSoundAndVFX;

    extension(Globals)
    {
        /// <summary>An <see cref="EQualityLevel"/>.</summary>
        public static ref int m_iQualityLevel => ref Now.Quality;
    }

    static Data Now => App.State<Data>();

    public static bool IsSoftware(string gpu) => Software.Any(known => gpu.Contains(known, StringComparison.OrdinalIgnoreCase));

    /// <summary>Saves the player's choice.</summary>
    public static void Choose(EQualityLevel level)
    {
        Prefs.Set(Choice, (int)level);
        Initialize();
    }

    public static void Initialize()
    {
        const int Best = (int)EQualityLevel.EQualityLevel_High;
        Globals.m_iQualityLevel = App.Current.Host.Quality is { } asked ? asked
            : Prefs.Has(Choice) ? Math.Clamp(Prefs.GetInt(Choice), 0, Best)
            : ForceHighQuality || !IsSoftware(App.Current.Host.Gpu) ? Best : 0;
    }

    sealed class Data
    {
        public bool ForceHighQuality, DisableSoundAndVFX;
        public int Quality;
    }
}
