using System.ComponentModel;
using System.Numerics;
using static System.ComponentModel.EditorBrowsableState;

namespace Clankdown.Compatibility;

/// <summary>Older names for an arena's light and the picture's quality.</summary>
[EditorBrowsable(Never)]
public static class LightNames
{
    extension(LightSettingLoader.LightingData record)
    {
        [EditorBrowsable(Never)] public LightSettingLoader.CloudData? GetCloudData(CloudType clouds) => record.cloudDependentObjects.Find(sky => sky.type == clouds);
        [EditorBrowsable(Never)] public LightSettingLoader.WeatherData? GetWeatherData(WeatherConditionType weather) => record.weatherDependentObjects.Find(sky => sky.type == weather);
    }

    extension(ResolutionManager)
    {
        [EditorBrowsable(Never)] public static int HighResolutionWidth => (int)App.Current.Host.Window.X;
        [EditorBrowsable(Never)] public static int HighResolutionHeight => (int)App.Current.Host.Window.Y;
        [EditorBrowsable(Never)] public static int LowResolutionWidth => (int)(ResolutionManager.HighResolutionWidth * ResolutionManager.xScaleFactor);
        [EditorBrowsable(Never)] public static int LowResolutionHeight => (int)(ResolutionManager.HighResolutionHeight * ResolutionManager.yScaleFactor);
        /// <summary>The window's size is asked for whenever it is needed.</summary>
        [EditorBrowsable(Never)] public static void Init() { }
        [EditorBrowsable(Never)] public static void Init(float x, float y) => ResolutionManager.SetScaleFactor(x, y);

        /// <summary>The interface follows the window by itself.</summary>
        [EditorBrowsable(Never)] public static void UpdateUI(Node? page = null) { }
    }

    extension(ResolutionManager)
    {
        [EditorBrowsable(Never)] public static void SetHighResolution() => ResolutionManager.Now.IsLow = false;
    }

    extension(RealtimeReflections it)
    {
        /// <summary>The window draws the reflection; this tells it where the surface lies.</summary>
        [EditorBrowsable(Never)] public void RenderReflections() => it.Tell();
        [EditorBrowsable(Never)] public static Matrix4x4 CalculateReflectionMatrix(Vector4 plane) => Matrix4x4.CreateReflection(new(plane));
        [EditorBrowsable(Never)] public static float sgn(float x) => MathF.Sign(x);

        // scripts may set these, nothing reads them
        [EditorBrowsable(Never)] public Camera? reflectionCam { get => Attached.Get<Camera?>(it, null); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public Camera? gameCamera { get => Attached.Get<Camera?>(it, null); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public Vector4 clearColor { get => Attached.Get(it, default(Vector4)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public Vector3 oldpos { get => Attached.Get(it, default(Vector3)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public string SimpleReflectionShader { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public Material? BlurMaterial { get => Attached.Get<Material?>(it, null); set => Attached.Set(it, value); }
    }

    extension(SceneColorController it)
    {
        // scenes may set these, nothing reads them
        [EditorBrowsable(Never)] public float m_fZupZapSpeed { get => Attached.Get(it, 1.2f); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public float m_fLerpValue { get => Attached.Get(it, 1); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public float m_fColorLerpValue { get => Attached.Get(it, 1); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public int m_iCamID { get => Attached.Get(it, default(int)); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public string DissolveTexture { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public string DissolveTexture1 { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public Vector4 DissolveColor { get => Attached.Get(it, Vector4.One); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public Vector4 DissolveColor1 { get => Attached.Get(it, Vector4.One); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public bool m_bSceneTransitionAllowed { get => Attached.Get(it, true); set => Attached.Set(it, value); }
        [EditorBrowsable(Never)] public bool m_bWasSoftVegAllowed { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
    }
}
