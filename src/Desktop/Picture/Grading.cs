using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>What the game wants done to the finished picture; the best quality does it.</summary>
/// <param name="Stray">How far red and blue stray from their places, as a share of the picture.</param>
/// <param name="Rays">The sun may throw rays.</param>
/// <param name="Frozen">The picture stands behind a menu: blurred, in this colour. Null while it moves.</param>
public readonly record struct Grading(float Saturation, float Gamma, float Brightness, float Glow, Vector3 Tint, Vector2 Stray, bool Rays, Vector3? Frozen)
{
    const float UsualGlow = 0.75f;

    public static Grading None { get; } = new(1, 1, 1, 1, Vector3.One, default, true, null);

    public bool IsFrozen => Frozen != null;

    public static Grading Of(Camera camera)
    {
        Dictionary<string, Vector4> scene = Material.Global.Values;
        Grading plain = !scene.TryGetValue("_SceneColor", out Vector4 color) ? None : None with
        {
            Tint = color.AsVector3(),
            Saturation = scene["_SceneSaturation"].X,
            Gamma = scene["_Gamma"].X,
        };
        return camera.Node.Get<PostProcessing>() is not { Active: true } wanted ? plain : new(
            plain.Saturation * wanted.SceneSaturation, plain.Gamma * wanted.SceneGamma, wanted.SceneBrightness, wanted.BloomIntensity / UsualGlow,
            plain.Tint * wanted.SceneColorize.AsVector3(), wanted.m_vAbbAmt, Material.Global.Keywords.Contains("WITH_GOD_RAYS"), wanted.m_bIsPaused ? wanted.PauseScreenTint.AsVector3() : null);
    }

    internal void Send(GpuProgram p)
    {
        p.Set("grade", new Vector4(Saturation, Gamma, Brightness, Glow));
        p.Set("tint", Tint);
        p.Set("stray", Stray);
        p.Set("frozen", new Vector4(Frozen ?? default, IsFrozen ? 1 : 0));
    }
}
