namespace Clankdown.Rules;

/// <summary>Fights of a ladder.</summary>
public enum eFightNumber
{
    INVALID_INDEX = -1,
    ANY_FIGHT = -1,
    Fight1,
    Fight2,
    Fight3,
    Fight4,
    Fight5,
    Fight6,
    Fight7,
    Fight8,
    Fight9,
    Fight10,
    MAX_FIGHTS,
}
