using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

public partial class LightSettingLoader
{
    /// <summary>How a place is lit from one hour of the day on. While it holds, a change is seen at once.</summary>
    public sealed class LightingData
    {
        /// <summary>The loader that this record belongs to.</summary>
        public LightSettingLoader? lightmapSettings;

        /// <summary>The hour from which the record holds, 0 to 24.</summary>
        public float timeInHrs;

        /// <summary>Templates that only stand there at this time, with these clouds, in this weather.</summary>
        public List<string> timeDependentObjectsPaths = [];

        public List<CloudData> cloudDependentObjects = [];
        public List<WeatherData> weatherDependentObjects = [];

        /// <summary>Light that is reckoned beforehand, from a place's recipe: on the ground, and from all sides.</summary>
        public string lightMapFarPath = "", lightProbePath = "";

        public LightingData() { }

        /// <summary>Takes the light from the place's recipe.</summary>
        public LightingData(LightKey key)
        {
            timeInHrs = key.Hour;
            (DirectLightInfluence, DirectLightColorize, DirectLightSaturation) = (1, Color(key.KeyColor), 1);
            (IndirectLightInfluence, IndirectLightColorize, IndirectLightSaturation) = (1, Color(key.MirroredAbove), 1);
            AmbientColor = Color(key.SceneAbove);
            (SkyHorizonColor, SkyZenithColor) = (Color(key.Horizon), Color(key.Zenith));
            (SunColor, SunPosition, GodRaysExposure) = (Color(key.SunColor), key.SunDirection * View.Far, key.Rays);
            (CloudColor, CloudOpacity) = (Color(key.CloudColor), key.Clouds);
            (FogStart, FogEnd, FogColor) = (key.HazeRange.X, key.HazeRange.Y, Color(key.Haze));
            Emissive = key.AreLampsOn;
        }

        /// <summary>How strongly the light falls on the fighters.</summary>
        public float DirectLightInfluence { get; set => Change(ref field, value); }

        public Vector4 DirectLightColorize { get; set => Change(ref field, value); }
        public float DirectLightSaturation { get; set => Change(ref field, value); }

        /// <summary>What their metal mirrors.</summary>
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

        /// <summary>The haze of the distance, in metres from the eye.</summary>
        public float FogStart { get; set => Change(ref field, value); }

        public float FogEnd { get; set => Change(ref field, value); }
        public Vector4 FogColor { get; set => Change(ref field, value); } = Vector4.One;

        /// <summary>Lamps and windows shine by themselves.</summary>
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
