using System.Globalization;
using System.Text.RegularExpressions;

namespace Clankdown.Game;

/// <summary>Chooses the graphics quality: rates the machine by the name of its graphics card and some figures, and returns 0, 1 or 2.</summary>
public static partial class QualityLevel
{
    public const int m_iShaderLowLOD = 200, m_iShaderMedLOD = 300, m_iShaderHighLOD = 500;
    public const int m_highMark = 800, m_mediumMark = 500;

    /// <summary>The preference that stores the player's own choice, if there is one.</summary>
    internal const string Choice = "PictureQuality";

    const int MuteModel = 540;
    const int TegraMemory = 1500;
    const int ManyPixelsPerUnit = 20000;
    const int TallScreen = 480;
    const float TallShare = 0.64f;

    /// <summary>Graphics families: model numbers, and the fill rate of each.</summary>
    static readonly (string Name, int[] Models, int[] PixelRates)[] Families =
    [
        ("adreno", [200, 205, 220, 225, 302, 305, 320, 330, 420], [245, 245, 250, 520, 0, 800, 32000, 36000, 40000]),
        ("sgx", [520, 530, 531, 535, 540, 543, 544, 545, 554], [100, 200, 200, 200, 200, 1000, 1000, 20000, 40000]),
        ("mali", [400], [200]),
        ("tegra", [2, 3, 4], [245, 800, 1000]),
    ];

    /// <summary>Drivers that draw with the processor instead of a graphics card (software rendering).</summary>
    static readonly string[] Software = ["llvmpipe", "softpipe", "swiftshader", "basic render"];

    /// <summary>The best picture, whatever the rating.</summary>
    public static ref bool ForceHighQuality => ref Now.ForceHighQuality;

    public static ref int m_iFillRate => ref Now.FillRate;
    public static ref int m_iShaderLODLevel => ref Now.ShaderLevel;
    public static ref bool m_bIsMali => ref Now.IsMali;
    public static ref bool m_bIsTegra => ref Now.IsTegra;

    /// <summary>Set for one old graphics chip, which plays no specials' sounds and shows no hits.</summary>
    public static ref bool m_DisableSoundAndVFX => ref Now.DisableSoundAndVFX;

    /// <summary>The effects of the fight's picture besides its colours.</summary>
    public static ref bool m_bUseDof => ref Now.UseDof;

    public static ref bool m_bUseBloom => ref Now.UseBloom;
    public static ref bool m_bUseGodRays => ref Now.UseGodRays;

    public static ref Machine Machine => ref Now.Machine;

    extension(Globals)
    {
        /// <summary>An <see cref="EQualityLevel"/>.</summary>
        public static ref int m_iQualityLevel => ref Now.Quality;
    }

    static Data Now => App.State<Data>();

    public static bool IsSoftware(string gpu) => Software.Any(known => gpu.Contains(known, StringComparison.OrdinalIgnoreCase));

    /// <summary>Rates a desktop's graphics: the tables only know phones, and any real graphics card is better than the best of them.</summary>
    public static void Rate()
    {
        ForceHighQuality |= !IsSoftware(App.Current.Host.Gpu);
        Initialize();
        Material.Global.Switch("TEXTURE_PROJECTION", m_iShaderLODLevel > m_iShaderMedLOD);
        Material.Global.Switch("TEXTURE_PROJECTION_OFF", m_iShaderLODLevel <= m_iShaderMedLOD);
        Log.Debug($"LOD: {m_iShaderLODLevel}");
    }

    /// <summary>Saves the player's choice.</summary>
    public static void Choose(EQualityLevel level)
    {
        Prefs.Set(Choice, (int)level);
        Initialize();
    }

    public static void Initialize()
    {
        if (Now.Pixels == 0)
            Now.Pixels = PixelsOf(App.Current.Host.Window);
        int level = GetQualityLevel(GetPixelRate(App.Current.Host.Gpu.ToLowerInvariant()));
        Material.Global.Switch("LOW_QUALITY", true);
        Material.Global.Switch("STENCIL_SUPPORTED", true);
        if (ForceHighQuality)
            level = (int)EQualityLevel.EQualityLevel_High;
        if (App.Current.Host.Quality is { } asked)
            level = asked;
        else if (Prefs.Has(Choice))
            level = Math.Clamp(Prefs.GetInt(Choice), 0, (int)EQualityLevel.EQualityLevel_High);
        if (level > (int)EQualityLevel.EQualityLevel_Low)
            Material.Global.Values["ShadowIntensityMult"] = new(1);
        Globals.m_iQualityLevel = level;
        AdjustQualitySettings();
        (m_bUseDof, m_bUseBloom, m_bUseGodRays) = (false, true, true);
    }

    public static int GetPixelRate(string gpu)
    {
        m_bIsMali = m_bIsTegra = false;
        foreach ((string name, int[] models, int[] rates) in Families)
        {
            if (!gpu.Contains(name, StringComparison.Ordinal))
                continue;

            int index = GetIndex(gpu, models);
            (m_bIsMali, m_bIsTegra) = (name == "mali", name == "tegra");
            m_DisableSoundAndVFX |= name == "sgx" && models[index] == MuteModel;
            return rates[index];
        }
        return 0;
    }

    /// <summary>The first model that is not below the number in the name, else the last; the first without a number.</summary>
    public static int GetIndex(string gpu, int[] models)
    {
        if (Number().Match(gpu) is not { Success: true, Value: var digits })
            return 0;

        int number = int.TryParse(digits, CultureInfo.InvariantCulture, out int value) ? value : -1;
        int index = Array.FindIndex(models, model => model >= number);
        return index >= 0 ? index : models.Length - 1;
    }

    public static int GetQualityLevel(int pixelRate)
    {
        const int LittleMemory = 128, MuchMemory = 399, MaliMemory = 1701, Good = 10000;
        Machine machine = Machine;
        int rate = machine.Processors <= 1 ? 0 : pixelRate;
        rate *= machine.Processors > 5 ? 3 : machine.Processors > 2 ? 2 : 1;
        if (machine.GraphicsMemory > MuchMemory)
            rate *= 2;
        else if (machine.GraphicsMemory <= LittleMemory)
            rate /= 2;
        if (m_bIsMali)
            rate = machine.SystemMemory < MaliMemory ? 0 : Good;
        if (m_bIsTegra && machine.SystemMemory > TegraMemory)
            rate = Good;
        m_iFillRate = rate;

        float score = rate / (Now.Pixels / 1_000_000);
        return score > m_highMark ? 2 : score > m_mediumMark ? 1 : 0;
    }

    public static void AdjustQualitySettings()
    {
        m_iShaderLODLevel = m_iFillRate > ManyPixelsPerUnit || m_bIsTegra && Machine.SystemMemory > TegraMemory ? m_iShaderHighLOD
            : Globals.m_iQualityLevel == (int)EQualityLevel.EQualityLevel_High ? m_iShaderMedLOD
            : m_iShaderLowLOD;
    }

    static float PixelsOf(System.Numerics.Vector2 screen) => screen.X * screen.Y * (screen.Y > TallScreen ? TallShare : 1);

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    sealed class Data
    {
        public bool ForceHighQuality, IsMali, IsTegra, DisableSoundAndVFX, UseDof, UseBloom, UseGodRays;
        public int Quality, FillRate, ShaderLevel = m_iShaderLowLOD;
        public float Pixels;
        public Machine Machine = Machine.Here;
    }
}
