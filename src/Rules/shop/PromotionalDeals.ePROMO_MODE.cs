namespace Clankdown.Rules;

public partial class PromotionalDeals
{
    /// <summary>Whether a promotion is shown or waits.</summary>
    public enum ePROMO_MODE
    {
        SHOW_MODE,
        WAIT_MODE,
    }
}
