using System.Numerics;
using Clankdown.Art;

namespace Clankdown.Game;

public partial class LightSettingLoader
{
    /// <summary>How a place is lit from one hour of the day on.</summary>
    public sealed class LightingData
    {
        /// <summary>0 to 24.</summary>
        public float timeInHrs;

        /// <summary>On the fighters.</summary>
        public float directLightInfluence = 1;

        public Vector4 directLightColorize;
        public Vector4 ambientColor = Vector4.One;
        public Vector4 skyHorizonColor = Vector4.One;
        public Vector4 skyZenithColor = new(0, 1, 1, 1);
        public Vector4 sunColor = Vector4.One;
        public float sunInfluence = 1;
        public Vector4 cloudColor;
        public float cloudOpacity = 1;

        /// <summary>The haze of the distance, in metres from the eye.</summary>
        public float fogStart, fogEnd;

        public Vector4 fogColor = Vector4.One;

        /// <summary>Templates that only stand there at this time.</summary>
        public List<string> timeDependentObjectsPaths = [];

        public LightingData() { }

        /// <summary>As the place's recipe has it.</summary>
        public LightingData(LightKey key)
        {
            timeInHrs = key.Hour;
            directLightColorize = Color(key.KeyColor);
            ambientColor = Color(key.SceneAbove);
            (skyHorizonColor, skyZenithColor) = (Color(key.Horizon), Color(key.Zenith));
            sunColor = Color(key.SunColor);
            (cloudColor, cloudOpacity) = (Color(key.CloudColor), key.Clouds);
            (fogStart, fogEnd, fogColor) = (key.HazeRange.X, key.HazeRange.Y, Color(key.Haze));
        }

        static Vector4 Color(Vector3 light) => new(light, 1);
    }
}
