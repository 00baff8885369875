namespace Clankdown.Game;

/// <summary>Where an item that slides forth and back stands.</summary>
public enum TranslationState
{
    START,
    FWD,
    END,
    BK,
}
