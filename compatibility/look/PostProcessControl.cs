namespace Clankdown.Compatibility;

/// <summary>Switches parts of the picture on and off while the game runs, to find out what costs time.</summary>
public sealed class PostProcessControl : Component
{
    public bool enableBloom, enableDOF, enableGodRays, enablePostProcess = true;

    static IEnumerable<PostProcessing> Pictures => App.Current.Top.All<PostProcessing>(off: true);

    public void Initialize()
    {
        if (GameCamera.InScene?.Node.Get<PostProcessing>() is { } fight)
            (enableBloom, enableGodRays) = (fight.UseBloom, fight.UseGodRays);
    }

    public void SetDOF(bool on) => Set("WITH_DOF", on, picture => picture.UseDOF = on);
    public void SetGodRays(bool on) => Set("WITH_GOD_RAYS", on, picture => picture.UseGodRays = on);
    public void SetBloom(bool on) => Set("WITH_BLOOM", on, picture => picture.UseBloom = on);
    public void SetPostProcess(bool on) => Set("WITH_POST_PROCESS", on, picture => picture.Enabled = on);
    public void SetSCC(bool on) => App.Current.Top.All<SceneColorController>(off: true).ToList().ForEach(colors => colors.Enabled = on);
    public void SetWater(bool on) => App.Current.Top.Search("Water")?.On = on;
    public void AddSlider(string label, float least, float most) { }

    protected override void OnStart() => Node.Survives = true;

    static void Set(string keyword, bool on, Action<PostProcessing> set)
    {
        Material.Global.Switch(keyword, on);
        foreach (PostProcessing picture in Pictures)
            set(picture);
    }
}

/// <summary>Shakes the colours of a picture apart, less and less until the time is over. No frame shows it.</summary>
public sealed class ColourShake : Component
{
    const int Percent = 100;

    float _left, _amount, _loss;

    /// <summary>How far red and blue are shifted, as a share of the frame.</summary>
    internal Vector2 Shift;

    internal void Begin(float amount, float seconds) => (_left, _amount, _loss) = (seconds, amount / Percent, amount / Percent / seconds);

    protected override void OnStep()
    {
        if (_left <= 0)
            return;

        _left -= Clock.Game.Step;
        Shift = _left > 0 ? _amount * new Vector2(MathF.Sin(97 * _left), MathF.Sin(61 * _left)) : default;
        _amount -= _loss * Clock.Game.Step;
    }
}

/// <summary>Post-processing for cameras outside the fight, with names of its own.</summary>
public sealed class CustomPP : PostProcessing
{
    public float threshhold { get; set; } = 0.25f;
    public float intensity { get; set; } = 0.75f;
    public float fOutGamma { get; set; } = 1;
    public Vector3 SceneColorize { get; set; } = Vector3.One;

    /// <summary>The shape of the bloom, which is the same for all cameras.</summary>
    public float blurSize = 1, fBlurStart = 1, fBlurWidth = 1.19f, DirtTextureAlpha = 1;
    public int blurIterations = 1;
    public bool bUseRadialBlur = true;
}

/// <summary>Chooses the graphics quality again at the scene's start.</summary>
public sealed class QualityCheck : Component
{
    protected override void OnCreate() => QualityLevel.Initialize();
}

/// <summary>Shows the pictures of a sheet like a flip-book, row by row from the top.</summary>
public sealed class AnimateSpriteSheet : Component
{
    public int Columns { get; set; } = 5;
    public int Rows { get; set; } = 5;
    public float FramesPerSecond { get; set; } = 10;
    public bool RunOnce { get; set; } = true;
    public float RunTimeInSeconds => Columns * Rows / FramesPerSecond;

    protected override void OnEnable() => Run(Turn(Node.Own<Model>().Materials[0]));

    IEnumerable<Wait> Turn(Material material)
    {
        material.Values["_MainTex_Scale"] = new(1f / Columns, 1f / Rows, 0, 0);
        do
            for (int picture = 0; picture < Columns * Rows; picture++)
            {
                material.Values["_MainTex_Offset"] = new(picture % Columns / (float)Columns, (Rows - 1 - picture / Columns) / (float)Rows, 0, 0);
                yield return Wait.Seconds(1 / FramesPerSecond);
            }
        while (!RunOnce);
    }
}

/// <summary>Lets the picture on its node run past, over and over.</summary>
public sealed class ScrollTexture : Component
{
    /// <summary>Whole pictures a second.</summary>
    public Vector2 scrollDir { get; set; }

    protected override void OnStep()
    {
        Material material = Node.Own<Model>().Materials[0];
        Vector4 offset = material.Values.GetValueOrDefault("_MainTex_Offset") + new Vector4(scrollDir * Clock.Game.Step, 0, 0);
        material.Values["_MainTex_Offset"] = new(offset.X % 1, offset.Y % 1, 0, 0);
    }
}
