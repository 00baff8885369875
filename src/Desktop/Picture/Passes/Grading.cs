using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>Colour grading: what the game wants done to the finished picture; the best quality does it.</summary>
public readonly record struct Grading()
{
    const float Sharpest = 0.1f, WidestBlur = 6;

    public Glow Glow { get; init; } = new();
    public float Saturation { get; init; } = 1;
    public float Gamma { get; init; } = 1;
    public float Brightness { get; init; } = 1;
    public float Sharpness { get; init; }
    public Vector3 Tint { get; init; } = Vector3.One;

    /// <summary>How far red and blue stray from their places, as a share of the picture.</summary>
    public Vector2 Stray { get; init; }

    /// <summary>Bends the picture outwards; its corners stay.</summary>
    public float Bend { get; init; }

    /// <summary>How much dust on the lens lights up in the glow.</summary>
    public float Dust { get; init; }

    /// <summary>How many pixels wider than usual the place behind the ring is blurred.</summary>
    public float Distance { get; init; }

    /// <summary>How strong the sun's rays are; null: as the place has them.</summary>
    public float? Rays { get; init; }

    /// <summary>The brightness that the picture comes to rest at, and what it takes for white; null: it never gets used to anything.</summary>
    public Vector2? Sight { get; init; }

    /// <summary>The picture stands behind a menu: blurred, in this colour. Null while it moves.</summary>
    public Vector3? Frozen { get; init; }

    public bool IsFrozen => Frozen != null;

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
        p.Set("frozen", new Vector4(Frozen ?? default, IsFrozen ? 1 : 0));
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
            Frozen = wanted.m_bIsPaused ? wanted.PauseScreenTint.AsVector3() : null,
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
