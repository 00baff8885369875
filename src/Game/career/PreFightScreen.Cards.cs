namespace Clankdown.Game;

/// <content>Turns the cards over, except while an alert or a lesson uses them.</content>
public sealed partial class PreFightScreen
{
    /// <summary>Cards may be turned.</summary>
    bool bEnableSwipeInSecFtue { get; set; } = true;

    /// <summary>Turns all cards: robots on one side, their support cards on the other. A swipe over the screen does the same.</summary>
    [Press("flipButton")]
    public override void OpponentSupportCardButtonPressed()
    {
        if (!bEnableSwipeInSecFtue || Globals.IsFTUEActive || QuestMenuController.instance?.AnyPanelOpened() == true
            || Globals.m_eSecondaryFtue == eSecondaryFtue.OPP_SYNERGY_ALERT)
            return;

        GoOnWithAlertAfterFlip();
        PlayerSupportCardButtonPressed();
    }
}
