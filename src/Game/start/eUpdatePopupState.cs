namespace Clankdown.Game;

/// <summary>The pop-ups that can stand before the title.</summary>
public enum eUpdatePopupState
{
    None,
    ForceUpdateState,
    ForceUpdateStateOPtional,
    LegalInfoMain,
    LegalInfoSub,
}
