using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

/// <summary>
/// The lighting of an arena for this hour of the day, this ladder or this foreman. Chosen once, when the arena is loaded; the renderer reads it as named values.
/// </summary>
public sealed class LightSettingLoader : Component
{
    /// <summary>The value that tells the renderer the hour of the current light.</summary>
    public const string Hour = "_Hour";

    /// <summary>
    /// The value that dims or tints the whole arena for a moment: the shares of red, green and blue to take away.
    /// Robots and effects keep their light. Code that sets it also has to remove it.
    /// </summary>
    public const string Dimmed = "_Dimmed";

    /// <summary>The baked ambient light in the ring.</summary>
    public const string Probes = "_LightProbes";

    const string Places = "arenas/";

    /// <summary>The records, sorted by the hour at which they begin.</summary>
    public List<LightingData>? lightingDataList;

    public LightingData? currentLightMapData;

    /// <summary>Stands where the sun is, if the scene has it.</summary>
    public Node? Sun;

    /// <summary>The hour whose light a fight would have if it began now: that of its foreman, its ladder or its works; outside the career the time of day. The last foreman has switched off the light of the others.</summary>
    /// <param name="known">The hours for which the arena has a light.</param>
    public static float HourOfFight(IEnumerable<float> known)
    {
        if (SceneChange.Fight is not CareerFight { Place: var place, Borrowed: null })        // a trial is no part of the career
            return (float)Clock.Wall.GetLocalNow().TimeOfDay.TotalHours;
        if (Arenas.IsDark(place))
            return LightHour.OfForeman(Career.WorksCount);
        if (place.EndsWorks)
            return LightHour.OfForeman(place.Works + 1);

        float hour = LightHour.OfLadder(place.Works + 1, place.Ladder + 1);
        if (known.Contains(hour))
            return hour;

        float height = place.Ladder / MathF.Max(1, place.WorksInfo.m_iNoOfLadders - 1);
        return LightHour.OfHeight(height);
    }

    /// <summary>Passes a record's light on to the renderer.</summary>
    /// <param name="changeTextures">False when only a value of the record has changed. Then records that are not in use are ignored.</param>
    public void SetShaderParams(LightingData record, bool changeTextures)
    {
        if (!changeTextures && record != currentLightMapData)
            return;

        SetSunLocation(record);
        Dictionary<string, Vector4> values = Material.Global.Values;
        values[Hour] = new(record.timeInHrs);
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
        Material.Global.Switch(LightKey.Emissive, record.Emissive);
        currentLightMapData = record;
        if (changeTextures)
            SetLightPictures(record);
    }

    public void SetSunLocation(LightingData record) => Sun?.World = record.SunPosition;

    protected override void OnCreate()
    {
        lightingDataList ??= RecordsOfPlace();
        if (lightingDataList == null)
        {
            Log.Error("Cannot find any lightData list");
            return;
        }
        lightingDataList.ForEach(record => record.lightmapSettings = this);
        lightingDataList.Sort((one, other) => one.timeInHrs.CompareTo(other.timeInHrs));
        Sun = Node.Named("GodRaysSource");

        float now = HourOfFight(lightingDataList.Select(record => record.timeInHrs));
        LightingData? current = lightingDataList.FindLast(record => record.timeInHrs <= now);
        current ??= lightingDataList.LastOrDefault();      // yesterday's last one still holds
        if (current != null)
            SetShaderParams(current, changeTextures: true);
    }

    protected override void OnDestroy()
    {
        Material.Global.Values.Remove(Hour);
        Material.Global.Values.Remove(Dimmed);
        Material.Global.Pictures.Remove(LightKey.Map);
        Material.Global.Pictures.Remove(Probes);
    }

    static void SetLightPictures(LightingData record)
    {
        if (Has<byte[]>("LightMap", record.lightMapFarPath))
            Material.Global.Pictures[LightKey.Map] = record.lightMapFarPath;
        if (!Has<LightProbes>("light probe", record.lightProbePath))
            return;

        Material.Global.Pictures[Probes] = record.lightProbePath;
        float[] figures = Content.Load<LightProbes>(record.lightProbePath)?.At(record.timeInHrs) ?? [];
        foreach (IrradianceEnvMap lit in App.Current.Top.All<IrradianceEnvMap>())
            figures.CopyTo(lit.coeff, 0);

        static bool Has<T>(string kind, string path) where T : class
        {
            if (Content.Has<T>(path))
                return true;

            if (path != "")
                Log.Warning($"Cannot load {kind} of path {path}");
            return false;
        }
    }

    static List<LightingData>? RecordsOfPlace()
    {
        IEnumerable<string> models = App.Current.Top.All<Model>().Select(model => model.Path);
        string? path = models.FirstOrDefault(model => model.StartsWith(Places, StringComparison.Ordinal));
        if (path == null)
            return null;

        string place = path[Places.Length..];
        IEnumerable<LightKey> lights = ArenaReader.Lights(Content.Folder, place, Arenas.IsLit(place, SceneChange.Fight));
        return [.. lights.Select(light => new LightingData(light) { lightMapFarPath = path, lightProbePath = path })];
    }

    /// <summary>The lighting of an arena from a certain hour of the day. While it is in use, changes are visible at once.</summary>
    public sealed class LightingData
    {
        /// <summary>The loader that this record belongs to.</summary>
        public LightSettingLoader? lightmapSettings;

        /// <summary>The hour from which the record holds, 0 to 24.</summary>
        public float timeInHrs;

        /// <summary>Baked light from the arena's recipe: light on the ground, and ambient light.</summary>
        public string lightMapFarPath = "", lightProbePath = "";

        public LightingData() { }

        /// <summary>Reads the lighting from the arena's recipe.</summary>
        public LightingData(LightKey key)
        {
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

        void Change<T>(ref T value, T wanted)
        {
            if (EqualityComparer<T>.Default.Equals(value, wanted))
                return;

            value = wanted;
            lightmapSettings?.SetShaderParams(this, changeTextures: false);
        }

        static Vector4 Color(Vector3 light) => new(light, 1);
    }
}
