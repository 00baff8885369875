namespace Clankdown.Rules;

public partial class GachaSystem
{
    /// <summary>The rarity of a pack's contents.</summary>
    public enum eGachaSet
    {
        NONE = -1,
        RARE,
        MEDIUM,
        COMMON,
        MAX,
    }
}
