using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

public partial class LightSettingLoader
{
    /// <summary>The lighting of an arena from a certain hour of the day. While it is in use, changes are visible at once.</summary>
    public sealed class LightingData
    {
        /// <summary>The loader that this record belongs to.</summary>
        public LightSettingLoader? lightmapSettings;

        /// <summary>The hour from which the record holds, 0 to 24.</summary>
        public float timeInHrs;

        /// <summary>Templates that are only shown at this time.</summary>
        public List<string> timeDependentObjectsPaths = [];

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
