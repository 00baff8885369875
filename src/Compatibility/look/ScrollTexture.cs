using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Lets the picture on its node run past, over and over.</summary>
public sealed class ScrollTexture : Component
{
    const string Offset = "_MainTex_Offset";

    /// <summary>Whole pictures a second.</summary>
    public Vector2 scrollDir { get; set; }

    protected override void OnStep()
    {
        if (Node.Get<Model>()?.Materials is not [var material, ..])
            return;

        Vector4 offset = material.Values.GetValueOrDefault(Offset) + new Vector4(scrollDir * Clock.Game.Step, 0, 0);
        material.Values[Offset] = new(offset.X % 1, offset.Y % 1, 0, 0);
    }
}
