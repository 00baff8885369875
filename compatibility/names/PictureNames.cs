/*
 * Keeps older member names usable on the classes that deal with light, quality, resolution,
 * reflections and materials, by adding them as extension members. Some pass straight on to live
 * state such as QualityLevel, ResolutionManager or the game camera, and some give a fixed answer.
 * Others only keep a value for their object through Attached, with a usual value given at each
 * read, so setting them alters no picture. A few do real work: the plane and matrix calculations
 * for reflections, the check of the scale factors and the filling of an arena's sky entries.
 */
namespace Clankdown.Compatibility;

/// <summary>Older names for an arena's light, and the picture's quality.</summary>
public static class PictureNames
{
    /// <summary>
    /// The pixel rate reported for every card that is not a software renderer. GetQualityLevel only
    /// asks whether it is above 0, but it also lies above both marks, 500 and 800, for scripts that
    /// compare for themselves.
    /// </summary>
    const int FastCard = 40000;

    extension(PostProcessing it)
    {
        public void OnResume() => it.m_bIsPaused = false;
        public void OnPause() => it.m_bIsPaused = true;
        // Without a game camera in the scene the right side is null, so an existing effect gets
        // false.
        public bool IsGameCam => it == GameCamera.InScene?.Node.Get<PostProcessing>();
        // Copies the pause tint and nothing else. If there is no game camera, or it has no such
        // effect, the present tint is written back and nothing changes.
        public void CopyValuesFromGameCam() => it.PauseScreenTint = GameCamera.InScene?.Node.Get<PostProcessing>()?.PauseScreenTint ?? it.PauseScreenTint;
        // Has no store of its own but reads and writes the quality level, so it holds for the
        // whole game and not for one camera. Setting true asks for Medium whatever the level was
        // before, so Low does not stay Low.
        public static bool DisablePostProcessing { get => !QualityLevel.IsHigh; set => QualityLevel.Now = value ? Quality.Medium : Quality.High; }
        // the game never changes these, so no frame depends on them
        public bool UseBloom { get => Attached.Get(it, usual: true); set => Attached.Set(it, value); }
        public float BloomThreshold { get => Attached.Get(it, usual: 0.25f); set => Attached.Set(it, value); }
        public float BloomIntensity { get => Attached.Get(it, usual: 0.75f); set => Attached.Set(it, value); }
        public float BlurSizeLowQuality { get => Attached.Get(it, usual: 0.17f); set => Attached.Set(it, value); }
        public float BloomSaturation { get => Attached.Get(it, usual: 1f); set => Attached.Set(it, value); }
        public bool UseGodRays { get => Attached.Get(it, usual: true); set => Attached.Set(it, value); }
        public float GodRaysExposure { get => Attached.Get(it, usual: 2.2f); set => Attached.Set(it, value); }
        public Vector4 SceneColorize { get => Attached.Get(it, usual: Vector4.One); set => Attached.Set(it, value); }
        public float SceneSaturation { get => Attached.Get(it, usual: 1f); set => Attached.Set(it, value); }
        public float SceneGamma { get => Attached.Get(it, usual: 1f); set => Attached.Set(it, value); }
        public float SceneBrightness { get => Attached.Get(it, usual: 1f); set => Attached.Set(it, value); }
        public float fSharpen { get => Attached.Get(it, usual: 1.5f); set => Attached.Set(it, value); }

