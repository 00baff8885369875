using System.Numerics;

namespace Clankdown.Compatibility;

/// <summary>Shows the pictures of a sheet like a flip-book, row by row from the top.</summary>
public sealed class AnimateSpriteSheet : Component
{
    const string Offset = "_MainTex_Offset", Scale = "_MainTex_Scale";

    public int Columns { get; set; } = 5;
    public int Rows { get; set; } = 5;
    public float FramesPerSecond { get; set; } = 10;
    public bool RunOnce { get; set; } = true;

    public float RunTimeInSeconds => Columns * Rows / FramesPerSecond;

    protected override void OnEnable() => Run(Turn());

    IEnumerable<Wait> Turn()
    {
        if (Node.Get<Model>()?.Materials is not [var material, ..])
            yield break;

        material.Values[Scale] = new(1f / Columns, 1f / Rows, 0, 0);
        do
            for (int picture = 0; picture < Columns * Rows; picture++)
            {
                material.Values[Offset] = new(picture % Columns / (float)Columns, (Rows - 1 - picture / Columns) / (float)Rows, 0, 0);
                yield return Wait.Seconds(1 / FramesPerSecond);
            }
        while (!RunOnce);
    }
}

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
