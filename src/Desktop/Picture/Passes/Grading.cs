using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>Colour grading and other post-processing that the game asks for; only in the best quality.</summary>
public readonly record struct Grading()
{
    const float Sharpest = 0.1f, WidestBlur = 6;

    public Glow Glow { get; init; } = new();
    public float Saturation { get; init; } = 1;
    public float Gamma { get; init; } = 1;
    public float Brightness { get; init; } = 1;
    public float Sharpness { get; init; }
    public Vector3 Tint { get; init; } = Vector3.One;

    /// <summary>Chromatic aberration: how far red and blue are shifted, as a share of the picture.</summary>
    public Vector2 Stray { get; init; }

    /// <summary>Barrel distortion; the corners stay in place.</summary>
    public float Bend { get; init; }

    /// <summary>How visible dust on the lens is in the bloom.</summary>
    public float Dust { get; init; }

    /// <summary>Depth of field: how many additional pixels the place behind the ring is blurred.</summary>
    public float Distance { get; init; }

    /// <summary>The strength of the god rays; null: as the place has them.</summary>
    public float? Rays { get; init; }

    /// <summary>Automatic exposure and tone mapping: the target brightness, and what counts as white; null: fixed exposure.</summary>
    public Vector2? Sight { get; init; }

    /// <summary>The tint of a frozen picture behind a menu, which is blurred up to a share of its width. Null while it moves.</summary>
    public Vector4? Frozen { get; init; }

    public bool IsFrozen => Frozen != null;

    /// <summary>Whether more happens to a pixel than a change of its colour.</summary>
    internal bool NeedsLens => IsFrozen || Sight != null || Bend != 0 || Stray != default;

    public static Grading Of(Camera camera)
    {
        Dictionary<string, Vector4> scene = Material.Global.Values;
        Grading plain = !scene.TryGetValue("_SceneColor", out Vector4 color) ? new() : new()
        {
            Tint = color.AsVector3(),
            Saturation = scene["_SceneSaturation"].X,
            Gamma = scene["_Gamma"].X,
        };
        return camera.Node.Get<LensEffects>() switch
        {
            PostProcessing { Active: true } wanted => plain.With(wanted),
            CustomPP { Active: true } wanted => plain.With(wanted),
            _ => plain,
        };
    }

    internal void Send(GpuProgram p)
    {
        p.Set("grade", new Vector4(Saturation, Gamma, Brightness, Glow.Strength));
        p.Set("tint", Tint);
        p.Set("stray", Stray);
        p.Set("lens", new Vector3(Bend, Dust, Glow.Saturation));
        p.Set("sight", Sight ?? default);
        p.Set("frozen", Frozen ?? default);
    }

    Grading With(PostProcessing wanted)
    {
        HashSet<string> switches = Material.Global.Keywords;
        return this with
        {
            Glow = Glow.Of(wanted),
            Saturation = Saturation * wanted.SceneSaturation,
            Gamma = Gamma * wanted.SceneGamma,
            Brightness = wanted.SceneBrightness,
            Sharpness = wanted.fSharpen * Sharpest,
            Tint = Tint * wanted.SceneColorize.AsVector3(),
            Stray = wanted.m_vAbbAmt,
            Bend = switches.Contains("BARREL_DISTORTION") ? wanted.BarrelPower : 0,
            Dust = wanted.FlareMultiplier,
            Distance = switches.Contains("WITH_DOF") && wanted.UseDOF ? WidestBlur * wanted.DofApature * (1 - wanted.DofFocusDistance) : 0,
            Rays = switches.Contains("WITH_GOD_RAYS") && wanted.UseGodRays ? wanted.GodRaysExposure : 0,
            Sight = wanted.UseEyeAdaptation ? new(wanted.EyeAdaptationMiddleGrey, wanted.White) : null,
            Frozen = wanted.m_bIsPaused ? wanted.PauseScreenTint with { W = wanted.PauseEnds } : null,
        };
    }

    Grading With(CustomPP wanted) => this with
    {
        Glow = Glow.Of(wanted),
        Saturation = Saturation * wanted.SceneSaturation,
        Gamma = Gamma * wanted.fOutGamma,
        Tint = Tint * wanted.SceneColorize,
        Stray = wanted.m_vAbbAmt,
        Dust = wanted.FlareMultiplier * wanted.DirtTextureAlpha,
    };
}
