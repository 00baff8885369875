namespace Clankdown.Engine;

public sealed class Sprite : Widget
{
    public string Name { get; set; } = "";
    public Filling Filling { get; set; }
    public float Fill { get; set; } = 1;
    public void TakeOwnSize() => Size = new(32, 32);       // proof: the drawing's size
    public static bool Exists(string name) => Content.Load<object>("sprites/" + name) != null;
}