        // effects that no frame shows
        public Vector2 m_vAbbAmt { get => it.Node.GetOrAdd<ColourShake>().Shift; set => it.Node.GetOrAdd<ColourShake>().Shift = value; }
        // Works on the same ColourShake as m_vAbbAmt, and adds one to the node if it has none.
        // Even reading m_vAbbAmt adds it.
        public void Distort(float amount, float seconds) => it.Node.GetOrAdd<ColourShake>().Begin(amount, seconds);
        public bool UseDOF { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
        public float DofFocusDistance { get => Attached.Get(it, usual: 0.5f); set => Attached.Set(it, value); }
        public float DofApature { get => Attached.Get(it, usual: 1f); set => Attached.Set(it, value); }
        public bool UseEyeAdaptation { get => Attached.Get(it, usual: false); set => Attached.Set(it, value); }
        public float EyeAdaptationMiddleGrey { get => Attached.Get(it, usual: 0.35f); set => Attached.Set(it, value); }
        public float FlareMultiplier { get => Attached.Get(it, usual: 2f); set => Attached.Set(it, value); }
        public float BarrelPower { get => Attached.Get(it, usual: 0f); set => Attached.Set(it, value); }
        // Only stores the power in BarrelPower, and has nothing to do with the shake that Distort
        // begins. DisableDistortion puts back 0, which is also the usual value.
        public void EnableDistortion(float power) => it.BarrelPower = power;
        public void DisableDistortion() => it.BarrelPower = 0;
    }

    extension(LightSettingLoader it)
    {
        /// <summary>The strength of the god rays. The renderer takes it from the arena's light.</summary>
        public float CurrentGodRaysExposure { get => Attached.Get(it, it.Light.Rays); set => Attached.Set(it, value); }
        // Replaces the value that CurrentGodRaysExposure otherwise takes from the light. The light
        // itself stays as it was, so the renderer sees no change.
        public void SetGodRaysValue(LightingData record) => it.CurrentGodRaysExposure = record.GodRaysExposure;
    }

    extension(QualityLevel)
    {
        public static int GetPixelRate(string gpu) => QualityLevel.IsSoftware(gpu) ? 0 : FastCard;
        // Two outcomes only: a software renderer has rate 0 and gets 0, any other card has 40000
        // and gets High. Medium never comes from here.
        public static int GetQualityLevel(int pixelRate) => pixelRate > 0 ? (int)Quality.High : 0;
        public static int m_iShaderLowLOD => 200;
        public static int m_iShaderMedLOD => 300;
        public static int m_iShaderHighLOD => 500;
        // High quality gives 300, and every other level 200. The 500 of m_iShaderHighLOD is never
        // chosen here.
        public static int m_iShaderLODLevel => QualityLevel.IsHigh ? QualityLevel.m_iShaderMedLOD : QualityLevel.m_iShaderLowLOD;
        public static int m_mediumMark => 500;
        public static int m_highMark => 800;
        public static int m_iFillRate => QualityLevel.GetPixelRate(App.Current.Host.Gpu);
        public static bool m_bIsMali => false;
        public static bool m_bIsTegra => false;
        // This and the next two answers are fixed. They match the usual values of UseDOF, UseBloom
        // and UseGodRays, but do not follow when a script sets those on an effect.
        public static bool m_bUseDof => false;
        public static bool m_bUseBloom => true;
        public static bool m_bUseGodRays => true;
        public static void AdjustQualitySettings() => QualityLevel.Initialize();
    }

    extension(Material)
    {
        /// <summary>Values that apply to all materials. The game's own renderer reads none of them.</summary>
        public static Material Global => App.State<Shared>().Global;
    }

    /// <summary>
    /// A private type of its own, by which App.State can be asked for this one material.
    /// </summary>
    sealed class Shared
    {
        public readonly Material Global = new("");
    }

