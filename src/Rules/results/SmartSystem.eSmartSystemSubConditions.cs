namespace Clankdown.Rules;

public partial class SmartSystem
{
    /// <summary>How the player can get what is offered.</summary>
    public enum eSmartSystemSubConditions
    {
        NONE = -1,
        CARD_AVAILABLE,
        BUY_CARD_ON_SALE,
        BUY_CARD,
        BUY_SYNERGY_PACK,
        BUY_GACHA_PACK,
    }
}
