using System.Numerics;

namespace Clankdown.Game;

/// <summary>A number or word that floats over a robot.</summary>
public sealed partial class floatingText : Component
{
    const string Template = "prefabs/floating_text";

    public string Text { get; set; } = "";
    public Vector4 Color { get; set; } = Vector4.One;
    public float FontSize { get; set; }

    /// <summary>None where there is nothing to draw it with.</summary>
    public static floatingText? Instantiate() =>
        Content.Has<Action<Node>>(Template) ? Content.Make(Template)?.Children.FirstOrDefault()?.Get<floatingText>() : null;

    public void FollowTarget(Node target, Vector3 endOffset, Vector3 start, Camera? camera, float seconds, eFloatingWith flags) { }
    public void SetGradient(Vector4 top, Vector4 bottom) { }
    public void Animate() { }
}
