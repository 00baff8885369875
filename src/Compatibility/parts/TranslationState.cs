namespace Clankdown.Compatibility;

/// <summary>How far an item that slides back and forth has come.</summary>
public enum TranslationState
{
    START,
    FWD,
    END,
    BK,
}