    extension(SceneColorController it)
    {
        // The comparison is strict: 1 and 1.5 are not nearly equal at a tolerance of 0.5, and at a
        // tolerance of 0 not even equal numbers pass.
        public static bool IsNearlyEqual(float a, float b, float tolerance) => MathF.Abs(a - b) < tolerance;
        // scenes may set these, nothing reads them
        public float m_fZupZapSpeed { get => Attached.Get(it, 1.2f); set => Attached.Set(it, value); }
        public float m_fLerpValue { get => Attached.Get(it, 1); set => Attached.Set(it, value); }
        public float m_fColorLerpValue { get => Attached.Get(it, 1); set => Attached.Set(it, value); }
        public int m_iCamID { get => Attached.Get(it, default(int)); set => Attached.Set(it, value); }
        public string DissolveTexture { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
        public string DissolveTexture1 { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
        public Vector4 DissolveColor { get => Attached.Get(it, Vector4.One); set => Attached.Set(it, value); }
        public Vector4 DissolveColor1 { get => Attached.Get(it, Vector4.One); set => Attached.Set(it, value); }
        public bool m_bSceneTransitionAllowed { get => Attached.Get(it, true); set => Attached.Set(it, value); }
        public bool m_bWasSoftVegAllowed { get => Attached.Get(it, default(bool)); set => Attached.Set(it, value); }
    }

    extension(LightingData record)
    {
        // The first matching entry wins if there are several. InitDataFields relies on null for a
        // missing one.
        public CloudData? GetCloudData(CloudType clouds) => record.cloudDependentObjects.Find(sky => sky.type == clouds);
        public WeatherData? GetWeatherData(WeatherConditionType weather) => record.weatherDependentObjects.Find(sky => sky.type == weather);

        /// <summary>Adds an empty entry for every sky that has none, to be filled in by hand.</summary>
        public void InitDataFields()
        {
            // The loop runs over the enum and not over the list, so the list may grow meanwhile.
            // Entries already there are left alone, and a second call adds nothing.
            foreach (CloudType clouds in Enum.GetValues<CloudType>())
                if (record.GetCloudData(clouds) == null)
                    record.cloudDependentObjects.Add(new(clouds));
            // Weather has its own list, filled independently: there is one entry for each kind of
            // weather, not for each pair of clouds and weather.
            foreach (WeatherConditionType weather in Enum.GetValues<WeatherConditionType>())
                if (record.GetWeatherData(weather) == null)
                    record.weatherDependentObjects.Add(new(weather));
        }
    }

    extension(ResolutionManager)
    {
        public static int HighResolutionWidth => (int)App.Current.Host.Window.X;
        public static int HighResolutionHeight => (int)App.Current.Host.Window.Y;
        // The cast cuts off the fraction: a window 1365 wide at a factor of 0.5 gives 682. The
        // result does not depend on whether low resolution is switched on.
        public static int LowResolutionWidth => (int)(ResolutionManager.HighResolutionWidth * ResolutionManager.xScaleFactor);
        public static int LowResolutionHeight => (int)(ResolutionManager.HighResolutionHeight * ResolutionManager.yScaleFactor);
        /// <summary>The window's size is asked for whenever it is needed.</summary>
        public static void Init() { }
        // Sets the factors only; SetLowResolution is what switches over. Values that
        // SetScaleFactor refuses leave the earlier factors in force.
        public static void Init(float x, float y) => ResolutionManager.SetScaleFactor(x, y);
        /// <summary>The interface follows the window by itself.</summary>
        public static void UpdateUI(Node? page = null) { }
        public static void SetLowResolution() => ResolutionManager.IsLow = true;
        public static void SetHighResolution() => ResolutionManager.IsLow = false;

        /// <summary>Sets the share of the window's width and height that is drawn. Both lie between 0 and 1.</summary>
        public static void SetScaleFactor(float x, float y)
        {
            // The limits themselves are refused, and so is NaN, which fails both comparisons. The
            // factors change together or not at all: (0.5, 1) logs the message for Y and leaves X
            // unchanged too.
            if (x is not (> 0 and < 1))
                Log.Debug("#### Resolution X scale factor must be between 0 and 1");
            else if (y is not (> 0 and < 1))
                Log.Debug("#### Resolution Y scale factor must be between 0 and 1");
            else
                (ResolutionManager.xScaleFactor, ResolutionManager.yScaleFactor) = (x, y);
        }
    }

    extension(RealtimeReflections it)
    {
        /// <summary>The window draws the reflection.</summary>
        public void RenderReflections() { }
        // The plane holds its normal in X, Y and Z and its distance term in W. For (0, 1, 0, -2),
        // the level plane at height 2, a point at height 5 lands at -1.
        public static Matrix4x4 CalculateReflectionMatrix(Vector4 plane) => Matrix4x4.CreateReflection(new(plane));
        // Gives -1, 0 or 1, with 0 for 0. MathF.Sign throws on NaN.
        public static float sgn(float x) => MathF.Sign(x);
        // scripts may set these, nothing reads them
        public Vector3 m_vOffset { get => Attached.Get(it, default(Vector3)); set => Attached.Set(it, value); }
        public Camera? reflectionCam { get => Attached.Get<Camera?>(it, null); set => Attached.Set(it, value); }
        public Camera? gameCamera { get => Attached.Get<Camera?>(it, null); set => Attached.Set(it, value); }
        public Vector4 clearColor { get => Attached.Get(it, default(Vector4)); set => Attached.Set(it, value); }
        public Vector3 oldpos { get => Attached.Get(it, default(Vector3)); set => Attached.Set(it, value); }
        public string SimpleReflectionShader { get => Attached.Get(it, ""); set => Attached.Set(it, value); }
        public Material? BlurMaterial { get => Attached.Get<Material?>(it, null); set => Attached.Set(it, value); }

        /// <summary>The plane through a point of the world as a camera sees it, moved along its normal by the surface's offset.</summary>
        public Vector4 CameraSpacePlane(Camera camera, Vector3 point, Vector3 normal, float sideSign)
        {
            // The inverse of the camera's rotation turns directions of the world into directions
            // as the camera sees them.
            Quaternion turn = Quaternion.Inverse(camera.Node.WorldRotation);
            // The normal is not yet brought to length 1 here, so its length scales the offset: (0,
            // 2, 0) with an offset of 0.1 moves the point by 0.2.
            Vector3 seen = Vector3.Transform(point + normal * it.clipPlaneOffset - camera.Node.World, turn);
            // Normalizing a zero vector would give NaN, so a zero normal stays zero. A sideSign of
            // -1 turns the plane to face the other way.
            Vector3 up = normal == default ? default : Vector3.Normalize(Vector3.Transform(normal, turn)) * sideSign;
            // W is chosen so that the seen point lies on the plane. For a camera at the origin
            // without rotation, the point (0, -2, 0), the normal (0, 1, 0), no offset and sideSign
            // 1, the result is (0, 1, 0, 2), and -2 + 2 is 0.
            return new(up, -Vector3.Dot(seen, up));
        }

        /// <summary>A projection whose near plane is this one.</summary>
        public static Matrix4x4 CalculateObliqueMatrix(Matrix4x4 projection, Vector4 clipPlane)
        {
            // The projection must be invertible, or NaN spreads from here into the result.
            Matrix4x4.Invert(projection, out Matrix4x4 back);
            // Takes the corner of the far side of the view towards which the plane's normal
            // points, and brings it back from clip space into the camera's space.
            Vector4 corner = Vector4.Transform(new Vector4(MathF.Sign(clipPlane.X), MathF.Sign(clipPlane.Y), 1, 1), back);
            // Scales the plane so that its product with that corner is 2. The third column then
            // becomes the plane minus the fourth, so depth is the product minus w: -w on the
            // plane, which is the near limit, and 2 - 1 = 1 at the corner, the far limit. This
            // assumes depths from -1 to 1 and a plane that does not pass through the corner.
            Vector4 near = clipPlane * (2 / Vector4.Dot(clipPlane, corner));
            (projection.M13, projection.M23, projection.M33, projection.M43) =
                (near.X - projection.M14, near.Y - projection.M24, near.Z - projection.M34, near.W - projection.M44);
            // The matrix is a struct passed by value, so the caller's own projection is unchanged.
            // Only depth differs in the result; the columns for x, y and w are kept.
            return projection;
        }
    }

    extension(ShaderTime it) { public string ScrollVarName => "_ShaderTime"; }

    public static void SetTexture(this IrradianceEnvMap it, string picture)
    {
        // A node without a model yields an empty list, so nothing happens. Otherwise all the
        // model's materials get the same picture.
        foreach (Material material in it.Node.Get<Model>()?.Materials ?? [])
            material.Pictures["_MainTex"] = picture;
    }
}

/// <summary>The older names of <see cref="Quality"/>'s members.</summary>
public enum EQualityLevel { EQualityLevel_Low, EQualityLevel_Med, EQualityLevel_High }
