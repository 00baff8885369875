namespace Clankdown.Rules;

public partial class SpecialPowerMeter
{
    /// <summary>Points at which a section of the special meter is full.</summary>
    public enum SP_LEVEL
    {
        NONE,
        LEVEL_1 = 100,
        LEVEL_2 = 200,
        LEVEL_3 = 300,
    }
}
