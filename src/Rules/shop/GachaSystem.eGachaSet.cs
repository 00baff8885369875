namespace Clankdown.Rules;

public partial class GachaSystem
{
    /// <summary>How rare a set of a pack is.</summary>
    public enum eGachaSet
    {
        NONE = -1,
        RARE,
        MEDIUM,
        COMMON,
        MAX,
    }
}
