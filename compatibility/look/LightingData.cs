using Clankdown.Art;

namespace Clankdown.Compatibility;

/// <summary>An arena's light from a certain hour on, with a name for each value of the shaders. While it is in use, changes are visible at once.</summary>
public sealed class LightingData
{
    readonly LightKey _key = new(0);

    /// <summary>The loader that this record belongs to.</summary>
    public LightSettingLoader? lightmapSettings;

    /// <summary>The hour from which the record holds.</summary>
    public float timeInHrs;

    /// <summary>The arena whose light is baked into the floor and the ambient light. The renderer finds it by itself.</summary>
    public string lightMapFarPath = "", lightProbePath = "";

    public LightingData() { }

    internal LightingData(LightKey key)
    {
        _key = key;
        timeInHrs = key.Hour;
        DirectLightInfluence = 1;
        DirectLightColorize = Color(key.KeyColor);
        DirectLightSaturation = 1;
        IndirectLightInfluence = 1;
        IndirectLightColorize = Color(key.MirroredAbove);
        IndirectLightSaturation = 1;
        AmbientColor = Color(key.SceneAbove);
        SkyHorizonColor = Color(key.Horizon);
        SkyZenithColor = Color(key.Zenith);
        SunColor = Color(key.SunColor);
        SunPosition = key.SunDirection * View.Far;
        GodRaysExposure = key.Rays;
        CloudColor = Color(key.CloudColor);
        CloudOpacity = key.Clouds;
        FogStart = key.HazeRange.X;
        FogEnd = key.HazeRange.Y;
        FogColor = Color(key.Haze);
        Emissive = key.AreLampsOn;
    }

    /// <summary>The strength of the light on the fighters.</summary>
    public float DirectLightInfluence { get; set => Change(ref field, value); }

    public Vector4 DirectLightColorize { get; set => Change(ref field, value); }
    public float DirectLightSaturation { get; set => Change(ref field, value); }

    /// <summary>What their metal reflects.</summary>
    public float IndirectLightInfluence { get; set => Change(ref field, value); }

    public Vector4 IndirectLightColorize { get; set => Change(ref field, value); }
    public float IndirectLightSaturation { get; set => Change(ref field, value); }
    public Vector4 AmbientColor { get; set => Change(ref field, value); } = Vector4.One;
    public Vector4 SkyHorizonColor { get; set => Change(ref field, value); } = Vector4.One;
    public Vector4 SkyZenithColor { get; set => Change(ref field, value); } = new(0, 1, 1, 1);
    public Vector4 SunColor { get; set => Change(ref field, value); } = Vector4.One;
    public float SunInfluence { get; set => Change(ref field, value); } = 1;
    public Vector3 SunPosition { get; set => Change(ref field, value); }
    public float GodRaysExposure { get; set => Change(ref field, value); }
    public Vector4 CloudColor { get; set => Change(ref field, value); }
    public float CloudOpacity { get; set => Change(ref field, value); } = 1;

    /// <summary>The fog, in metres from the camera.</summary>
    public float FogStart { get; set => Change(ref field, value); }

    public float FogEnd { get; set => Change(ref field, value); }
    public Vector4 FogColor { get; set => Change(ref field, value); } = Vector4.One;

    /// <summary>Whether lamps and windows glow.</summary>
    public bool Emissive { get; set => Change(ref field, value); }

    /// <summary>The same for the renderer.</summary>
    internal LightKey Light => _key with
    {
        KeyColor = Saturated(DirectLightColorize, DirectLightSaturation) * DirectLightInfluence,
        MirroredAbove = Saturated(IndirectLightColorize, IndirectLightSaturation) * IndirectLightInfluence,
        SceneAbove = AmbientColor.AsVector3(),
        Horizon = SkyHorizonColor.AsVector3(),
        Zenith = SkyZenithColor.AsVector3(),
        SunColor = SunColor.AsVector3() * SunInfluence,
        CloudColor = CloudColor.AsVector3(),
        Clouds = CloudOpacity,
        Haze = FogColor.AsVector3(),
        HazeRange = new(FogStart, FogEnd),
        AreLampsOn = Emissive,
    };

