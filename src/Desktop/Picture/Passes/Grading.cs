using System.Numerics;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>Colour grading and other post-processing that the game asks for; only in the best quality.</summary>
public readonly record struct Grading()
{
    const float Sharp = 0.15f;

    public float Saturation { get; init; } = 1;
    public float Gamma { get; init; } = 1;
    public Vector3 Tint { get; init; } = Vector3.One;
    public float Sharpness { get; init; }

    /// <summary>The tint of the frozen, blurred frame behind the pause menu, and the share of its width that this menu covers. Null while the game runs.</summary>
    public Vector4? Frozen { get; init; }

    public bool IsFrozen => Frozen != null;

    public static Grading Of(Camera camera)
    {
        Grading plain = new();
        if (SceneColorController.Now is { } colors)
            plain = new() { Tint = colors.Tint.AsVector3(), Saturation = colors.Saturation, Gamma = colors.Gamma };
        if (camera.Node.Get<PostProcessing>() is not { Active: true } wanted)
            return plain;
        return plain with
        {
            Sharpness = Sharp,
            Frozen = wanted.m_bIsPaused ? wanted.PauseScreenTint with { W = wanted.PauseEnds } : null,
        };
    }

    internal void Send(GpuProgram p)
    {
        p.Set("saturation", Saturation);
        p.Set("gamma", Gamma);
        p.Set("tint", Tint);
        p.Set("frozen", Frozen ?? default);
    }
}
