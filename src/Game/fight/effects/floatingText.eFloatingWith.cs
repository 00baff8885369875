namespace Clankdown.Game;

public partial class floatingText
{
    /// <summary>What changes while a text floats.</summary>
    [Flags]
    public enum eFloatingWith
    {
        None = 0,
        Position = 1,
        Alpha = 2,
        Scale = 4,
        All = 7,
    }
}
