namespace Clankdown.Compatibility;

/// <summary>Where a card that turns over stands.</summary>
public enum eFlipState
{
    OPEN,
    CLOSING,
    CLOSED,
    OPENING,
}
