namespace Clankdown.Compatibility;

/// <summary>The pop-ups that can be shown before the opening.</summary>
public enum eUpdatePopupState
{
    None,
    ForceUpdateState,
    ForceUpdateStateOPtional,
    LegalInfoMain,
    LegalInfoSub,
}
