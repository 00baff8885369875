namespace Clankdown.Game;

/// <summary>Chooses the graphics quality: the player's choice, or else the highest, or the lowest without a graphics card.</summary>
public static class QualityLevel
{
    /// <summary>The preference that stores the player's choice, if there is one.</summary>
    internal const string Choice = "PictureQuality";

    /// <summary>Drivers that draw with the processor instead of a graphics card (software rendering).</summary>
    static readonly string[] Software = ["llvmpipe", "softpipe", "swiftshader", "basic render"];

    public static Quality Now { get => App.State<Data>().Quality; set => App.State<Data>().Quality = value; }

    public static bool IsHigh => Now == Quality.High;

    public static bool IsSoftware(string gpu) => Software.Any(known => gpu.Contains(known, StringComparison.OrdinalIgnoreCase));

    /// <summary>Saves the player's choice.</summary>
    public static void Choose(Quality level)
    {
        Prefs.Set(Choice, (int)level);
        Initialize();
    }

    public static void Initialize()
    {
        if (App.Current.Host.Quality is { } asked)
            Now = asked;
        else if (Prefs.Has(Choice))
            Now = (Quality)Math.Clamp(Prefs.GetInt(Choice), 0, (int)Quality.High);
        else
            Now = IsSoftware(App.Current.Host.Gpu) ? Quality.Low : Quality.High;
    }

    sealed class Data
    {
        public Quality Quality;
    }
}
