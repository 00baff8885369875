using System.Numerics;

namespace Clankdown.Engine;

/// <summary>A drawing or a picture by its name. An unknown name shows nothing.</summary>
public sealed class Sprite : Widget
{
    public string Name { get; set; } = "";

    public Filling Filling { get; set; }

    /// <summary>The shown part, 0 to 1.</summary>
    public float Fill { get; set; } = 1;

    public void TakeOwnSize() => Size = new Vector2(32, 32);

    public static bool Exists(string name) => name != "";
}