    void Change<T>(ref T value, T wanted)
    {
        if (EqualityComparer<T>.Default.Equals(value, wanted))
            return;

        value = wanted;
        lightmapSettings?.SetShaderParams(this, changeTextures: false);
    }

    static Vector4 Color(Vector3 light) => new(light, 1);

    /// <param name="share">Saturation. 0: grey; 1: unchanged.</param>
    static Vector3 Saturated(Vector4 color, float share) =>
        Vector3.Lerp(new(LightKey.GetPixelLuminance(color.AsVector3())), color.AsVector3(), share);
}

/// <summary>An arena's light as a list of records, and as named values.</summary>
public static class LightingRecords
{
    extension(LightSettingLoader it)
    {
        /// <summary>The records of this arena, sorted by the hour at which they begin.</summary>
        public List<LightingData> lightingDataList
        {
            get
            {
                if (Attached.Get<List<LightingData>?>(it) is { } known)
                    return known;

                string arena = App.Current.Scene;
                IReadOnlyList<LightKey> lights = ArenaReader.Lights(ContentFolder.Shipped, arena, Arenas.IsLit(arena, Fights.Chosen));
                return it.lightingDataList = [.. lights.Select(light => new LightingData(light) { lightmapSettings = it })];
            }
            set => Attached.Set(it, value);
        }

        public LightingData? currentLightMapData
        {
            get => Attached.Get(it, it.lightingDataList.Find(record => record.timeInHrs == it.Light.Hour));
            private set => Attached.Set(it, value);
        }

        /// <summary>Stands where the sun is.</summary>
        public Node? Sun { get => Attached.Get(it, Node.Named("GodRaysSource")); set => Attached.Set(it, value); }

        public void SetSunLocation(LightingData record) => it.Sun?.World = record.SunPosition;

        /// <summary>Lights the arena by this record.</summary>
        /// <param name="changeTextures">False when only a value of the record has changed. Then records that are not in use are ignored.</param>
        public void SetShaderParams(LightingData record, bool changeTextures)
        {
            if (!changeTextures && record != it.currentLightMapData)
                return;

            it.currentLightMapData = record;
            it.Light = record.Light;
            it.SetSunLocation(record);
            Dictionary<string, Vector4> values = Material.Global.Values;
            values["_DirectLightInfluence"] = new(record.DirectLightInfluence);
            values["_DirectLightColorization"] = record.DirectLightColorize;
            values["_DirectLightSaturation"] = new(record.DirectLightSaturation);
            values["_IndirectLightInfluence"] = new(record.IndirectLightInfluence);
            values["_IndirectLightColorization"] = record.IndirectLightColorize;
            values["_IndirectLightSaturation"] = new(record.IndirectLightSaturation);
            values["_ZenithColor"] = record.SkyZenithColor;
            values["_HorizonColor"] = record.SkyHorizonColor;
            values["FogStart"] = new(record.FogStart);
            values["FogEnd"] = new(record.FogEnd);
            values["FogColor"] = record.FogColor;
            values["_CloudColor"] = record.CloudColor;
            values["_SunColor"] = record.SunColor;
            values["_SunColorInfluence"] = new(record.SunInfluence);
            values["_CloudAlphaMultiplier"] = new(record.CloudOpacity);
            values["_AmbientColor"] = record.AmbientColor;
            Material.Global.Switch("NO_EMISSIVE", !record.Emissive);
            Material.Global.Switch("EMISSIVE", record.Emissive);
        }
    }
}

/// <summary>The factors of the first nine spherical harmonics, which the ambient light has as constants.</summary>
public struct SHBasis
{
    public float fC0, fC1, fC2, fC3, fC4;

    public void Initialize() =>
        (fC0, fC1, fC2, fC3, fC4) = (0.28209478f, 0.32573497f, 0.2731371f, 0.07884789f, 0.13656855f);
}
